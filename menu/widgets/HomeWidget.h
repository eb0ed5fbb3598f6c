// `HomeWidget`: a part of the home screen that comes and goes as a whole, by the animations that its template has.
//
//     class MenuBar : public HomeWidget { ... };
//     void MenuBar::OnMenuChanged(const std::string& path) { Forget(IsHome(path) ? Show() : Hide()); }
//
// It is hidden until `Show` is called. Classes that override `OnCreated` or `Fields` must call the base's.
#pragma once

#include "engine/ui/Canvas.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/Transition.h"

namespace Menu {

class HomeWidget : public Engine::Component, public Foundation::IWidget {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>().Beside<Foundation::TransitionFade>(); }

protected:
    /// Both end with the animation. What was asked for last counts.
    Engine::Task<> Show();
    Engine::Task<> Hide();
    bool IsSeen() const { return canvas->IsEnabled(); }

private:
    /// Called after an animation: makes the widget visible or hidden, as the last call wanted it.
    void Settle();

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Foundation::TransitionState> transitionState;
};

/// Whether the home screen is shown: no menu is open, or only one that belongs to it.
bool IsHome(const std::string& path);

/// Whoever opens a panel on the left of the home screen raises this with himself: others there fold theirs.
inline Engine::Event<const Engine::Component*> LeftPanelOpened;

}  // namespace Menu

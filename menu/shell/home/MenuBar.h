// `MenuBar`: the buttons to the main menus, seen on the home screen alone.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/Transition.h"

namespace Menu::Shell {

class MenuBar : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> Show();
    Engine::Task<> Hide();
    /// After an animation, or none: as it was last asked for.
    void Settle();
    void SetSeen(bool seen);

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Foundation::TransitionState> transitionState;
};

/// The home screen is up: no menu is, or one that belongs to it.
bool IsHome(const std::string& path);

}  // namespace Menu::Shell

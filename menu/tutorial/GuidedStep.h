// `GuidedStep`: a step of the tutorial that leads the player from screen to screen. It has several moments. In each,
// the mascot says a line, a widget of the menus is highlighted, and one button continues. If the player should press
// the widget, the button covers it and does what the widget would do; else it is beside the mascot's line.
//
//     constexpr Moment moments[] = {
//         {"instructionOpen", "yantraButton", "tutorial_yantra_binara01", BottomRight, "yantraButton"},
//         {"instructionRead", "readButton", "tutorial_yantra_binara02", BottomRight, nullptr, "tutorial_next"}, ...};
//     void OnPressed(int state) override { if (state == Open) MenuManager::Show("yantra"); }
//     void OnMenuChanged(const std::string& path) override { if (path == "yantra/overview") Enter(Read); }
//
// States count from 1, in the order of the moments.
#pragma once

#include <optional>
#include <span>
#include <vector>

#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuInterfaces.h"
#include "menu/tutorial/Spotlight.h"
#include "menu/tutorial/TutorialStep.h"

namespace Menu::Tutorial {

struct Moment {
    /// Names of the step's fields. Some moments have no panel.
    const char *panel, *button;
    const char* line;
    MascotAnchorPosition corner;
    /// The name of the field to highlight, in the menu that is open. An empty name darkens everything; none highlights
    /// the whole screen.
    const char* widget;
    /// The button's text. Without one the button covers the widget.
    const char* label;
};

class GuidedStep : public TutorialStep, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override {}
    bool IsLeading() const override;

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    explicit GuidedStep(std::span<const Moment> moments) : moments(moments) {}

    void Begin() override { Enter(1); }
    /// The button of the present moment.
    virtual void OnPressed(int state) = 0;
    /// The widget to highlight; none while it doesn't exist.
    virtual const Engine::RectTransform* FindWidget(int state) const;

    bool IsLit() const;

    /// Begins the moment of that state, or `other` in its place, which must outlive the step.
    void Enter(int state, const Moment* other = nullptr);
    /// Hides the button until the next moment, so that it can't be pressed twice. If that takes a while, a loading sign
    /// is seen. If none comes for long, the step gives up and ends.
    void HideButton();
    /// The same for a button that stays visible while it is disabled.
    void SetButtonInput(bool on);
    /// Hides the mascot and the button, because something else guides the player until the step ends.
    void StandBack();
    /// Lets the player use the menus freely until the next moment.
    void StepAside();
    /// Presses a button of the menus in the player's place.
    void PressInMenu(const char* button) const;

    int currentState = 0;

private:
    void PlaceButton();

    std::span<const Moment> moments;
    const Moment* now = nullptr;
    std::vector<Engine::Ref<Engine::SceneObject>> panels;
    std::vector<Engine::Ref<Foundation::Button>> buttons;
    Engine::Ref<Spotlight> inverseMask;
    Engine::Ref<Foundation::Busy> loading;
    Engine::Ref<const Engine::RectTransform> lit;
    double enteredAt = 0;
    /// When the button was pressed; none after the next moment has begun.
    std::optional<double> pressedAt;
};

}  // namespace Menu::Tutorial

// `GuidedStep`: a step that leads the player from screen to screen. In each of its moments the mascot says a line, a
// widget of the menus is lit, and one button leads on: it lies on that widget when the player is to press that, else
// beside what the mascot says. The button does what the widget below it would have done.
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

#include "foundation/Button.h"
#include "foundation/MenuInterfaces.h"
#include "menu/tutorial/Spotlight.h"
#include "menu/tutorial/TutorialStep.h"

namespace Menu::Tutorial {

struct Moment {
    /// Fields of the step. Not every moment has a panel.
    const char *panel, *button;
    const char* line;
    MascotAnchorPosition corner;
    /// The field that is lit, of whatever menu is open; an empty name darkens everything. None lights all of the
    /// screen.
    const char* widget;
    /// The button's word. Without one it lies on the widget.
    const char* label;
};

class GuidedStep : public TutorialStep, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override {}

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    explicit GuidedStep(std::span<const Moment> moments) : moments(moments) {}

    void Begin() override { Enter(1); }
    /// The button of the present moment.
    virtual void OnPressed(int state) = 0;
    /// What is lit; none while it isn't there.
    virtual const Engine::RectTransform* FindWidget(int state) const;

    bool IsLit() const;

    /// `other` in place of what is usual in that state. It lasts.
    void Enter(int state, const Moment* other = nullptr);
    /// Keeps the player from pressing twice, until the next moment. When none comes for long the step can't go on, and
    /// the player is let go.
    void HideButton();
    /// The same for a button that stays where it is while it can't be pressed.
    void SetButtonInput(bool on);
    /// Something else leads the player until the step ends.
    void StandBack();
    /// The menus are the player's until the next moment.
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
    Engine::Ref<const Engine::RectTransform> lit;
    double enteredAt = 0;
    /// When the button was pressed, until something follows from it.
    std::optional<double> pressedAt;
};

}  // namespace Menu::Tutorial

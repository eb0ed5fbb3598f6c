// `TutorialStep`: the base of all steps of the tutorial. `TutorialManager` makes one, lends it the mascot, and waits
// for its result. It is shown above all menus, but hides when a popup opens that isn't its own, so that errors and
// questions can be read and answered.
#pragma once

#include "engine/core/Task.h"
#include "engine/ui/Canvas.h"
#include "menu/tutorial/TutorialMascotController.h"

namespace Menu::Tutorial {

class TutorialStep : public Engine::Component {
public:
    /// Returns 0 when the step couldn't go on. Then it isn't done.
    Engine::Task<int> ShowTutorial(Engine::Ref<TutorialMascotController> tutorialMascot);
    /// Is it seen, and leads the player? Only then may it hold him.
    virtual bool IsLeading() const { return !IsCovered(); }

    // A step that overrides one of these calls it, too.
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>(); }

protected:
    virtual void Begin() = 0;
    /// Ends the step, and closes everything that it shows.
    void Finish(int result);
    /// How many of the open popups belong to the step.
    virtual int CountPopups() const { return 0; }
    /// Whether a popup is open that isn't the step's own, or a menu that comes first.
    bool IsCovered() const;

    Engine::Ref<TutorialMascotController> mascot;

private:
    Engine::Ref<Engine::Canvas> canvas;
    Engine::TaskSource<int> reply{0};
};

}  // namespace Menu::Tutorial

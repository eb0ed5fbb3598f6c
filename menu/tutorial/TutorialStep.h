// `TutorialStep`: the base of all steps of the tutorial. `TutorialManager` makes one, lends it the mascot, and waits
// for its result. It stands above all menus, but goes out of the way of popups that aren't its own: an error or a
// question can always be read and answered.
#pragma once

#include "engine/core/Task.h"
#include "engine/ui/Canvas.h"
#include "menu/tutorial/TutorialMascotController.h"

namespace Menu::Tutorial {

class TutorialStep : public Engine::Component {
public:
    /// 0 when it couldn't go on: it isn't done then.
    Engine::Task<int> ShowTutorial(Engine::Ref<TutorialMascotController> tutorialMascot);

    // A step that overrides one of these calls it, too.
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>(); }

protected:
    virtual void Begin() = 0;
    /// Ends it, with everything that it shows.
    void Finish(int result);
    /// How many popups belong to what it shows now.
    virtual int CountPopups() const { return 0; }
    /// Does a popup speak to the player that isn't its own?
    bool IsCovered() const;

    Engine::Ref<TutorialMascotController> mascot;

private:
    Engine::Ref<Engine::Canvas> canvas;
    Engine::TaskSource<int> reply{0};
};

}  // namespace Menu::Tutorial

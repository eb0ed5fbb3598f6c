// `BasicIntroduction`: asks how well the player knows such games, greets him, and shows what the game is about. It is
// used by the first step of the tutorial, and by a popup with which the settings repeat it.
#pragma once

#include <array>
#include <functional>

#include "engine/core/Enum.h"
#include "foundation/Slideshow.h"
#include "foundation/ToggleButton.h"
#include "menu/tutorial/mascot/MascotFigure.h"

namespace Menu::Tutorial {

ENGINE_ENUM(BasicTutorialState, std::int32_t, None = 0, Expertise = 1, Skip = 2, Welcome = 3, Slideshow = 4,
            GotoBattle = 5, Finish = 6);

class BasicIntroduction {
public:
    void Fields(Engine::FieldList& f);
    void CompletePlainly();
    /// Starts the slides. Their buttons listen until `owner` ends.
    void Begin(Engine::Component& owner);

    /// 0 for a beginner, 1 or 2 for somebody who knows such games.
    int GetExpertise() const { return currentExpertise; }

    /// Called after a player who knows such games was asked whether he wants to skip the introduction.
    std::function<void(bool isSkipped)> onSkipAnswered = [](bool) {};
    std::function<void()> onFinished;

    /// The sheet for a window.
    static constexpr char Sheet[] =
        "1100x0 #'@tutorial_basic_title' / binara:260 / "
        "mobaExpertise'@tutorial_basic_expertise'+skipTutorial'@tutorial_basic_skip'+"
        "welcome'@tutorial_basic_welcome'+gotoBattle'@tutorial_basic_battle' / "
        "expertiseRadio / slideshowList0+slideshowList1+slideshowList2+slideshowList3 / "
        "slidePreviousButton _ slideIndicator0:28 slideIndicator1:28 slideIndicator2:28 slideIndicator3:28 _ "
        "slideNextButton'@tutorial_next'! / "
        "repeatButton'@tutorial_again' noSkipButton'@tutorial_basic_show' _ "
        "expertiseSubmitButton'@tutorial_next'! yesSkipButton'@tutorial_basic_know'! welcomeButton'@tutorial_next'! "
        "doneButton'@tutorial_basic_ready'!";

private:
    void SwitchTutorialState(BasicTutorialState state);
    void SetSeen(BasicTutorialState state, bool isSeen);
    void ShowSlide(int slide);

    Engine::Ref<Engine::SceneObject> mobaExpertise, skipTutorial, welcome, slideshow, gotoBattle;
    /// The mascot for the popup, where the tutorial's one isn't there.
    Engine::Ref<MascotFigure> binara;
    Engine::Ref<Foundation::RadioButton> expertiseRadio;
    Engine::Ref<Foundation::Button> expertiseSubmitButton, yesSkipButton, noSkipButton, welcomeButton, repeatButton,
        doneButton;
    Foundation::Slideshow slides;
    int currentExpertise = 0;
    BasicTutorialState currentState = BasicTutorialState::None;
};

}  // namespace Menu::Tutorial

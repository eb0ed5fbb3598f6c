/*
 * Leads the player through panels as a small state machine. Begin hides every panel, connects the
 * buttons and opens Expertise; from then on each button calls SwitchTutorialState, which hides the
 * old panel and shows the new one. Beginners go straight to Welcome, others pass through Skip, and
 * the slides lead to GotoBattle, from which they can be repeated. The owner has to set onFinished
 * before the end is reached, as it has no default, unlike onSkipAnswered.
 */
#include "menu/tutorial/steps/BasicIntroduction.h"

#include "client/SlidePicture.h"

namespace Menu::Tutorial {

using namespace Engine;
using enum BasicTutorialState;
using Client::SlidePicture;
using Foundation::Button;

void BasicIntroduction::Fields(FieldList& f) {
    // Has to match the four slides that CompletePlainly paints and the slots in Sheet.
    constexpr int SlideCount = 4;
    f("binara", binara)("mobaExpertise", mobaExpertise)("expertiseRadio", expertiseRadio);
    f("expertiseSubmitButton", expertiseSubmitButton)("skipTutorial", skipTutorial)("yesSkipButton", yesSkipButton);
    f("noSkipButton", noSkipButton)("welcome", welcome)("welcomeButton", welcomeButton);
    slides.Fields(f, SlideCount);
    f.Optional("slideshow", slideshow)("gotoBattle", gotoBattle)("repeatButton", repeatButton);
    f("doneButton", doneButton);
}

void BasicIntroduction::CompletePlainly() {
    binara->CreatePlainly();
    expertiseRadio->AddPlainChoices({"tutorial_basic_new", "tutorial_basic_some", "tutorial_basic_expert"});
    constexpr const char *Signs = "common/objecticon", *Heroes = "common/nobgksatriyaicon/ksa00";
    const auto hero = [&](int number) { return fmt::format("{}{}_00", Heroes, number); };
    // Kept as named strings because Paint gets pointers into them. hero(1) gives
    // "common/nobgksatriyaicon/ksa001_00".
    const std::string first = hero(1), second = hero(3), third = hero(7);
    SlidePicture::Paint(*slides.slideshowList[0], {{Signs, "AncientBlue"}, {Signs, "AncientRed"}},
                        "tutorial_basic_goal");
    SlidePicture::Paint(*slides.slideshowList[1], {{Signs, "MinionBlue"}, {Signs, "TowerRed"}}, "tutorial_basic_lanes");
    SlidePicture::Paint(*slides.slideshowList[2],
                        {{first.c_str(), "KSA001_00"}, {second.c_str(), "KSA003_00"}, {third.c_str(), "KSA007_00"}},
                        "tutorial_basic_heroes");
    SlidePicture::Paint(*slides.slideshowList[3], {{Signs, "Gold"}, {"common/equipmenticon", "EQU0001"}},
                        "tutorial_basic_gold");
}

void BasicIntroduction::Begin(Component& owner) {
    // SwitchTutorialState hides only the current panel, and at first that is None, so all of them
    // are hidden here.
    for (const BasicTutorialState state : {Expertise, Skip, Welcome, Slideshow, GotoBattle}) SetSeen(state, false);
    binara->SetAnimation(0, "Wave", true);
    // The value is the position in the list of AddPlainChoices, so 0 is the beginner whom the
    // submit button sends past the Skip panel.
    expertiseRadio->ValueChanged.Add(&owner, [this](int value) {
        currentExpertise = value;
        expertiseSubmitButton->EnableInput();
    });
    // The listeners are tied to the owner but capture this object, so it must live as long as the
    // owner does.
    const auto lead = [&](const Ref<Button>& button, std::function<void()> on) {
        button->ButtonUp.Add(&owner, std::move(on));
    };
    lead(expertiseSubmitButton, [this] { SwitchTutorialState(currentExpertise == 0 ? Welcome : Skip); });
    lead(yesSkipButton, [this] {
        // Reported before the switch, so that the answer is known when onFinished is called.
        onSkipAnswered(true);
        SwitchTutorialState(Finish);
    });
    lead(noSkipButton, [this] {
        onSkipAnswered(false);
        SwitchTutorialState(Welcome);
    });
    lead(welcomeButton, [this] { SwitchTutorialState(Slideshow); });
    lead(repeatButton, [this] { SwitchTutorialState(Slideshow); });
    lead(doneButton, [this] { SwitchTutorialState(Finish); });
    // Can't go below 0, because ShowSlide hides this button on the first slide.
    slides.slidePreviousButton->ButtonDown.Add(&owner, [this] { ShowSlide(slides.GetCurrent() - 1); });
    slides.slideNextButton->ButtonDown.Add(&owner, [this] {
        // On the last of four slides 3 + 1 isn't below 4, so the button leads on to GotoBattle.
        if (slides.GetCurrent() + 1 < slides.Count()) return ShowSlide(slides.GetCurrent() + 1);
        SwitchTutorialState(GotoBattle);
    });
    SwitchTutorialState(Expertise);
}

void BasicIntroduction::SwitchTutorialState(BasicTutorialState state) {
    // Hiding comes first, because panels can share a widget: binara belongs to both Welcome and
    // GotoBattle.
    SetSeen(currentState, false);
    currentState = state;
    // Finish has no panel, so the last one is already hidden when the owner is told.
    if (state == Finish) return onFinished();
    SetSeen(state, true);
    if (state == Slideshow) ShowSlide(0);
}

/// Shows or hides each widget of a panel: in plain templates they aren't below the panel.
void BasicIntroduction::SetSeen(BasicTutorialState state, bool isSeen) {
    const auto set = [isSeen](const auto&... widgets) {
        const auto each = [isSeen](const auto& widget) {
            // Components are switched through their scene object, and scene objects directly. Only
            // the latter may be absent, as slideshow is optional.
            if constexpr (requires { widget->GetObject(); }) {
                widget->GetObject().SetActive(isSeen);
            } else if (widget) {
                widget->SetActive(isSeen);
            }
        };
        (each(widgets), ...);
    };
    if (state == Expertise) set(mobaExpertise, expertiseRadio, expertiseSubmitButton);
    if (state == Skip) set(skipTutorial, yesSkipButton, noSkipButton);
    if (state == Welcome) set(binara, welcome, welcomeButton);
    if (state == GotoBattle) set(binara, gotoBattle, repeatButton, doneButton);
    if (state != Slideshow) return;
    set(slideshow, slides.slidePreviousButton, slides.slideNextButton);
    for (const auto& dot : slides.slideIndicator) dot->GetObject().SetActive(isSeen);
    // The slides themselves aren't in the list above. For showing, SwitchTutorialState calls
    // ShowSlide afterwards.
    if (!isSeen) slides.Hide();
}

void BasicIntroduction::ShowSlide(int slide) {
    slides.Show(slide);
    // Must run after SetSeen, which shows the button regardless of the slide.
    slides.slidePreviousButton->GetObject().SetActive(slides.GetCurrent() > 0);
}

}  // namespace Menu::Tutorial

/*
 * Leads the player through four slides with a button for each direction. `CompletePlainly` paints
 * pictures and words on the slides, and `Initialize` prepares the canvas, connects the buttons and
 * shows the first slide. Turning in either direction goes through `ShowSlide`, which also fits the
 * buttons to the slide. Pressing next on the last slide destroys the tutorial.
 */
#include "battle/hud/tutorial/BattleTutorialController.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "client/SlidePicture.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/CanvasOrder.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BattleTutorialController);
ENGINE_SHEET(BattleTutorialController,
             "1000x0 #'@battletutorial_title' / "
             "slideshowList0+slideshowList1+slideshowList2+slideshowList3:330 / slidePreviousButton _ "
             "slideIndicator0:28 slideIndicator1:28 slideIndicator2:28 slideIndicator3:28 _ "
             "slideNextButton'@tutorial_next'!");

void BattleTutorialController::Fields(FieldList& f) {
    // Must agree with the sheet, which has `slideshowList0` to `slideshowList3` and as many
    // indicators.
    constexpr int SlideCount = 4;
    f.Beside<Canvas>();
    slides.Fields(f, SlideCount);
    f.Optional("slideshow", slideshow);
}

namespace {

constexpr const char* Mantras = "common/mantraicon";
constexpr int Resting = 2;  // the slide for hurt heroes

}  // namespace

void BattleTutorialController::CompletePlainly() {
    constexpr const char *Buttons = "ingameui/battletutorial", *Signs = "common/objecticon";
    const auto& list = slides.slideshowList;
    Client::SlidePicture::Paint(*list[0], {{Buttons, "Stick"}}, "battletutorial_walk");
    Client::SlidePicture::Paint(*list[1], {{Buttons, "Learn"}, {Buttons, "Strike"}}, "battletutorial_fight");
    // The order of the pictures matters: `OfferMount` replaces the last one, here MAN001.
    Client::SlidePicture::Paint(*list[Resting], {{Mantras, "MAN102"}, {Mantras, "MAN001"}}, "battletutorial_rest");
    Client::SlidePicture::Paint(*list[3], {{Signs, "MinionBlue"}, {Signs, "TowerRed"}, {Signs, "AncientRed"}},
                                "battletutorial_win");
}

// To be called once, as it adds handlers to the buttons. Without a camera the canvas keeps the one
// it has.
void BattleTutorialController::Initialize(const Ref<Camera>& camera) {
    if (camera) Get<Canvas>()->SetCamera(camera);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::Tutorial);
    // Can't go below slide 0, because `ShowSlide` hides this button there.
    slides.slidePreviousButton->ButtonDown.Add(this, [this] { ShowSlide(slides.GetCurrent() - 1); });
    slides.slideNextButton->ButtonDown.Add(this, &BattleTutorialController::OnNextPressed);
    ShowSlide(0);
}

void BattleTutorialController::Hide() { Get<Canvas>()->SetEnabled(false); }

void BattleTutorialController::OnNextPressed() {
    // On slide 3 of 4, 3 + 1 reaches the count and the tutorial ends. If the layout names a
    // `slideshow` object, that one is destroyed in place of this component's own.
    if (slides.GetCurrent() + 1 >= slides.Count()) return Destroy(slideshow ? slideshow : Ref(&GetObject()));
    ShowSlide(slides.GetCurrent() + 1);
}

void BattleTutorialController::OfferMount() {
    const SceneObject& slide = *slides.slideshowList[Resting];
    const auto pictures = slide.FindAllBelow<Image>(true);
    auto* words = slide.FindBelow<Text>(true);
    // Checked before either is changed, so that the picture and the words are replaced together or
    // not at all.
    if (pictures.empty() || !words) return;
    pictures.back()->SetSprite(Client::ClientResourceManager::LoadSprite(Mantras, "MAN101"));
    words->SetText(Client::LocalizedData::GetLocalizedValue("battletutorial_ride"));
}

void BattleTutorialController::ShowSlide(int slide) {
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // Comes before the slide is shown, so it appears with the right picture. Without a hero the
    // slide stays as it was painted.
    if (slide == Resting && hero && hero->GetMantraId(0) != MantraId::MAN001) OfferMount();
    slides.Show(slide);
    slides.slidePreviousButton->GetObject().SetActive(slides.GetCurrent() > 0);
    const bool isLast = slides.GetCurrent() + 1 == slides.Count();
    const SceneObject& next = slides.slideNextButton->GetObject();
    // A layout may lack the icon or the label; whichever is there is changed.
    if (const SceneObject* icon = next.Find("Icon")) icon->Get<Image>()->SetSprite(FindIcon(isLast ? "fight" : "next"));
    if (const SceneObject* label = next.Find("Label")) {
        const char* words = isLast ? "battletutorial_begin" : "tutorial_next";
        label->Get<Text>()->SetText(Client::LocalizedData::GetLocalizedValue(words));
    }
}

}  // namespace Game

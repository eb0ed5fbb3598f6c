#include "battle/hud/tutorial/BattleTutorialController.h"

#include "engine/core/AtOrNone.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BattleTutorialController);
ENGINE_SHEET(BattleTutorialController,
             "1000x0 #'@battletutorial_title' / "
             "slideshowList0'@battletutorial_walk'+slideshowList1'@battletutorial_fight'+"
             "slideshowList2'@battletutorial_win':200 / slidePreviousButton _ slideIndicator0:28 slideIndicator1:28 "
             "slideIndicator2:28 _ slideNextButton");

void BattleTutorialController::Fields(FieldList& f) {
    constexpr int SlideCount = 3;
    f.Beside<Canvas>()("slideshowList", slideshowList, SlideCount)("slideIndicator", slideIndicator, SlideCount);
    f("slidePreviousButton", slidePreviousButton)("slideNextButton", slideNextButton);
    f.Optional("normalIndicator", normalIndicator).Optional("activeIndicator", activeIndicator);
    f.Optional("slideshow", slideshow);
}

void BattleTutorialController::Initialize(const Ref<Camera>& camera) {
    if (camera) Get<Canvas>()->SetCamera(camera);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::Tutorial);
    slidePreviousButton->ButtonDown.Add(this, &BattleTutorialController::OnPreviousPressed);
    slideNextButton->ButtonDown.Add(this, &BattleTutorialController::OnNextPressed);
    for (std::size_t i = 0; i < slideshowList.size(); ++i) ShowSlide(i, i == currentSlide);
    UpdateButtonState();
}

void BattleTutorialController::Hide() { Get<Canvas>()->SetEnabled(false); }

void BattleTutorialController::OnNextPressed() {
    if (currentSlide + 1 >= slideshowList.size()) return Destroy(slideshow ? slideshow : Ref(&GetObject()));
    ShowSlide(currentSlide, false);
    ShowSlide(++currentSlide, true);
    UpdateButtonState();
}

void BattleTutorialController::OnPreviousPressed() {
    ShowSlide(currentSlide, false);
    if (currentSlide > 0) --currentSlide;
    ShowSlide(currentSlide, true);
    UpdateButtonState();
}

void BattleTutorialController::ShowSlide(std::size_t slide, bool on) {
    if (const auto* object = AtOrNone(slideshowList, slide)) (*object)->SetActive(on);
    const auto* dot = AtOrNone(slideIndicator, slide);
    if (!dot) return;
    if (const SpriteRef& sprite = on ? activeIndicator : normalIndicator) {
        (*dot)->SetSprite(sprite);
    } else {
        (*dot)->SetSprite(FindLook("round"));
        (*dot)->SetColor(on ? Palette::Accent : Palette::Off);
    }
}

void BattleTutorialController::UpdateButtonState() { slidePreviousButton->GetObject().SetActive(currentSlide > 0); }

}  // namespace Game

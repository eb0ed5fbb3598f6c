/*
 * Places the tutorial's mascot and its speech bubble in a corner of the screen. Both hang on
 * `holder`, so Show moves and mirrors that one rectangle, and then undoes the mirroring for the
 * text alone. Show and Hide also switch the home screen's mascot off and on, while SetCovered
 * touches only this one's canvas and leaves the rest as it is.
 */
#include "menu/tutorial/TutorialMascotController.h"

#include "engine/scene/RectTransform.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "foundation/CanvasOrder.h"
#include "foundation/MenuManager.h"
#include "menu/tutorial/mascot/MascotController.h"

namespace Menu::Tutorial {

using namespace Engine;

ENGINE_COMPONENT(TutorialMascotController);

void TutorialMascotController::Fields(FieldList& f) {
    f.Beside<Canvas>()("holder", holder)("dialogueBox", dialogueBox)("dialogueText", dialogueText);
    f.Optional("binaraSkeleton", binaraSkeleton).Optional("dialogueWindow", dialogueWindow);
}

namespace {

void Place(SceneObject& part, const Vec2& corner, const Vec2& from, const Vec2& size) {
    RectTransform& rect = *part.GetRect();
    rect.SetAnchors(corner, corner);
    rect.SetPivot(corner);
    rect.SetSizeDelta(size);
    rect.SetAnchoredPosition(from);
}

}  // namespace

void TutorialMascotController::CompletePlainly() {
    constexpr Vec2 Corner{1, 0};
    SceneObject& stand = holder->GetObject();
    Place(stand, Corner, {0, 0}, {holderWidth, 356});

    SceneObject& figure = SceneObject::Create("binaraSkeleton", &stand);
    Place(figure, Corner, {-24, 16}, {250, 300});
    auto& skeleton = figure.Add<MascotFigure>();
    skeleton.CreatePlainly();
    skeleton.SetTakesTouches(false);
    binaraSkeleton = &skeleton;

    SceneObject& box = dialogueBox->GetObject();
    box.SetParent(&stand, false);
    // Measured from the right edge of the holder, the bubble spans 280 to 720, which fits the
    // width of 725. The figure ends at 274, so the two don't overlap.
    Place(box, Corner, {-280, 132}, {440, 200});
    SceneObject& window = SceneObject::Create("window", &box);
    window.Add<Image>().SetSprite(FindLook("window"));
    dialogueWindow = window.GetRect();
    dialogueWindow->Stretch();
    // In some corners the bubble is turned upside down. The text is turned with it, and this object turns it back.
    SceneObject& turned = SceneObject::Create("turned", &box);
    turned.GetRect()->Stretch();
    // This flip and the -1 that Show gives the text cancel out: -1 * -1 = 1. Until Show has run,
    // the text stands on its head.
    turned.GetTransform().SetLocalScale({1, -1, 1});
    dialogueText->GetObject().SetParent(&turned, false);
    constexpr float Side = 28;
    dialogueText->GetObject().GetRect()->Stretch();
    dialogueText->GetObject().GetRect()->SetOffsets({Side, Side}, {-Side, -Side});
    dialogueText->SetFontSize(30);
    dialogueText->SetSmallestSize(26);
    dialogueText->SetBold(true);
    dialogueText->SetColor(Palette::Text);
    dialogueText->SetAlignment(Alignment::MiddleLeft);
}

void TutorialMascotController::OnCreated() {
    canvas = Get<Canvas>();
    if (const auto* menus = Foundation::MenuManager::GetInstance()) canvas->SetCamera(menus->GetUICamera());
    // The step's own canvas has the order without the + 1, so the mascot comes above it.
    canvas->SetSortingOrder(Foundation::CanvasOrder::Tutorial + 1);
    canvas->SetTakesTouches(false);
    if (binaraSkeleton) binaraSkeleton->SetAnimation(0, "Idle", true);
}

void TutorialMascotController::Show(MascotAnchorPosition anchorPosition) {
    currentAnchorPosition = anchorPosition;
    // A value outside the four corners leaves the mascot where it was, but it is still shown.
    if (std::ranges::count(ValuesOf<MascotAnchorPosition>(), anchorPosition) > 0) {
        const bool isLeft =
            anchorPosition == MascotAnchorPosition::TopLeft || anchorPosition == MascotAnchorPosition::BottomLeft;
        const bool isTop =
            anchorPosition == MascotAnchorPosition::TopLeft || anchorPosition == MascotAnchorPosition::TopRight;
        const Vec2 corner{isLeft ? 0.0f : 1.0f, isTop ? 1.0f : 0.0f};
        const float side = isLeft ? -1.0f : 1.0f;
        holder->SetAnchors(corner, corner);
        holder->SetPivot(corner);
        // Mirroring happens around the pivot, here the left edge, and would throw the holder to
        // -725..0. Shifting it by its width brings it back to 0..725.
        holder->SetAnchoredPosition({isLeft ? holderWidth : 0, 0});
        holder->SetLocalScale({side, 1, 1});
        dialogueText->GetTransform().SetLocalScale({side, -1, 1});
    }
    GetObject().SetActive(true);
    StandAlone(true);
}

void TutorialMascotController::Hide() {
    GetObject().SetActive(false);
    StandAlone(false);
}

void TutorialMascotController::SetRoomBelow(float height) {
    // Only the window grows past the lower edge of the dialogue box; the box and the text keep
    // their place. In the plain template a height of 80 makes the window 280 high around a box of
    // 200. An unchanged height is skipped.
    if (dialogueWindow && dialogueWindow->GetOffsetMin().y != -height) dialogueWindow->SetOffsets({0, -height}, {0, 0});
}

void TutorialMascotController::SetCovered(bool isCovered) { canvas->SetEnabled(!isCovered); }

void TutorialMascotController::StandAlone(bool isAlone) {
    const auto* other = Scenes::FindFirst<MascotController>(true);
    if (auto* ground = other ? other->Get<Canvas>() : nullptr) ground->SetEnabled(!isAlone);
}

}  // namespace Menu::Tutorial

/*
 * Gives small description cards their place, layer and plain look. A subclass fills in its texts
 * and calls `Reveal`, then the screen calls `StandBeside`. Showing and hiding switch just the
 * canvas, so the object itself stays active.
 */
#include "menu/widgets/items/DetailCard.h"

#include "engine/ui/Fitter.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/CanvasOrder.h"

namespace Menu {

using namespace Engine;

void DetailCard::Reveal() {
    auto& canvas = *Get<Canvas>();
    // Above the header, too: a long text reaches up to its buttons.
    canvas.SetSortingOrder(Canvas::FindOutermost(GetObject())->GetSortingOrder() + Foundation::CanvasOrder::Header + 1);
    canvas.SetEnabled(true);
}

void DetailCard::StandBeside(const SceneObject& thing) {
    constexpr float Gap = 5, Margin = 16;
    const RectTransform& screen = *Canvas::FindOutermost(GetObject())->GetObject().GetRect();
    const RectTransform& beside = *thing.GetRect();
    RectTransform& card = *GetObject().GetRect();
    // With this pivot, the position set at the end is that of the card's lower right corner.
    card.SetPivot({1, 0});
    const Rect room = screen.GetRect(), area = beside.GetRect();
    const Vec2 size = card.GetSize();
    Vec3 place = screen.ToLocal(beside.ToWorld({area.x, area.Max().y, 0}));
    // In a room from 0 to 1000, a card 300 wide keeps its right edge between 316 and 984. A thing
    // at x = 200 asks for 195 and gets 316. If the card is too wide for both limits, the left one
    // wins.
    place.x = std::max(std::min(place.x - Gap, room.Max().x - Margin), room.x + Margin + size.x);
    place.y = std::max(std::min(place.y + Gap, room.Max().y - Margin - size.y), room.y + Margin);
    card.SetPosition(screen.ToWorld(place));
}

void DetailCard::CompletePlainly() {
    SceneObject& card = GetObject();
    // The height of 0 is left to the fitter, which follows the text.
    card.GetRect()->SetSizeDelta({GetPlainWidth(), 0});
    card.Get<Canvas>()->SetOverridesSorting(true);
    card.Get<Canvas>()->SetTakesTouches(false);
    card.Add<ContentFitter>();
    card.Add<Image>().SetSprite(FindLook("panel"));  // two panels, as one is half transparent
    ArrangePlainly(card, false);
}

}  // namespace Menu

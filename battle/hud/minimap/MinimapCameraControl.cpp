/*
 * Turns a finger on the small map into places in the battle. Each touch or move is held inside the
 * picture, marked with the pointer and raised as `Dragged`; lifting or leaving raises `Ended`.
 */
#include "battle/hud/minimap/MinimapCameraControl.h"

#include "battle/hud/minimap/Minimap.h"

namespace Game {

using Engine::PointerEvent;
using Engine::Vec2;

ENGINE_COMPONENT(MinimapCameraControl);

void MinimapCameraControl::Fields(Engine::FieldList& f) {
    f.Link("minimap", minimap)("minimapDragPointer", minimapDragPointer);
}

void MinimapCameraControl::SendDrag(const PointerEvent& event) {
    const std::optional<Vec2> place = minimap->IsZoomInMap() ? std::nullopt : minimap->FindPlace(event.position);
    if (!place) return;
    const Vec2 edge = minimap->GetSize() / 2;
    // With a picture of 200 by 200, a finger at (130, -40) counts as (100, -40).
    const Vec2 onMap{std::clamp(place->x, -edge.x, edge.x), std::clamp(place->y, -edge.y, edge.y)};
    looksAround = true;
    ShowPointer(true);
    minimapDragPointer->SetAnchoredPosition(onMap);
    Dragged.Raise(minimap->ToBattle(onMap));
}

void MinimapCameraControl::OnPointerUp(const PointerEvent& event) {
    ShowPointer(false);
    OnPointerExited(event);
    // Cleared last, because `OnPointerExited` reads it: if the map was enlarged during the drag,
    // `Ended` would otherwise not be raised.
    looksAround = false;
}

void MinimapCameraControl::OnPointerExited(const PointerEvent&) {
    // The other hand may have enlarged the map meanwhile.
    if (looksAround || !minimap->IsZoomInMap()) Ended.Raise();
}

}  // namespace Game

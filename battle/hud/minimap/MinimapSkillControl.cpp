/*
 * Holds one pending choice as a pair of callbacks, while the map is enlarged. A tap is turned into
 * a place in the battle and offered to `callback`; moving the camera or shrinking the map leads to
 * `Cancel`.
 */
#include "battle/hud/minimap/MinimapSkillControl.h"

#include "battle/hud/minimap/Minimap.h"
#include "battle/input/CameraInput.h"
#include "engine/scene/Scene.h"

namespace Game {

ENGINE_COMPONENT(MinimapSkillControl);

void MinimapSkillControl::OnCreated() {
    minimap->Minimized.Add(this, &MinimapSkillControl::Cancel);
    if (auto* camera = Engine::Scenes::FindFirst<CameraInput>(true)) {
        camera->Dragged.Add(this, [this](Engine::Vec2) { Cancel(); });
        camera->Ended.Add(this, &MinimapSkillControl::Cancel);
    }
}

void MinimapSkillControl::SelectMinimap(Selected selected, std::function<void()> newCancelled) {
    callback = std::move(selected);
    cancelled = std::move(newCancelled);
    minimap->ZoomMap(true);
}

void MinimapSkillControl::OnPointerUp(const Engine::PointerEvent& event) {
    const auto place = event.dragging || event.cancelled ? std::nullopt : minimap->FindPlace(event.position);
    if (!place || !callback) return;
    const Selected choose = callback;  // the answer may begin another choice
    // A refusal keeps the choice open and the map large, so the player can tap again.
    if (!choose(minimap->ToBattle(*place))) return;
    // Both must be empty before the map shrinks, since `Minimized` calls `Cancel`, which would
    // report a finished choice as cancelled.
    callback = nullptr;
    cancelled = nullptr;
    minimap->ZoomMap(false);
}

void MinimapSkillControl::Cancel() {
    callback = nullptr;
    // Emptied before the call, so the `Cancel` that `ZoomMap` sets off finds nothing to tell.
    if (const auto tell = std::exchange(cancelled, nullptr)) tell();
    minimap->ZoomMap(false);
}

}  // namespace Game

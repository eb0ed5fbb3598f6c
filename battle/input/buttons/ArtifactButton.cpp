/*
 * A press either raises Selected at once or, for an artifact with a targeting shape, hands the
 * choice of a place to the minimap. The place is then turned into the nearest allied unit, whose
 * id goes out with TeleportSelected.
 */
#include "battle/input/buttons/ArtifactButton.h"

#include "battle/ClientGameManager.h"
#include "battle/input/IMinimapSkillControl.h"
#include "battle/views/KsatriyaView.h"
#include "engine/scene/Scene.h"
#include "game/targeting/Target.h"

namespace Game {

ENGINE_COMPONENT(ArtifactButton);

void ArtifactButton::OnPointerDown(const Engine::PointerEvent&) {
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    if (hero && hero->IsDead()) return;
    if (artifactTargetingShape == ArtifactTargetingShape::None) {
        Selected.Raise();
    } else if (auto* minimap = Engine::Scenes::FindFirst<IMinimapSkillControl>()) {
        // The minimap calls back later, when the button may be gone, so the reference is tested
        // before use.
        const Engine::Ref<ArtifactButton> self(this);
        minimap->SelectMinimap([self](Engine::Vec2 place) { return self && self->MinimapSelected(place); }, [] {});
    }
}

bool ArtifactButton::MinimapSelected(Engine::Vec2 position) {
    constexpr float Reach = 13500;  // in centimetres
    const Player* player = ClientGameManager::CurrentPlayer();
    const auto* unit =
        player ? Target::GetNearest<IPosition>(position, Reach, player->GetFaction(), ObjectFilterFlag::AllyUnit, true)
               : nullptr;
    // Without an ally in reach no event is raised, and the caller learns that the place was
    // refused.
    if (!unit) return false;
    TeleportSelected.Raise(unit->GetObjectId());
    return true;
}

}  // namespace Game

/*
 * Turns battle events into effects and sounds at units. Initialize loads one template per Effect
 * and subscribes the handlers, so nothing shows before it has run. The handlers pass object ids
 * on, and Show and Post look up the view at that moment and do nothing without one. Level-ups,
 * spawns and transformations also need a visible view, which ShowIfSeen checks; deaths go straight
 * to Show.
 */
#include "battle/views/world/EffectSystem.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/ShowEffect.h"
#include "engine/audio/Sound.h"
#include "foundation/ResourceManager.h"
#include "game/targeting/ObjectFilter.h"

namespace Game {

using namespace Engine;

// Rows stand in the order of the enum Effect, as Show uses its value as the index: Coin is 0 and
// takes the first row, YakshaDead is 8 and takes the last. A row put elsewhere would shift the
// assets of those after it.
const std::array<std::pair<const char*, const char*>, std::size_t(EffectSystem::Effect::Count)> EffectSystem::assets{{
    {"ingame/vfx/common", "VFX_COM_Coin"},
    {"ingame/vfx/common", "VFX_COM_LevelUp"},
    {"ingame/vfx/common", "VFX_COM_KsatriyaDead"},
    {"ingame/vfx/common", "VFX_COM_RakshasaTransformIn"},
    {"ingame/vfx/common", "VFX_COM_RakshasaTransformOut"},
    {"ingame/vfx/rakshasa", "VFX_Rakshasa_Spawn"},
    {"ingame/vfx/rakshasa", "VFX_Rakshasa_Dead"},
    {"ingame/vfx/yaksha", "VFX_Yaksha_Spawn"},
    {"ingame/vfx/yaksha", "VFX_Yaksha_Dead"},
}};

void EffectSystem::Initialize(GlobalEventSystem& events) {
    using namespace Foundation;
    for (std::size_t i = 0; i < assets.size(); ++i) {
        const auto& [bundle, name] = assets[i];
        templates[i] = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, bundle, name);
    }
    events.DamageEvent.Add(this, &EffectSystem::OnDamage);
    events.DeathEvent.Add(this, &EffectSystem::OnDeath);
    events.LevelGainEvent.Add(this, &EffectSystem::OnLevelUp);
    events.RaksasaSpawnedEvent.Add(this, &EffectSystem::OnRakshasaSpawned);
    events.YaksaSpawnedEvent.Add(this, &EffectSystem::OnYakshaSpawned);
    events.ClientRaksatriyaTransform.Add(this, &EffectSystem::OnRaksatriyaTransformed);
    events.ClientRaksatriyaRevert.Add(this, &EffectSystem::OnRaksatriyaReverted);
}

void EffectSystem::OnDamage(IObject& unit, IObject* source, float, DamageType, DamageSourceType damageSourceType, bool,
                            int, int comboIndex) {
    if (!source || damageSourceType != DamageSourceType::NormalAttack) return;
    // The attacker's view makes the hit effect, not the victim's, and only if it is an IHitEffect.
    // A source without a position counts as standing at (0, 0).
    if (auto* view = As<IHitEffect>(Application::Current()->GetView(source->GetObjectId()))) {
        view->InstantiateNormalHitFX(unit, comboIndex, ObjectFilter::PositionOf(source).value_or(Vec2{0, 0}));
    }
}

void EffectSystem::OnDeath(IDeath& unit, IObject* source, int) {
    constexpr float Seconds = 3;
    const int id = unit.GetObjectId();
    if (unit.GetObjectType() == ObjectType::Ksatriya) Show(Effect::KsatriyaDead, id, Seconds);

    const auto player = ClientGameManager::Current()->GetPlayerKsatriya();
    // A hero's death is shown above whoever caused it. From here on only kills by the player's own
    // hero count.
    if (!source || !player || source->GetObjectId() != player->GetObjectId()) return;
    switch (unit.GetObjectType()) {
        case ObjectType::Minion:
        case ObjectType::Creep:
            Show(Effect::Coin, id, Seconds);
            break;
        case ObjectType::Raksasa:
            Show(Effect::RakshasaDead, id, Seconds);
            break;
        case ObjectType::Yaksa:
            Show(Effect::YakshaDead, id, Seconds);
            break;
        default:
            // Returns rather than breaks, so that the bounty sound below is left out for heroes
            // and other units not listed.
            return;
    }
    Post("Play_Last_Hit_Minion_Bounty", id);
}

void EffectSystem::OnLevelUp(int objectId, int newLevel, int, int) {
    // Both the unit and the server's message tell it.
    const std::pair level{objectId, newLevel};
    // Only the latest pair is kept, so a repeat is dropped if it follows directly: {7, 3} twice
    // shows one effect, and {7, 4} then shows another.
    if (std::exchange(latestLevel, level) == level) return;
    if (As<KsatriyaView>(Application::Current()->GetView(objectId))) ShowIfSeen(Effect::LevelUp, objectId, 3, true);
}
void EffectSystem::OnRakshasaSpawned(int objectId, int) {
    // The sound depends on the effect, so a spawn that the player can't see isn't given away by
    // ear.
    if (ShowIfSeen(Effect::RakshasaSpawn, objectId, 4.5f)) Post("Play_Raksasha_Respawn", objectId);
}
void EffectSystem::OnYakshaSpawned(int objectId, int) {
    if (ShowIfSeen(Effect::YakshaSpawn, objectId, 3)) Post("Play_Yaksha_Respawn", objectId);
}
void EffectSystem::OnRaksatriyaTransformed(int objectId) { ShowIfSeen(Effect::RaksatriyaTransform, objectId, 4.5f); }
void EffectSystem::OnRaksatriyaReverted(int objectId) { ShowIfSeen(Effect::RaksatriyaRevert, objectId, 4.5f); }

bool EffectSystem::ShowIfSeen(Effect effect, int objectId, float seconds, bool moves) {
    const auto* view = As<IVisionView>(Application::Current()->GetView(objectId));
    const bool isSeen = view && view->visible;
    if (isSeen) Show(effect, objectId, seconds, moves);
    return isSeen;
}

void EffectSystem::Post(std::string_view event, int objectId) {
    const IView* view = Application::Current()->GetView(objectId);
    if (view) Sound::Post(event, view->GetTransform().GetObject());
}

void EffectSystem::Show(Effect effect, int objectId, float seconds, bool moves) {
    const IView* view = Application::Current()->GetView(objectId);
    const auto& source = templates[std::size_t(effect)];
    if (!view || !source) return;
    const Transform& unit = view->GetTransform();
    // An effect that moves starts with the unit's rotation and is handed the unit to follow.
    // Others stand unrotated at the place where the unit was at the event.
    const Quat rotation = moves ? unit.GetRotation() : Quat::Identity();
    ShowEffect(source, unit.GetPosition(), rotation, view->GetFaction(), seconds, moves ? &unit.GetObject() : nullptr);
}

}  // namespace Game

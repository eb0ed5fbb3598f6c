// `EffectSystem`: the effects that follow from what happens in the battle, wherever it happens: hits, deaths, levels,
// the jungle's bosses, last hits of the player's own hero.
#pragma once

#include <array>

#include "engine/core/Ref.h"
#include "game/Capabilities.h"

namespace Game {

class GlobalEventSystem;

class EffectSystem : public Engine::Owner {
public:
    void Initialize(GlobalEventSystem& events);

private:
    enum class Effect : std::uint8_t {
        Coin,
        LevelUp,
        KsatriyaDead,
        RaksatriyaTransform,
        RaksatriyaRevert,
        RakshasaSpawn,
        RakshasaDead,
        YakshaSpawn,
        YakshaDead,
        Count,
    };
    static const std::array<std::pair<const char*, const char*>, std::size_t(Effect::Count)> assets;

    void OnDamage(IObject& unit, IObject* source, float damage, DamageType damageType,
                  DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);
    void OnDeath(IDeath& unit, IObject* source, int timeStamp);
    void OnLevelUp(int objectId, int newLevel, int skillPoint, int timeStamp);
    void OnRakshasaSpawned(int objectId, int campId);
    void OnYakshaSpawned(int objectId, int campId);
    void OnRaksatriyaTransformed(int objectId);
    void OnRaksatriyaReverted(int objectId);

    /// At a unit, if it has a view. What moves with the unit stands below it.
    void Show(Effect effect, int objectId, float seconds, bool moves = false);
    /// Answers whether it is seen.
    bool ShowIfSeen(Effect effect, int objectId, float seconds, bool moves = false);
    static void Post(std::string_view event, int objectId);

    std::array<Engine::Ref<Engine::SceneObject>, std::size_t(Effect::Count)> templates;
};

}  // namespace Game

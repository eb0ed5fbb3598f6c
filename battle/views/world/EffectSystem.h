// `EffectSystem`: shows effects for events all over the battle: hits, deaths, new levels, the jungle's bosses, and last
// hits of the player's hero.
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

    /// Shows the effect at a unit, if it has a view. With `moves` it follows the unit.
    void Show(Effect effect, int objectId, float seconds, bool moves = false);
    /// Answers whether it is seen.
    bool ShowIfSeen(Effect effect, int objectId, float seconds, bool moves = false);
    static void Post(std::string_view event, int objectId);

    std::array<Engine::Ref<Engine::SceneObject>, std::size_t(Effect::Count)> templates;
    std::pair<int, int> latestLevel;  // the hero who rose last, and his level
};

}  // namespace Game

// `WorldTextSystem`: decides which of the battle's events rise above units as texts: damage that concerns the player or
// comes from heroes' skills and combos, the own hero's healing and gold, and the heavier buffs.
#pragma once

#include <map>
#include <memory>

#include "battle/views/world/WorldTextPooler.h"
#include "game/Capabilities.h"

namespace Game {

class GlobalEventSystem;

class WorldTextSystem : public Engine::Owner {
public:
    void Initialize(GlobalEventSystem& events);
    void Clear() { worldTextPoolers.clear(); }

    void SpawnText(int value, const Engine::Vec3& position, TextType textType);

private:
    void OnDamaged(IObject& unit, IObject* source, float damage, DamageType damageType,
                   DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);
    void OnHealed(IHp& unit, IObject* source, float healAmount, int timeStamp);
    void OnGoldGainBounty(int objectId, int goldGain, int sourceId);
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);
    /// Where the unit is drawn. Nothing is said of one that isn't.
    void SpawnAbove(int objectId, int value, TextType textType);

    std::map<TextType, WorldTextPooler> worldTextPoolers;
};

}  // namespace Game

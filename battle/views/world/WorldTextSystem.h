// `WorldTextSystem`: shows events as texts that rise above units: damage by heroes' skills and combos, all damage to
// and by the player's hero, his healing and gold, and the heavier buffs.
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

    /// `objectId`: the unit that it is about, if any.
    void SpawnText(int value, const Engine::Vec3& position, TextType textType, int objectId = 0);

private:
    void OnDamaged(IObject& unit, IObject* source, float damage, DamageType damageType,
                   DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);
    void OnHealed(IHp& unit, IObject* source, float healAmount, int timeStamp);
    void OnGoldGainBounty(int objectId, int goldGain, int sourceId);
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);
    /// Shows the text beside the unit's view, or adds it to the latest one there. Does nothing for a unit without a view.
    void SpawnAbove(int objectId, int value, TextType textType);

    std::map<TextType, WorldTextPooler> worldTextPoolers;
};

}  // namespace Game

// Nectar that helps friends and hurts enemies who touch it. It blooms after a while.
#include <set>

#include "battle/views/abilities/SkillView.h"
#include "engine/audio/Sound.h"

namespace Game {

// Plays the bloom sound once for each nectar, at its effect, when its bool0 is first found set.
// Update goes through the skill's entities and keeps the ids that have sounded in blooming.
class SKI02401View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        for (const SkillEntity& nectar : GetModel().skillEntities) {
            if (nectar.entityType != EntityTypeNectar || !nectar.bool0) continue;
            const auto effect = effects.Find("nectar", nectar.entityID);
            // The effect is checked first: a nectar without one isn't marked yet and can still
            // sound at a later update. insert answers false for an id already there.
            if (!effect || !blooming.insert(nectar.entityID).second) continue;
            Engine::Sound::Post("Play_KSA024_Skill_01_Bloom", *effect);
        }
        // Ids are forgotten only together, once no entity of whatever type is left.
        if (GetModel().skillEntities.empty()) blooming.clear();
    }

private:
    static constexpr int EntityTypeNectar = 0;

    std::set<int> blooming;  // the ids of their entities
};
OWN_ABILITY_VIEW(SKI02401View, Entity(0, "nectar"),
                 Entity(1, "pickupAlly").Sound("Play_KSA024_Skill_01_OnHit_Ally_01", Heard::FromEffect),
                 Entity(2, "pickupEnemy").Sound("Play_KSA024_Skill_01_OnHit_Enemy_01", Heard::FromEffect),
                 Entity(3, "pickupAllyBloom").Sound("Play_KSA024_Skill_01_OnHit_Ally_02", Heard::FromEffect),
                 Entity(4, "pickupEnemyBloom").Sound("Play_KSA024_Skill_01_OnHit_Enemy_02", Heard::FromEffect));

}  // namespace Game

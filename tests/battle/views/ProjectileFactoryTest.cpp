/*
 * Checks which look a missile gets from its owner, and that its scene object is reused once it has
 * ended. Owners and missiles are created one by one by messages, the look is read from the name of
 * the view's object, and the log shows which missing looks count as errors.
 */
#include "battle/views/ProjectileFactory.h"

#include <gmock/gmock.h>

#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using testing::ElementsAre;
using testing::EndsWith;

/// From an owner to a target far away.
std::string Missile(int id, int ownerId) {
    return fmt::format("object_created {{ object_id: {} object_type: 3 owner_id: {} target_id: 1 position {{}} }}", id,
                       ownerId);
}

TEST(ProjectileFactoryTest, MissilesLookLikeWhoeverFiresThem) {
    constexpr const char* far = "position { position_x: 50 }";
    ScriptedBattle battle;
    battle.Show("");
    battle.Tell(fmt::format("object_created {{ object_id: 1 object_type: 2 minion_id: 2 faction: 1 {} }}", far));
    // These stacks matter to the last case: skill 2001 aimed at object 1 fires Projectile_View_2,
    // while the same skill without a target fires the plain Projectile_View.
    battle.Tell("buff_applied { buffable: 1 buff { buff_id: 20011 target_id: 1 stack_count: 2 } }");
    const struct {
        const char* owner;
        const char* missile;  // none: it isn't seen
    } cases[] = {
        {"object_type: 2 minion_id: 2 faction: 2", "minion: Minion_Projectile_View"},
        {"object_type: 7 tower_id: 2 faction: 1", "tower: Tower_Projectile_View_TeamA"},
        {"object_type: 7 tower_id: 2", nullptr},
        {"object_type: 12 creep_id: 2", "creep: CRE002_Projectile_View"},
        {"object_type: 12 creep_id: 1", nullptr},
        {"object_type: 1 original_id: 3 ksatriya_id: 3 ksatriya_skin_id: 302",
         "ksatriya/ksa003: KSA003_Projectile_View"},
        {"object_type: 4 combo_id: 3", "combo/cmb003: Projectile_View"},
        {"object_type: 5 skill_id: 2001", "skill/ski02001: Projectile_View"},
        {"object_type: 5 skill_id: 2001 target_id: 1", "skill/ski02001: Projectile_View_2"},
    };
    // Each case uses two ids, one for the owner and the next for the missile: 2 and 3, then 4 and
    // 5, up to 18 and 19. Nothing is removed in between, so ids must not repeat.
    for (int id = 2; const auto& [owner, missile] : cases) {
        battle.Tell(fmt::format("object_created {{ object_id: {} {} position {{}} }}", id, owner));
        battle.Tell(Missile(id + 1, id));
        // A missile that isn't seen still takes part in the battle: it has a controller and lacks
        // only the view.
        ASSERT_TRUE(battle.manager->GetController(id + 1)) << owner;
        const IView* view = battle.manager->GetView(id + 1);
        // This has to stop the test on a mismatch, as the next line would append a null name to a
        // string.
        ASSERT_EQ(view != nullptr, missile != nullptr) << owner;
        if (view) EXPECT_THAT(view->GetTransform().GetObject().GetName(), EndsWith(std::string("/") + missile));
        id += 2;
    }
    // Missiles without a look leave no line in the log; an owner that doesn't exist, like 49
    // below, does.
    EXPECT_THAT(battle.log.Lines(), ElementsAre());
    battle.Tell(Missile(50, 49));
    EXPECT_THAT(battle.log.Lines(), ElementsAre("Owner not found. ID : 49"));
}

TEST(ProjectileFactoryTest, AViewShowsTheNextMissileOfItsKind) {
    ScriptedBattle battle;
    battle.Show("");
    battle.Tell("object_created { object_id: 1 object_type: 2 minion_id: 2 faction: 1 position { position_x: 50 } }");
    const auto fire = [&battle](int id) {
        battle.Tell(Missile(id, 1));
        return &battle.manager->GetView(id)->GetTransform().GetObject();
    };
    auto* first = fire(2);
    auto* second = fire(3);
    EXPECT_NE(first, second);
    // Missile 3 is still in flight and keeps its object, so the one free for missile 4 is the
    // first.
    battle.Tell("object_removed { object_id: 2 }");
    EXPECT_FALSE(first->IsActive());
    EXPECT_EQ(fire(4), first);
    EXPECT_TRUE(first->IsActive());
}

}  // namespace
}  // namespace Game

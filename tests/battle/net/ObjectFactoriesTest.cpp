// Which templates battle objects are made from.
#include <gmock/gmock.h>

#include "battle/views/BuffView.h"
#include "battle/views/overhead/KsatriyaObjectInfo.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using testing::ElementsAre;
using testing::EndsWith;

// Creates one object per row by an event and compares the name of its view with the template
// expected for its type, ids, faction and skin.
TEST(ObjectFactories, MakeEachObjectFromItsTemplates) {
    // The order of the rows matters: they get the ids 1, 2, 3 and so on, and the owner_id of later
    // rows points to the heroes in the first two. A new row belongs behind those.
    const struct {
        const char* state;
        const char* view;  // none: it isn't seen
    } cases[] = {
        {"object_type: 1 original_id: 7 ksatriya_id: 7", "ksatriya/ksa007_00: KSA007_00_View"},
        {"object_type: 1 original_id: 3 ksatriya_id: 3 ksatriya_skin_id: 302", "ksatriya/ksa003_02: KSA003_02_View"},
        {"object_type: 2 faction: 2 minion_id: 2", "minion: MNI002_TeamB_Minion_View"},
        {"object_type: 2 minion_id: 2", nullptr},
        {"object_type: 4 owner_id: 1 combo_id: 1", "combo/cmb001: CMB001_View"},
        {"object_type: 5 owner_id: 2 skill_id: 301", "skill/ski00301: SKI00301_View"},
        {"object_type: 5 owner_id: 2 skill_id: 99901", "skill/ski99901: SKI99901_View"},
        {"object_type: 10 owner_id: 1 mantra_id: 4", "mantra/man004: MAN004_View"},
        {"object_type: 11 creep_camp_id: 1", "creep: CreepCamp_View"},
        {"object_type: 12 creep_id: 1001", "creep: CRE001TUT_Creep_View"},
        {"object_type: 13 faction: 1", "ward: Ward_View"},
        {"object_type: 16 raksasa_id: 1001", "specialcreep: RAK_Raksasa_View"},
        {"object_type: 17 yaksa_id: 1", "specialcreep: YAK_Yaksa_View"},
        {"object_type: 21", nullptr},
        {"object_type: 23 summoned_unit_id: 29021", "summonedunit: SU_SKI02902_1_View"},
        {"object_type: 7 faction: 1 tower_id: 2", "tower: Tower_TeamA_View"},
        {"object_type: 7 tower_id: 2", "tower: Tower_View"},
        {"object_type: 8 faction: 2", "fountain: Fountain_TeamB_View"},
        {"object_type: 9 faction: 2 ancient_id: 1", "ancient: ANC001_TeamB_View"},
        {"object_type: 18 faction: 1 megaAncient_id: 1", "megaancient: MEGA001_TeamA_View"},
        {"object_type: 19", "whiterune: WhiteRune_View"},
        {"object_type: 22 temple_id: 11", "temple: ArtifactTempleA_View"},
    };

    ScriptedBattle battle;
    // The battle has to be synchronized before events can add to it.
    battle.Show("");
    for (int id = 1; const auto& each : cases) {
        battle.Tell(fmt::format("object_created {{ object_id: {} position {{ position_x: 3 }} {} }}", id, each.state));
        ASSERT_TRUE(battle.manager->GetController(id)) << each.state;
        // The id moves on only here, after the controller was looked up, so both checks concern
        // the same object.
        const IView* view = battle.manager->GetView(id++);
        // Rows without a view still need a controller, which was checked above: a minion without a
        // faction exists but has nothing to show.
        ASSERT_EQ(view != nullptr, each.view != nullptr) << each.state;
        if (view) {
            EXPECT_THAT(view->GetTransform().GetObject().GetName(), EndsWith(std::string("/") + each.view));
        }
    }
    // The only line comes from skill 301, whose owner, object 2, wears skin 302. It falls back to
    // the default view; the other rows must log nothing.
    EXPECT_THAT(battle.log.Lines(),
                ElementsAre("SKI00301 doesn't have a different VFX for this skin, creating default View"));

    // Object 1 is the hero of the first row. Its x of 3 shows that the position in the event
    // reaches the view.
    const auto& hero = battle.manager->GetView(1)->GetTransform().GetObject();
    EXPECT_EQ(hero.GetTransform().GetPosition().x, 3);
    EXPECT_TRUE(hero.Get<BuffView>());
    EXPECT_TRUE(hero.FindBelow<KsatriyaObjectInfo>());
}

}  // namespace
}  // namespace Game

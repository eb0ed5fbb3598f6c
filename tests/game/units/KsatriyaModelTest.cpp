/*
 * Feeds a hero model a network state written as protobuf text and checks what the model writes
 * back. The first test goes from text to message to model and back to a message, then synchronizes
 * the same model again with a changed level. The second changes the hero's id after creation and
 * checks what has to outlast the change.
 */
#include "game/units/KsatriyaModel.h"

#include <google/protobuf/text_format.h>

#include "game/protocol/ObjectNetworkData.pb.h"
#include "tests/game/TestBattle.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::KsatriyaModelTest {

using testing::ElementsAre;
using trivanta::game::ObjectNetworkData;

class KsatriyaModelTest : public TablesTest {
protected:
    KsatriyaModelTest() { Pack({{"data/buff", "ASSIST", "{}"}}); }
};

TEST_F(KsatriyaModelTest, WritesBackWhatItWasTold) {
    const std::string told = R"(
        object_id: 5 object_type: 1 faction: 2 position { position_x: 1 position_y: 2 rotation: 90 height: 3 }
        original_id: 7 ksatriya_id: 999 ksatriya_skin_id: 701 ksatriya_skin_part: [7011, 7012] combo_id: 50
        state: 3 attack_cooldown: 4 attack_point_progress: 0.5 attack_target_id: 6 current_hp: 700 current_mana: 80
        shield: 9 death_timestamp: 1000 respawn_time: 2000 experience: 2500 level: 11 skill_point: 1 form_id: 2
        force_move_speed: 1.5 casting_skill_slot: 1 attack_input: true skill_input: 2 mantra_input: 3
        skill_list: [10, 11] skill_slot: [11] mantra_list: [20, 21] mantra_slot: [21] equipments: [0, 101, 101]
        buffs { buff_id: 2 buff_level: 3 source_id: 4 target_id: 5 start_time: 6 tick_time: 7 stack_count: 8 floats: 9 }
        vision: 6 seen_by { key: 0 } seen_by { key: 1 value: true } seen_by { key: 2 value: true } in_bush: true
        current_combo_count: 2 combo_window_time: 3.5 combo_cooldown: 4.5 artifact_id: 3
        yantra_attack_damage: 1 yantra_ability_power: 2 yantra_armor_pierce: 3 yantra_magic_pierce: 4 yantra_max_hp: 5
        yantra_max_mana: 6 yantra_armor: 7 yantra_magic_defense: 8 yantra_hp_regen: 9 yantra_mana_regen: 10
        yantra_move_speed: 11 yantra_attack_speed: 12 yantra_cooldown_reduction: 13 yantra_critical_chance: 14
        yantra_critical_damage: 15 yantra_life_steal: 16 yantra_spell_vamp: 17)";
    ObjectNetworkData state;
    ASSERT_TRUE(google::protobuf::TextFormat::ParseFromString(told, &state));
    const auto hero = MakeModel<KsatriyaModel>(state);
    // Experience travels in thousandths: the 2500 of the state is 2.5 in the model.
    EXPECT_EQ(hero->experience, 2.5f);
    EXPECT_EQ(hero->GetTotalYantra(RuneParameter::SpellVamp), 17);
    // Comparing the printed messages covers every field that the text sets, so a field that the
    // model drops or changes shows up in the failure.
    EXPECT_EQ(hero->GenerateObjectNetworkData().DebugString(), state.DebugString());

    state.set_level(12);
    // Whenever this listener runs it expects the new level, so the level has to be taken before a
    // change of hit points is told.
    hero->currentHp.Changed.Add(hero.get(), [&] { EXPECT_EQ(hero->level, 12); });
    hero->SynchronizeModel(state);
    // 0.0015 times 1000 is 1.5, and the fraction is cut when it is written.
    hero->experience = 0.0015f;
    EXPECT_EQ(hero->GenerateObjectNetworkData().experience(), 1);
    // The second synchronization has to replace the lists; appending to them would give four
    // skills.
    EXPECT_EQ(hero->GenerateObjectNetworkData().skill_list_size(), 2);
}

TEST_F(KsatriyaModelTest, StaysTheOneThatThePlayerTook) {
    TestBattle::Make();
    const auto hero = MakeKsatriyaModel(KsatriyaId::KSA007, KsatriyaSkinId(701), Faction::TeamB, {7011});
    hero->SetKsatriyaId(KsatriyaId::RAKSATRIYA);
    // Only the current id follows the change; the original id stays the one that the hero was made
    // with.
    EXPECT_EQ(hero->originalId, KsatriyaId::KSA007);
    EXPECT_TRUE(hero->IsRaksatriya());
    EXPECT_EQ(hero->level, 1);
    EXPECT_THAT(hero->ksatriyaSkinPart, ElementsAre(7011));
}

}  // namespace Game::KsatriyaModelTest

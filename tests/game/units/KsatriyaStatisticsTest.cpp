/*
 * Checks the computed figures of a hero against a table of cases, each naming a statistic, what
 * the hero carries and the expected result. The fixture turns every case into a network state and
 * adds the buff and equipment documents that it refers to. All cases are described before the one
 * call to Pack, and only then are heroes made. Each hero starts bare, is synchronized with its
 * case, turned into the raksatriya and turned back, with the same observed statistic read after
 * each step.
 */
#include <google/protobuf/text_format.h>

#include "game/mode/Classic.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/units/KsatriyaModel.h"
#include "tests/game/TestBattle.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::KsatriyaStatisticsTest {

using trivanta::game::ObjectNetworkData;
using enum Statistic;

// One buff of a hero. Type and value go into the buff's document, whereas the stack count and the
// floats go into the hero's state.
struct Effect {
    BuffType type;
    float value = 0;
    int stackCount = 0;
    std::vector<float> floats = {};
    BuffId buffId = {};  // the next free one, when it doesn't matter
};

// The items are members of a JSON object without its braces, and the runes are fields of the state
// in protobuf text. An empty text stands for no runes.
struct Case {
    Statistic statistic;
    float expected;
    std::vector<Effect> buffs;
    std::vector<std::string> items;
    std::string runes;  // as the state tells them
    /// The value for the raksatriya, when it is another one.
    std::optional<float> ofRaksatriya = {};
};

// Heroes are level 2, hence 200 hit points. Armor of 202.5 is 100 raised by 20% to 120, plus 10, 3
// and 2, then raised by 50%. Boots of 30 and 40 don't add up: 300 + 40 is 3.4 metres. Attack speed
// is 0.8 doubled, since 50 + 60 stops at 100%, plus 0.1 from the rune. Piercing multiplies what is
// left: 1 - 0.7 * 0.8 * 0.9 = 0.496. Critical damage is 2 + 0.05 + 0.1 + 0.25 + 0.1 = 2.5. A range
// of 660.9 is cut to 660.
const Case Cases[] = {
    {BaseMaxHp, 200, {}, {}, "", 900},
    {EquipmentArmorFlat, 14, {}, {R"("Armor": 7)", R"("Armor": 7)"}, ""},
    {BuffArmorFlat, 40, {{BuffType::ArmorModifier, 10}, {BuffType::ArmorModifierStack, 10, 3}}, {}, ""},
    {TotalArmor,
     202.5f,
     {{BuffType::ArmorModifierPercentage, 20}, {BuffType::ArmorModifier, 10}, {BuffType::AllStatusModifier, 50}},
     {R"("Armor": 3)"},
     "yantra_armor: 2",
     90},
    {TotalMagicDefense, 0, {{BuffType::MagicDefenseModifierPercentage, 20}}, {}, ""},
    {TotalMaxHp,
     450,
     {{BuffType::MaxHpModifierObservering, 9, 0, {250}}, {BuffType::MaxHpModifierObservering, 9}},
     {},
     "",
     900},
    {TotalMaxHp,
     1234,
     {{BuffType::MaxHpOverride, 9, 0, {1234}}, {BuffType::AllStatusModifier, 50}},
     {R"("Hp": 100)"},
     "",
     900},
    {TotalMaxHp, 300, {{BuffType::MaxHpOverride}}, {R"("Hp": 100)"}, "", 900},
    {TotalAttackRange, 660, {{BuffType::AttackRangeModifier, 10.9f}}, {}, "", 0},
    {TotalMovementSpeed, 3.4f, {}, {R"("Unique_MovementSpeedBoots": 30)", R"("Unique_MovementSpeedBoots": 40)"}, "", 5},
    {TotalMovementSpeed, 2, {{BuffType::MoveSpeedOverride, 200}, {BuffType::MoveSpeedOverride, 150}}, {}, "", 5},
    {TotalMovementSpeed, 3, {{BuffType::MoveSpeedOverride, -50}}, {}, "", 5},
    {TotalMovementSpeed, 0, {{BuffType::MoveSpeedOverride, 200}, {BuffType::Root}}, {}, ""},
    {TotalAttackSpeed,
     1.7f,
     {{BuffType::AttackSpeedModifierPercentage, 50}},
     {R"("AttackSpeedPercentage": 60)"},
     "yantra_attack_speed: 10",
     0},
    {TotalAttackSpeed,
     1.25f,
     {{BuffType::AttackSpeedModifierPercentage, 50},
      {BuffType::Empty, 0, 0, {}, BuffId::SKI02304_NegateEquipmentAttackSpeed}},
     {R"("AttackSpeedPercentage": 60, "AttackSpeed": 5)"},
     "",
     0},
    {TotalArmorPierce,
     0.496f,
     {},
     {R"("Unique_ArmorPiercePercentage1": 30)", R"("Unique_ArmorPiercePercentage2": 20)"},
     "yantra_armor_pierce: 10",
     0},
    {EquipmentMagicPierceFlat, 1, {}, {R"("MagicPierce": 70, "Unique_MagicPierce2": 50)"}, ""},
    {TotalMagicPierce, 0.8f, {}, {R"("MagicPierce": 70, "Unique_MagicPierce2": 50)"}, "", 0},
    {TotalCooldownReduction, 0.4f, {{BuffType::CooldownReductionModifier, 50}}, {}, "", 0},
    {TotalLifesteal, 0.15f, {{BuffType::LifestealModifier, 10}}, {R"("Lifesteal": 5)"}, "", 0},
    {TotalCriticalChance,
     25,
     {{BuffType::CriticalChanceModifier, 5}},
     {R"("CriticalChance": 10)"},
     "yantra_critical_chance: 10",
     0},
    {TotalCriticalDamage,
     2.5f,
     {{BuffType::CriticalDamageModifier, 5}},
     {R"("CriticalDamage": 10, "Unique_CriticalDamage": 25)"},
     "yantra_critical_damage: 10",
     2},
    {TotalHeal, 0, {{BuffType::HealingModifier, -150}}, {}, ""},
    {TotalStatusResist, 0.3f, {}, {R"("Unique_StatusResistance1": 10, "Unique_StatusResistance3": 20)"}, "", 1},
    {TotalPhysicalDamageReduction,
     0.25f,
     {{BuffType::AllDamageReductionPercentage, 20}},
     {R"("Unique_PhysicalReduction": 5)"},
     "",
     0},
    {TotalJunglingDamageMultiplier, 1, {}, {}, ""},
    {TotalJunglingExpBonusMultiplier, 0, {}, {}, ""},
    {VisionRange, 1200, {}, {}, ""},
};

class KsatriyaStatisticsTest : public TablesTest {
protected:
    KsatriyaStatisticsTest() {
        // A list holds a figure for each level, so level 2 takes the second MaxHp, 200. A single
        // number serves whatever the level is.
        packer.AddText("data/ksatriya/status", "KSA001",
                       R"({"MaxHp": [100, 200], "Armor": 100, "AttackSpeed": 80, "MovementSpeed": 300,
                           "AttackRange": 650, "VisionRange": [1200, 1]})");
        // Its third MaxHp, 900, is what the cases expect once the raksatriya's own level is 3. It
        // has no attack speed or range, so those cases expect 0.
        packer.AddText("data/ksatriya/status", "RAKSATRIYA",
                       R"({"MaxHp": [500, 700, 900], "Armor": 90, "MovementSpeed": 500, "VisionRange": [1000, 1]})");
        // Some cases go beyond these limits on purpose: a cooldown reduction of 50 has to stop at
        // 0.4.
        packer.AddText("data/gamemode", "MOD001",
                       R"({"MaxAttackSpeedPercentage": 100, "MaxArmorPiercePercentage": 80,
                           "MaxLifeStealPercentage": 30, "MaxCooldownReductionPercentage": 40})");
    }

    /// The hero that a case describes, with documents for all that it carries.
    ObjectNetworkData Describe(const Case& which) {
        ObjectNetworkData state;
        EXPECT_TRUE(google::protobuf::TextFormat::ParseFromString(which.runes, &state));
        // Touching the position makes it present in the message, though its coordinates stay zero.
        state.mutable_position();
        state.set_ksatriya_id(int(KsatriyaId::KSA001));
        state.set_level(2);
        for (const Effect& effect : which.buffs) {
            // An effect without an id takes the next unused one, because the value sits in the
            // document: two effects with different values can't share a buff.
            const BuffId id =
                effect.buffId == BuffId{} ? BuffId(Engine::ValuesOf<BuffId>()[nextBuff++]) : effect.buffId;
            // The doubled braces are how fmt writes a single one.
            packer.AddText("data/buff", std::string(NameOf(id)),
                           fmt::format(R"({{"Type": "{}", "Value": {}}})", NameOf(effect.type), effect.value));
            auto* buff = state.add_buffs();
            buff->set_buff_id(int(id));
            buff->set_stack_count(effect.stackCount);
            for (const float number : effect.floats) buff->add_floats(number);
        }
        for (const std::string& item : which.items) {
            const auto id = Engine::ValuesOf<EquipmentId>()[nextItem++];
            // Every item gets its own document too, even when two are equal, so a hero can carry
            // two pieces with 7 armor each and get 14.
            packer.AddText("data/equipment/status", std::string(NameOf(id)), "{" + item + "}");
            state.add_equipments(int(id));
        }
        return state;
    }

    // Both counters run on over all cases, which keeps the documents of one case apart from those
    // of the next. Equipment starts at 1, so the first id is never handed out.
    std::size_t nextBuff = 0, nextItem = 1;
};

TEST_F(KsatriyaStatisticsTest, FollowAllThatAHeroCarries) {
    // The states are kept because the documents of all cases have to be added before Pack, while
    // the heroes can only be made after it.
    std::vector<ObjectNetworkData> states;
    for (const Case& each : Cases) states.push_back(Describe(each));
    Pack({});
    TestBattle::Make().SetGameMode(Engine::Make<Classic>());
    // This hero has no level, buffs, items or runes yet, so all that a case expects has to arrive
    // with the synchronization.
    ObjectNetworkData bare;
    bare.mutable_position();
    bare.set_ksatriya_id(int(KsatriyaId::KSA001));
    for (std::size_t i = 0; i < states.size(); ++i) {
        const Case& each = Cases[i];
        SCOPED_TRACE(testing::Message() << "case " << i);
        const auto hero = MakeModel<KsatriyaModel>(bare);
        auto& statistic = hero->Get(each.statistic);  // computed before there is anything, so it has to follow
        hero->SynchronizeModel(states[i]);
        // Compares with a small tolerance, as results such as 0.496 have no exact float.
        EXPECT_FLOAT_EQ(statistic, each.expected);
        if (each.statistic == VisionRange) continue;  // read once
        hero->SetKsatriyaId(KsatriyaId::RAKSATRIYA);
        // The level comes after the id, so the figure has to follow this change as well: hit
        // points reach 900 only with level 3.
        hero->raksatriyaLevel = 3;  // may be told later
        EXPECT_FLOAT_EQ(statistic, each.ofRaksatriya.value_or(each.expected));
        // Turning back has to bring the buffs, items and runes into account again, with the
        // raksatriya's level still set to 3.
        hero->SetKsatriyaId(KsatriyaId::KSA001);
        EXPECT_FLOAT_EQ(statistic, each.expected);
    }
}

}  // namespace Game::KsatriyaStatisticsTest

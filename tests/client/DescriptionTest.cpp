// How the descriptions of skills and combos become what players read.
#include <gtest/gtest.h>

#include "client/texts/ComboDescriptionDecoder.h"
#include "client/texts/SkillDescriptionDecoder.h"
#include "engine/core/Log.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/units/KsatriyaModel.h"
#include "tests/game/tables/TablesFixture.h"

namespace Client {
namespace {

using namespace Game;

// Each content entry is chosen so that its expected text can be traced. Lists hold one value for
// each skill level, counted from 1, so Damage at level 2 is 120. A skill's Duration is in
// milliseconds (2500 reads as 2.5), while the buff's 1.5 is shown as it stands.
struct DescriptionTest : TablesTest {
    DescriptionTest() {
        packer.AddText("data/ksatriya/skill", "SKI00101",
                       R"({"Damage": [100, 120], "DamageType": 1, "APPercentage": [0.1, 0.25], "Duration": 2500,
                           "HPThreshold": 0.6, "MaxStack": [3, 4, 5], "ADPercentage": 0.6})");
        packer.AddText("data/ksatriya/skill", "SKI00102", R"({"Cooldown": [9, 7.5]})");
        packer.AddText("data/ksatriya/combo", "CMB005",
                       R"({"BaseDamage": 120, "DamageType": 1, "ADPercentage": 0.5, "ProcChance": 0.2})");
        packer.AddText("data/buff", "CMB005_Slow", R"({"Value": 30, "Duration": 1.5})");
        packer.AddText("data/ksatriya/status", "KSA001",
                       R"({"AttackDamage": 90, "AbilityPower": 101, "MovementSpeed": 300})");
        Pack({});
    }
    // The hero's numbers come from the KSA001 status entry above; only the level varies, because
    // it decides the KsaLevel case.
    std::shared_ptr<KsatriyaModel> MakeHero(int level) {
        trivanta::game::ObjectNetworkData state;
        state.mutable_position();
        state.set_ksatriya_id(int(KsatriyaId::KSA001));
        state.set_level(level);
        return MakeModel<KsatriyaModel>(state);
    }
};

// Without a hero a share stays a percentage, and with one it is multiplied out: 0.25 of 101
// ability power gives 25.25, and 0.6 of 90 attack damage gives 54. KsaLevel takes the second value
// by skill level in the menu, but the seventh, 70, by the hero's level in battle. MaxStack shows
// 5, the last of its list, even at level 2. Malformed words such as AD/x or Value^B, and a lone
// number, come back unchanged.
TEST_F(DescriptionTest, SkillsShowTheirNumbers) {
    const auto hero = MakeHero(7);
    const struct {
        const char *text, *menu, *battle;
    } cases[] = {
        {"Deals |Damage|damage", "Deals <color=#e279e1>120 </color>damage", "Deals <color=#e279e1>120 </color>damage"},
        {"AP", "<color=#e279e1>(+25% AP) </color>", "<color=#e279e1>(+25.25) </color>"},
        {"AD", "<color=#5beef3>(+60% AD) </color>", "<color=#5beef3>(+54) </color>"},
        {"Duration", "<color=#FFCB00>2.5 </color>", "<color=#FFCB00>2.5 </color>"},
        {"HPThreshold", "<color=#FFCB00>60%</color>", "<color=#FFCB00>60%</color>"},
        {"MaxStack", "<color=#5beef3>5 </color>", "<color=#5beef3>5 </color>"},
        {"Cooldown^S^102", "<color=#e279e1>7.5 </color>", "<color=#e279e1>7.5 </color>"},
        {"ValuePercentage^BS^5^091", "<color=#FFCB00>30% </color>", "<color=#FFCB00>30% </color>"},
        {"10/20/30", "<color=#5beef3>20 </color>", "<color=#5beef3>20 </color>"},
        {"AD/0.5/0.6/0.7", "<color=#5beef3>60% </color>", "<color=#5beef3>54 </color>"},
        {"KsaLevel/1/2/3/4/5/6/70", "<color=#5beef3>2 </color>", "<color=#5beef3>70 </color>"},
        {"KsaMoveSpeedPerKsaLevel/0.1/0.5/1", "<color=#5beef3>50 </color>", "<color=#5beef3>1.5 </color>"},
        {"ordinary words||", "ordinary words", "ordinary words"},
        {"10", "10", "10"},
        {"AD/x", "AD/x", "AD/x"},
        {"Value^B", "Value^B", "Value^B"},
    };
    // Both calls pass skill level 2; only the hero pointer separates menu text from battle text.
    for (const auto& [text, menu, battle] : cases) {
        EXPECT_EQ(SkillDescriptionDecoder::GetSkillDescription(text, SkillId::SKI00101, 2), menu);
        EXPECT_EQ(SkillDescriptionDecoder::GetSkillDescription(text, SkillId::SKI00101, 2, hero.get()), battle);
    }
    // Left out, the level counts as the first, hence 10 and not 20.
    EXPECT_EQ(SkillDescriptionDecoder::GetSkillDescription("10/20/30", SkillId::SKI00101),
              "<color=#5beef3>10 </color>");
    // The buff's number joins skill and suffix: 101 * 100 + 99 = 10199. A missing buff leaves its
    // word in red and one line in the log.
    Engine::Log::Capture log;
    EXPECT_EQ(SkillDescriptionDecoder::GetSkillDescription("Value^B^99", SkillId::SKI00101),
              "<color=red>Value</color> ");
    EXPECT_EQ(log.Lines(), std::vector<std::string>{"Buff 10199 not exist"});
}

// Only the AD part depends on the hero: 0.5 is shown as 50%, or as 45 from 90 attack damage. The
// rest is the same in both texts, so it is written once.
TEST_F(DescriptionTest, CombosShowTheirs) {
    const auto hero = MakeHero(1);
    const char* text = "Damage|AD|ProcChance|slows by |ValuePercentage^B^1|for |Duration^B^1|s";
    const std::string end =
        "<color=#e279e1>(20%) </color>slows by <color=#FFCB00>30% </color>for "
        "<color=#FFCB00>1.5 </color>s";
    EXPECT_EQ(ComboDescriptionDecoder::GetComboDescription(text, ComboId::CMB005),
              "<color=#e279e1>120 </color><color=#5beef3>(+50% AD) </color>" + end);
    EXPECT_EQ(ComboDescriptionDecoder::GetComboDescription(text, ComboId::CMB005, hero.get()),
              "<color=#e279e1>120 </color><color=#5beef3>(+45) </color>" + end);
}

}  // namespace
}  // namespace Client

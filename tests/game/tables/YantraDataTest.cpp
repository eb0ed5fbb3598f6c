/*
 * Checks how runes and whole pages are read from packed documents. Each test packs its own JSON
 * before it asks for anything, so the expected numbers come from the literals beside them. One
 * document serves a family of runes, and the last two digits of a rune's id choose the level.
 */
#include "game/tables/YantraData.h"

#include "tests/game/tables/TablesFixture.h"

namespace Game {
namespace {

using testing::ElementsAre;

TEST_F(TablesTest, RunesReadTheirLevel) {
    using enum RuneId;
    Pack({{"data/yantra", "RUN01--", R"({"AttackDamage": [1, 2, 3, 4, 6, 6, 7, 8, 9, 10.5], "Armor": [0, 0.5]})"},
          {"data/yantra", "RUN9030", R"({"Buff": "RUN9030", "LifeSteal": 0.5, "Armor": 5})"}});
    EXPECT_EQ(YantraData::GetFloat(RUN0101, RuneParameter::AttackDamage), 1);
    EXPECT_EQ(YantraData::GetFloat(RUN0110, RuneParameter::AttackDamage), 10.5f);
    // Armor is 0 at level 1, and a parameter worth 0 is left out; at level 2 it is 0.5 and is
    // listed.
    EXPECT_THAT(YantraData::GetParameters(RUN0101), ElementsAre(RuneParameter::AttackDamage));
    EXPECT_THAT(YantraData::GetParameters(RUN0102), ElementsAre(RuneParameter::AttackDamage, RuneParameter::Armor));
    EXPECT_THAT(YantraData::GetParameters(WhiteRuneId::RUN9030), ElementsAre(RuneParameter::Armor));
    Engine::Log::Capture log;
    EXPECT_THAT(YantraData::GetParameters(NONE), testing::IsEmpty());
    EXPECT_THAT(log.Lines(), testing::IsEmpty());

    const YantraPage page("", WhiteRuneId::NONE, {RUN0105, NONE, NONE, NONE, RUN0105, NONE, NONE, NONE});
    EXPECT_THAT(page.RuneParameters(), ElementsAre(RuneParameter::AttackDamage, RuneParameter::Armor));
    // Two level 5 runes give 2 × 6 = 12 attack damage. Armor lists only two levels, so its last
    // entry holds for level 5 too: 2 × 0.5 = 1.
    EXPECT_THAT(page.ParametersValue(), ElementsAre(12, 1));
}

TEST_F(TablesTest, RunesFitIntoSlotsOfTheirColor) {
    using enum RuneId;
    Pack({{"data/yantra", "RUN01--", "{}"}, {"data/yantra", "RUN11--", "{}"}});
    // An empty page is valid, but one with seven slots is not. Slot 0 refuses a RUN11 rune, while
    // slot 1 takes a RUN01 one.
    const struct {
        WhiteRuneId white;
        std::vector<RuneId> runes;
        bool isValid;
    } cases[] = {
        {WhiteRuneId::NONE, std::vector<RuneId>(8), true},
        {WhiteRuneId::RUN9010, std::vector<RuneId>(8), true},
        {WhiteRuneId(9000), std::vector<RuneId>(8), false},
        {WhiteRuneId::NONE, std::vector<RuneId>(7), false},
        {WhiteRuneId::NONE, {RUN1101, NONE, NONE, NONE, NONE, NONE, NONE, NONE}, false},
        {WhiteRuneId::NONE, {NONE, RUN0101, NONE, NONE, NONE, NONE, NONE, NONE}, true},
    };
    for (const auto& [white, runes, isValid] : cases) EXPECT_EQ(YantraPage("", white, runes).IsValid(), isValid);
}

}  // namespace
}  // namespace Game

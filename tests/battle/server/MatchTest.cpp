// Matches of the battle server that other tests play against: by themselves, without a network.
#include "tests/peers/battle/Match.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/protocol/BattleSetup.pb.h"
#include "tests/battle/server/Listener.h"

namespace Peers {
namespace {

struct MatchTest : testing::Test {
    Engine::App app;
    Engine::Log::Capture log;
};

TEST_F(MatchTest, BotsPlayToTheEndAndTellAllOfIt) {
    Match match(MakeBotSetup(), {.seed = 3, .pace = 20});
    Listener listener(match.MakeSnapshot());
    int towers = 0;
    while (!match.IsOver()) {
        ASSERT_LT(match.field.now, 600'000) << "nobody wins";
        listener.Hear(*match.Step());
        if (match.field.now % 5000 == 0) ASSERT_EQ(listener.CompareWith(match.MakeSnapshot()), "") << match.field.now;
    }
    EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
    int kills = 0, deaths = 0;
    for (const Hero* hero : match.GetHeroes()) {
        SCOPED_TRACE(hero->GetPlayerIndex());
        kills += hero->kills;
        deaths += hero->deaths;
        towers += hero->towersDestroyed;
        EXPECT_GT(hero->GetModel().level, 5);
        EXPECT_NE(hero->GetModel().equipmentList[0], Game::EquipmentId::NONE);
        EXPECT_LE(hero->GetHp(), hero->GetMaxHp());
        const bool isWinner = hero->result == Game::MatchResultType::Win;
        EXPECT_EQ(isWinner, (hero->GetFaction() == match.GetHeroes()[0]->GetFaction()) ==
                                (match.GetHeroes()[0]->result == Game::MatchResultType::Win));
    }
    EXPECT_GT(kills, 0);
    EXPECT_GE(deaths, kills);
    EXPECT_GT(towers, 0);
    const auto result = match.GetResult();
    int killsTold = 0;
    for (const auto& player : result.players()) killsTold += player.kill();
    EXPECT_EQ(killsTold, kills);
    EXPECT_EQ(std::ranges::count(result.players(), 4, [](auto& each) { return each.mvp_badge(); }), 2);
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

TEST_F(MatchTest, TheSameSeedGivesTheSameMatch) {
    const auto play = [](std::uint32_t seed) {
        Match match(MakeBotSetup(), {.seed = seed, .pace = 20});
        while (match.field.now < 30'000) match.Step();
        return match.MakeSnapshot().SerializeAsString();
    };
    const std::string once = play(1);
    EXPECT_TRUE(play(1) == once);
    EXPECT_TRUE(play(2) != once);
}

}  // namespace
}  // namespace Peers

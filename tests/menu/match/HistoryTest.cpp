// A match of the past, from the side of the player in whose history it stands.
#include <gmock/gmock.h>

#include "client/texts/LocalizedData.h"
#include "engine/ui/Canvas.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/widgets/items/EquipmentIcon.h"
#include "peers/stage/Stage.h"
#include "peers/world/Matches.h"
#include "peers/world/People.h"

namespace Menu::Match {
namespace {

// The start time handed to each history screen, which shows it as 28 September 2022.
constexpr std::int64_t Start = 638'000'000'000'000'000;

TEST(BattleHistory, PutsItsOwnersSideFirst) {
    Peers::Stage stage;
    // Fills the history, so that matches 990 and 991 have results to show.
    stage.PlayForAYear();
    auto& matches = stage.backEnd.Know<Peers::Matches>();
    const int room = 990;
    const auto& result = *matches.FindResult(room);
    const auto& rival = result.players(7);
    // The last number says whose history this is. Here it is the player at place 7, not the one
    // who holds the phone.
    stage.Open("battlehistory", {room, Start, int(rival.user_id())});
    stage.Run(1);
    // Places 5 to 9 are his side, so the list begins with player 5 instead of player 0.
    EXPECT_EQ(stage.Read("playerNameText"), result.players(5).username());
    EXPECT_THAT(stage.Read("allyKillCount"), testing::HasSubstr("#FFC0CD")) << "his team is the red one";
    // The title, too, follows the rival's result and not that of the player at the phone.
    EXPECT_EQ(stage.Read("resultTitle"), rival.win() == 1 ? "Victory" : "Defeat");
    EXPECT_THAT(stage.Read("battleTime"), testing::StartsWith("28 September 2022"));
    EXPECT_EQ(stage.Find("followFriendButton").size(), 9u) << "all but the player himself";
    stage.Clear();

    // The first one comes late, and is not what the player looks at by then.
    stage.backEnd.Fail("GET api/room/MatchResult/{}", {.delay = 1, .times = 1});
    stage.Open("battlehistory", {room, Start, Peers::Stage::UserId});
    stage.Clear();
    stage.Open("battlehistory", {room + 1, Start, Peers::Stage::UserId});
    // Two seconds cover the answer that was held back for one. It must not replace the newer match
    // on the screen.
    stage.Run(2);
    EXPECT_EQ(stage.Read("roomId"), "Room ID : 991");
}

TEST(BattleHistory, AFingerAnywhereOnTheItemsTellsOfTheNearest) {
    Peers::Stage stage;
    stage.PlayForAYear();
    stage.Open("battlehistory", {990, Start, Peers::Stage::UserId});
    stage.Run(1);
    const auto boxOf = [&stage](int place) {
        // The lists are told apart by the place in their name, and the first icon found is taken.
        return Engine::As<const EquipmentIcon>(stage.Find(fmt::format("equipmentBoxList{}", place)).front());
    };
    const auto nameOf = [&](int place) {
        return Client::LocalizedData::GetEquipmentString(boxOf(place)->GetEquipmentId(),
                                                         Client::LocalizedParameter::Name);
    };
    // A point moved by (32, -32) within the icon's own rectangle, turned into screen coordinates
    // for the finger.
    const auto below = [&](int place) { return Engine::RectToScreen(*boxOf(place)->GetObject().GetRect(), {32, -32}); };
    stage.touch.Press(below(0));
    stage.Run(0.1);
    EXPECT_EQ(stage.Read("equipmentName"), nameOf(0));
    // The finger stays down, so the description has to follow it from one item to the next.
    stage.touch.Move(below(2));
    stage.Run(0.1);
    EXPECT_EQ(stage.Read("equipmentName"), nameOf(2));
    stage.touch.Release();
    stage.Run(0.1);
    // Lifting the finger takes the description away again.
    EXPECT_FALSE(stage.Sees(nameOf(2)));
}

}  // namespace
}  // namespace Menu::Match

/*
 * Walks the whole way into a battle while the connection or single requests fail. The first test
 * goes from the login on and counts the purse before and after. The second walks from the menu
 * once without trouble and notes which operations are asked for, then walks again for each of them
 * with that one left unanswered. A walk taps whichever known buttons it finds, second by second,
 * until a condition holds or its time is up.
 */
#include "peers/stage/Road.h"

#include <gmock/gmock.h>

#include <regex>

#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "game/mode/IBattleClient.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"
#include "peers/world/Matches.h"
#include "peers/world/Party.h"
#include "peers/world/Purse.h"
#include "services/clients/Credential.h"

namespace Menu::Match {
namespace {

TEST(Road, LeadsToARicherPurseThoughConnectionsAreLost) {
    using namespace Peers;
    Stage stage;
    Services::Credential::Clear();
    const Purse& purse = stage.backEnd.Know<Purse>();
    const int before = purse.GetBalance(Services::CurrencyType::ORI);
    // WalkRoad calls this with the name of the place that was reached. In the draft and while
    // loading, five requests are dropped; in the battle it is the game server's line that falls
    // silent.
    const auto lose = [&](const std::string& place) {
        if (place == "draft" || place == "loading") stage.backEnd.Fail("", {.isDropped = true, .times = 5});
        if (place != "battle") return;
        // The line belongs to the server of the player's current room. Both exist only during the
        // battle, hence the return above.
        auto& line =
            stage.backEnd.Know<Matches>().FindServer(stage.backEnd.Know<Rooms>().FindRoomOf(Stage::UserId)->id)->line;
        line.isSilent = true;
        stage.Run(5);
        // The first letter is left out so that its case doesn't matter.
        EXPECT_TRUE(stage.Sees("econnect"));
        line.isSilent = false;
        stage.Run(5);
        EXPECT_FALSE(stage.Sees("econnect"));
    };
    Peers::OpenScene("scene/login");
    WalkRoad(stage, stage.backEnd, lose);
    EXPECT_GT(purse.GetBalance(Services::CurrencyType::ORI), before);
}

bool IsLoading() { return Engine::Scenes::FindFirst<BattleLoadingController>(); }
// A battle client may be there while the loading screen still covers it, so that screen has to be
// gone too.
bool IsInBattle() { return Game::IBattleClient::Current() && !IsLoading(); }

/// From "Find a match" to the first step in the battle. The player taps whatever helps him on.
struct WayToBattle {
    WayToBattle() {
        Engine::App::Current().SetFrameLength(0.1);  // this way is walked many times
        Peers::OpenScene("scene/menu");
        party.timeToFind = 0;
        stage.backEnd.Know<Peers::Draft>().timeToChoose = 12;
        party.Create(1, Peers::Stage::UserId);
        stage.Run(3);
        // Drops what opening the menu has asked for, so the first list of operations begins with
        // the walk.
        stage.TakeRequests();
    }
    // Tells whether it arrived. The limit makes a way that is stuck fail instead of running for
    // ever.
    bool WalkUntil(bool (*hasArrived)()) {
        constexpr int Most = 150;  // seconds
        for (int i = 0; i < Most && !hasArrived(); ++i) {
            for (const char* field : {"okButton", "startButton", "readyButton", "ksatriyaImage", "lockButton"}) {
                const auto seen = Peers::Player::Find(field);
                try {
                    // Of several with the same name the last is tapped. One that can't be touched
                    // is passed over, as the next second tries again.
                    if (!seen.empty()) stage.touch.Tap(*seen.back());
                } catch (const Engine::Untouchable&) {  // the button is covered, or can't be used yet
                }
            }
            stage.Run(1);
        }
        return hasArrived();
    }
    /// The operations that were asked for since the last call.
    std::set<std::string> TakeOperations() {
        std::set<std::string> operations;
        for (const std::string& line : stage.TakeRequests()) {
            // Cuts at the first blank or question mark after the method, then replaces numbers:
            // "GET api/room/12/Seat?x=1" becomes "GET api/room/{}/Seat". Ids differ from walk to
            // walk, and this form also serves as the pattern for Fail. A "v2" stays, since its
            // digit doesn't follow the slash.
            const std::string path = line.substr(0, line.find_first_of("? ", line.find(' ') + 1));
            operations.insert(std::regex_replace(path, std::regex("/[0-9]+"), "/{}"));
        }
        return operations;
    }

    Peers::Stage stage;
    Peers::Party& party = stage.backEnd.Know<Peers::Party>();
};

TEST(Road, LeadsIntoTheBattleWhateverIsNeverAnswered) {
    std::set<std::string> toDraft, toBattle;
    {
        WayToBattle way;
        ASSERT_TRUE(way.WalkUntil(&IsLoading));
        toDraft = way.TakeOperations();
        ASSERT_TRUE(way.WalkUntil(&IsInBattle));
        toBattle = way.TakeOperations();
    }
    const auto lose = [](WayToBattle& way, const std::string& operation) {
        // The delay is far beyond the 150 seconds of a walk. With one failure only, a repeated
        // request gets through, so the client has to give up waiting and ask again or go on
        // without it.
        way.stage.backEnd.Fail(operation, {.status = 504, .delay = 1e6, .times = 1});  // the request didn't even arrive
    };
    for (const std::string& operation : toDraft) {
        WayToBattle way;
        lose(way, operation);
        EXPECT_TRUE(way.WalkUntil(&IsLoading)) << operation;
        // Arriving late is not enough: he must not have missed a match on the way.
        EXPECT_TRUE(way.party.penalties.empty()) << operation;
    }
    for (const std::string& operation : toBattle) {
        WayToBattle way;
        // The loss begins only after this, or an earlier request of the same name would use up the
        // one failure.
        way.WalkUntil(&IsLoading);
        lose(way, operation);
        EXPECT_TRUE(way.WalkUntil(&IsInBattle)) << operation;
    }
}

}  // namespace
}  // namespace Menu::Match

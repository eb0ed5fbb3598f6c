#include "tests/stage/Road.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "foundation/ResourceManager.h"
#include "services/clients/Credential.h"
#include "tests/peers/world/Matches.h"
#include "tests/peers/world/Purse.h"
#include "tests/stage/Stage.h"

namespace Menu::Match {
namespace {

TEST(Road, LeadsToARicherPurseThoughConnectionsAreLost) {
    using namespace Peers;
    Stage stage;
    Services::Credential::Clear();
    const Purse& purse = stage.backEnd.Know<Purse>();
    const int before = purse.GetBalance(Services::CurrencyType::ORI);
    const auto lose = [&](const std::string& place) {
        if (place == "draft" || place == "loading") stage.backEnd.Fail("", {.isDropped = true, .times = 5});
        if (place != "battle") return;
        auto& line =
            stage.backEnd.Know<Matches>().FindServer(stage.backEnd.Know<Rooms>().FindRoomOf(Stage::UserId)->id)->line;
        line.isSilent = true;
        stage.Run(5);
        EXPECT_TRUE(stage.Sees("econnect"));
        line.isSilent = false;
        stage.Run(5);
        EXPECT_FALSE(stage.Sees("econnect"));
    };
    using namespace Foundation;
    Engine::App::Current().Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/login"));
    WalkRoad(stage, stage.backEnd, lose);
    EXPECT_GT(purse.GetBalance(Services::CurrencyType::ORI), before);
}

}  // namespace
}  // namespace Menu::Match

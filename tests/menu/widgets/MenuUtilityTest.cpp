#include "menu/widgets/MenuUtility.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/render/PictureFile.h"
#include "menu/widgets/CloudFiles.h"
#include "tests/client/DataFolder.h"

namespace Menu::MenuUtility {
namespace {

using Client::GuildTag, Client::PlayingTime;
using testing::ElementsAre;

TEST(MenuUtilityTest, SumsAreTwoChoices) {
    EXPECT_THAT(ConvertToFaveRole(38), ElementsAre(FaveRole::Tank, FaveRole::Mage));
    EXPECT_THAT(ConvertToFaveRole(32), ElementsAre(FaveRole::Support, FaveRole::None));
    EXPECT_THAT(ConvertToPlayingTime(29), ElementsAre(PlayingTime::Weekend, PlayingTime::AllTime));
    EXPECT_THAT(ConvertToGuildTag(13), ElementsAre(GuildTag::Casual, GuildTag(12)));
}

struct CloudFilesTest : testing::Test {
    CloudFilesTest() {
        cloudSettings = {.cloudUrl = "http://content", .imageMarker = "14-characters-"};
        server = network.Serve("http://content", [this](const Engine::HttpCall&) {
            ++fetched;
            return Engine::HttpResponse{200, served};
        });
    }
    ~CloudFilesTest() override { cloudSettings = {}; }

    const Client::DataFolder folder;
    Engine::ScriptedDevice phone;
    Engine::App app;
    Engine::SimulatedNetwork network;
    int fetched = 0;
    std::string served = Engine::EncodePng({.name = "", .width = 1, .height = 1, .pixels = {9, 9, 9, 255}});
    Engine::HttpServer server;
};

TEST_F(CloudFilesTest, PicturesAreFetchedOnceAndWhenTheyChange) {
    const std::string hash = Engine::Md5(served);
    const auto first = app.Await(GetCloudImageV2("NewsInfo", "one.png", hash));
    ASSERT_TRUE(first);
    EXPECT_EQ(app.Await(GetCloudImageV2("NewsInfo", "one.png", "another")), first);
    EXPECT_EQ(fetched, 1);
    ClearCloudSpriteDictionary("NewsInfo");
    EXPECT_TRUE(app.Await(GetCloudImageV2("NewsInfo", "one.png", hash))) << "stored";
    EXPECT_EQ(fetched, 1);
    ClearCloudSpriteDictionary();
    EXPECT_TRUE(app.Await(GetCloudImageV2("NewsInfo", "one.png", "another")));
    EXPECT_EQ(fetched, 2);
}

TEST_F(CloudFilesTest, NamesFromOutsideStayInTheirFolder) {
    EXPECT_FALSE(app.Await(GetCloudImageV2("NewsInfo", "../settings", "")));
    EXPECT_FALSE(app.Await(GetCloudImage("NewsInfo", "/etc/passwd")));
    EXPECT_EQ(app.Await(GetCloudStringV2("NewsInfo", "a/../../b", "")), "");
    EXPECT_EQ(fetched, 0);
}

}  // namespace
}  // namespace Menu::MenuUtility

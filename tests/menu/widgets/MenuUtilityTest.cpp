/*
 * Checks how numbers are split into two choices, and how pictures from the cloud are fetched,
 * stored and refused. The picture tests share a simulated server that hands out whatever bytes the
 * fixture holds at that moment and counts the calls, so a test can tell the memory, the stored
 * files and the network apart. Clearing the memory between two requests is what makes the client
 * turn to its files.
 */
#include "menu/widgets/MenuUtility.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/core/Log.h"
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
    // A number that is a choice by itself leaves the second place empty: 32 is Support and None.
    EXPECT_THAT(ConvertToFaveRole(32), ElementsAre(FaveRole::Support, FaveRole::None));
    EXPECT_THAT(ConvertToPlayingTime(29), ElementsAre(PlayingTime::Weekend, PlayingTime::AllTime));
    EXPECT_THAT(ConvertToGuildTag(13), ElementsAre(GuildTag::Casual, GuildTag(12)));
}

// The handler reads served at each call, so a test changes the answer by assigning to it.
// cloudSettings outlives the fixture and is therefore reset at the end.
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
    // Declared last and so destroyed first, while the counter and the bytes that its handler uses
    // still exist.
    Engine::HttpServer server;
};

TEST_F(CloudFilesTest, PicturesAreFetchedOnceAndWhenTheyChange) {
    const std::string hash = Engine::Md5(served);
    const auto first = app.Await(GetCloudImageV2("NewsInfo", "one.png", hash));
    ASSERT_TRUE(first);
    // While a picture is in memory, another hash doesn't matter and the same sprite comes back.
    EXPECT_EQ(app.Await(GetCloudImageV2("NewsInfo", "one.png", "another")), first);
    EXPECT_EQ(fetched, 1);
    ClearCloudSpriteDictionary("NewsInfo");
    EXPECT_TRUE(app.Await(GetCloudImageV2("NewsInfo", "one.png", hash))) << "stored";
    EXPECT_EQ(fetched, 1);
    ClearCloudSpriteDictionary();
    // With the memory empty, the hash decides: the stored file doesn't match it, so the picture is
    // fetched a second time.
    EXPECT_TRUE(app.Await(GetCloudImageV2("NewsInfo", "one.png", "another")));
    EXPECT_EQ(fetched, 2);
}

/// A grey JPEG file of 8 x 8 pixels, with that kind of frame and the same scan so many times.
std::string MakeJpeg(char frame, int scans) {
    using namespace std::string_literals;
    // The s suffix keeps the zeros inside these literals; as plain C strings they would end at the
    // first one.
    std::string bytes = "\xFF\xD8\xFF\xDB\0\x43\0"s + std::string(64, 1);
    bytes += "\xFF"s + frame + "\0\x0B\x08\0\x08\0\x08\x01\x01\x11\0"s;
    for (const char table : {'\x00', '\x10'}) bytes += "\xFF\xC4\0\x14"s + table + '\x01' + std::string(16, 0);
    for (int i = 0; i < scans; ++i) bytes += "\xFF\xDA\0\x08\x01\x01\0\0\0\0\x3F"s;
    return bytes + "\xFF\xD9";
}

TEST_F(CloudFilesTest, OnlyWhatIsQuicklyReadIsLetIn) {
    const std::string png = served;
    // This file ends after a frame of a small size. The search for "<svg" stops at a zero: the length has none.
    std::string svg = MakeJpeg('\xC0', 0);
    // The text is padded to 255 characters. Together with the length's own two bytes that makes
    // 257, or 0x0101, which is how the length has no zero in it.
    svg.insert(2, fmt::format("\xFF\xFE\x01\x01{:255}", R"(<svg width="3000" height="1"></svg>)"));
    // Goes in just before the two closing bytes, as the damage below does.
    svg.insert(svg.size() - 2, "?");
    std::string damaged = MakeJpeg('\xC2', 64);
    damaged.insert(damaged.size() - 2, "\xFF\xD8");  // the decoder fails only when it has done all the work
    // The limit lies between 64 and 65 scans and holds in both folders. A PNG depends on the
    // folder: it is refused among the profile pictures and shown among the news.
    const struct {
        const char *what, *folder;
        std::string bytes;
        bool isShown;
    } cases[] = {
        {"ordinary", "ProfilePicture", MakeJpeg('\xC0', 1), true},
        {"extended", "ProfilePicture", MakeJpeg('\xC1', 1), true},
        {"progressive", "ProfilePicture", MakeJpeg('\xC2', 64), true},
        {"many scans", "ProfilePicture", MakeJpeg('\xC2', 65), false},
        {"many scans", "NewsInfo", MakeJpeg('\xC2', 65), false},
        {"arithmetic", "ProfilePicture", MakeJpeg('\xCA', 1), false},
        {"damaged", "ProfilePicture", damaged, false},
        {"svg", "ProfilePicture", svg, false},
        {"png", "ProfilePicture", png, false},
        {"png", "NewsInfo", png, true},
    };
    for (const auto& [what, folder, bytes, isShown] : cases) {
        served = bytes;
        SCOPED_TRACE(fmt::format("{} in {}", what, folder));
        // A new capture for each case, so the count below starts at 0. Of three requests for a
        // refused file only the first may write a line, even though the last one asks with another
        // hash.
        const Engine::Log::Capture log;
        for (const std::string& hash : {Engine::Md5(bytes), Engine::Md5(bytes), std::string("wrong")}) {
            EXPECT_EQ(bool(app.Await(GetCloudImageV2(folder, what, hash))), isShown);
            ClearCloudSpriteDictionary();
        }
        EXPECT_EQ(log.Lines().size(), isShown ? 0u : 1u) << "what is refused isn't decoded again";
    }
}

TEST_F(CloudFilesTest, APictureComesAfterAHotspotsPageInItsPlace) {
    // The hash belongs to the real picture while the server answers with a page. That failure must
    // not be held against the picture, which comes with the next request.
    const std::string picture = std::exchange(served, "<html>");
    const Engine::Log::Capture log;
    EXPECT_FALSE(app.Await(GetCloudImageV2("NewsInfo", "one.png", Engine::Md5(picture))));
    served = picture;
    EXPECT_TRUE(app.Await(GetCloudImageV2("NewsInfo", "one.png", Engine::Md5(picture))));
}

TEST_F(CloudFilesTest, NamesFromOutsideStayInTheirFolder) {
    EXPECT_FALSE(app.Await(GetCloudImageV2("NewsInfo", "../settings", "")));
    EXPECT_FALSE(app.Await(GetCloudImage("NewsInfo", "/etc/passwd")));
    EXPECT_EQ(app.Await(GetCloudStringV2("NewsInfo", "a/../../b", "")), "");
    // The names are turned down before the server is asked, whether they climb out directly, after
    // entering a folder, or start at the root.
    EXPECT_EQ(fetched, 0);
}

}  // namespace
}  // namespace Menu::MenuUtility

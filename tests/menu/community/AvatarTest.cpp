// Choosing what stands for the player.
#include <gmock/gmock.h>

#include "engine/core/Files.h"
#include "engine/device/Folders.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/render/PictureFile.h"
#include "engine/ui/Image.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"
#include "peers/world/Files.h"
#include "peers/world/Me.h"

namespace Menu::Profile {
namespace {

using testing::IsEmpty;

// The tests go through the page as a player would: open a tab, mark an avatar or pick a file,
// confirm. What the page shows is then held against the account and the files in the simulated
// back end.
struct ChangeAvatar : testing::Test {
    ChangeAvatar() { stage.PlayForAYear(); }
    void Open(const char* tab) {
        stage.Open("changeavatar");
        stage.Run(1);
        stage.TapText(tab);
        stage.Run(1);
    }
    // The file contains its own name as text, so it exists but is no picture. It has to be in
    // place before the tap that asks the phone for it.
    void Choose(const std::string& file) {
        stage.GetPhone().pickedFile = Engine::GetFolders().data + "/" + file;
        Engine::Files::Write(stage.GetPhone().pickedFile, file);
        stage.Tap("chooseFileButton");
    }
    void ChoosePicture(std::uint8_t light) {
        // Each byte gets the same value, alpha included: 600 * 400 * 4 = 960000 bytes of one even
        // tone, so a single pixel is enough to know the picture again.
        const Engine::Picture picture{"", 600, 400, std::vector<std::uint8_t>(600 * 400 * 4, light)};
        stage.GetPhone().pickedFile = Engine::GetFolders().data + "/mine.png";
        Engine::Files::Write(stage.GetPhone().pickedFile, Engine::EncodePng(picture));
        stage.Tap("chooseFileButton");
    }
    /// The back end's copy.
    std::string GetUploaded() {
        const auto* file = stage.backEnd.Know<Peers::Files>().Find("ProfilePicture/prod/7.Jpeg");
        return file ? file->digest : "";
    }
    Peers::Stage stage;
    // Refers into the back end that stage owns, so it has to be declared after stage.
    Peers::Person& profile = stage.backEnd.Know<Peers::Me>().profile;
};

TEST_F(ChangeAvatar, PutsAnAvatarThatThePlayerOwnsIntoHisAccount) {
    ASSERT_EQ(profile.avatar, 8);
    Open("Avatars");
    stage.Tap("avatarIcon", 1);
    // This tap must not move the mark: the confirmation below still puts in avatar 3, from the tap
    // before.
    stage.Tap("avatarIcon", 4);  // the avatar is locked
    EXPECT_EQ(profile.avatar, 8) << "it is only marked";
    stage.Tap("avatarConfirmButton");
    EXPECT_EQ(profile.avatar, 3);
    EXPECT_NE(Foundation::MenuManager::GetCurrentPath(), "changeavatar");
}

TEST_F(ChangeAvatar, UploadsAPictureOfThePlayersOwn) {
    std::string before;
    stage.Open("profile/overview");
    // The second round shows that a new picture replaces one already uploaded under the same name.
    for (const std::uint8_t light : {200, 90}) {
        Open("Your own");
        ChoosePicture(light);
        stage.Tap("editButton");
        stage.Run(1);
        stage.Tap("backButton");  // without cutting anything out
        stage.Run(1);
        stage.Tap("customConfirmButton");
        stage.Run(2);
        EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "profile/overview");
        EXPECT_EQ(profile.avatar, 0);
        // The exchange yields the digest of the round before and keeps the new one for the next.
        // In the first round that is "", so a missing upload fails as well.
        EXPECT_NE(std::exchange(before, GetUploaded()), GetUploaded());
        const auto& seen = dynamic_cast<const Engine::Image&>(*stage.Find("icon").at(0)).GetSprite()->picture;
        // With four bytes a pixel, half the size is the start of the middle row, and width * 2
        // bytes is half a row: the first channel of the central pixel. For 100 x 100 that is 20000
        // + 200, row 50, column 50.
        EXPECT_NEAR(seen->pixels.at(seen->pixels.size() / 2 + std::size_t(seen->width) * 2), light, 3);
    }
}

TEST_F(ChangeAvatar, SaysWhyAPictureIsRefused) {
    Open("Your own");
    Choose("letter.txt");
    EXPECT_THAT(stage.Read("errorMessagesText"), testing::HasSubstr("can't be read"));
    ChoosePicture(200);
    EXPECT_THAT(stage.Read("errorMessagesText"), IsEmpty());
    // A code without a text: it says at least which one.
    stage.backEnd.Answer("POST api/profilepicture/Upload", Peers::BackEnd::Reply(std::string("\x28\xdb\x07")));
    stage.Tap("customConfirmButton");
    stage.Run(1);
    EXPECT_EQ(stage.Read("errorMessagesText"), "Service Error 987");
}

}  // namespace
}  // namespace Menu::Profile

// Choosing what stands for the player.
#include <gmock/gmock.h>

#include "foundation/MenuManager.h"
#include "tests/peers/world/Me.h"
#include "tests/stage/Stage.h"

namespace Menu::Profile {
namespace {

TEST(ChangeAvatar, PutsAnAvatarThatThePlayerOwnsIntoHisAccount) {
    Peers::Stage stage;
    stage.PlayForAYear();
    auto& profile = stage.backEnd.Know<Peers::Me>().profile;
    ASSERT_EQ(profile.avatar, 8);
    stage.Open("changeavatar");
    stage.Run(1);
    stage.Tap("avatarIcon", 1);
    stage.Tap("avatarIcon", 4);  // it is locked
    EXPECT_EQ(profile.avatar, 8) << "it is only marked";
    stage.Tap("avatarConfirmButton");
    EXPECT_EQ(profile.avatar, 3);
    EXPECT_NE(Foundation::MenuManager::GetCurrentPath(), "changeavatar");
}

}  // namespace
}  // namespace Menu::Profile

/*
 * Shows the page for a new hero, skin or skin part on a simulated stage and checks its texts, how
 * it ends and how it is saved as a picture. The first test keeps the handles it gets back and asks
 * them with IsDone whether their page is over. Showing a second page ends the first, and a tap on
 * the close button ends the second.
 */
#include <gmock/gmock.h>

#include "engine/device/Folders.h"
#include "engine/device/ScriptedDevice.h"
#include "menu/widgets/trade/Rewards.h"
#include "peers/stage/Stage.h"

namespace Menu {
namespace {

using Game::KsatriyaId, Game::KsatriyaSkinId;

TEST(NewKsatriya, CelebratesWhatThePlayerGotUntilHeHasSeenEnough) {
    Peers::Stage stage;
    const auto first = ShowNewKsatriya(KsatriyaId::KSA003, "DA_KsatriyaShop");
    stage.Run(1);
    EXPECT_EQ(stage.Read("newKsatriyaText"), "New hero!");
    EXPECT_EQ(stage.Read("ksatriyaTextTop"), "Heron");
    const auto second = ShowNewSkin(KsatriyaSkinId::KSA001_01, "DA_SkinShop", Client::KsatriyaViewState::RentalSkin);
    stage.Run(1);
    EXPECT_TRUE(first.IsDone()) << "another one has taken its place";
    EXPECT_FALSE(second.IsDone());
    EXPECT_EQ(stage.Read("newKsatriyaText"), "Skin rented!");
    EXPECT_THAT(stage.Read("ksatriyaTextMiddle"), testing::EndsWith(" Skin Rental"));
    stage.Tap("closeButton");
    stage.Run(1);
    EXPECT_TRUE(second.IsDone());
}

TEST(NewKsatriya, CanBeKeptAsAPicture) {
    Peers::Stage stage;
    Engine::GetFolders().gallery = Engine::GetFolders().data + "/gallery";
    // Nothing here waits for the page to end, so the handle is let go.
    Forget(ShowNewSkinParts(KsatriyaSkinId::KSA001_01, {101101, 0, 0}));
    stage.Run(1);
    EXPECT_TRUE(stage.Find("playerInfo").empty());
    stage.Tap("saveToPhoneButton");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("The picture is in your gallery."));
    EXPECT_THAT(stage.GetPhone().TakeCalls(), testing::Contains(testing::HasSubstr("AddToGallery")));
    // Saving leaves the page as it was, still without the player's info and with its close button.
    EXPECT_TRUE(stage.Find("playerInfo").empty());
    EXPECT_FALSE(stage.Find("closeButton").empty());
}

}  // namespace
}  // namespace Menu

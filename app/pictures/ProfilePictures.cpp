// Pictures of profiles: the player's own with what he changes on it, and another one's.
#include "client/ClientResourceManager.h"
#include "engine/render/PictureFile.h"
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Files.h"
#include "peers/world/Me.h"
#include "peers/world/People.h"

namespace {

// Pictures the player's own profile, his rank, another player's profile, and how he uses a picture
// of his own. ShowProfiles opens each of the small dialogs on the overview and closes it without a
// change before it taps the next. ShowOwnPicture needs a file in the back end first and then
// follows it through cropping to its use as the avatar.
void ShowProfiles() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("profile/overview");
    stage.Run(1);
    stage.TakePicture("profile");
    stage.Tap("changeFaveRole01Button");
    stage.TakePicture("profile, a role");
    stage.Tap("closeButton");
    stage.Tap("changeGenderButton");
    stage.TakePicture("profile, gender");
    stage.Tap("closeButton");
    stage.Tap("changeRegionButton");
    stage.TakePicture("profile, country");
    stage.Tap("closeButton");
    stage.Tap("listSelectedAchievement", 1);
    stage.TakePicture("profile, a badge");
    stage.Tap("closeButton");
    stage.Tap("changeUsernameButton");
    stage.TakePicture("profile, a name");
    stage.Tap("cancelButton");
    stage.TapText("Matches");
    stage.TakePicture("profile, matches");
    stage.TapText("Karma");
    stage.Run(2);
    stage.TakePicture("profile, karma");
    stage.Tap("karmaHistoryButton");
    stage.TakePicture("profile, karma changes");
    stage.Tap("closeButton");
    stage.Tap("guideButton");
    stage.TakePicture("profile, karma guide");
    stage.Back();
    stage.TapText("Voucher");
    stage.TakePicture("profile, vouchers");
    stage.Open("rankprofile");
    stage.Run(1);
    stage.TakePicture("rank");
    // at(12) throws if there are fewer than thirteen people. The id is passed on to the screen,
    // which opens on that player.
    const int other = stage.backEnd.Know<Peers::People>().GetAll().at(12).id;
    stage.Open("otherprofile/overview", {other});
    stage.Run(1);
    stage.TakePicture("another profile");
    stage.Tap("reportPlayerButton");
    stage.TakePicture("another profile, a report");
    stage.Clear();
}
ENGINE_PICTURES(47, ShowProfiles);

// Takes an uploaded picture through the editor: choose, crop, go back, confirm. The order matters,
// as each button belongs to the step before it.
void ShowOwnPicture() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.backEnd.Know<Peers::Me>().isTester = true;  // testers can also cut out a part of a picture
    // A preview of a map serves as the uploaded picture. front() needs at least one preview to be
    // there.
    const auto uploaded =
        Client::ClientResourceManager::LoadMapSkinPreviews(Client::MapSkinId::MAP001_00, 1).front()->picture;
    // Stored as a JPEG under the player's files before the profile opens, so that it is there when
    // "Your own" is tapped.
    stage.backEnd.Know<Peers::Files>().Put("ProfilePicture/prod/7.Jpeg", Engine::EncodeJpeg(*uploaded));
    stage.Open("profile/overview");
    stage.Tap("changeAvatarButton");
    stage.Run(1);
    stage.TapText("Your own");
    stage.Run(1);
    stage.TakePicture("a picture of one's own");
    stage.Tap("editButton");
    stage.Run(1);
    stage.Tap("cropButton");
    stage.Run(3);
    stage.TakePicture("a picture of one's own, cropped");
    stage.Tap("backButton");
    stage.Run(1);
    stage.TakePicture("a picture of one's own, ready");
    stage.Tap("customConfirmButton");
    stage.Run(2);
    stage.TakePicture("a picture of one's own, used");
    stage.Clear();
}
ENGINE_PICTURES(47, ShowOwnPicture);

}  // namespace

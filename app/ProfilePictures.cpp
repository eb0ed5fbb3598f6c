// Pictures of profiles: the player's own with what he changes on it, and another one's.
#include "client/session/OtherProfiles.h"
#include "engine/render/Sample.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/peers/world/Me.h"
#include "tests/stage/Stage.h"

namespace {

// The steps form one walk and depend on their order: what a button opens is pictured and then
// closed or cancelled, so that the next button is tapped on the profile itself.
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
    // The guide is left with `Back` and not with `closeButton`; the next tap is on a tab of the
    // profile again.
    stage.Back();
    stage.TapText("Voucher");
    stage.TakePicture("profile, vouchers");
    stage.Open("rankprofile");
    stage.Run(1);
    stage.TakePicture("rank");
    // `at` throws when there is no entry 12, so the walk breaks off here and doesn't go on with a
    // wrong id.
    const int other = stage.backEnd.Know<Peers::People>().GetAll().at(12).id;
    // Nothing awaits this request; the second that runs after the screen opens leaves time for its
    // answer.
    Engine::Forget(Client::SessionData::GetOtherAccountInfo(other));  // the header names whom was asked for last
    stage.Open("otherprofile/overview", {other});
    stage.Run(1);
    stage.TakePicture("another profile");
    stage.Tap("reportPlayerButton");
    stage.TakePicture("another profile, a report");
    // The report is still open here, and the stage is shared by whoever calls `Stage::Get()`.
    stage.Clear();
}
ENGINE_PICTURES(47, ShowProfiles);

}  // namespace

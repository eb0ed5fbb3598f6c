// Pictures of guilds: finding one, founding one, being invited, and what members see.
#include "engine/render/Sample.h"
#include "tests/peers/world/GuildHall.h"
#include "tests/stage/Stage.h"

namespace {

// What a player without a guild sees. The form for founding one is filled in and photographed, but
// then left for the search, so he still has none when he looks at the invitations.
void ShowGuildSearch() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    // Invited before the page opens, so that the tab of invitations has three guilds to show.
    for (const std::size_t guild : {1, 4, 6}) hall.Invite(hall.guilds.at(guild));
    stage.Open("guild");
    stage.Run(2);
    stage.Type("inputField", "Angin Timur");
    stage.TapText("Lowest rank");
    stage.TapText("Ekarathi");
    stage.TakePicture("guild, the lowest rank");
    stage.Tap("changeButton");
    stage.Tap("changeEmblemButton");
    stage.Tap("iconImage", 3);
    stage.Tap("colorImage", 12);
    stage.TakePicture("guild, its emblem");
    // Returns from the emblem to the form, which now shows the choice.
    stage.Tap("saveButton");
    stage.TakePicture("guild, founding");
    stage.TapText("Search");
    stage.Run(1);
    stage.TakePicture("guilds");
    stage.TapText("Ombak Selatan");
    stage.Run(1);
    stage.TakePicture("guild, a closer look");
    stage.Tap("closeButton");
    stage.TapText("Invitations");
    stage.Run(1);
    stage.TakePicture("guild, invitations");
    stage.Clear();
}
ENGINE_PICTURES(48, ShowGuildSearch);

// What a member sees, so the year of play has to come first: it provides the guild and the people
// in it.
void ShowGuild() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("guild");
    stage.Run(3);
    stage.TakePicture("guild");
    stage.Tap("attendanceButton");
    stage.Run(1);
    stage.TakePicture("guild, checked in");
    // Checking in brings up a message, which has to be closed before the page below can be tapped
    // again.
    stage.Tap("okButton");
    stage.Tap("donationButton");
    stage.TakePicture("guild, a donation");
    // Closes the donation without giving anything.
    stage.Tap("closeButton");
    stage.TapText("Members");
    stage.Run(1);
    stage.Tap("playerName", 1);
    stage.TakePicture("guild, members");
    stage.TapText("Recruit");
    stage.Run(1);
    stage.TakePicture("guild, players to invite");
    stage.TapText("Requests");
    stage.Run(1);
    stage.TakePicture("guild, requests");
    stage.TapText("Settings");
    stage.Run(1);
    stage.TakePicture("guild, settings");
    stage.Clear();
}
ENGINE_PICTURES(48, ShowGuild);

}  // namespace

// Pictures of guilds: finding one, founding one, being invited, and what members see.
#include "engine/core/Log.h"
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Me.h"
#include "peers/world/People.h"

namespace {

// Walks through the guild screens as a player would, each function with its own setup in the back
// end. Without a played year the "guild" screen offers search, founding and invitations; the
// functions that call PlayForAYear first reach the tabs of a guild instead. State is written
// straight into the shared GuildHall, Me and People, mostly before the screen opens, then taps and
// runs lead from one picture to the next. Each function ends with Clear.
void ShowGuildSearch() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    // The invitations have to exist before the Invitations tab is pictured further down. at(6)
    // throws if the hall has fewer than seven guilds.
    for (const std::size_t guild : {1, 4, 6}) hall.Invite(hall.guilds.at(guild));
    stage.Open("guild");
    stage.Run(2);
    stage.Type("inputField", "Angin Timur");
    stage.TapText("Lowest rank");
    stage.TapText("Ekarathi");
    stage.TakePicture("guild, the lowest rank");
    stage.Tap("changeButton");
    stage.Tap("changeEmblemButton");
    // The number picks one of several widgets that share a name.
    stage.Tap("iconImage", 3);
    stage.Tap("colorImage", 12);
    stage.TakePicture("guild, its emblem");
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

// Goes through the tabs of the guild that the played year gives the player. Check-in and donation
// each open a panel, which is closed before the next tap.
void ShowGuild() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("guild");
    stage.Run(3);
    stage.TakePicture("guild");
    stage.Tap("attendanceButton");
    stage.Run(1);
    stage.TakePicture("guild, checked in");
    stage.Tap("okButton");
    stage.Tap("donationButton");
    stage.TakePicture("guild, a donation");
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

void ShowGuildMissions() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    stage.PlayForAYear();
    // The tap on claimButton below counts on this progress, so it is made before the screen opens.
    Peers::Missions::Advance(hall.missions, 3);
    stage.Open("guild");
    stage.Run(2);
    stage.TapText("Missions");
    stage.Run(1);
    stage.Tap("claimButton");
    stage.Run(1);
    stage.TakePicture("guild missions, a reward");
    stage.Tap("okButton");
    stage.Run(1);
    stage.TakePicture("guild missions");
    stage.Tap("guideButton");
    stage.TakePicture("guild missions, guide");
    stage.Tap("nextButton");
    stage.Tap("nextButton");
    stage.Tap("exitButton");
    // These missions move on in the back end while the screen is open. Time passes, and the tab is
    // left and entered again, before claimAllButton is tapped.
    Peers::Missions::Advance(hall.missions, 10);
    stage.Run(11);
    stage.TapText("Guild");
    stage.TapText("Missions");
    stage.Run(1);
    stage.Tap("claimAllButton");
    stage.Run(1);
    stage.Tap("okButton");
    stage.Run(1);
    stage.TakePicture("guild missions, all done");
    stage.Clear();
}
ENGINE_PICTURES(48, ShowGuildMissions);

// Raises the blessing, then plays its game to the end. The loops watch the game and not a fixed
// time, as what a shot catches isn't known beforehand.
void ShowGuildBlessing() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    // Written after the year is played, so whatever that year left of this currency is replaced
    // and the amount is the same on each run.
    hall.guilds.front().treasury[Peers::CurrencyType::ORI] = 20'000;
    stage.Open("guild");
    stage.Run(2);
    stage.TapText("Blessing");
    stage.Run(1);
    stage.TakePicture("blessing");
    stage.Tap("levelUpButton");
    stage.Run(1);
    stage.TakePicture("blessing, the next level");
    stage.Tap("oriButton");
    stage.Run(1);
    stage.Tap("playButton");
    stage.Run(2.6);
    stage.TakePicture("blessing, its game begins");
    stage.Run(3.2);
    stage.TakePicture("blessing, its game");
    stage.Tap("fetchButton");
    stage.Run(0.5);
    stage.TakePicture("blessing, a shot");
    stage.Run(1.4);
    // hall is a reference into the back end, so the condition sees a catch as soon as it is
    // recorded there. After 20 misses the loop gives up and the picture is taken anyway.
    for (int i = 0; i < 20 && hall.game.caught.empty(); ++i) {  // rocks are none
        stage.Tap("fetchButton");
        stage.Run(1.9);
    }
    stage.TakePicture("blessing, a catch");
    // Looks for the end every 0.7 but shoots on every third pass only, so 2.1 lie between shots. A
    // hundred passes, 70 in all, are the limit.
    for (int i = 0; i < 100 && !stage.Sees("Time's up!"); ++i) {
        if (i % 3 == 0) stage.Tap("fetchButton");
        stage.Run(0.7);
    }
    stage.TakePicture("blessing, the time is up");
    stage.Run(4);
    stage.TakePicture("blessing, what was caught");
    stage.Tap("okButton");
    stage.Run(1);
    stage.TakePicture("blessing, until tomorrow");
    stage.Clear();
}
ENGINE_PICTURES(48, ShowGuildBlessing);

// Follows a war from the list of teams to a search that ends too late. The player is a tester for
// as long as this lasts.
void ShowGuildWar() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.backEnd.Know<Peers::Me>().isTester = true;
    auto& people = stage.backEnd.Know<Peers::People>();
    for (const auto& member : stage.backEnd.Know<Peers::GuildHall>().guilds.front().members) {
        // Half the members or so come online, so that there is someone to invite: 12 does, 13
        // keeps his status. Find's result is used unchecked, so People must know each member with
        // an even id.
        if (member.userId % 2 == 0) people.Find(member.userId)->status = Services::PlayerStatus::Online;
    }
    stage.Open("guild");
    stage.Run(2);
    stage.TapText("War");
    stage.Run(1);
    stage.TakePicture("guild war");
    stage.Tap("infoButton");
    stage.TakePicture("guild war, guide");
    stage.Tap("nextButton");
    stage.Tap("nextButton");
    stage.Tap("exitButton");
    stage.Tap("joinButton");
    stage.Run(1);
    stage.TakePicture("guild war, teams");
    // The same name again, but on another screen: the first tap led to the teams, this one leads
    // into a team.
    stage.Tap("joinButton");
    stage.Run(2);
    stage.TakePicture("guild war, a team");
    stage.Tap("inviteButton");
    stage.Run(1);
    stage.TakePicture("guild war, members to invite");
    stage.Tap("inviteButton");
    stage.Run(2);
    stage.Tap("closeButton");
    stage.Tap("filledAllSlotButton");
    stage.Tap("forceWarTimeButton");
    stage.Run(2);
    stage.TakePicture("guild war, the war begins");
    stage.Tap("matchButton");
    stage.Run(1);
    stage.TakePicture("guild war, searching");
    stage.Tap("cancelMatchButton");
    {
        // The braces end the capture right after this run, so it covers only what is logged while
        // the time runs out.
        const Engine::Log::Capture tooLate;
        stage.Run(62);
    }
    stage.TakePicture("guild war, too late");
    stage.Tap("okButton");
    // The flag was set by hand above, so it is taken back by hand too.
    stage.backEnd.Know<Peers::Me>().isTester = false;
    stage.Clear();
}
ENGINE_PICTURES(48, ShowGuildWar);

}  // namespace

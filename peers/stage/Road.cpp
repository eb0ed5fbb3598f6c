/*
 * Leads a player through the client from the login to the home screen, once on the usual road and
 * once through the tutorial. `arrive` is called with the name of each place before the player
 * moves on, so a caller can look or take pictures there. `Walker` does the patient waiting that
 * `Player` with its few seconds doesn't. Where touches aren't enough, the back end is changed
 * directly: to win a battle, to begin the tutorial and to finish missions. The steps must keep the
 * order in which the client shows its screens.
 */
#include "peers/stage/Road.h"

#include <stdexcept>

#include "peers/BackEnd.h"
#include "peers/stage/Player.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "peers/world/PastMatch.h"
#include "peers/world/People.h"

namespace Peers {

namespace {

// Looks once and doesn't wait; `Walker::See` is the one that waits.
bool Sees(const char* field) { return !Player::Find(field).empty(); }

/// A player who waits for what he wants to do, and answers what comes up meanwhile.
struct Walker {
    // Looks up to 240 times, half a second apart, so it gives up after two minutes or more, as
    // taps on windows take time too. The condition is asked before the windows are answered: a
    // wait for "okButton" itself ends before the button is tapped away.
    void WaitFor(const char* what, const std::function<bool()>& isThere) const {
        constexpr int Most = 240;
        for (int i = 0; i < Most; ++i) {
            if (isThere()) return;
            if (Sees("okButton")) player.Tap("okButton");      // a connection was lost
            if (Sees("exitButton")) player.Tap("exitButton");  // the news of the day
            player.Run(0.5);
        }
        throw std::runtime_error(std::string("There is no ") + what);
    }
    void See(const char* field) const {
        WaitFor(field, [&] { return Sees(field); });
    }
    /// As soon as nothing is in the way.
    void Insist(const char* field, int index = 0) const {
        // The condition does the work here: it taps, and is true once the tap has succeeded. A
        // failed one has already used up the patience of `Tap`, so with 3 + 0.5 seconds a round,
        // 240 rounds can last about 14 minutes.
        const auto tried = [&] {
            try {
                player.Tap(field, index);
                return true;
            } catch (const Engine::Untouchable&) {
                return false;
            }
        };
        WaitFor(field, tried);
    }
    // Begins at the login screen and returns right after the start, so the caller has to wait for
    // whatever screen comes next.
    void SignIn() const {
        player.Tap("guestLoginButton");
        player.Tap("enterButton");  // the terms
        player.Tap("enterButton");  // the explanation of guest accounts
        See("startButton");
        player.Tap("startButton");
    }
    /// From the draft into the battle, with one of the heroes that he can take.
    void ChooseHero(int hero, const std::function<void(const std::string& place)>& arrive) const {
        // `hero` counts the pictures from 0, in the order of `Player::Find`.
        See("ksatriyaImage");
        player.Run(1);
        arrive("draft");
        Insist("ksatriyaImage", hero);
        player.Run(1);
        Insist("lockButton");  // if that is lost, too, time decides
        // The bar must have been seen before its absence means anything; otherwise the wait below
        // would end at once, with the draft still on the screen.
        See("loadingProgress");
        player.Run(1);
        arrive("loading");
        WaitFor("battle", [] { return !Sees("loadingProgress"); });
        player.Run(3);
        arrive("battle");
    }
    // Ends the battle on the server instead of playing it by touch. It needs a running match in
    // the player's room, with a hero of his in it.
    void Win(BackEnd& backEnd) const {
        const Room* room = backEnd.Know<Rooms>().FindRoomOf(People::MyId);
        if (!room) throw std::runtime_error("The player is in no room");
        Match& match = *backEnd.Know<Matches>().FindServer(room->id)->match;
        // The side to win is that of the hero whose user is this player, whichever team he was put
        // in.
        PlayOut(match, (*std::ranges::find(match.GetHeroes(), int(People::MyId), &Hero::GetUserId))->GetFaction());
        // The client learns of the victory a little later, so the banner has to be awaited.
        WaitFor("banner", [&] { return player.Sees("Tap to continue"); });
    }

    // A reference, through which the const methods can still act. The player must outlive the
    // walker.
    Player& player;
};

}  // namespace

// Expects the client at the login screen, or on its way there, and ends at home.
void WalkRoad(Player& player, BackEnd& backEnd, const std::function<void(const std::string& place)>& arrive) {
    const Walker walker{player};
    walker.See("guestLoginButton");
    arrive("login");
    walker.SignIn();
    walker.See("nextMode");
    player.Run(1);  // windows that open by themselves
    // Insists, as a window that opened by itself may still cover the button.
    walker.Insist("nextMode");
    arrive("home");
    player.Run(0.5);
    player.TapText("Play ranked");
    walker.See("startButton");
    player.Run(2);
    arrive("lobby");
    player.Tap("startButton");
    walker.See("readyButton");
    arrive("match found");
    player.Tap("readyButton");

    // The third of the pictures that are seen.
    walker.ChooseHero(2, arrive);
    walker.Win(backEnd);
    arrive("banner");
    player.Tap("tapToContinueButton");
    // Two screens can follow the banner, so either button ends the wait. The next line deals with
    // the one that doesn't always come.
    walker.WaitFor("result", [&] { return Sees("closeButton") || Sees("continueButton"); });
    if (Sees("closeButton")) player.Tap("closeButton");  // he was the best
    walker.See("continueButton");
    player.Run(9);
    arrive("rank");
    player.Tap("continueButton");
    walker.See("mainMenuButton");
    arrive("result");
    player.Tap("mainMenuButton");
    // Waits for the title, not for the button: `WaitFor` taps any "okButton" it meets before its
    // condition holds, and the title is asked for first, so the rewards are still there for
    // `arrive`.
    walker.WaitFor("reward", [&] { return player.Sees("Battle rewards"); });
    arrive("rewards");
    player.Tap("okButton");
    player.Run(1);
    player.Back();               // from the party that he began with
    walker.See("remindButton");  // how he likes the game
    player.Tap("remindButton");
    walker.See("nextMode");
    player.Run(1);
    arrive("home again");
}

// The same start as `WalkRoad`, but the tutorial decides which button comes next. Nearly every
// step is a `press`, and one that is missing or out of order ends in the exception of `WaitFor`.
void WalkTutorial(Player& player, BackEnd& backEnd, const std::function<void(const std::string& place)>& arrive) {
    const Walker walker{player};
    // Waits for the button, gives the screen a second to settle, reports the place and then taps.
    // The report must come first, because the tap leads away from the place.
    const auto press = [&](const char* field, const std::string& place) {
        walker.See(field);
        player.Run(1);
        arrive(place);
        walker.Insist(field);
    };
    // Before the sign-in, since the question about the player's expertise is awaited right after
    // it.
    Me::BeginTutorial(backEnd);
    walker.See("guestLoginButton");
    walker.SignIn();
    walker.See("expertiseRadio");
    player.Run(1);
    arrive("what do you know");
    player.TapText("Never");
    player.Tap("expertiseSubmitButton");
    press("welcomeButton", "welcome");
    // Reports "the game, 1" to "the game, 4", with one tap after each.
    for (int slide = 1; slide <= 4; ++slide) press("slideNextButton", fmt::format("the game, {}", slide));
    press("doneButton", "ready");
    press("closeButton", "the first hero");

    press("startButton", "the first battle");
    walker.ChooseHero(0, arrive);
    for (int slide = 1; slide <= 3; ++slide) press("slideNextButton", fmt::format("the battle, {}", slide));
    walker.Win(backEnd);
    arrive("banner");
    player.Tap("tapToContinueButton");
    // Which windows come between the banner and the result isn't fixed. Those with a close or
    // continue button are tapped away as they appear, in any number; the wait ends when the button
    // of the main menu is seen, which is tapped below.
    walker.WaitFor("way home", [&] {
        for (const char* field : {"closeButton", "continueButton", "mainMenuButton"}) {
            if (!Sees(field)) continue;
            // One side has to be a `std::string`, or the addresses would be compared instead of
            // the letters.
            if (field == std::string("mainMenuButton")) return true;
            player.Tap(field);
        }
        return false;
    });
    player.Tap("mainMenuButton");
    press("closeButton", "the second hero");

    // From here on a group of presses goes through one part of the menu and leaves it with
    // "backButton", so that the next group finds its own button at home.
    press("shopButton", "the shop, 1");
    press("subMenuButton", "the shop, 2");
    press("ksatriyaTabButton", "the shop, 3");
    press("nishaButton", "the shop, 4");
    press("buyButton", "the shop, 5");
    press("closeButton", "the hero that he bought");
    press("finishButton", "the shop, 6");
    press("backButton", "the shop, left alone");

    press("yantraButton", "runes, 1");
    press("watchSlideshowButton", "runes, 2");
    // Eight taps lead from the first slide to the ninth, which has to be closed instead.
    for (int slide = 1; slide < 9; ++slide) press("slideNextButton", fmt::format("runes, slide {}", slide));
    press("closeButton", "runes, the last slide");
    press("backButton", "runes, left alone");

    press("missionButton", "missions, 1");
    press("readMascotInstructionButton", "missions, 2");
    press("highlightDMContentButton", "missions, 3");
    press("highlightDMRewardButton", "missions, 4");
    press("pressBackInstructionButton", "missions, 5");
    press("pressBMInstructionButton", "missions, 6");
    press("finishTutorialButton", "missions, 7");
    press("backButton", "missions, left alone");
    press("okButton", "the missions' reward");
    press("okButton", "the reward of the training battle");
    press("exitButton", "the news");

    // Guilds open to those who have played for a while.
    auto& missions = backEnd.Know<Missions>();
    constexpr int OpensGuilds = 10;
    // Changes the missions in the back end itself: those with ids up to 10 get their full progress
    // and count as claimed, later ones stay as they are. Both values are set, so no reward is left
    // to collect.
    for (Mission& each : missions.beginner) {
        if (each.id > OpensGuilds) continue;
        each.progress = each.target;
        each.isClaimed = true;
    }
    // Must stay longer than the client keeps its missions, or it would go on with the old ones and
    // the guilds would remain closed.
    constexpr double TimeToForget = 11;  // the client forgets what it knows of his missions
    player.Run(TimeToForget);
    arrive("home alone");
    walker.Insist("expandButton");
    player.TapText("First steps");
    press("backButton", "guilds are open");
    // The tour of the guilds works like that of the missions, and its last reward has to be
    // accepted before the road ends at home.
    press("guildButton", "guilds, 1");
    press("readMascotInstructionButton", "guilds, 2");
    press("highlightCreateContentButton", "guilds, 3");
    press("highlightSearchContentButton", "guilds, 4");
    press("highlightInvitationContentButton", "guilds, 5");
    press("finishedButton", "guilds, 6");
    press("backButton", "guilds, left alone");
    press("okButton", "the last reward");
    player.Run(1);
    arrive("home");
}

}  // namespace Peers

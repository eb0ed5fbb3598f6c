/*
 * Plays one whole round as a guest through the user interface, from the login over lobby, draft
 * and battle to the rewards and back home. Each step waits for a field or text, calls arrive with
 * the name of the place and then taps on. The match isn't fought out: it is ended directly in the
 * simulated back end. A step that never comes ends the walk with an exception that names what was
 * missing.
 */
#include "tests/stage/Road.h"

#include <stdexcept>

#include "tests/peers/BackEnd.h"
#include "tests/peers/world/Matches.h"
#include "tests/peers/world/People.h"
#include "tests/stage/Player.h"

namespace Peers {

// The callback runs before the tap that leaves the place, so it can examine the screen as it
// stands. What it changes there affects the rest of the walk.
void WalkRoad(Player& player, BackEnd& backEnd, const std::function<void(const std::string& place)>& arrive) {
    const auto sees = [](const char* field) { return !Player::Find(field).empty(); };
    // The condition is tested before anything is tapped or time passes, so a screen that is
    // already there is left alone, even if it has an okButton of its own. Otherwise it clears
    // known interruptions and runs on in steps of 0.5, up to 240 times, which makes 120 in all.
    const auto waitFor = [&](const char* what, const std::function<bool()>& isThere) {
        constexpr int Most = 240;
        for (int i = 0; i < Most; ++i) {
            if (isThere()) return;
            if (sees("okButton")) player.Tap("okButton");      // a connection was lost
            if (sees("exitButton")) player.Tap("exitButton");  // the news of the day
            player.Run(0.5);
        }
        throw std::runtime_error(std::string("There is no ") + what);
    };
    const auto see = [&](const char* field) { waitFor(field, [&] { return sees(field); }); };
    /// As soon as nothing is in the way.
    const auto insist = [&](const char* field, int index = 0) {
        // The tap itself is the condition: it is repeated while something covers the field and
        // ends with the first that succeeds. Other exceptions pass through and end the walk.
        const auto tried = [&] {
            try {
                player.Tap(field, index);
                return true;
            } catch (const Engine::Untouchable&) {
                return false;
            }
        };
        waitFor(field, tried);
    };

    see("guestLoginButton");
    arrive("login");
    player.Tap("guestLoginButton");
    player.Tap("enterButton");  // the terms
    player.Tap("enterButton");  // what it means to be a guest
    see("startButton");
    player.Tap("startButton");
    see("nextMode");
    player.Run(1);  // what opens by itself
    insist("nextMode");
    arrive("home");
    player.Run(0.5);
    player.TapText("Play ranked");
    see("startButton");
    arrive("lobby");
    player.Tap("startButton");
    see("readyButton");
    arrive("match found");
    player.Tap("readyButton");

    see("ksatriyaImage");
    player.Run(1);
    arrive("draft");
    insist("ksatriyaImage", 2);
    player.Run(1);
    insist("lockButton");  // if that is lost, too, time decides
    // The progress must have been seen once before its absence can mean that the battle has begun.
    // Without this line the wait below could end too early.
    see("loadingProgress");
    player.Run(1);
    arrive("loading");
    waitFor("battle", [] { return Player::Find("loadingProgress").empty(); });
    player.Run(3);
    arrive("battle");

    const Room* room = backEnd.Know<Rooms>().FindRoomOf(People::MyId);
    if (!room) throw std::runtime_error("The player is in no room");
    Match& match = *backEnd.Know<Matches>().FindServer(room->id)->match;
    // Finds the player's own hero by user id and ends the match with that hero's faction.
    match.End((*std::ranges::find(match.GetHeroes(), int(People::MyId), &Hero::GetUserId))->GetFaction());
    waitFor("banner", [&] { return player.Sees("Tap to continue"); });
    arrive("banner");
    player.Tap("tapToContinueButton");
    // Either of two screens can come first, so the wait accepts both; the one with closeButton is
    // closed before going on.
    waitFor("result", [&] { return sees("closeButton") || sees("continueButton"); });
    if (sees("closeButton")) player.Tap("closeButton");  // he was the best
    see("continueButton");
    player.Run(9);
    arrive("rank");
    player.Tap("continueButton");
    see("mainMenuButton");
    arrive("result");
    player.Tap("mainMenuButton");
    waitFor("reward", [&] { return player.Sees("Battle rewards"); });
    arrive("rewards");
    player.Tap("okButton");
    see("remindButton");  // how he likes the game
    player.Tap("remindButton");
    player.Back();  // from the party that he began with
    see("nextMode");
    player.Run(1);
    arrive("home again");
}

}  // namespace Peers

#include "tests/stage/Road.h"

#include <stdexcept>

#include "tests/peers/BackEnd.h"
#include "tests/peers/world/Matches.h"
#include "tests/peers/world/People.h"
#include "tests/stage/Player.h"

namespace Peers {

void WalkRoad(Player& player, BackEnd& backEnd, const std::function<void(const std::string& place)>& arrive) {
    const auto waitFor = [&](const char* what, const std::function<bool()>& isThere) {
        constexpr int Most = 240;  // half seconds
        for (int i = 0; i < Most && !isThere(); ++i) {
            // Whoever has lost his connection reads so, and goes on.
            if (!Player::Find("okButton").empty()) player.Tap("okButton");
            player.Run(0.5);
        }
        if (!isThere()) throw std::runtime_error(std::string("There is no ") + what);
    };
    const auto see = [&](const char* field) { waitFor(field, [field] { return !Player::Find(field).empty(); }); };

    see("guestLoginButton");
    arrive("login");
    player.Tap("guestLoginButton");
    player.Tap("enterButton");  // the terms
    player.Tap("enterButton");  // what it means to be a guest
    see("startButton");
    player.Tap("startButton");
    see("nextMode");
    arrive("home");
    player.Tap("nextMode");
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
    player.Tap("ksatriyaImage", 2);
    see("lockButton");
    player.Tap("lockButton");
    see("loadingProgress");
    player.Run(1);
    arrive("loading");
    waitFor("battle", [] { return Player::Find("loadingProgress").empty(); });
    player.Run(3);
    arrive("battle");

    const Room* room = backEnd.Know<Rooms>().FindRoomOf(People::MyId);
    if (!room) throw std::runtime_error("The player is in no room");
    Match& match = *backEnd.Know<Matches>().FindServer(room->id)->match;
    match.End((*std::ranges::find(match.GetHeroes(), int(People::MyId), &Hero::GetUserId))->GetFaction());
    waitFor("banner", [&] { return player.Sees("Tap to continue"); });
    arrive("banner");
    player.Tap("tapToContinueButton");
    waitFor("result", [] { return !Player::Find("closeButton").empty() || !Player::Find("continueButton").empty(); });
    if (!Player::Find("closeButton").empty()) player.Tap("closeButton");  // he was the best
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
    see("nextMode");
    player.Run(1);
    arrive("home again");
}

}  // namespace Peers

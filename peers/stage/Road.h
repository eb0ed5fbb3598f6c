// The road that every player takes: from signing in through a won match back to the home screen, with a little more in
// the purse.
//
//     WalkRoad(player, backEnd, [&](const std::string& place) { player.TakePicture("road, " + place); });
//
// `arrive` hears where the player is: "login", "home", "lobby", "match found", "draft", "loading", "battle", "banner",
// "rank", "result", "rewards", "home again". It may do things there, and lose connections.
#pragma once

#include <functional>
#include <string>

namespace Peers {

class BackEnd;
class Player;

/// Begins at the login scene. Throws where it goes no further.
void WalkRoad(Player& player, BackEnd& backEnd, const std::function<void(const std::string& place)>& arrive);

/// Walks the road of a new account, which the tutorial leads through its first battle, the shop, the runes, the
/// missions and the guild. It ends with the last reward.
void WalkTutorial(Player& player, BackEnd& backEnd, const std::function<void(const std::string& place)>& arrive);

}  // namespace Peers

// `Player`: eyes and fingers for tests and scripts. It knows widgets by the names of their fields.
//
//     Player player;
//     player.Tap("buyButton");                          // where a player would touch it
//     player.Tap("claimButton", 2);                     // of several that are seen the third
//     player.TapText("Rina");                           // the row, tile or button that says so
//     player.Type("nameInput", "Arjuna");
//     player.Drag("list", {0, 300});
//     EXPECT_TRUE(player.Sees("Thank you"));
//     EXPECT_EQ(player.Read("amountText"), "500");
//
// A picture script that uses one is no coroutine: `void ShowItemShop() { ...; player.TakePicture("item shop"); }`.
//
// Each step waits until it can be done, up to 3 seconds of the program's time, and plays half a second after it. What a
// player couldn't do throws `Engine::Untouchable`, which says why. What lies on top comes first: a popup's fields go
// before those of the screen below it.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/ui/TouchDriver.h"

namespace Peers {

class Player {
public:
    void Tap(const std::string& field, int index = 0);
    void TapText(const std::string& words);
    void Type(const std::string& field, const std::string& text);
    /// Drags a widget so many units of the screen to the right and up.
    void Drag(const std::string& field, const Engine::Vec2& way);
    /// The phone's own button for it.
    void Back();
    void Run(double seconds);
    /// Into build/pictures/.
    void TakePicture(const std::string& name);

    /// The text of a field: its own, or those below it in a line each.
    std::string Read(const std::string& field, int index = 0) const;
    bool Sees(const std::string& words) const;
    /// All that can be read on the screen, the lowest first.
    static std::vector<std::string> GetTexts();

    /// The objects of that name that are seen, the topmost screen's first. `slots` means all of a list, `slots2` its
    /// third.
    static std::vector<const Engine::Owner*> Find(const std::string& field);

    /// More than one finger at once, and whatever else needs a hand of its own.
    Engine::TouchDriver touch;

private:
    /// Throws when there is none.
    static const Engine::Owner& Need(const std::string& field, int index);
    void Try(const std::function<void()>& act);
};

}  // namespace Peers

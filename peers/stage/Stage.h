// `Stage`: menus with a back end, for samples and tests alike.
//
//     TEST(ItemShop, SellsWhatThePlayerPicks) {
//         Stage stage;                              // a program, a phone, a back end, a signed-in player
//         stage.backEnd.Know<Purse>().coins = 500;
//         stage.Open("itemshop");                   // a menu or a popup, by its route
//         stage.Tap("buyButton");                   // see Player.h
//         stage.Tap("yesButton");                   // in the popup that asks
//         EXPECT_THAT(stage.TakeRequests(), Contains("POST api/shop/Buy shop_id=5&currency_type=1"));
//         EXPECT_TRUE(stage.Sees("Thank you"));
//     }
//
// A sample or a picture script stands on the stage of the running program:
//
//     void ShowItemShop() {
//         Stage& stage = Stage::Get();
//         stage.Open("itemshop");
//         stage.TakePicture("item shop");
//     }
//     ENGINE_PICTURES(40, ShowItemShop);
#pragma once

#include <memory>

#include "foundation/ScreenData.h"
#include "peers/BackEnd.h"
#include "peers/stage/Player.h"
#include "peers/stage/Situation.h"

namespace Engine {
class ScriptedDevice;
}

namespace Peers {

class Stage : public Player {
    struct Program;
    /// None where one runs already.
    std::unique_ptr<Program> program;

public:
    Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;
    ~Stage();

    /// The stage of the running program, with all that stands around its menus.
    static Stage& Get();
    /// The same when the player has had his account for a year, and finds it so on the home screen.
    static Stage& GetAfterAYear();

    /// The player's id, which the back end and the services know.
    static constexpr int UserId = 7;

    /// Without data, a screen gets those that it is registered with as an example.
    void Open(const std::string& route, const Foundation::ScreenData& data = {});
    /// Opens a screen on a player's way, a page from its menu, and waits until there is something to see.
    void Visit(const std::string& route);
    /// Visits a screen for so many seconds, and calls `before` just before it is opened.
    void Visit(const std::string& route, const std::function<void()>& before, double seconds);
    /// Is a loading sign seen?
    static bool IsLoading();
    /// Closes whatever is open.
    void Clear();
    /// Gives the player an account a year old. The client asks for everything anew, as after signing in.
    void PlayForAYear();
    /// The requests to the back end since the last call, in order.
    std::vector<std::string> TakeRequests();
    /// The errors since the last call that nobody else showed to the player.
    std::vector<std::string> TakeErrors();

    /// In tests only.
    Engine::ScriptedDevice& GetPhone();

    Engine::SimulatedNetwork network;
    BackEnd backEnd{network};

private:
    Situation situation;
};

}  // namespace Peers

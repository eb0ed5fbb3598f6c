// Pictures of what players open during a battle: the shop, the scoreboard, the quick chat, the settings.
#include "app/LocalMatch.h"
#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/App.h"
#include "engine/render/Sample.h"
#include "peers/stage/Player.h"

namespace {

using Engine::App;

/// What the player can buy, closed and open, and how all ten get on.
void ShowShop() {
    // Must be kept until the end: `heroes` refers into the match that it holds.
    const auto match = App::Current().Await(BeginBattle(12));
    Peers::Player player;
    const auto& heroes = match->server->match->GetHeroes();
    // Gives unequal sums, so that the heroes can afford different things: 3000, 4500, 6000, 7500,
    // 1500, then 3000 again for the sixth.
    for (int i = 0; Peers::Hero * hero : heroes) hero->EarnGold(1500 * (++i % 5 + 1));
    player.Run(30);
    const auto own = Game::ClientGameManager::Current()->GetPlayerKsatriya();
    Client::PersistentLocalData::Settings().targetInfo = true;
    // The target is set by hand, after the setting that goes with it, and half a second is run
    // before the picture so that the views can follow.
    own->GetModel().targetTrackerTargetId = heroes[7]->GetId();
    player.Run(0.5);
    player.TakePicture("shop, closed");
    player.Tap("equipmentIcon");
    player.Tap("shopButton");
    player.TakePicture("shop, open");
    player.TapText("Magic");
    player.TapText("World's End");
    player.TakePicture("shop, a recipe");
    player.Tap("equipmentBoxes0");
    player.Tap("equipBuildButton");
    player.TakePicture("shop, builds");
    player.Tap("equipBuildButton");
    player.Tap("sellButton");
    player.TakePicture("shop, nothing chosen");
    player.Tap("closeButton");
    // Both blows fall before the scoreboard is opened, so that they have already happened when its
    // picture is taken.
    heroes[1]->Suffer({.damage = 10'000}, *heroes[6]);
    heroes[8]->Suffer({.damage = 10'000}, *heroes[0]);
    player.Tap("rankingButton");
    player.TakePicture("scoreboard");
    // Held down instead of tapped: the picture is taken while the finger still rests on the item,
    // and only then is it lifted.
    player.touch.Press(*Peers::Player::Find("equipmentBoxList0").at(1));
    player.Run(0.2);
    player.TakePicture("scoreboard, an item");
    player.touch.Release();
}
ENGINE_PICTURES(65, ShowShop);

/// How players talk to each other, their settings, and what is explained in their first battle.
void ShowTalkAndSettings() {
    const auto match =
        App::Current().Await(BeginBattle(3, 0, 0, Game::UserRole::Player, Game::GameModeId::TUTORIAL002));
    Peers::Player player;
    player.Run(4);
    player.TakePicture("battle tutorial");
    // The slides of the tutorial are passed first; the quick chat is opened after them.
    for (int i = 0; i < 4; ++i) player.Tap("slideNextButton");
    player.Tap("qcAttackButton");
    player.TakePicture("quick chat");
    player.Tap("inGameChatList2");
    player.Tap("commandChatButton", 2);
    player.TakePicture("quick chat, commands");
    player.Tap("settingsButton");
    player.TakePicture("battle settings, general");
    // The general page has its picture from when the settings opened, so only the other two are
    // tapped. The label tapped also names the picture, as in "battle settings, Sound".
    for (const char* tab : {"Controls", "Sound"}) {
        player.TapText(tab);
        player.TakePicture(fmt::format("battle settings, {}", tab));
    }
}
ENGINE_PICTURES(66, ShowTalkAndSettings);

}  // namespace

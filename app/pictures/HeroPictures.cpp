// Pictures of how a player chooses a hero: the list, what there is to know of one, its skins, and buying one.
#include "engine/render/Sample.h"
#include "game/ids/KsatriyaId.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"

namespace {

using Client::ItemType;

// Shows the list of heroes, then one hero with its skills, statistics, story and skins, and last a
// hero and skin parts on sale. The first hero is reached by taps from the list, the others by
// opening their screens directly. The year and the rented skin come before the first screen opens.
void ShowHeroes() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.backEnd.Know<Peers::Purse>().Lend(Peers::Purse::Loan::Rental, ItemType::Skin, 302, 5);
    stage.Open("ksatriya");
    stage.TakePicture("heroes");
    for (const char* role : {"Tank", "Mage", "Support"}) stage.TapText(role);
    stage.TakePicture("heroes, some roles");
    stage.TapText("Heron");
    stage.Run(2);
    stage.TakePicture("hero");
    stage.Tap("skillButtons", 0);
    stage.TakePicture("hero, a skill");
    // The second tap on the same skill puts its description away before the next tab.
    stage.Tap("skillButtons", 0);
    stage.TapText("Statistics");
    stage.TakePicture("hero, statistics");
    stage.TapText("Story");
    stage.TakePicture("hero, story");
    stage.TapText("Skins");
    stage.Tap("skinParts", 1);
    stage.Tap("textureIcon", 1);
    stage.TakePicture("hero, another colour");

    // The braces hold the screen's parameters, here the hero to show.
    stage.Open("ksatriyadetail", {Game::KsatriyaId::KSA006});
    stage.Run(2);
    stage.TakePicture("hero for sale");
    stage.Tap("buyButton");
    stage.TakePicture("hero for sale, how to pay");
    stage.Back();
    stage.Open("purchaseskinpartconfirmation");
    stage.TakePicture("parts for sale");
    stage.Clear();
}
ENGINE_PICTURES(46, ShowHeroes);

}  // namespace

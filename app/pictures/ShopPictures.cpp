// Pictures of the shop: its pages, and purchases from the question to what came of them.
#include "engine/device/ScriptedDevice.h"
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"
#include "peers/world/TopUps.h"

namespace {

void ShowGeneralShop() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    // The loan is made before the shop opens, so the pages are drawn with skin 101 already lent.
    stage.backEnd.Know<Peers::Purse>().Lend(Peers::Purse::Loan::Rental, Client::ItemType::Skin, 101, 5);
    // Gives the tab a second to settle and names the picture after it: "Skins" becomes "shop,
    // Skins".
    const auto show = [&stage](const std::string& tab) {
        stage.TapText(tab);
        stage.Run(1);
        stage.TakePicture("shop, " + tab);
    };
    stage.Open("generalshop");
    stage.Run(1);
    stage.TakePicture("shop");
    stage.Tap("showInfoButton");
    stage.TakePicture("shop, a bundle");
    show("Heroes");
    show("Skins");
    show("Rentals");
    stage.TapText("Festive Lark");
    stage.TakePicture("shop, renting a skin");
    stage.Tap("cancelButton");
    show("Mounts");
    show("Items");
    stage.Tap("discountButton");
    stage.TakePicture("shop, a sale");
    show("Runes");
    stage.TapText("Eleven Rune Boxes");
    stage.Tap("oriButton");
    stage.Run(3);
    stage.TakePicture("shop, what was in it");
    stage.Tap("acceptButton");
    show("Lotus");
}
ENGINE_PICTURES(47, ShowGeneralShop);

void ShowCitrineShop() {
    Engine::ScriptedDevice phone;
    Peers::Stage& stage = Peers::Stage::Get();
    stage.Open("citrineshop");
    stage.Run(1);
    stage.TakePicture("citrine");
    stage.Tap("bonusButton");
    stage.TakePicture("citrine, a bonus");
    stage.Tap("exitBonusButton");
    // Only the reason is set. The outcome keeps its default, which this step takes as a refusal.
    phone.purchase.reason = "Your card was declined.";
    stage.TapText("300 (+15) Citrine");
    stage.TakePicture("citrine, refused");
    stage.Tap("okButton");
    // This replaces the whole answer, so the reason of the refusal above is gone as well. It has
    // to happen before the tap that starts the purchase.
    phone.purchase = {.outcome = Engine::Purchase::Outcome::Bought, .currency = "IDR"};
    stage.TapText("500 (+50) Citrine");
    stage.Run(1);
    stage.TakePicture("citrine, bought");
    stage.Tap("okButton");
    // The phone still answers Bought from the step before. What is held up now is the back end's
    // top-up, so the picture shows a purchase that is paid but hasn't arrived.
    stage.backEnd.Know<Peers::TopUps>().delay = 60;
    stage.TapText("60 Citrine");
    stage.Run(1);
    stage.TakePicture("citrine, on its way");
}
ENGINE_PICTURES(47, ShowCitrineShop);

}  // namespace

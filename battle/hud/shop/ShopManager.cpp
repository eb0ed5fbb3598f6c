/*
 * Connects the shop's parts with the game: button presses open and close it, requests to buy or
 * sell go out as events, and the player's gold comes back as text. `OnCreated` first finds what
 * the template left out, then subscribes, and last gives itself to both panels. The quickbuy panel
 * and the main panel take turns: showing one hides the other.
 */
#include "battle/hud/shop/ShopManager.h"

#include "battle/ClientGameManager.h"
#include "battle/hud/shop/GoldPanel.h"
#include "battle/hud/shop/MainPanelManager.h"
#include "battle/hud/shop/ShopQuickbuyPanel.h"
#include "engine/audio/Sound.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ShopManager);
ENGINE_SHEET(ShopManager,
             "@screen [typeTabbing:1 #shopGoldText closeButton / ((allMerchandisePanel:1 / "
             "preparationGuideSet / ownedEquipmentPanel:1 equipBuildButton):900 detailPanel:892):868]");

void ShopManager::Fields(FieldList& f) {
    f.Beside<MainPanelManager>()("shopGoldText", shopGoldText)("closeButton", closeButton);
    // A plain page has them on its own object, and on panels of their own.
    f.Link("mainPanel", mainPanel).Optional("shopQuickbuyPanel", shopQuickbuyPanel);
    f.Optional("goldText", goldText).Optional("openButton", openButton);
}

void ShopManager::OnCreated() {
    if (!shopQuickbuyPanel) shopQuickbuyPanel = Scenes::FindFirst<ShopQuickbuyPanel>(true);
    // The gold panel lends its button and text only if the template has no open button. This has
    // to come before the subscription to `openButton` below.
    if (const auto* gold = Scenes::FindFirst<GoldPanel>(true); gold && !openButton) {
        openButton = gold->shopButton;
        goldText = gold->goldText;
    }
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(this, &ShopManager::OnPlayerKsatriyaChanged);
    manager->GameFinished.Add(this, &ShopManager::OnGameFinished);
    openButton->ButtonUp.Add(this, &ShopManager::Show);
    closeButton->ButtonUp.Add(this, &ShopManager::Hide);
    shopQuickbuyPanel->Initialize(*this);
    mainPanel->Initialize(*this);
}

void ShopManager::BuyEquipment(EquipmentId item) {
    // Only raises the request; neither the gold nor the items change here.
    EquipmentBuy.Raise(item);
    Sound::Post("Play_Buy_Item", GetObject());
}

void ShopManager::SellEquipment(int slotIndex) {
    EquipmentSell.Raise(slotIndex);
    Sound::Post("Play_Sell_Item_Inventory", GetObject());
}

void ShopManager::Show() {
    TakeScreen();
    mainPanel->Show();
    shopQuickbuyPanel->Hide();
}

void ShopManager::Hide() {
    mainPanel->Hide();
    shopQuickbuyPanel->Show();
}

void ShopManager::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Drops the former player's subscription first, even when there is no new hero, so that gold
    // changes are never reported twice or for the wrong player.
    player.Clear();
    Player* current = ClientGameManager::CurrentPlayer();
    if (!view || !current) return;
    shopAssistant.SetTarget(*view);
    // Tied to `player` and not to `this`, so that it can be dropped alone while the others stay.
    current->goldCount.Changed.Add(&player, [this](int gold) { OnGoldChanged(gold); });
    // Shows the present gold at once, without waiting for the next change.
    OnGoldChanged(current->goldCount);
}

void ShopManager::OnGoldChanged(int goldCount) {
    for (const auto& text : {goldText, shopGoldText}) text->SetText(std::to_string(goldCount));
}

void ShopManager::OnGameFinished() {
    GetObject().SetActive(false);
    shopQuickbuyPanel->Hide();  // it may stand elsewhere
}

}  // namespace Game

// `ShopManager`: the battle's shop. The player spends gold on items, which are made from cheaper ones. The parts that
// he has already are used up, and lower the price.
//
// Closed, it shows the gold and what to buy next; open, it fills the screen. It changes nothing by itself: it asks the
// server, and shows what the hero has then.
#pragma once

#include "battle/hud/Page.h"
#include "battle/hud/shop/ClientShopAssistant.h"
#include "battle/hud/shop/IShopManager.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Game {

class MainPanelManager;
class ShopQuickbuyPanel;

class ShopManager : public Page, public IShopManager, public Engine::IPlainTemplate {
public:
    Engine::Event<EquipmentId> EquipmentBuy;
    Engine::Event<int> EquipmentSell;  // by slot

    ClientShopAssistant& GetShopAssistant() override { return shopAssistant; }
    void BuyEquipment(EquipmentId item) override;
    void SellEquipment(int slotIndex) override;
    void Show();
    void Hide() override;

    void OnCreated() override;
    void CompletePlainly() override { shopGoldText->SetColor(Engine::Palette::Warning); }
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnGoldChanged(int goldCount);
    void OnGameFinished();

    Engine::Ref<Engine::Text> goldText, shopGoldText;
    Engine::Ref<ShopQuickbuyPanel> shopQuickbuyPanel;
    Engine::Ref<MainPanelManager> mainPanel;
    Engine::Ref<Foundation::Button> openButton, closeButton;

    ClientShopAssistant shopAssistant;
    Engine::Subscriptions player;
};

}  // namespace Game

// `DetailPanel`: the item that the player looks at: what it does, what it is made from and builds into, and what it
// costs him or, when he carries it, brings. Here he buys, sells, and marks what he wants before all others.
#pragma once

#include <vector>

#include "battle/hud/shop/EquipmentStatusBox.h"
#include "battle/hud/shop/EquipmentTreePanel.h"
#include "battle/hud/shop/IShopManager.h"
#include "battle/hud/shop/UpgradesPanel.h"
#include "engine/ui/Palette.h"
#include "foundation/Button.h"

namespace Game {

class DetailPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Initialize(IShopManager& manager);
    /// Something to buy, with its recipe. `NONE` changes nothing, here and below.
    void SetBuyingPanel(EquipmentId item);
    /// Shows an item to buy, while the recipe stays that of another one.
    void UpdateBuyingPanel(EquipmentId item);
    /// Something that the hero carries.
    void SetSellingPanel(int slotIndex);
    void Reset();
    /// While it is active, an item becomes buyable as soon as the gold is there.
    void SetIsActive(bool on) { isActive = on; }

    void OnFrame(float dt) override;
    void CompletePlainly() override { price->SetColor(Engine::Palette::Warning); }
    void Fields(Engine::FieldList& f) override;

private:
    enum class Deal : std::uint8_t { None, Buying, Selling };

    void ShowItem(EquipmentId item, int cost, Deal newDeal);
    /// Nothing is chosen: the player reads what he can do.
    void SetEmpty(bool isEmpty);
    void ShowDeal();
    void SetStatusPanel(EquipmentId item);
    void RefreshDetailPanel();
    void OnBuyPressed();
    void OnSellPressed();
    void SetPriority(EquipmentId item);

    Engine::Ref<UpgradesPanel> upgradesPanel;
    Engine::Ref<EquipmentTreePanel> equipmentTreePanel;
    std::vector<Engine::Ref<EquipmentStatusBox>> statusBox;
    Engine::Ref<Engine::SceneObject> merchandiseBox, buyObject, sellObject;
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Text> name, description, price, chooseText;
    Engine::Ref<Foundation::Button> buyButton, prioritizeButton, cancelButton, sellButton;

    Engine::Ref<IShopManager> shopManager;
    EquipmentId selectedMerchandise = EquipmentId::NONE;
    int selectedEquipmentSlot = 0;
    Deal deal = Deal::None;
    bool isActive = false, isTracking = false;
    int priceTrackpoint = 0;
};

}  // namespace Game

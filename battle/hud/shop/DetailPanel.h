// `DetailPanel`: describes the selected item: its effects, its parts, what it can be built into, and its price. Here
// the player buys and sells items, and marks the one that he wants first.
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
    /// Shows an item to buy, with its recipe. `NONE` is ignored, here and below.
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
    /// Shows a hint while no item is selected.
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

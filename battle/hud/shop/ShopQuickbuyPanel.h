// `ShopQuickbuyPanel`: suggests the next items to buy, with one tap during the fight. First comes the item that the
// player has marked, then the build that he has chosen. Items that he can't buy yet are replaced by parts that he can.
// If the settings say so, the first suggestion is bought automatically.
#pragma once

#include <vector>

#include "battle/hud/shop/IShopManager.h"
#include "battle/hud/shop/QuickbuyBox.h"
#include "engine/animation/ParticleEffect.h"

namespace Game {

class ShopQuickbuyPanel : public Engine::Component, public IShopComponent {
public:
    void Initialize(IShopManager& manager) override;
    void Show() override { GetObject().SetActive(true); }
    void Hide() override { GetObject().SetActive(false); }

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    /// An item with what is left to pay.
    struct Suggestion {
        EquipmentId item;
        int price;
        friend bool operator==(const Suggestion&, const Suggestion&) = default;
    };

    void UpdateQuickBuy();
    /// Also sets from which amount of gold on the suggestions must be updated.
    std::vector<Suggestion> FindSuggestions();
    std::vector<EquipmentId> FindEquipmentsToBuy() const;
    void SetQuickbuy(std::vector<Suggestion> recommendations);
    void OnRecommendationPressed(EquipmentId equipment);
    void DelayedAutoBuy(EquipmentId equipment);
    void OnAutoBuyEquipmentChanged(bool isOn);

    std::vector<Engine::Ref<QuickbuyBox>> quickbuyBoxes;
    Engine::Ref<Engine::ParticleEffect> buyTrail_VFX, boxPressed_VFX;
    Engine::Vec3 vfx_offset{0.7f, 0.5f, 0};

    Engine::Ref<IShopManager> shopManager;
    std::vector<Suggestion> shown;
    /// Whether an item waits for more gold. `priceTrackpoint` is the amount that it needs.
    bool isTracking = false;
    int priceTrackpoint = 0;
    /// The player's gold when the suggestions were last updated.
    int watchedGold = -1;

    EquipmentId autoBuyTarget = EquipmentId::NONE;
    double autoBuyTime = 0;  // in real time
};

}  // namespace Game

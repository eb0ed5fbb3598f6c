// `ShopQuickbuyPanel`: what to buy next, one tap away from the fight. It follows the player's plan: the item that he
// wants before all others, else the build that he chose. What he can't get yet is replaced by its parts that he can.
// On request the first suggestion buys itself.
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
    /// Sets what is to be watched, too.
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
    /// Some wish waits for gold, from `priceTrackpoint` on.
    bool isTracking = false;
    int priceTrackpoint = 0;
    /// What the player had when his wishes were last looked at.
    int watchedGold = -1;

    EquipmentId autoBuyTarget = EquipmentId::NONE;
    double autoBuyTime = 0;  // in real time
};

}  // namespace Game

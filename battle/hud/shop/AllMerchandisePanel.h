// `AllMerchandisePanel`: all that can be bought, one category at a time, in a column for each tier: basic items, what
// is made from them, and what is made from those.
#pragma once

#include <array>
#include <vector>

#include "battle/hud/shop/ShopMerchandiseGenerator.h"
#include "engine/ui/ScrollRect.h"

namespace Game {

class ClientShopAssistant;

class AllMerchandisePanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<EquipmentId> MerchandisePressed;

    void Initialize(ClientShopAssistant& assistant);
    void SetMainPanel(EquipmentType tab);
    void SetSelected(EquipmentId item);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// The same tab with what things cost now. It stays where the player has scrolled to.
    void Reset();
    /// The recommended items with all their parts, each once.
    void SetRecommendedEquipment();
    void OnMerchandisePressed(EquipmentId item);

    static constexpr int TierCount = 3;

    std::vector<Engine::Ref<ShopMerchandiseGenerator>> merchandiseGenerators;
    Engine::Ref<Engine::ScrollRect> list;
    Engine::Ref<Engine::RectTransform> scrollContent;
    Engine::Ref<Engine::Text> categoryText;

    Engine::Ref<ClientShopAssistant> shopAssistant;
    std::vector<EquipmentId> recommendedEquipment;
    std::array<std::vector<EquipmentId>, 6> equipmentByType;
    EquipmentType currentTab = EquipmentType::Attack;
    EquipmentId selected = EquipmentId::NONE;
};

}  // namespace Game

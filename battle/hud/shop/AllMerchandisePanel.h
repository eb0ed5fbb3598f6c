// `AllMerchandisePanel`: all that can be bought, one category at a time, in a column for each tier: basic items, what
// is made from them, and what is made from those.
#pragma once

#include <array>
#include <vector>

#include "battle/hud/shop/ShopMerchandiseGenerator.h"
#include "engine/ui/Canvas.h"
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

protected:
    /// A column for each tier; the last one also has all higher tiers.
    virtual int GetColumnCount() const { return 3; }
    /// Whether the item is shown in its category.
    virtual bool IsListed(EquipmentId item) const { return true; }
    /// The recommended items with all their parts, each once.
    virtual std::vector<EquipmentId> FindRecommended(const std::vector<EquipmentId>& build) const;
    /// 0 for a basic item.
    static int TierOf(EquipmentId item);

private:
    /// Fills the tab again with the present prices. Keeps the place to which the player has scrolled.
    void Reset();
    void SetRecommendedEquipment();
    void OnMerchandisePressed(EquipmentId item);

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

/// A version with one column for experienced players: only finished items and boots, and the build without its parts.
class SimpleMerchandisePanel : public AllMerchandisePanel {
public:
    void Show() { Get<Engine::Canvas>()->SetEnabled(true); }
    void Hide() { Get<Engine::Canvas>()->SetEnabled(false); }
    void Fields(Engine::FieldList& f) override;

protected:
    int GetColumnCount() const override { return 1; }
    bool IsListed(EquipmentId item) const override;
    std::vector<EquipmentId> FindRecommended(const std::vector<EquipmentId>& build) const override { return build; }
};

}  // namespace Game

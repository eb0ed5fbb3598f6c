#include "battle/hud/shop/AllMerchandisePanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheet.h"
#include "game/tables/EquipmentData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(AllMerchandisePanel);
ENGINE_SHEET(AllMerchandisePanel, "categoryText / list");

void AllMerchandisePanel::Fields(FieldList& f) {
    f("merchandiseGenerators", merchandiseGenerators, TierCount)("categoryText", categoryText);
    f("list", list).Optional("scrollContent", scrollContent);
}

void AllMerchandisePanel::CompletePlainly() {
    constexpr float ColumnWidth = 284;
    SceneObject& content = list->GetContent()->GetObject();
    scrollContent = content.GetRect();
    content.Add<HorizontalLayout>();
    content.Add<ContentFitter>().SetFitsHeight(false);
    for (const auto& column : merchandiseGenerators) {
        column->useSimpleBox = true;
        column->GetObject().SetParent(&content, false);
        column->GetObject().GetRect()->SetSizeDelta({ColumnWidth, 0});
    }
}

void AllMerchandisePanel::Initialize(ClientShopAssistant& assistant) {
    shopAssistant = &assistant;
    assistant.RecommendedChanged.Add(this, &AllMerchandisePanel::SetRecommendedEquipment);
    assistant.TargetChanged.Add(this, &AllMerchandisePanel::SetRecommendedEquipment);
    assistant.EquipmentChanged.Add(this, &AllMerchandisePanel::Reset);
    for (const EquipmentId item : ValuesOf<EquipmentId>()) {
        if (item == EquipmentId::NONE) continue;
        auto* items = AtOrNone(equipmentByType, EquipmentData::GetInt(item, EquipmentParameter::Type));
        if (items) items->push_back(item);
    }
    for (const auto& column : merchandiseGenerators) {
        column->Initialize();
        column->MerchandisePressed.Add(this, &AllMerchandisePanel::OnMerchandisePressed);
    }
}

void AllMerchandisePanel::SetRecommendedEquipment() {
    recommendedEquipment.clear();
    for (const EquipmentId wanted : shopAssistant->GetRecommendedEquipment()) {
        for (const EquipmentId item : ShopAssistant::GetEquipmentTotalRequirement(wanted)) {
            if (!std::ranges::count(recommendedEquipment, item)) recommendedEquipment.push_back(item);
        }
    }
    if (currentTab == EquipmentType::Recommended) Reset();
}

void AllMerchandisePanel::SetMainPanel(EquipmentType tab) {
    scrollContent->SetAnchoredPosition({0, 0});
    currentTab = tab;
    selected = EquipmentId::NONE;
    Reset();
}

void AllMerchandisePanel::Reset() {
    const bool isRecommended = currentTab == EquipmentType::Recommended;
    categoryText->SetText(Format("Category : {0}", isRecommended ? "Suggestion" : TextOf(currentTab)));

    std::array<std::vector<std::pair<EquipmentId, int>>, TierCount> tiers;
    for (const EquipmentId item : isRecommended ? recommendedEquipment : equipmentByType.at(std::size_t(currentTab))) {
        constexpr std::size_t TierPlace = 4;  // in "EQU0123"
        auto* tier = AtOrNone(tiers, NameOf(item)[TierPlace] - '0');
        if (tier) tier->emplace_back(item, shopAssistant->CalculateRemainingPrice(item));
    }
    std::size_t longest = 0;
    for (std::size_t i = 0; i < std::min(tiers.size(), merchandiseGenerators.size()); ++i) {
        ShopMerchandiseGenerator& column = *merchandiseGenerators[i];
        column.Disable();
        column.SetEquipment(tiers[i]);
        column.Enable();
        longest = std::max(longest, tiers[i].size());
    }
    constexpr float Edge = 40;
    scrollContent->SetHeight(static_cast<float>(longest) * ShopMerchandiseGenerator::Pitch + Edge);
    SetSelected(selected);
}

void AllMerchandisePanel::OnMerchandisePressed(EquipmentId item) {
    MerchandisePressed.Raise(item);
    SetSelected(item);
}

void AllMerchandisePanel::SetSelected(EquipmentId item) {
    selected = item;
    for (const auto& column : merchandiseGenerators) column->SetSelected(item);
}

}  // namespace Game

/*
 * Sorts the items into lists by type once, then shows one list at a time, spread over columns by
 * tier. Initialize must run first: it fills the lists and sets the assistant from which Reset
 * takes the prices. SetMainPanel and the assistant's events can lead to Reset, which fills the
 * columns again from the current tab. A press in a column goes out through MerchandisePressed and
 * marks the item. The one-column version differs through the virtual methods that choose the items
 * and the number of columns.
 */
#include "battle/hud/shop/AllMerchandisePanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "battle/hud/shop/EquipmentTexts.h"
#include "client/texts/LocalizedData.h"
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
ENGINE_COMPONENT(SimpleMerchandisePanel);
ENGINE_SHEET(SimpleMerchandisePanel, "categoryText / list");

void AllMerchandisePanel::Fields(FieldList& f) {
    // GetColumnCount is virtual, so the same binding asks for three columns here and for one in
    // SimpleMerchandisePanel. scrollContent is optional because CompletePlainly takes it from the
    // list.
    f("merchandiseGenerators", merchandiseGenerators, GetColumnCount())("categoryText", categoryText);
    f("list", list).Optional("scrollContent", scrollContent);
}

void AllMerchandisePanel::CompletePlainly() {
    constexpr float ColumnWidth = 284;
    SceneObject& content = list->GetContent()->GetObject();
    scrollContent = content.GetRect();
    content.Add<HorizontalLayout>();
    // The fitter leaves the height alone, since Reset sets it from the longest column.
    content.Add<ContentFitter>().SetFitsHeight(false);
    for (const auto& column : merchandiseGenerators) {
        column->useSimpleBox = true;
        column->GetObject().SetParent(&content, false);
        column->GetObject().GetRect()->SetSizeDelta({ColumnWidth, 0});
    }
}

void AllMerchandisePanel::Initialize(ClientShopAssistant& assistant) {
    shopAssistant = &assistant;
    // recommendedEquipment stays empty until one of these two events comes, as Initialize doesn't
    // fill it.
    assistant.RecommendedChanged.Add(this, &AllMerchandisePanel::SetRecommendedEquipment);
    assistant.TargetChanged.Add(this, &AllMerchandisePanel::SetRecommendedEquipment);
    assistant.EquipmentChanged.Add(this, &AllMerchandisePanel::Reset);
    for (const EquipmentId item : ValuesOf<EquipmentId>()) {
        if (item == EquipmentId::NONE || !IsListed(item)) continue;
        // A type without a list among the six gives null, and the item is left out.
        auto* items = AtOrNone(equipmentByType, EquipmentData::GetInt(item, EquipmentParameter::Type));
        if (items) items->push_back(item);
    }
    for (const auto& column : merchandiseGenerators) {
        column->Initialize();
        column->MerchandisePressed.Add(this, &AllMerchandisePanel::OnMerchandisePressed);
    }
}

// Keeps the order in which items are first met: a part that two items of the build need stays at
// its first place.
std::vector<EquipmentId> AllMerchandisePanel::FindRecommended(const std::vector<EquipmentId>& build) const {
    std::vector<EquipmentId> items;
    for (const EquipmentId wanted : build) {
        for (const EquipmentId item : ShopAssistant::GetEquipmentTotalRequirement(wanted)) {
            if (!std::ranges::count(items, item)) items.push_back(item);
        }
    }
    return items;
}

void AllMerchandisePanel::SetRecommendedEquipment() {
    recommendedEquipment = FindRecommended(shopAssistant->GetRecommendedEquipment());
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
    using Client::LocalizedData::GetLocalizedValue;
    categoryText->SetText(Format(GetLocalizedValue("shop_category"),
                                 isRecommended ? GetLocalizedValue("shop_suggestion") : GetTypeName(currentTab)));

    std::vector<std::vector<std::pair<EquipmentId, int>>> columns(merchandiseGenerators.size());
    for (const EquipmentId item : isRecommended ? recommendedEquipment : equipmentByType.at(std::size_t(currentTab))) {
        // Tiers past the last column join it: with three columns, tier 3 gives min(3, 2) = 2; with
        // one column, each item gets 0.
        const std::size_t column = std::min(std::size_t(TierOf(item)), columns.size() - 1);
        columns[column].emplace_back(item, shopAssistant->CalculateRemainingPrice(item));
    }
    std::size_t longest = 0;
    for (std::size_t i = 0; i < columns.size(); ++i) {
        merchandiseGenerators[i]->Disable();
        merchandiseGenerators[i]->SetEquipment(columns[i]);
        merchandiseGenerators[i]->Enable();
        longest = std::max(longest, columns[i].size());
    }
    constexpr float Edge = 40;
    // The columns scroll together, so the longest sets the height: with 4, 7 and 5 items it is 7 *
    // Pitch + 40.
    scrollContent->SetHeight(static_cast<float>(longest) * ShopMerchandiseGenerator::Pitch + Edge);
    SetSelected(selected);
}

/// The second digit of "EQU0123".
int AllMerchandisePanel::TierOf(EquipmentId item) { return static_cast<int>(item) / 100 % 10; }

void AllMerchandisePanel::OnMerchandisePressed(EquipmentId item) {
    MerchandisePressed.Raise(item);
    SetSelected(item);
}

void AllMerchandisePanel::SetSelected(EquipmentId item) {
    selected = item;
    for (const auto& column : merchandiseGenerators) column->SetSelected(item);
}

// ---- In one column ----

void SimpleMerchandisePanel::Fields(FieldList& f) {
    AllMerchandisePanel::Fields(f);
    f.Beside<Canvas>();
}

// Initialize asks this once for each item, so it filters the categories but not the recommended
// build. An item numbered 0101 has tier 1 and is listed only if its type is Movement; 0201 is
// listed whatever its type.
bool SimpleMerchandisePanel::IsListed(EquipmentId item) const {
    const auto type = EquipmentData::GetEnum<EquipmentType>(item, EquipmentParameter::Type);
    return TierOf(item) >= (type == EquipmentType::Movement ? 1 : 2);
}

}  // namespace Game

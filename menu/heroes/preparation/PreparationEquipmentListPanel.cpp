/*
 * Shows the items of one type in three rows, one for each tier. The panel creates the rows once,
 * and `LoadEquipmentList` then only refills them. A tap goes from an item to its tier and from
 * there to the panel, which first moves the mark in all tiers and then tells its own listeners.
 */
#include "menu/heroes/preparation/PreparationEquipmentListPanel.h"

#include "engine/ui/Sheet.h"
#include "game/tables/EquipmentData.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Game::EquipmentData, Game::EquipmentId, Game::EquipmentType;

ENGINE_COMPONENT(EquipmentTierList);
ENGINE_SHEET(EquipmentTierList, "equipmentParent");
ENGINE_COMPONENT(PreparationEquipmentListPanel);
ENGINE_SHEET(PreparationEquipmentListPanel, "scrollRect");

namespace {
constexpr int Tiers = 3;
}  // namespace

// ---- A tier ----

void EquipmentTierList::SetUp(const Ref<EquipmentListItem>& itemTemplate) {
    // The handler asks the item for its id at the time of the tap, so an item that was reused for
    // another type reports its new id.
    items.SetUp(itemTemplate, equipmentParent, [this](EquipmentListItem& item) {
        item.Tapped.Add(this, [this, &item] { EquipmentSelected.Raise(item.GetEquipmentId()); });
    });
}

void EquipmentTierList::Show(const std::vector<EquipmentId>& equipments) {
    int count = 0;
    // The place serves as both key and position. After 5 items, a list of 3 refills places 0 to 2,
    // and `Trim` gets 3 for the rest.
    for (const EquipmentId item : equipments) items.Place(count, count)->SetData(item), ++count;
    items.Trim(equipments.size());
}

void EquipmentTierList::SetSelected(EquipmentId selected) {
    // Visits all items, so the former mark goes when the new one comes.
    for (const int place : items.GetKeys()) {
        const auto item = items.Find(place);
        item->SetImageState(item->GetEquipmentId() == selected);
    }
}

// ---- All ----

void PreparationEquipmentListPanel::Fields(FieldList& f) {
    f("scrollRect", scrollRect).Template("tierPrefab", tierPrefab).Template("equipObjectPrefab", equipObjectPrefab);
}

void PreparationEquipmentListPanel::OnCreated() {
    for (int tier = 0; tier < Tiers; ++tier) {
        const Ref<EquipmentTierList> row = Instantiate(tierPrefab, &scrollRect->GetContent()->GetObject());
        // Activated here, so the template itself may be inactive.
        row->GetObject().SetActive(true);
        row->SetUp(equipObjectPrefab);
        row->EquipmentSelected.Add(this, [this](EquipmentId item) {
            Select(item);
            EquipmentSelected.Raise(item);
        });
        tierLists.push_back(row);
    }
}

void PreparationEquipmentListPanel::LoadEquipmentList(const std::string& name) {
    const auto type = ParseEnum<EquipmentType>(name);
    // An unknown name leaves the present list as it is.
    if (!type) return;
    for (int tier = 0; tier < static_cast<int>(tierLists.size()); ++tier) {
        tierLists[static_cast<std::size_t>(tier)]->Show(
            EquipmentData::GetEquipmentsOfTypeBasedOnTier(static_cast<int>(*type), tier));
    }
    // Another type starts at the same scroll position, however far the last one was scrolled.
    scrollRect->SetVerticalPosition(1);
}

void PreparationEquipmentListPanel::Select(EquipmentId item) {
    for (const auto& tier : tierLists) tier->SetSelected(item);
}

}  // namespace Menu::Heroes::Preparation

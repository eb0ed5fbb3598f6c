/*
 * Fills the box for a daily chest's reward and explains it to the player. SetData and SetChest
 * store an energy id together with the items behind the picture, and the detail component reads
 * both back when a finger goes down on it. Tell then chooses by the id: a weekly chest gets a list
 * of its contents, and another box gets the usual description of its one item.
 */
#include "menu/rewards/daily/DailyMissionItemBox.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/items/ItemTexts.h"

namespace Menu::Rewards {

using namespace Engine;
using Client::ItemType, Client::QuantitativeItem;
using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(DailyMissionItemBox);
ENGINE_SHEET(DailyMissionItemBox, "132x132 itemIcon / amountText");
ENGINE_COMPONENT(DailyMissionItemDetail);

namespace {

constexpr int FirstWeeklyChest = 16, SecondWeeklyChest = 32;
bool IsWeekly(int energyId) { return energyId == FirstWeeklyChest || energyId == SecondWeeklyChest; }

}  // namespace

// ---- The box ----

void DailyMissionItemBox::Fields(FieldList& f) {
    f("itemIcon", itemIcon)("amountText", amountText).Optional("nameText", nameText).Optional("amountBG", amountBG);
}

void DailyMissionItemBox::CompletePlainly() { GetObject().Add<DailyMissionItemDetail>().AddPanel(); }

void DailyMissionItemBox::SetData(int newEnergyId, const QuantitativeItem& item) {
    energyId = newEnergyId;
    items = {item};
    itemIcon->SetData(item.itemType, item.itemId);
    amountText->SetText(std::to_string(item.qty));
    // The background goes away at a quantity of 0, though the text is still set to "0". Both this
    // and the name are optional in Fields, hence the checks.
    if (amountBG) amountBG->SetActive(item.qty > 0);
    if (nameText) nameText.Fill(GetItemName(item));
}

void DailyMissionItemBox::SetChest(int newEnergyId, std::vector<QuantitativeItem> newItems) {
    constexpr int Chest = 2;
    energyId = newEnergyId;
    items = std::move(newItems);
    amountText->GetObject().SetActive(false);
    if (itemIcon->GetType() == ItemType::NONE) itemIcon->SetData(ItemType::Box, Chest);
}

// ---- What it tells ----

void DailyMissionItemDetail::Fields(FieldList& f) {
    GenericItemDetail::Fields(f);
    f.Optional("rewardBox", rewardBox);
}

void DailyMissionItemDetail::OnCreated() {
    GenericItemDetail::OnCreated();
    // CompletePlainly adds the detail to the box's own object, so a template that names no box
    // finds it there.
    if (!rewardBox) rewardBox = Get<DailyMissionItemBox>();
}

void DailyMissionItemDetail::OnPointerDown(const PointerEvent&) {
    // An empty box tells nothing, as front() needs at least one item. For a weekly chest the first
    // item merely starts the telling: Tell goes through the whole list itself.
    if (rewardBox && !rewardBox->GetItems().empty()) Forget(Show(rewardBox->GetItems().front()));
}

Task<GenericItemDetail::Told> DailyMissionItemDetail::Tell(QuantitativeItem item) {
    if (!IsWeekly(rewardBox->GetEnergyId())) {
        Told told = co_await GenericItemDetail::Tell(item);
        if (item.itemType == ItemType::Energy) {
            told.name = GetLocalizedValue("mission_energy");
            told.description = GetLocalizedValue("mission_energydescription");
        }
        co_return told;
    }
    const char* const number = rewardBox->GetEnergyId() == FirstWeeklyChest ? "I" : "II";
    Told told{.name = Format("{0} {1}", GetLocalizedValue("mission_weeklyactivitychest"), number),
              .category = GetLocalizedValue("common_itemtypebox"),
              .description = {}};
    // A copy, because GetItemName may suspend the loop, and SetData or SetChest could replace the
    // box's own list in the meantime.
    const std::vector<QuantitativeItem> items = rewardBox->GetItems();
    for (const QuantitativeItem& each : items) {
        const std::string name = co_await GetItemName(each);
        told.description += Format("{0} {1} \n", each.qty, name);
    }
    co_return told;
}

}  // namespace Menu::Rewards

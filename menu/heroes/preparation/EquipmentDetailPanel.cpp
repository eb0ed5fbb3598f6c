/*
 * Describes one item: picture, name, price, its figures in a fixed set of rows, and its passive
 * effects. `UpdateEquipmentData` does all of it and remembers the item; the variant for the
 * preparation adds a button that opens the recipe of the remembered item.
 */
#include "menu/heroes/preparation/EquipmentDetailPanel.h"

#include "client/ClientResourceManager.h"
#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/PropertyText.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/tables/EquipmentData.h"
#include "menu/heroes/preparation/EquipmentButton.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::LocalizedParameter, Client::LocalizedData::GetEquipmentString;
using Game::EquipmentData, Game::EquipmentId, Game::EquipmentParameter;

ENGINE_COMPONENT(EquipmentStatus);
ENGINE_SHEET(EquipmentStatus, "statusName:3 statusValue:1");
ENGINE_COMPONENT(EquipmentDetailPanel);
ENGINE_SHEET(EquipmentDetailPanel,
             "(equipmentImage:88 equipmentPriceText:1) / #equipmentNameText / statuses0 / statuses1 / statuses2 / "
             "statuses3 / statuses4 / statuses5 / statuses6 / equipmentUniquePassiveText / _");
ENGINE_COMPONENT(PreparationEquipmentDetailPanel);
ENGINE_SHEET(
    PreparationEquipmentDetailPanel,
    "(equipmentImage:88 itemTreeButton'@preparation_recipe':1) / (#equipmentNameText:3 equipmentPriceText:1) / "
    "statuses0 / statuses1 / statuses2 / statuses3 / statuses4 / statuses5 / statuses6 / "
    "equipmentUniquePassiveText / _");

namespace {

// Must agree with the sheets above, which name the rows `statuses0` to `statuses6`.
constexpr int MostFigures = 7;

}  // namespace

void EquipmentStatus::UpdateStatusData(EquipmentParameter parameter, float value) {
    // A figure without a label still gets a row: it shows the parameter's own name and no unit.
    const auto label = Client::FindFigureLabel(parameter);
    statusName->SetText(label ? Client::GetPropertyName(label->name) : TextOf(parameter));
    // A value of 20 with the unit "%" becomes "+20%", without a unit "+20".
    statusValue->SetText(Format("+{0}{1}", value, label ? label->unit : ""));
}

void EquipmentDetailPanel::Fields(FieldList& f) {
    // `goldIcon` is optional because neither sheet above has one.
    f("equipmentImage", equipmentImage)("equipmentNameText", equipmentNameText).Optional("goldIcon", goldIcon);
    f("equipmentPriceText", equipmentPriceText)("equipmentUniquePassiveText", equipmentUniquePassiveText);
    f("statuses", statuses, MostFigures);
}

void EquipmentDetailPanel::UpdateEquipmentData(EquipmentId item) {
    currentEquipmentId = item;
    equipmentImage->SetSprite(Client::ClientResourceManager::LoadSprite("common/equipmenticon", TextOf(item)));
    equipmentNameText->SetText(GetEquipmentString(item, LocalizedParameter::Name));
    equipmentNameText->SetColor(Palette::Text);  // another colour would look disabled beside the price
    equipmentPriceText->SetText(Format("<color=#FFD36A>{0}</color>", GetFullPrice(item)));
    const std::vector<EquipmentParameter> figures = EquipmentData::GetParameters(item);
    // Runs over the rows, not the figures, so that rows left from the previous item are hidden.
    // With three figures, rows 0 to 2 are filled and 3 to 6 switched off; figures beyond the last
    // row aren't shown.
    for (std::size_t i = 0; i < statuses.size(); ++i) {
        const bool isUsed = i < figures.size();
        statuses[i]->GetObject().SetActive(isUsed);
        // `figures[i]` exists only for a used row, so the test has to come first.
        if (isUsed) statuses[i]->UpdateStatusData(figures[i], EquipmentData::GetFloat(item, figures[i]));
    }
    equipmentUniquePassiveText->SetText(Client::DescribePassives(item, "<i><color=#ffd674>{0}</color></i>"));
}

void PreparationEquipmentDetailPanel::OnCreated() {
    // The item is read when the button is pressed, so the recipe matches the latest
    // `UpdateEquipmentData` although the handler is added just once.
    itemTreeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Show("equipmenttree", {GetEquipmentId()}); });
}

void PreparationEquipmentDetailPanel::Fields(FieldList& f) {
    EquipmentDetailPanel::Fields(f);
    f("itemTreeButton", itemTreeButton);
}

}  // namespace Menu::Heroes::Preparation

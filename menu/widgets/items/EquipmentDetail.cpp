/*
 * Fills the card with an item's name, category and stats, and ties it to the widgets that show
 * items. After `Follow`, their events drive the card: a selected item shows it beside the picture,
 * a deselection hides it.
 */
#include "menu/widgets/items/EquipmentDetail.h"

#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/tables/EquipmentData.h"

namespace Menu {

using namespace Game;

ENGINE_COMPONENT(EquipmentDetail);
ENGINE_SHEET(EquipmentDetail, "[#equipmentName / equipmentCategory / equipmentStats]");

void EquipmentDetail::Fields(Engine::FieldList& f) {
    DetailCard::Fields(f);
    f("equipmentName", equipmentName)("equipmentCategory", equipmentCategory)("equipmentStats", equipmentStats);
}

void EquipmentDetail::Show(EquipmentId equipment) {
    // Leaves the card as it is, so a visible one isn't hidden by this.
    if (equipment == EquipmentId::NONE) return;
    equipmentName->SetText(Client::LocalizedData::GetEquipmentString(equipment, Client::LocalizedParameter::Name));
    equipmentCategory->SetText(Client::LocalizedData::GetLocalizedValue(
        "equipmenttype_" + TextOf(EquipmentType(EquipmentData::GetInt(equipment, EquipmentParameter::Type)))));
    equipmentStats->SetText(Client::DescribeEquipment(equipment));
    Reveal();
}

void EquipmentDetail::Follow(EquipmentButton& button) {
    button.ItemSelected.Add(this, [this, &button](EquipmentId item, int) {
        // Shown first, so that the card has its new text when it is placed. For an empty place
        // just a hidden card moves.
        Show(item);
        StandBeside(button.GetObject());
    });
    button.ItemDeselected.Add(this, [this] { Hide(); });
}

void EquipmentDetail::Follow(EquipmentRow& row) {
    row.ItemSelected.Add(this, [this](EquipmentId item, const Engine::SceneObject& picture) {
        // The row deselects before it selects, so the card is already hidden if the finger slides
        // onto an empty place.
        Show(item);
        StandBeside(picture);
    });
    row.ItemDeselected.Add(this, [this] { Hide(); });
}

}  // namespace Menu

/*
 * Writes an item's name and effects into two texts and reveals them by enabling the canvas. Hiding
 * disables the canvas alone, so the old texts stay until the next Show replaces them.
 */
#include "battle/hud/scores/TeamEquipmentInfo.h"

#include "battle/hud/shop/EquipmentTexts.h"
#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(TeamEquipmentInfo);
ENGINE_SHEET(TeamEquipmentInfo, "[#equipmentName / equipmentStats]");

void TeamEquipmentInfo::Fields(FieldList& f) {
    f.Beside<Canvas>()("equipmentName", equipmentName)("equipmentStats", equipmentStats);
}

void TeamEquipmentInfo::Show(EquipmentId equipment) {
    using Client::LocalizedParameter;
    using namespace Client::LocalizedData;
    equipmentName->SetText(GetEquipmentString(equipment, LocalizedParameter::Name));
    // Figures and passives share one text, the passives following straight after the figures.
    equipmentStats->SetText(Client::DescribeFigures(equipment) + DescribePassives(equipment, Palette::Bad));
    Get<Canvas>()->SetEnabled(true);
}

void TeamEquipmentInfo::Hide() { Get<Canvas>()->SetEnabled(false); }

}  // namespace Game

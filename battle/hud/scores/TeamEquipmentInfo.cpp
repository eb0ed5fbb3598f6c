#include "battle/hud/scores/TeamEquipmentInfo.h"

#include "battle/hud/shop/EquipmentTexts.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "game/tables/EquipmentData.h"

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
    std::string stats;
    for (const EquipmentParameter parameter : EquipmentData::GetParameters(equipment)) {
        stats += Format("{0} +{1}\n", LabelOf(NameOf(parameter)), EquipmentData::GetFloat(equipment, parameter));
    }
    stats += DescribePassives(equipment, Palette::Bad);
    equipmentStats->SetText(stats);
    Get<Canvas>()->SetEnabled(true);
}

void TeamEquipmentInfo::Hide() { Get<Canvas>()->SetEnabled(false); }

}  // namespace Game

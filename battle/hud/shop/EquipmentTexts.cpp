#include "battle/hud/shop/EquipmentTexts.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Maths.h"
#include "game/tables/EquipmentData.h"

namespace Game {

const std::string& GetTypeName(EquipmentType type) {
    return Client::LocalizedData::GetLocalizedValue("equipmenttype_" + TextOf(type));
}

std::string DescribePassives(EquipmentId item, const Engine::Color& nameColor) {
    using Client::LocalizedParameter, Client::LocalizedData::GetEquipmentPassiveString;
    const auto byte = [](float part) { return static_cast<int>(std::lround(part * 255)); };
    std::string text;
    for (const EquipmentPassiveId passive : EquipmentData::GetPassives(item)) {
        text += fmt::format("{}<color=#{:02x}{:02x}{:02x}>{}</color> : {}", text.empty() ? "" : "\n", byte(nameColor.r),
                            byte(nameColor.g), byte(nameColor.b),
                            GetEquipmentPassiveString(passive, LocalizedParameter::Name),
                            GetEquipmentPassiveString(passive, LocalizedParameter::Description));
    }
    return text;
}

}  // namespace Game

/*
 * Builds the text key for a category and the coloured pattern for the names of passive effects.
 */
#include "battle/hud/shop/EquipmentTexts.h"

#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Maths.h"

namespace Game {

const std::string& GetTypeName(EquipmentType type) {
    return Client::LocalizedData::GetLocalizedValue("equipmenttype_" + TextOf(type));
}

std::string DescribePassives(EquipmentId item, const Engine::Color& nameColor) {
    const auto [red, green, blue, alpha] = nameColor.ToBytes();
    // The doubled braces come out as {0}, the place for the name; red 0, green 255, blue 0 is
    // written 00ff00, and alpha is left out.
    return Client::DescribePassives(item, fmt::format("<color=#{:02x}{:02x}{:02x}>{{0}}</color>", red, green, blue));
}

}  // namespace Game

// What players read about the items of the battle's shop.
#pragma once

#include <string>

#include "game/ids/EquipmentId.h"

namespace Engine {
struct Color;
}

namespace Game {

/// What a category of items is called.
const std::string& GetTypeName(EquipmentType type);
/// The item's passive effects, a line for each. Their names are written in that colour.
std::string DescribePassives(EquipmentId item, const Engine::Color& nameColor);

}  // namespace Game

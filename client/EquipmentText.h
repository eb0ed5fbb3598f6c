// What an item of the battle's shop does, as players read it.
#pragma once

#include <string>

#include "game/Parameters.h"
#include "game/ids/EquipmentId.h"

namespace Client {

/// What a figure of an item is called, in battles and in menus, and what stands behind its value.
struct FigureWords {
    const char* label = "";
    const char* unit = "";
    const char* menuLabel = label;
};

/// Empty ones if players aren't told of it.
const FigureWords& GetFigureWords(Game::EquipmentParameter figure);

/// For cards: a line for each figure that it adds to a hero, then one for each thing that it does by itself.
std::string DescribeEquipment(Game::EquipmentId item);

}  // namespace Client

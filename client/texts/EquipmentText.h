// What an item of the battle's shop does, as players read it on its card.
#pragma once

#include <string>

#include "game/Parameters.h"
#include "game/ids/EquipmentId.h"

namespace Client {

/// A line for each figure that it adds to a hero, then one for each thing that it does by itself.
std::string DescribeEquipment(Game::EquipmentId item);
/// A line for each of its passives. `name` is how their names are written: "<color=#88E95D>{0}</color>".
std::string DescribePassives(Game::EquipmentId item, std::string_view name);

/// The lines for its figures alone: "Attack Damage +20".
std::string DescribeFigures(Game::EquipmentId item);

/// For lists that show a figure's name and its value in places of their own: "HP" and "5%". `GetPropertyName` has the
/// name in the player's language.
struct FigureLabel {
    Game::EquipmentParameter figure;
    const char* name;
    const char* unit = "";
};
const FigureLabel* FindFigureLabel(Game::EquipmentParameter figure);

}  // namespace Client

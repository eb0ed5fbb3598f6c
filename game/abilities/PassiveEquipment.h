// Item passives: what items do by themselves while a hero holds them. They are here so that hits and kills by one count
// as its hero's, and for their looks.
#pragma once

#include "game/abilities/Ability.h"
#include "game/ids/EquipmentPassiveId.h"

namespace Game {

class PassiveEquipmentModel : public AbilityModel {
public:
    EquipmentPassiveId equipmentPassiveId{};
    /// The hero's slot that holds the item.
    int equipmentSlot = 0;

    ObjectType GetObjectType() const override { return ObjectType::EquipmentPassive; }

protected:
    void Fields(StateFields& f) override;
};

}  // namespace Game

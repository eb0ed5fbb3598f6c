// Combos: the chains of normal attacks, as far as they put something into the world. The hero's own model knows how far
// he has got in one.
#pragma once

#include "game/abilities/Ability.h"
#include "game/ids/ComboId.h"

namespace trivanta::game {
class ComboEntityChanged;
}

namespace Game {

struct ComboEntity : AbilityEntity {
    using AbilityEntity::AbilityEntity;
};

class ComboModel : public AbilityModel {
public:
    ComboId comboId{};
    std::vector<ComboEntity> comboEntities;

    ObjectType GetObjectType() const override { return ObjectType::Combo; }
    void UpdateComboEntity(const trivanta::game::ComboEntityChanged& change);

protected:
    void Fields(StateFields& f) override;
};

}  // namespace Game

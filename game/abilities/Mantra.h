// Mantras: the spells that heroes bring into the battle besides their skills.
#pragma once

#include "game/abilities/Ability.h"
#include "game/ids/MantraId.h"

namespace Game {

struct MantraEntity : AbilityEntity {
    using AbilityEntity::AbilityEntity;
};

class MantraModel : public CastModel {
public:
    MantraId mantraId{};
    std::vector<MantraEntity> mantraEntities;

    ObjectType GetObjectType() const override { return ObjectType::Mantra; }

protected:
    void Fields(StateFields& f) override;
};

}  // namespace Game

// White runes: what heroes pick up by the river. One that has been taken is dead.
#pragma once

#include "game/units/UnitModel.h"

namespace Game {

class WhiteRuneModel : public UnitModel<HasState, HasDeathTime> {
public:
    ObjectType GetObjectType() const override { return ObjectType::Rune; }
};

}  // namespace Game

// `ComboView`: shows what a hero's combo leaves in the world.
#pragma once

#include "battle/views/abilities/AbilityView.h"
#include "game/abilities/Combo.h"

namespace Game {

class ComboView : public AbilityView<ComboModel> {
public:
    void Draw(Engine::Brush& brush) const override { DrawEntities(brush, GetModel().comboEntities); }
};

}  // namespace Game

// `ComboView`: shows what a hero's combo does, the last strokes of its normal attacks. battle/views/combos has those
// that show anything.
#pragma once

#include "battle/views/abilities/AbilityView.h"
#include "game/abilities/Combo.h"

namespace Game {

class ComboView : public AbilityView<ComboModel> {
public:
    ComboId GetComboId() const { return GetModel().comboId; }

protected:
    /// All their missiles are equally fast.
    float GetSpeed(const AbilityEntity&) const override { return 16; }
    /// Tells the sound engine whose hero is heard next. None when the owner isn't one.
    IKsatriyaView* BeginHeroSound() const;
};

}  // namespace Game

// `BossView`: what the views of the raksasa and the yaksa have in common.
#pragma once

#include "battle/views/GuardsCamp.h"
#include "battle/views/UnitView.h"

namespace Game {

template <class Model>
class BossView : public UnitView<Model, ComesIntoSight, ActsOut, Follows, Sinks, ShowsHp, ShowsHits, GuardsCamp> {
protected:
    const UnitMotion& GetMotion() const override { return BossMotion; }
};

}  // namespace Game

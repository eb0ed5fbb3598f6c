// `MinionView`: shows a minion. When that is gone, the view is used for another one: see MinionPooler.h.
#pragma once

#include "battle/views/UnitView.h"
#include "game/units/Minion.h"

namespace Game {

class MinionView : public UnitView<MinionModel, ComesIntoSight, FadesInBushes, LooksAround, ActsOut, Follows, Sinks,
                                   ShowsHp, ShowsBuffs, FliesUp> {
public:
    Engine::Event<MinionModel&> ModelChanged;  // nobody listens yet
    /// The minion has ended; the view can show another one.
    Engine::Event<MinionView&> DestroyedEvent;

    float GetOverheadBuffHeight() const override { return 1.55f; }
    void Destroy() override;

protected:
    const UnitMotion& GetMotion() const override { return MinionMotion; }
    void OnModelSet(MinionModel& model) override;
    void OnNewState(ObjectState state) override;
};

}  // namespace Game

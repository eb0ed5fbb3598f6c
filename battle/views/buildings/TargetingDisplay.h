// `TargetingDisplay`: shows a player whose hero comes near a building how far that shoots, and at whom. Views get it
// from the part `ShowsTarget`, whose model needs `HasAttack` and statistics:
//
//     class FountainView : public UnitView<FountainModel, ShowsHits, ShowsTarget> { ... };
#pragma once

#include "battle/views/UnitView.h"
#include "client/figures/RangeCircle.h"
#include "engine/render/LineRenderer.h"

namespace Game {

/// How the buildings of one kind warn the player.
struct TargetingHabits {
    /// `warns`: plays a sound when the building aims at the player's hero; `warnsAgain`: also when it aims at him again
    /// after it had no target.
    bool warns = true, warnsAgain = true;
    /// Whether the unit forgets its target when the player's hero has gone.
    bool forgetsWithHero = false;
};

class TargetingDisplay : public Engine::Owner {
public:
    /// `attackRange` is in centimetres.
    void Initialize(IView& newBuilding, int attackRange, const TargetingHabits& newHabits);
    /// The object id of the building's target; 0 for none.
    void SetTarget(int objectId);
    /// Called in each frame.
    void FollowTarget();
    /// The building has fallen.
    void End();

    void Fields(Engine::FieldList& f);

private:
    void HideLine();
    void OnNear(IObject& unit);
    void OnGone(IObject& unit);
    static bool IsWarned(const IObject& unit);

    Engine::Ref<Trigger> warningTrigger;
    Engine::Ref<Client::RangeCircle> rangeAttack;
    Engine::Ref<Engine::LineRenderer> lineRendererTarget;
    float lineWidth = 0.12f;

    Engine::Ref<IView> building, targetView;
    TargetingHabits habits;
    float targetPosY = 0;
    int lastTargetObjId = 0;  // the target of the last warning
    bool hasEnded = false;
};

template <class Base>
class ShowsTarget : public Base {
public:
    void OnFrame(float) override { targeting.FollowTarget(); }
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        targeting.Fields(f);
    }

protected:
    virtual TargetingHabits GetTargetingHabits() const { return {}; }

    void OnInitialize() override {
        Base::OnInitialize();
        auto& model = this->GetModel();
        targeting.Initialize(*this, Engine::Truncate(model.Get(Statistic::AttackRange).GetValue()),
                             GetTargetingHabits());
        model.attackTargetId.Changed.Add(&targeting, &TargetingDisplay::SetTarget);
    }

    TargetingDisplay targeting;
};

}  // namespace Game

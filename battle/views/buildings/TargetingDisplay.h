// `TargetingDisplay`: how far a building shoots, and at whom, for the player whose hero comes near it. Views of
// buildings have it by the ability `ShowsTarget`, behind `HasAttack` and statistics:
//
//     class FountainView : public UnitView<FountainModel, ShowsHits, ShowsTarget> { ... };
#pragma once

#include "battle/views/UnitView.h"
#include "client/figures/RangeCircle.h"
#include "engine/render/LineRenderer.h"

namespace Game {

/// How a kind of building tells whom it aims at.
struct TargetingHabits {
    /// `warns`: a sound is heard when the unit takes the player's hero as its target; `warnsAgain`: also when it takes
    /// him back after it had nobody.
    bool warns = true, warnsAgain = true;
    /// Whether the unit forgets its target when the player's hero has gone.
    bool forgetsWithHero = false;
};

class TargetingDisplay : public Engine::Owner {
public:
    /// In centimetres.
    void Initialize(IView& newBuilding, int attackRange, const TargetingHabits& newHabits);
    /// 0 for none.
    void SetTarget(int objectId);
    /// For each frame.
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
    int lastTargetObjId = 0;  // that it warned of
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

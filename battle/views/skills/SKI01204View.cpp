// Shows an effect with each of the hero's strokes while she has more range.
#include "battle/views/abilities/SkillView.h"

namespace Game {

class SKI01204View : public SkillView {
protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        auto* fighter = Engine::As<ICombo>(Application::Current()->GetController(GetModel().ownerId));
        if (fighter) fighter->AttackPointReached.Add(this, &SKI01204View::OnAttackPointReached);
    }

private:
    void OnAttackPointReached() {
        auto* hero = Engine::As<IBuffableView>(GetOwner());
        if (!hero || !hero->GetBuffList().Has(BuffId::SKI01204_AttackRange)) return;
        effects.Show(EffectRow::Cue::ByView, hero->GetTransform().GetPosition(), Engine::Quat::Identity());
    }
};
OWN_ABILITY_VIEW(SKI01204View, ByView("attack"));

}  // namespace Game

// The fourth stroke has an effect before it hits.
#include "battle/views/abilities/ComboView.h"

namespace Game {

// Subscribes to the owner's controller for the moment an attack reaches its point, and shows the
// view's cue effect where the owner stands.
class CMB011View : public ComboView {
protected:
    void OnInitialize() override {
        ComboView::OnInitialize();
        auto* fighter = Engine::As<ICombo>(Application::Current()->GetController(GetModel().ownerId));
        // A controller that isn't an ICombo is left alone, and the effect never shows then.
        if (fighter) fighter->AttackPointReached.Add(this, &CMB011View::OnAttackPointReached);
    }

private:
    void OnAttackPointReached(int, int, int comboIndex, int) {
        // comboIndex counts from 0.
        constexpr int FourthStroke = 3;
        const auto place = GetOwnerPlace();
        if (comboIndex == FourthStroke && place) {
            effects.Show(EffectRow::Cue::ByView, place->position, place->rotation);
        }
    }
};
OWN_ABILITY_VIEW(CMB011View, ByView("attack"));

}  // namespace Game

// Plays a sound when the combo heals the hero.
#include "battle/views/abilities/ComboView.h"
#include "engine/audio/Sound.h"

namespace Game {

// Narrows the battle's global healing events down to those caused by this view's own object, and
// posts a sound at its owner.
class CMB014View : public ComboView {
protected:
    void OnInitialize() override {
        ComboView::OnInitialize();
        GameApplication::Current()->GetGlobalEventSystem().HealingEvent.Add(this, &CMB014View::OnHealing);
    }

private:
    void OnHealing(IHp&, IObject* source, float, int) {
        // The source is compared with the combo's id, not the hero's.
        if (!source || source->GetObjectId() != GetObjectId() || !GetOwner()) return;
        Engine::Sound::Post("Play_KSA014_BasicAttack_Combo", GetOwner()->GetTransform().GetObject());
    }
};
OWN_ABILITY_VIEW(CMB014View);

}  // namespace Game

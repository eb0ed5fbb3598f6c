// The third stroke has a sound.
#include "battle/views/abilities/ComboView.h"
#include "engine/audio/Sound.h"

namespace Game {

// Listens to the damage events of the whole battle, picks out the owner's normal attacks with the
// right combo index, and posts a sound at the owner.
class CMB012View : public ComboView {
protected:
    void OnInitialize() override {
        ComboView::OnInitialize();
        GameApplication::Current()->GetGlobalEventSystem().DamageEvent.Add(this, &CMB012View::OnStroke);
    }

private:
    void OnStroke(IObject&, IObject* source, float, DamageType, DamageSourceType how, bool, int, int comboIndex) {
        constexpr int ThirdStroke = 2;
        // Other units' damage arrives here too, and a null source counts as not the owner's.
        const bool isOwners = source && source->GetObjectId() == GetModel().ownerId;
        if (!isOwners || comboIndex != ThirdStroke || how != DamageSourceType::NormalAttack) return;
        if (BeginHeroSound()) {
            Engine::Sound::Post("Play_KSA012_BasicAttack_Combo", GetOwner()->GetTransform().GetObject());
        }
    }
};
OWN_ABILITY_VIEW(CMB012View);

}  // namespace Game

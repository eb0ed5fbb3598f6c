// The last stroke has a sound of its own at its victim, and another one in some skins.
#include "battle/views/abilities/ComboView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

class CMB003View : public ComboView {
protected:
    void OnDamage(IObject& unit, int) override {
        const IKsatriyaView* hero = BeginHeroSound();
        const IView* hit = Application::Current()->GetView(unit.GetObjectId());
        if (hero && hit) HeroSound::Post(*hero, "Play_KSA003_BasicAttack_OnHit", hit->GetTransform().GetObject());
    }
};
OWN_ABILITY_VIEW(CMB003View);

}  // namespace Game

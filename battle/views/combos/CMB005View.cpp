// The combo's sound depends on the hero's form.
#include "battle/views/abilities/ComboView.h"
#include "engine/audio/Sound.h"

namespace Game {

class CMB005View : public ComboView {
protected:
    // The slow buff serves as the cue for the sound, and other buffs are ignored. The hero's id
    // then chooses between the two forms; any other hero stays silent.
    void OnBuffGiven(const Buff& buff, IBuffable&) override {
        if (buff.buffId != BuffId::CMB005_Slow) return;
        const IKsatriyaView* hero = BeginHeroSound();
        const KsatriyaId id = hero ? hero->GetKsatriyaId() : KsatriyaId{};
        Engine::SceneObject* at = hero ? &GetOwner()->GetTransform().GetObject() : nullptr;
        if (id == KsatriyaId::KSA005) Engine::Sound::Post("Play_KSA005_BasicAttack_Combo_Mermaid", at);
        if (id == KsatriyaId::KSA005Alter) Engine::Sound::Post("Play_KSA005_BasicAttack_Combo_Levi", at);
    }
};
OWN_ABILITY_VIEW(CMB005View);

}  // namespace Game

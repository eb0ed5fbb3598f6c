// Units that stand in the skill's area make a sound, which some skins replace.
#include "battle/views/abilities/SkillView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

class SKI01102View : public SkillView {
protected:
    void OnSpecialEvent(int unitId, SpecialSkillEventId event) override {
        const auto* hero = Engine::As<IKsatriyaView>(GetOwner());
        const IView* unit = Application::Current()->GetView(unitId);
        if (event != SpecialSkillEventId::SKI01102_DPS || !hero || !unit) return;
        HeroSound::Post(*hero, "Play_KSA011_Skill02_OnHit_01", unit->GetTransform().GetObject());
    }
};
OWN_ABILITY_VIEW(SKI01102View, Entity(0, "wait"), Entity(1, "trigger"));

}  // namespace Game

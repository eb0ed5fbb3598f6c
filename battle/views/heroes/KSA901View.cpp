// He speaks when the three points of his skill form a triangle.
#include "battle/views/KsatriyaView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

class KSA901View : public KsatriyaView {
protected:
    void PlayUltimateSkillVK() override {}
    void OnSpecialSkillEvent(int unitId, SpecialSkillEventId event) override {
        KsatriyaView::OnSpecialSkillEvent(unitId, event);
        if (event != SpecialSkillEventId::SKI90103_Triangle_VK) return;
        HeroSound::SetRelation(*this);
        PlayVoice("UltimateSkill");
    }
};
ENGINE_COMPONENT(KSA901View);

}  // namespace Game

// Units that strike her while she parries are burnt.
#include "battle/views/KsatriyaView.h"

namespace Game {

class KSA012View : public KsatriyaView {
protected:
    void OnSpecialSkillEvent(int unitId, SpecialSkillEventId event) override {
        KsatriyaView::OnSpecialSkillEvent(unitId, event);
        if (event == SpecialSkillEventId::SKI01203_Burn) CrossFade(AnimationHashes::Skill13);
    }
};
ENGINE_COMPONENT(KSA012View);

}  // namespace Game

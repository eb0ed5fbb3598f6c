// Plays a sound when she changes places with her shadow.
#include "battle/views/KsatriyaView.h"
#include "battle/views/abilities/SkillView.h"

namespace Game {

class KSA017View : public KsatriyaView {
protected:
    void OnSkillActivated(int casterObjectId, int skillObjectId) override {
        if (casterObjectId != GetObjectId() || !visible) return;
        const auto* skill = Engine::As<SkillView>(Application::Current()->GetView(skillObjectId));
        if (skill && skill->GetSkillId() == SkillId::SKI01711) PostOn(GetObjectId(), "Play_KSA017_Skill_01_B");
    }
};
ENGINE_COMPONENT(KSA017View);

}  // namespace Game

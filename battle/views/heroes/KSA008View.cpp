// His third skill sounds on for as long as he casts it.
#include "battle/views/KsatriyaView.h"

namespace Game {

class KSA008View : public KsatriyaView {
protected:
    void PlaySkillAnimation(int skillSlot) override {
        KsatriyaView::PlaySkillAnimation(skillSlot);
        constexpr int Ultimate = 2;
        if (skillSlot == Ultimate && visible) PlayLoop("Play_KSA008_Skill_03_Loop");
    }
};
ENGINE_COMPONENT(KSA008View);

}  // namespace Game

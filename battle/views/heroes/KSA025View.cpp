// Plays her landing when her third skill brings her back.
#include "battle/views/KsatriyaView.h"

namespace Game {

class KSA025View : public KsatriyaView {
protected:
    void OnBuffRemoved(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp, bool isReplacing) override {
        KsatriyaView::OnBuffRemoved(buff, unit, timeStamp, isReplacing);
        if (buff->buffId != BuffId::SKI02503_Banish || !GetAnimator() || IsDead()) return;
        GetAnimator()->Play(AnimationHashes::Skill13);
    }
};
ENGINE_COMPONENT(KSA025View);

}  // namespace Game

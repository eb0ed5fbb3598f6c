// Shows what a skill would hit while the player aims it.
#include "battle/input/FollowAim.h"
#include "battle/input/aiming/RangeView.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/AtOrNone.h"
#include "engine/scene/Scene.h"

namespace Game {

// Passes the events of the skill input on to RangeView. A press looks up the reach for the hero's
// skill in that slot at its present level, drags turn it, and the end of the aim hides it.
class SkillRangeView : public RangeView {
public:
    void OnCreated() override {
        // Must run, as the base learns there who the player's hero is.
        RangeView::OnCreated();
        auto* skills = Engine::Scenes::FindFirst<SkillInput>(true);
        if (!skills) return;
        const auto begin = [this](int slot) { OnSkillPressed(slot); };
        const auto turn = [this](float x, float y) { SetPosition({x, y}); };
        const auto end = [this] { Hide(); };
        FollowAim(*this, *skills, begin, turn, end);
        skills->SkillInputCancelEnter.Add(this, [this] { SetCancel(true); });
        skills->SkillInputCancelExit.Add(this, [this] { SetCancel(false); });
    }

private:
    void OnSkillPressed(int slot) {
        if (!GetOwner()) return;
        const std::vector<int> levels = GetOwner()->GetSkillLevel();
        // The list may be shorter than the slots; a slot without an entry counts as level 0.
        const int* level = Engine::AtOrNone(levels, slot);
        // The level is read at the press, so a level gained while aiming shows from the next press
        // on.
        Begin(FindReach(GetOwner()->GetSkillId(slot), level ? *level : 0));
    }
};
ENGINE_COMPONENT(SkillRangeView);

}  // namespace Game

// Shows what the skill would hit that the player aims.
#include "battle/input/SkillInput.h"
#include "battle/input/aiming/RangeView.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/AtOrNone.h"
#include "engine/scene/Scene.h"

namespace Game {

class SkillRangeView : public RangeView {
public:
    void OnCreated() override {
        RangeView::OnCreated();
        auto* skills = Engine::Scenes::FindFirst<SkillInput>(true);
        if (!skills) return;
        const auto turn = [this](int, float x, float y) { SetPosition({x, y}); };
        const auto end = [this] { Hide(); };
        skills->SkillInputPressed.Add(this, [this](int slot, bool) { OnSkillPressed(slot); });
        skills->SkillAutoTargetActivated.Add(this, turn);
        skills->SkillInputJoystickMoved.Add(this, turn);
        skills->SkillInputDirected.Add(this, end);
        skills->SkillInputDirectedTarget.Add(this, end);
        skills->SkillInputReleased.Add(this, end);
        skills->SkillInputReleasedWithAbnormalities.Add(this, end);
        skills->SkillInputCanceled.Add(this, end);
        skills->SkillInputCancelEnter.Add(this, [this] { SetCancel(true); });
        skills->SkillInputCancelExit.Add(this, [this] { SetCancel(false); });
    }

private:
    void OnSkillPressed(int slot) {
        if (!GetOwner()) return;
        const std::vector<int> levels = GetOwner()->GetSkillLevel();
        const int* level = Engine::AtOrNone(levels, slot);
        Begin(FindReach(GetOwner()->GetSkillId(slot), level ? *level : 0));
    }
};
ENGINE_COMPONENT(SkillRangeView);

}  // namespace Game

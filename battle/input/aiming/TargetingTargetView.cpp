// Marks the unit that a skill or mantra would hit while the player aims it.
#include "battle/ClientGameManager.h"
#include "battle/input/FollowAim.h"
#include "battle/input/aiming/TargetMark.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"

namespace Game {

// Remembers the id of the unit that the skill or mantra input names as its target, and marks that
// unit in each draw. Both inputs share the one id, so the latest event wins. The id is checked
// again when drawing, since the unit may die or vanish after it was named.
class TargetingTargetView : public Engine::Component, public virtual Engine::IDrawable {
public:
    void OnCreated() override {
        const auto mark = [this](int objectId) { targetId = objectId; };
        // The target comes from its own events, so the start and the turns of an aim change
        // nothing here.
        const auto begin = [](int) {};
        const auto turn = [](float, float) {};
        // No unit has the id 0, so this removes the mark.
        const auto end = [this] { targetId = 0; };
        if (auto* skills = Engine::Scenes::FindFirst<SkillInput>(true)) {
            skills->SkillTargetChanged.Add(this, mark);
            FollowAim(*this, *skills, begin, turn, end);
        }
        if (auto* mantras = Engine::Scenes::FindFirst<MantraInput>(true)) {
            mantras->MantraTargetChanged.Add(this, mark);
            FollowAim(*this, *mantras, begin, turn, end);
        }
        ClientGameManager::Current()->GameFinished.Add(this, end);
    }
    void Draw(Engine::Brush& brush) const override {
        if (const IView* target = FindMarkable(targetId)) DrawAimMark(brush, *target);
    }

private:
    int targetId = 0;
};
ENGINE_COMPONENT(TargetingTargetView);

}  // namespace Game

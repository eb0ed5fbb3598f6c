// A hook on a line that leads back to the hero.
#include "battle/views/abilities/SkillView.h"
#include "engine/render/LineRenderer.h"

namespace Game {

using namespace Engine;

// Spans a line from the owner to the projectile effect of the first entity. The effect is looked
// up by entity id in each update, so none is held after it is gone. Without an effect or a visible
// owner the line is disabled.
class SKI00902View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        constexpr float Height = 1;
        const auto& entities = GetModel().skillEntities;
        const auto hook = entities.empty() ? nullptr : effects.Find("projectile", entities.front().entityID);
        const auto* hero = As<const IVisionView>(GetOwner());
        const bool isOut = hook && hero && hero->visible;
        lineEffect->SetEnabled(isOut);
        if (!isOut) return;
        // Both ends drop their own height and get the same one, so the line stays level.
        lineEffect->SetPoint(0, FromGround(ToGround(GetOwner()->GetTransform().GetPosition()), Height));
        lineEffect->SetPoint(1, FromGround(ToGround(hook->GetTransform().GetPosition()), Height));
    }
    void Fields(FieldList& f) override {
        SkillView::Fields(f);
        f("lineEffect", lineEffect);
    }

private:
    Ref<LineRenderer> lineEffect;
};
OWN_ABILITY_VIEW(SKI00902View, Damage("hit"), EachEntity("projectile").OnlyFirst().Drifts());

}  // namespace Game

// Shows how far the own hero strikes, while the player holds an attack button.
#include "battle/ClientGameManager.h"
#include "battle/input/AttackInput.h"
#include "battle/views/KsatriyaView.h"
#include "client/figures/Aim.h"
#include "engine/scene/Scene.h"

namespace Game {

using namespace Engine;

// Events of the attack input and the end of the game switch one flag, and Draw shows the reach
// while it is set. The hero and his range are read anew in each draw, so a change of either needs
// no event here.
class AttackRangeView : public Component, public virtual IDrawable {
public:
    void OnCreated() override {
        ClientGameManager::Current()->GameFinished.Add(this, [this] { isShown = false; });
        auto* attacks = Scenes::FindFirst<AttackInput>(true);
        if (!attacks) return;
        attacks->AttackInputStart.Add(this, [this] { isShown = true; });
        attacks->AttackInputEnd.Add(this, [this] { isShown = false; });
        // Hides the range even when no end event has come for the button.
        attacks->AutoAttackStart.Add(this, [this] { isShown = false; });
    }
    void Draw(Brush& brush) const override {
        const auto hero = isShown ? ClientGameManager::Current()->GetPlayerKsatriya() : nullptr;
        if (!hero || hero->IsDead()) return;
        const Vec3 place = hero->GetTransform().GetPosition();
        Client::Sketch sketch(brush, place);
        // The statistic is in hundredths of a world unit: 600 gives a reach of 6.
        Client::DrawReach(sketch, ToGround(place), hero->GetModel().Get(Statistic::TotalAttackRange) / 100, {});
    }

private:
    bool isShown = false;
};
ENGINE_COMPONENT(AttackRangeView);

}  // namespace Game

// Shows a hero's mount. The mount runs when the hero moves; the hero only sits.
#include "battle/views/AnimationHashes.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

class MountView : public Component {
public:
    void OnCreated() override { animator = FindBelow<Animator>(); }
    void OnFrame(float dt) override {
        constexpr float Blend = 0.1f, Slowest = 0.5f;  // in scene units a second
        const Vec2 now = ToGround(GetTransform().GetPosition());
        const bool isRunning = Distance(now, place) > Slowest * dt;
        place = now;
        if (!animator || isRunning == std::exchange(wasRunning, isRunning)) return;
        animator->SetBool(AnimationHashes::moving, isRunning);
        animator->CrossFade(isRunning ? AnimationHashes::Run : AnimationHashes::Idle, Blend);
    }

private:
    Ref<Animator> animator;
    Vec2 place;
    bool wasRunning = false;
};
ENGINE_COMPONENT(MountView);

}  // namespace Game

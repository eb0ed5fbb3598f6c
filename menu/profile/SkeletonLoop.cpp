// `SkeletonLoop`: begins a figure's animation anew every few seconds. For templates.
#include "engine/animation/SkeletonGraphic.h"

namespace Menu::Profile {

class SkeletonLoop : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("skeletonGraphic", skeletonGraphic).Optional("delay", delay); }

private:
    Engine::Ref<Engine::SkeletonGraphic> skeletonGraphic;
    float delay = 3;
    float current = 0;
};

ENGINE_COMPONENT(SkeletonLoop);

void SkeletonLoop::OnFrame(float dt) {
    current += dt;
    if (current <= delay) return;
    current = 0;
    skeletonGraphic->Initialize(true);
}

}  // namespace Menu::Profile

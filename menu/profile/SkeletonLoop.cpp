#include "menu/profile/SkeletonLoop.h"

namespace Menu::Profile {

ENGINE_COMPONENT(SkeletonLoop);

void SkeletonLoop::OnFrame(float dt) {
    current += dt;
    if (current <= delay) return;
    current = 0;
    skeletonGraphic->Initialize(true);
}

}  // namespace Menu::Profile

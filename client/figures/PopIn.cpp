#include "client/figures/PopIn.h"

namespace Client {

ENGINE_COMPONENT(PopIn);

void PopIn::OnEnabled() {
    tween.Kill();
    GetTransform().SetLocalScale(from);
    tween = Engine::TweenScale(this, 1, seconds).SetEase(Engine::Ease::OutBack);
}

}  // namespace Client

#include "menu/shell/home/MenuTransitions.h"

namespace Menu::Shell {

ENGINE_COMPONENT(TransitionSlideVFX);
ENGINE_COMPONENT(TransitionSkeletonFade);

void TransitionSlideVFX::Fields(Engine::FieldList& f) {
    TransitionSlide::Fields(f);
    f.Optional("vfxList", vfxList);
}

void TransitionSlideVFX::SetEffects(bool on) {
    for (const auto& effect : vfxList) {
        if (effect) effect->SetActive(on);
    }
}

Engine::Task<void> TransitionSlideVFX::In() {
    SetEffects(true);
    co_await TransitionSlide::In();
}

Engine::Task<void> TransitionSlideVFX::Out() {
    co_await TransitionSlide::Out();
    SetEffects(false);
}

void TransitionSkeletonFade::OnCreated() { Get<Engine::SkeletonGraphic>()->SetAlpha(0); }

void TransitionSkeletonFade::OnStart() { startAlpha = Get<Engine::SkeletonGraphic>()->GetAlpha(); }

void TransitionSkeletonFade::Move(bool in, float progress) {
    constexpr float Steepness = 15;
    float part = in ? std::exp2(Steepness * (progress - 1)) : 1 - std::exp2(-Steepness * progress);
    if (progress <= 0 || progress >= 1) part = progress;
    Get<Engine::SkeletonGraphic>()->SetAlpha(std::lerp(startAlpha, in ? 1.0f : 0.0f, part));
}

}  // namespace Menu::Shell

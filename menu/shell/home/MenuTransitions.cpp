#include "menu/shell/home/MenuTransitions.h"

namespace Menu::Shell {

ENGINE_COMPONENT(TransitionSlideVFX);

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
    const Engine::Ref self(this);
    co_await TransitionSlide::Out();
    if (self) SetEffects(false);
}

}  // namespace Menu::Shell

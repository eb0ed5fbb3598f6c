// Transitions for artists' templates, in addition to those that all templates know (foundation/Transition.h).
#include "engine/animation/SkeletonGraphic.h"
#include "engine/core/RequestNumber.h"
#include "foundation/Transition.h"

namespace Menu::Shell {

/// Slides a part in, and shows effects while it is there.
class TransitionSlideVFX : public Foundation::TransitionSlide {
public:
    Engine::Task<void> In() override;
    Engine::Task<void> Out() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetEffects(bool on);

    std::vector<Engine::Ref<Engine::SceneObject>> vfxList;
    // Lets an Out that has waited for its slide find out whether an In or another Out came after
    // it.
    Engine::RequestNumber leaving;
};

/// A skeletal figure that becomes visible, and fades.
class TransitionSkeletonFade : public Foundation::TimedTransition {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::SkeletonGraphic>(); }

protected:
    void OnStart() override;
    void Move(bool in, float progress) override;

private:
    float startAlpha = 0;
};

ENGINE_COMPONENT(TransitionSlideVFX);
ENGINE_COMPONENT(TransitionSkeletonFade);

void TransitionSlideVFX::Fields(Engine::FieldList& f) {
    TransitionSlide::Fields(f);
    f.Optional("vfxList", vfxList);
}

void TransitionSlideVFX::SetEffects(bool on) {
    for (const auto& effect : vfxList) {
        // Empty places in the list are passed over.
        if (effect) effect->SetActive(on);
    }
}

Engine::Task<void> TransitionSlideVFX::In() {
    // Must come before the effects go on: it outdates an Out that is still sliding, which would
    // otherwise switch them off at its end.
    leaving.Drop();
    SetEffects(true);
    co_await TransitionSlide::In();
}

// The effects stay on during the slide and go off only once it has ended.
Engine::Task<void> TransitionSlideVFX::Out() {
    const auto leave = leaving.Next();
    co_await TransitionSlide::Out();
    if (leave.IsLatest()) SetEffects(false);  // else the part has turned back
}

void TransitionSkeletonFade::OnCreated() { Get<Engine::SkeletonGraphic>()->SetAlpha(0); }

// Starting from the present alpha lets a fade that is turned back midway go on without a jump.
void TransitionSkeletonFade::OnStart() { startAlpha = Get<Engine::SkeletonGraphic>()->GetAlpha(); }

void TransitionSkeletonFade::Move(bool in, float progress) {
    constexpr float Steepness = 15;
    // Coming in starts slowly and ends fast, going out the reverse. At progress 0.8, in gives 2^-3
    // = 0.125; at 0.2, out gives 1 - 2^-3 = 0.875.
    float part = in ? std::exp2(Steepness * (progress - 1)) : 1 - std::exp2(-Steepness * progress);
    // The powers don't quite meet the ends: in would start at 2^-15 and out would stop at 1 -
    // 2^-15, leaving a trace of the figure.
    if (progress <= 0 || progress >= 1) part = progress;
    Get<Engine::SkeletonGraphic>()->SetAlpha(std::lerp(startAlpha, in ? 1.0f : 0.0f, part));
}

}  // namespace Menu::Shell

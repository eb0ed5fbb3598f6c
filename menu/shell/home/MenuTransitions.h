// How parts of the menus come and go, beside the ways that all templates know (foundation/Transition.h).
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "foundation/Transition.h"

namespace Menu::Shell {

/// Slides, and has effects that are there only while it is.
class TransitionSlideVFX : public Foundation::TransitionSlide {
public:
    Engine::Task<void> In() override;
    Engine::Task<void> Out() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetEffects(bool on);

    std::vector<Engine::Ref<Engine::SceneObject>> vfxList;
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

}  // namespace Menu::Shell

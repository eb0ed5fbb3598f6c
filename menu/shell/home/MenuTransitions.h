// How parts of the menus come and go, beside the ways that all templates know (foundation/Transition.h).
#pragma once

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

}  // namespace Menu::Shell

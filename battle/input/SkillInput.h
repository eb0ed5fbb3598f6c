// `SkillInput`: what the player does with the skill buttons. Aims are in units of the cast range.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class SkillInput : public Engine::Component {
public:
    // With the slot, and whether the server is to know.
    Engine::Event<int, bool> SkillInputPressed, SkillInputCanceled;
    // Cast: as it is, in a direction, in a direction at a target, at a target.
    Engine::Event<int> SkillInputReleased;
    Engine::Event<int, float, float> SkillInputDirected;
    Engine::Event<int, float, float, int> SkillInputDirectedTarget;
    Engine::Event<int, int> SkillInputSelected;

    Engine::Event<int> SkillLevelUp;
};

}  // namespace Game

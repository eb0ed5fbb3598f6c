// `SkillState`: layers over a skill's picture that tell what it still waits for, what it lacks, and what keeps its
// owner from using it.
#pragma once

#include "battle/input/Cooldown.h"

namespace Game {

class SkillView;

struct SkillState {
    Cooldown cooldown;
    Engine::Ref<Engine::Image> specialBarLayer, rechargeLayer, manaLayer, stunLayer, silenceLayer;
    Engine::Ref<Engine::Text> chargeRemainingText;

    void Fields(Engine::FieldList& f);

    /// False when its cooldown is over.
    bool ShowWaits(const SkillView& skill) const;
    void ShowLacks(const SkillView& skill) const;
    void ShowOwner(const SkillView& skill) const;
};

}  // namespace Game

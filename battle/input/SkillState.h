// `SkillState`: the layers over a skill's picture. They show its cooldown, what it costs too much of, and what keeps
// the hero from casting it.
#pragma once

#include "battle/input/Cooldown.h"

namespace Game {

class IView;
class SkillView;

/// The colour of a skill's, mantra's or artifact's picture: dark while the owner is dead, and uses nothing.
Engine::Color GetIconColor(const IView* owner);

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

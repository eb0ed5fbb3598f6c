// `Cooldown`: a shade over a button that shrinks while the player waits, with the seconds that are left.
#pragma once

#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Game {

struct Cooldown {
    Engine::Ref<Engine::Image> cooldownLayer;
    Engine::Ref<Engine::Text> cooldownText;

    void Fields(Engine::FieldList& f) { f("cooldownLayer", cooldownLayer)("cooldownText", cooldownText); }

    /// Takes both times in seconds. Returns false when the cooldown is over.
    bool Show(float remaining, float whole) const {
        const bool isOn = remaining > 0;
        cooldownText->SetEnabled(isOn);
        cooldownLayer->SetFillAmount(isOn ? remaining / whole : 0);
        if (isOn) cooldownText->SetText(Engine::Format(remaining < 1 ? "{0:F1}" : "{0:F0}", remaining));
        return isOn;
    }
};

}  // namespace Game

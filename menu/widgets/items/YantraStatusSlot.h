// `YantraStatusSlot`: one thing that the runes of a page add to a hero, and how much.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "game/Parameters.h"

namespace Menu {

class YantraStatusSlot : public Engine::Component {
public:
    void SetData(Game::RuneParameter newStatus, float newValue);
    /// The figure became more or less, which the number tells by its colour for a while.
    void ChangeTo(float newValue);

    void Fields(Engine::FieldList& f) override { f("statusName", statusName)("statusValue", statusValue); }
    void OnDestroyed() override { fading.Kill(); }

protected:
    Engine::Ref<Engine::Text> statusName, statusValue;

private:
    Game::RuneParameter status{};
    float value = 0;
    Engine::Color restColor;
    Engine::Tween fading;
};

}  // namespace Menu

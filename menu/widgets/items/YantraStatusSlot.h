// `YantraStatusSlot`: a line with one statistic that a page's runes add to a hero.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "game/Parameters.h"

namespace Menu {

class YantraStatusSlot : public Engine::Component {
public:
    void SetData(Game::RuneParameter newStatus, float newValue);
    /// Shows a new value, and for a while colours it for more or less than before.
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

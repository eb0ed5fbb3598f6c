// `HealthBar`: the health of the hero that is watched, with what a shield adds, and a mark at every thousand.
#pragma once

#include <vector>

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"

namespace Game::Spectate {

class HealthBar : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(float hp, float mostHp, float shield);

    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> shieldBar, hpBar;
    std::vector<Engine::Ref<Engine::Image>> healthSlices;
};

}  // namespace Game::Spectate

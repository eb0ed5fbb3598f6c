// `MapPing`: a call to the team on the minimap: waves run out from a sign that says what it is about.
#pragma once

#include "engine/animation/ParticleEffect.h"

namespace Game {

class MapPing : public Engine::ParticleEffect {
public:
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override;

private:
    void DrawWave(Engine::Brush& brush, float part) const;

    Engine::SpriteRef sign;
};

}  // namespace Game

// `MascotFigure`: the mascot as code draws it: a puppet of a few parts, which each animation moves in its own way.
#pragma once

#include "engine/animation/SkeletonGraphic.h"

namespace Menu::Tutorial {

class MascotFigure : public Engine::SkeletonGraphic {
public:
    void CreatePlainly();
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::SpriteRef body, wing, open, closed, happy, angry, clipboard, sleep;
};

}  // namespace Menu::Tutorial

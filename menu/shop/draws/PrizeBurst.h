// `PrizeBurst`: plays light and confetti behind a prize.
//
//     burst->Show(Palette::Accent, true);                // with much confetti, for great prizes
//     burst->Hide();
#pragma once

#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Menu::Shop {

class PrizeBurst : public Engine::Component, public virtual Engine::IDrawable {
public:
    void Show(const Engine::Color& newColor, bool isGreatPrize);
    void Hide() { GetObject().SetActive(false); }

    void Draw(Engine::Brush& brush) const override;

private:
    void DrawRays(Engine::Brush& brush, float age) const;
    void DrawSnips(Engine::Brush& brush, float age) const;

    Engine::Color color;
    bool isGreat = false;
    double start = 0;
};

}  // namespace Menu::Shop

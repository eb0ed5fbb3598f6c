// `Celebration`: light and petals behind a great moment on a canvas: a win, a promotion. A loss has embers that sink.
//
//     {"class": "Client::Celebration", "fields": {"color": "#F0AE50"}}
//
// It fills its rectangle, about whose middle its rays turn, and begins anew each time that it is switched on.
#pragma once

#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"
#include "engine/ui/Palette.h"

namespace Client {

class Celebration : public Engine::Component, public virtual Engine::IDrawable {
public:
    void SetColor(const Engine::Color& newColor) { color = newColor; }

    void OnEnabled() override;
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override { f.Optional("color", color).Optional("isSad", isSad); }

private:
    struct Scene;

    Engine::Color color = Engine::Palette::Accent;
    bool isSad = false;
    double start = 0;
};

}  // namespace Client

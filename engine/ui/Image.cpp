#include "engine/ui/Image.h"

#include "engine/scene/PlainTemplate.h"

namespace Engine {

ENGINE_COMPONENT(Image);
ENGINE_COMPONENT(RawImage);
ENGINE_PLAIN(Graphic, Image);

void Image::SetSprite(SpriteRef newSprite) {
    empty = !newSprite;
    if (sprite == newSprite) return;
    sprite = std::move(newSprite);
    GetObject().GetRect()->Unsettle();
}

void Image::SetNativeSize() {
    if (sprite) GetObject().GetRect()->SetSize(sprite->GetSize());
}

void Image::SetFillAmount(float amount) { fillAmount = std::isfinite(amount) ? std::clamp(amount, 0.0f, 1.0f) : 0; }

Rect Image::GetDrawnArea() const {
    const Rect area = GetObject().GetRect()->GetRect();
    if (empty) return {area.Center().x, area.Center().y, 0, 0};
    if (!keepsAspect || !sprite || sprite->area.width <= 0 || sprite->area.height <= 0) return area;
    const float scale = std::min(area.width / sprite->area.width, area.height / sprite->area.height);
    const Vec2 size = sprite->GetSize() * scale;
    const Vec2 corner = area.Center() - size / 2;
    return {corner.x, corner.y, size.x, size.y};
}

void Image::Fields(FieldList& f) {
    Graphic::Fields(f);
    f.Optional("sprite", sprite).Optional("fillAmount", fillAmount).Optional("fillMethod", fillMethod);
    f.Optional("trackColor", trackColor)
        .Optional("filled", filled)
        .Optional("keepsAspect", keepsAspect)
        .Optional("empty", empty);
}

}  // namespace Engine

/*
 * Works out where a sprite is drawn and which part of it is seen. The two go together: covering
 * keeps the whole rectangle and cuts the sprite, while keeping the aspect shows the whole sprite
 * in a smaller area.
 */
#include "engine/ui/Image.h"

#include "engine/scene/PlainTemplate.h"

namespace Engine {

ENGINE_COMPONENT(Image);
ENGINE_COMPONENT(RawImage);
ENGINE_PLAIN(Graphic, Image);

void Image::SetSprite(SpriteRef newSprite) {
    // Set before the early return: an image that never had a sprite turns from a plain area into
    // nothing when it is given none.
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
    if (covers || !keepsAspect || !sprite || sprite->area.width <= 0 || sprite->area.height <= 0) return area;
    // The smaller scale fits both ways: a sprite of 50 by 50 in 200 by 100 is drawn 100 by 100, in
    // the middle.
    const float scale = std::min(area.width / sprite->area.width, area.height / sprite->area.height);
    const Vec2 size = sprite->GetSize() * scale;
    const Vec2 corner = area.Center() - size / 2;
    return {corner.x, corner.y, size.x, size.y};
}

Rect Image::GetSeenPart() const {
    const Vec2 room = GetObject().GetRect()->GetSize(), own = sprite ? sprite->GetSize() : Vec2{0, 0};
    if (!covers || std::min({room.x, room.y, own.x, own.y}) <= 0) return {0, 0, 1, 1};
    // The larger scale leaves no gap: for 50 by 50 in 200 by 100 it is 4, and the part seen is {0,
    // 0.25, 1, 0.5}.
    const float scale = std::max(room.x / own.x, room.y / own.y);
    const Vec2 part{room.x / own.x / scale, room.y / own.y / scale};
    return {(1 - part.x) / 2, (1 - part.y) / 2, part.x, part.y};
}

void Image::Fields(FieldList& f) {
    Graphic::Fields(f);
    f.Optional("sprite", sprite).Optional("fillAmount", fillAmount).Optional("fillMethod", fillMethod);
    f.Optional("trackColor", trackColor)
        .Optional("filled", filled)
        .Optional("keepsAspect", keepsAspect)
        .Optional("covers", covers)
        .Optional("empty", empty);
}

}  // namespace Engine

// Tweens for the colours of widgets: see Tween.h.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

namespace Engine {

/// Images, texts and all else that canvases show.
inline Tween TweenColor(const Ref<Graphic>& at, const Color& to, float seconds) {
    return TweenValue(at, &Graphic::GetColor, &Graphic::SetColor, to, seconds);
}
inline Tween TweenAlpha(const Ref<Graphic>& at, float to, float seconds) {
    return TweenValue(at, &Graphic::GetAlpha, &Graphic::SetAlpha, to, seconds);
}
inline Tween TweenAlpha(const Ref<CanvasGroup>& at, float to, float seconds) {
    return TweenValue(at, &CanvasGroup::GetAlpha, &CanvasGroup::SetAlpha, to, seconds);
}

}  // namespace Engine

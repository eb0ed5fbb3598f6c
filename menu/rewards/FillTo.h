// `FillTo`: lets a bar grow to what it should show, so that the player sees what a claim has brought.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"

namespace Menu::Rewards {

inline void FillTo(const Engine::Ref<Engine::Image>& bar, float part) {
    constexpr float Length = 0.7f;
    Engine::TweenValue(bar, &Engine::Image::GetFillAmount, &Engine::Image::SetFillAmount, std::clamp(part, 0.0f, 1.0f),
                       Length);
}

}  // namespace Menu::Rewards

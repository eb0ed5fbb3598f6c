// Light paper with brown letters: pages of an album, slips from a shop.
#pragma once

#include "engine/scene/RectTransform.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Menu::Events {

inline constexpr Engine::Color Paper = Engine::Palette::FromHex(0xF3E7CF), Ink = Engine::Palette::FromHex(0x503B30),
                               FadedInk = Engine::Palette::FromHex(0xA39B9B);

/// Adds paper behind everything else in an object, at these distances from its edges.
inline void AddPaper(Engine::SceneObject& object, float left = 0, float below = 0, float right = 0, float above = 0) {
    Engine::SceneObject& paper = Engine::SceneObject::Create("paper", &object);
    paper.GetRect()->SetAnchors({0, 0}, {1, 1});
    paper.GetRect()->SetOffsets({left, below}, {-right, -above});
    auto& image = paper.Add<Engine::Image>();
    image.SetSprite(Engine::FindLook("bar"));
    image.SetColor(Paper);
    image.SetTakesTouches(false);
    paper.SetFirstSibling();
}

}  // namespace Menu::Events

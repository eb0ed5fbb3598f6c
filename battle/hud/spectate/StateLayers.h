// Looks for layers, bars and dividers in plain templates of the spectator's displays.
#pragma once

#include "engine/ui/Image.h"

namespace Game::Spectate {

/// Covers all of the picture; off at first.
void DressStateLayer(Engine::Image& layer, const Engine::Color& color);
/// A bar. Without `track` it has no background, for bars above others.
void DressBar(Engine::Image& bar, const Engine::Color& color, const Engine::Color& track = {0, 0, 0, 0});
/// A thin one, so far above the middle.
void DressThinBar(Engine::Image& bar, float height, const Engine::Color& color);
/// A line across its parent.
void DressDivider(Engine::Image& divider);

/// Shows `count` dividers, so far from each other; more of them are made from the first.
void ShowDividers(std::vector<Engine::Ref<Engine::Image>>& dividers, int count, float distance);

}  // namespace Game::Spectate

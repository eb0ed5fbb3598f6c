// What players see of a rank, wherever it is written: its picture, its name in its colour, the stars of its tier.
//
//     rankIcon->SetSprite(LoadRankIcon(place.rank));
//     ShowRankName(*rankName, place);                          // "Rathi II"
//     ShowRankStars(rankStars, place, starFull, starEmpty);
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "menu/widgets/players/RankLadder.h"

namespace Menu {

Engine::SpriteRef LoadRankIcon(int rank);
/// The cloth that hangs behind the icon.
Engine::SpriteRef LoadRankBanner(int rank);
/// The rank with its tier, which the highest one doesn't have.
std::string GetRankName(RankPlace place);
void ShowRankName(Engine::Text& text, RankPlace place);

/// Shows as many stars as the tier has, lit as far as they are won. The highest rank shows one, beside which a number
/// stands.
void ShowRankStars(const std::vector<Engine::Ref<Engine::Image>>& stars, RankPlace place, const Engine::SpriteRef& lit,
                   const Engine::SpriteRef& unlit);

}  // namespace Menu

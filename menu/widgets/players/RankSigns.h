// Pictures and texts for ranks: the icon, the name in the rank's colour, and the stars of the tier.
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
/// The banner behind the icon.
Engine::SpriteRef LoadRankBanner(int rank);
/// The rank with its tier; the highest rank has none.
std::string GetRankName(RankPlace place);
void ShowRankName(Engine::Text& text, RankPlace place);

/// Shows a star for each one that the tier can have, and lights those that are won. The highest rank shows a single
/// star, with a number beside it.
void ShowRankStars(const std::vector<Engine::Ref<Engine::Image>>& stars, RankPlace place, const Engine::SpriteRef& lit,
                   const Engine::SpriteRef& unlit);

}  // namespace Menu

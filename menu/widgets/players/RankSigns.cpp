/*
 * Maps a rank's number to sprites, a name and a colour, and fills widgets with them. `PlayerRank`
 * and `RankEmblem` both build on these functions, so a rank has the same name, colour and icon in
 * each.
 */
#include "menu/widgets/players/RankSigns.h"

#include "client/ClientResourceManager.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu {

using namespace Engine;
using Client::RankId;

SpriteRef LoadRankIcon(int rank) {
    // The zero is part of the text: rank 3 gives "RANK03", so the pattern fits ranks of one digit.
    return Client::ClientResourceManager::LoadSprite("common/rankicon", fmt::format("RANK0{}", rank));
}

SpriteRef LoadRankBanner(int rank) {
    return Client::ClientResourceManager::LoadSprite("common/rankbanner", fmt::format("rankbg.0{}", rank));
}

std::string GetRankName(RankPlace place) {
    const std::string name = TextOf(RankId(place.rank));
    const std::string_view tier = Client::RankResourceManager::GetRankTier(place.tier);
    // A tier without a text leaves the name alone, with no space after it.
    return place.IsHighest() || tier.empty() ? name : fmt::format("{} {}", name, tier);
}

void ShowRankName(Text& text, RankPlace place) {
    text.SetText(GetRankName(place));
    text.SetColor(MenuUtility::GetRankColor(RankId(place.rank)));
}

void ShowRankStars(const std::vector<Ref<Image>>& stars, RankPlace place, const SpriteRef& lit,
                   const SpriteRef& unlit) {
    // For {3, 2, 1} a tier has 4 stars: of five images four are shown and the first is lit. For
    // the highest rank, the single star is lit from 1 star on.
    const int seen = place.IsHighest() ? 1 : place.GetStarsPerTier();
    for (int i = 0; i < int(stars.size()); ++i) {
        const auto& star = stars[std::size_t(i)];
        star->GetObject().SetActive(i < seen);
        star->SetSprite(i < place.stars ? lit : unlit);
    }
}

}  // namespace Menu

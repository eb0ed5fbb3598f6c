/*
 * Shows a rank in two stages. SetRank sets the name, icon and banner at once, then Enter plays the
 * entrance and brings the stars in last. Enter runs on unawaited, so the request number decides
 * which call may go on: a newer SetRank makes an older Enter stop at its next check.
 */
#include "menu/match/lobby/RankBanner.h"

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/Wait.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu::Match {

using namespace Engine;
using Client::RankId;

ENGINE_COMPONENT(RankBanner);
ENGINE_SHEET(RankBanner,
             "(_ rankBannerLeft:60 rankIcon:96 rankBannerRight:60 _) / (_ rankName _) / "
             "(_ listRankStar0:40 listRankStar1:40 listRankStar2:40 listRankStar3:40 listRankStar4:40 _) / (_ "
             "multipleRankStar _)");

void RankBanner::SetRank(RankId rankId, int tier, int starCount) {
    // Comes before the early return, so that an entrance still waiting is stopped when the banner
    // is now hidden.
    requests.Drop();
    GetObject().SetActive(rankId > RankId::None);
    if (rankId <= RankId::None) return;
    const int number = static_cast<int>(rankId);
    ShowRankName(*rankName, {number, tier});
    using Client::ClientResourceManager::LoadSprite;
    rankIcon->SetSprite(LoadRankIcon(number));
    // Both sides share one half image; rank number 3 loads rankbg.03.half_image.
    const SpriteRef banner = LoadSprite("common/rankbanner", fmt::format("rankbg.0{}.half_image", number));
    rankBannerLeft->SetSprite(banner);
    rankBannerRight->SetSprite(banner);
    Forget(Enter(rankId, starCount));
}

Task<void> RankBanner::Enter(RankId rankId, int starCount) {
    const auto request = requests.Next();
    rankIcon->SetColor({1, 1, 1, 0});
    // Takes away the stars of the rank shown before, until both waits are over.
    ShowStars(RankId::None, 0);
    co_await RealTime(150);
    // SetRank may have been called again during the wait, so this is checked after both waits.
    if (!request.IsLatest()) co_return;
    skeletonGraphic->Initialize(true);
    skeletonGraphic->SetAnimation(0, "Player_enter", false);
    // A tween left from an earlier entrance would go on colouring the same icon.
    tweener.Kill();
    tweener = TweenColor(rankIcon, Color{}, 0.4f).SetDelay(0.4f).SetEase(Ease::Linear);
    co_await RealTime(500);
    if (request.IsLatest()) ShowStars(rankId, starCount);
}

void RankBanner::ShowStars(RankId rankId, int starCount) {
    const bool isTop = rankId == RankId::Mahamaharathi;
    multipleRankStar->GetObject().SetActive(isTop);
    multipleRankStar->SetText(fmt::format("x {}", starCount));
    // For the highest rank the number alone tells how many stars there are.
    ShowRankStars(listRankStar, {isTop ? 0 : int(rankId), 0, starCount}, starFull, starEmpty);
}

void RankBanner::Fields(FieldList& f) {
    f("listRankStar", listRankStar, 5)("rankName", rankName)("multipleRankStar", multipleRankStar);
    f("starEmpty", starEmpty)("starFull", starFull)("skeletonGraphic", skeletonGraphic);
    f("rankBannerLeft", rankBannerLeft)("rankBannerRight", rankBannerRight)("rankIcon", rankIcon);
}

}  // namespace Menu::Match

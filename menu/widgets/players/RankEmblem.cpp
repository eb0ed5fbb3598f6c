/*
 * Shows a rank at once with `SetRank`, or step by step with `ChangeRank` and `ChangeStars`.
 * `displayed` and `litStars` remember what is on the screen, and the two animations compare the
 * new place with them to find what has to move. Both are coroutines that end when their last step
 * has been shown, so a caller can await one after the other.
 */
#include "menu/widgets/players/RankEmblem.h"

#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(RankEmblem);
ENGINE_SHEET(RankEmblem,
             "(rankBanner+rankIcon:230):330 / #rankName+_ / "
             "(_ listRankStar0:80 listRankStar1:80 listRankStar2:80 listRankStar3:80 listRankStar4:80 "
             "multipleRankStar _)");

namespace {

constexpr float FadeTime = 0.5f, StarTime = 0.35f;

// The public methods pass their place through this. `displayed` has rank 0 only until the first
// `SetRank`, so a `ChangeRank` before it counts as a change of rank.
RankPlace Shown(RankPlace place) { return place.rank == 0 ? RankPlace{1, 1, 1} : place; }

}  // namespace

void RankEmblem::Fields(FieldList& f) {
    f("rankBanner", rankBanner)("rankIcon", rankIcon)("rankName", rankName)("multipleRankStar", multipleRankStar);
    f("listRankStar", listRankStar, 5)("starEmpty", starEmpty)("starFull", starFull);
}

void RankEmblem::SetRank(RankPlace place) {
    SetName(Shown(place));
    SetStar(Shown(place));
}

void RankEmblem::SetName(RankPlace place) {
    displayed = place;
    rankIcon->SetSprite(LoadRankIcon(place.rank));
    rankBanner->SetSprite(LoadRankBanner(place.rank));
    ShowRankName(*rankName, place);
    // Replaces the text that `ShowRankName` has just set with a larger one; the rank's colour from
    // that call stays.
    rankName->SetText("<size=56>" + GetRankName(place));
}

void RankEmblem::SetStar(RankPlace place) {
    litStars = place.stars;
    multipleRankStar->GetObject().SetActive(place.IsHighest());
    multipleRankStar->SetText(fmt::format("x {}", place.stars));
    // The highest rank shows one star beside the number; other ranks show as many as a tier can
    // have.
    const int seen = place.IsHighest() ? 1 : place.GetStarsPerTier();
    for (std::size_t i = 0; i < listRankStar.size(); ++i) {
        listRankStar[i]->GetObject().SetActive(static_cast<int>(i) < seen);
        LightStar(i, static_cast<int>(i) < place.stars);
    }
}

void RankEmblem::LightStar(std::size_t number, bool on) {
    listRankStar[number]->SetSprite(on ? starFull : starEmpty);
    listRankStar[number]->SetColor(on ? Palette::Accent : Palette::Off);
}

// `alpha` is the goal, 0 or 1, and the parts start from the opposite value. A fade that still runs
// is killed first, so that two tweens don't pull at the same parts.
Task<> RankEmblem::Fade(std::vector<Ref<Graphic>> parts, float alpha, CancelToken token) {
    sequence.Kill();
    sequence = Sequence();
    for (const Ref<Graphic>& each : parts) {
        each->SetAlpha(1 - alpha);
        sequence.Insert(0, TweenAlpha(each, alpha, FadeTime).SetEase(Ease::Linear));
    }
    co_await GameSeconds(FadeTime, token);
}

Task<> RankEmblem::ChangeRank(RankPlace place, CancelToken token) {
    Log::Info("ChangeRank({},{},{})", place.rank, place.tier, place.stars);
    place = Shown(place);
    // A change of stars alone is left to `ChangeStars`.
    if (place.rank == displayed.rank && place.tier == displayed.tier) co_return;
    std::vector<Ref<Graphic>> changing{rankName};
    // Between tiers of one rank the icon and the banner stay the same, so only the name fades.
    if (place.rank != displayed.rank) changing.insert(changing.end(), {rankIcon, rankBanner});
    co_await Fade(changing, 0, token);
    // The pictures and the name are exchanged while they are invisible.
    SetRank(place);
    co_await Fade(changing, 1, token);
}

Task<> RankEmblem::ChangeStars(RankPlace place, CancelToken token) {
    place = Shown(place);
    // Here the stars are only a number, so the new number grows from nothing instead of single
    // stars being lit.
    if (place.IsHighest()) {
        SetStar(place);
        multipleRankStar->GetTransform().SetLocalScale(0);
        Forget(TweenScale(multipleRankStar, 1, FadeTime).SetEase(Ease::InOutSine).End());
        co_await GameSeconds(FadeTime, token);
        co_return;
    }
    while (litStars != place.stars) {
        const bool isGained = litStars < place.stars;
        // `litStars` is both the count and the next index. From 1 to 3 stars, this lights indexes
        // 1 and 2; from 3 to 2, it puts out index 2.
        const int star = isGained ? litStars++ : --litStars;
        // The count has already moved, so the loop still ends when it passes numbers that have no
        // image.
        if (star < 0 || star >= static_cast<int>(listRankStar.size())) continue;
        const auto& image = listRankStar[static_cast<std::size_t>(star)];
        LightStar(static_cast<std::size_t>(star), isGained);
        Sound::Post(isGained ? "Play_Star_Get" : "Play_Star_Lose", GetObject());
        // A won star shrinks from more than its full size, a lost one grows back from a small one.
        image->GetTransform().SetLocalScale(isGained ? 2.2f : 0.4f);
        Forget(TweenScale(image, 1, StarTime).SetEase(Ease::OutBack).End());
        co_await GameSeconds(StarTime, token);
    }
}

}  // namespace Menu

/*
 * Shows one sign at a time for a step up or down the ranks. The step and the direction together
 * form a name that picks both the sprite and the text. The alpha of the CanvasGroup is the only
 * record of whether a sign is visible: Clear sets it to 0, and Show reads it to decide whether an
 * old sign must fade first.
 */
#include "menu/match/result/RankStateBadge.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Match {

using namespace Engine;

ENGINE_COMPONENT(RankStateBadge);
ENGINE_SHEET(RankStateBadge, "_ rankState:96 #rankStateText _");

void RankStateBadge::Fields(FieldList& f) {
    f.Beside<CanvasGroup>()("rankState", rankState)("rankStateText", rankStateText);
}

Task<> RankStateBadge::Show(RankStep step, bool isUp, CancelToken token) {
    constexpr float HideTime = 0.25f, ShowTime = 0.5f, Height = 200;
    // Indexed by the value of RankStep, so the order here must follow the enum. Index 2 with isUp
    // gives "tierup".
    constexpr const char* Names[] = {"", "star", "tier", "rank"};
    const std::string name = fmt::format("{}{}", Names[static_cast<std::size_t>(step)], isUp ? "up" : "down");
    const Ref<CanvasGroup> group = Get<CanvasGroup>();
    // After Clear there is nothing to fade, and the new sign comes without delay.
    if (group->GetAlpha() > 0) {
        Forget(TweenAlpha(group, 0, HideTime).SetEase(Ease::InSine).End());
        co_await GameSeconds(HideTime, token);
    }
    rankState->SetSprite(Client::ClientResourceManager::LoadSprite("common/rankstate", name));
    rankStateText->SetText(Client::LocalizedData::GetLocalizedValue("rankchange_" + name));
    rankStateText->SetColor(isUp ? Palette::Good : Palette::Bad);
    group->SetAlpha(1);
    Sound::Post(isUp ? "Play_Rank_Up" : "Play_Rank_Lose", GetObject());
    RectTransform& rect = *GetObject().GetRect();
    Tween coming;
    if (isUp) {
        rect.SetLocalScale(0);
        coming = TweenScale(this, 1, ShowTime);
    } else {
        rect.SetAnchoredPosition({0, Height});
        coming = TweenAnchoredPosition(this, Axis::Y, 0, ShowTime);
    }
    coming.SetEase(Ease::InOutSine);
    // Waits as long as the tween runs, so the caller's next step starts when the sign has arrived.
    co_await GameSeconds(ShowTime, token);
}

}  // namespace Menu::Match

/*
 * Shows the star points as text and as a bar, with a line for each reason. `points` and `most` are
 * the shared state: SetStarBonusPoint sets both at once, while MovePoints and MoveMost let one of
 * them run to its target through Move. Both share a single tween, so a caller has to await one
 * move before it starts another.
 */
#include "menu/match/result/StarBonusPanel.h"

#include "client/ClientResourceManager.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"

namespace Menu::Match {

using namespace Engine;
using Game::RankLogReason;

ENGINE_COMPONENT(StarBonusPointDetail);
ENGINE_SHEET(StarBonusPointDetail, "infoName:1 infoValue:100");

ENGINE_COMPONENT(StarBonusPanel);
ENGINE_SHEET(
    StarBonusPanel,
    "('@rankchange_bonus' starPoinText) / starPoinFill / starPoinDesc'@rankchange_spared' / rankStarInfoList0 / "
    "rankStarInfoList1 / rankStarInfoList2 / rankStarInfoList3 / rankStarInfoList4 / rankStarInfoList5");

void StarBonusPointDetail::SetData(const std::string& name, int value) {
    using Client::FontMaterialId;
    infoName->SetText(Client::Translate(name));
    // The AFK line shows 100 whatever the amount is, while the material below still follows the
    // amount.
    infoValue->SetText(name == "AFK" ? "100" : std::to_string(value));
    infoValue->SetMaterial(
        Client::ClientResourceManager::LoadTextMaterial(value < 1 ? FontMaterialId::SPC001 : FontMaterialId::NUM003));
}

void StarBonusPanel::Fields(FieldList& f) {
    f("starPoinText", starPoinText)("starPoinFill", starPoinFill)("starPoinDesc", starPoinDesc);
    // The count must match the rows rankStarInfoList0 to rankStarInfoList5 in the sheet.
    f("rankStarInfoList", rankStarInfoList, 6);
}

void StarBonusPanel::CompletePlainly() { ClearReasons(); }

void StarBonusPanel::SetStarBonusPoint(int newPoints, int newMost) {
    points = newPoints;
    most = newMost;
    Show();
}

void StarBonusPanel::Show() {
    starPoinText->SetText(fmt::format("{} / {}", points, most));
    // Both are converted before dividing, since whole numbers would give 0 for 50 of 100 instead
    // of 0.5. `most` must not be 0.
    starPoinFill->SetFillAmount(static_cast<float>(points) / static_cast<float>(most));
}

// Takes a pointer to the member to move, so points and cost share one animation. The tween lasts
// 0.75 seconds and the wait a whole one, so the value has reached its target when the task ends.
Task<> StarBonusPanel::Move(int StarBonusPanel::*value, int to, CancelToken token) {
    constexpr float Length = 0.75f;
    // A move still running would go on writing its own member. Killing it leaves that value where
    // it stood.
    moving.Kill();
    moving = TweenNumber(this, static_cast<float>(this->*value), static_cast<float>(to), Length, [=, this](float now) {
        // The fraction is cut off, so the text shows whole points on the way.
        this->*value = static_cast<int>(now);
        Show();
    });
    moving.SetEase(Ease::InOutSine);
    co_await GameSeconds(1, token);
}

Task<> StarBonusPanel::MovePoints(int to, CancelToken token) {
    return Move(&StarBonusPanel::points, to, std::move(token));
}

Task<> StarBonusPanel::MoveMost(int to, CancelToken token) {
    // An unchanged cost gives a finished task, which spares the caller a second of waiting.
    return to == most ? Task<>::Of() : Move(&StarBonusPanel::most, to, std::move(token));
}

void StarBonusPanel::Clear() {
    // Must come first, as a running tween would call Show and write the text again.
    moving.Kill();
    starPoinText->SetText("");
    starPoinFill->SetFillAmount(0);
    ClearReasons();
}

void StarBonusPanel::ClearReasons() {
    reasons = 0;
    for (const auto& row : rankStarInfoList) row->GetObject().SetActive(false);
}

void StarBonusPanel::AddReason(RankLogReason reason, int amount) {
    constexpr std::pair<RankLogReason, const char*> Names[] = {
        {RankLogReason::Win, "Win Rank Match"},
        {RankLogReason::Lose, "Lose Rank Match"},
        {RankLogReason::WinFirstMatch, "Win First Rank Match"},
        {RankLogReason::FirstMatch, "First Rank Match"},
        {RankLogReason::WinStreakBonus, "Win Streak Bonus"},
        {RankLogReason::Mvp, "MVP"},
        {RankLogReason::Friend, "Play with Friend"},
        {RankLogReason::Guild, "Play with Guild"},
        {RankLogReason::Excess, "Excess Star Point"},
        {RankLogReason::Afk, "AFK"},
    };
    // Reasons beyond the sixth get no line; the caller still moves their points.
    if (reasons >= rankStarInfoList.size()) return;
    const auto& row = rankStarInfoList[reasons++];
    const auto* name = std::ranges::find(Names, reason, &std::pair<RankLogReason, const char*>::first);
    row->GetObject().SetActive(true);
    // A reason missing from the table still takes a row and shows its amount, with an empty name.
    row->SetData(name == std::end(Names) ? "" : name->second, amount);
}

}  // namespace Menu::Match

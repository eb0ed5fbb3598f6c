/*
 * Plays the change of rank as a chain of awaited steps, so that one animation ends before the next
 * begins. OnShow empties the screen, looks up the player's own result and starts PlayChange
 * without waiting for it. PlayChange polls the server through ReadChange, draws the state before
 * the match and waits for `shown`, which OnShown sets. Then it plays a gained star, a used
 * protection, a spared star or a lost one, and after that the star points. The steps hand the
 * current place on by return value, and the cancel token goes through all of them.
 */
#include "menu/match/result/RankChangeController.h"

#include "client/ClientResourceManager.h"
#include "client/session/Login.h"
#include "client/session/OtherProfiles.h"
#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/RetryPause.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Places.h"
#include "menu/widgets/MenuUtility.h"
#include "services/clients/Credential.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using Client::RankId;
using trivanta::game::BattleResult;

FOUNDATION_MENU("rankchange", RankChangeController);
ENGINE_SHEET(RankChangeController,
             "celebration+(_:500 (badge:110 / _ / emblem / _):1 "
             "([starBonus] / ['@rankchange_protection' / (spImage0:72 spImage1:72 spImage2:72 _) / spDesc / "
             "spNote'@rankchange_protected'] / _ / continueButton'@rankchange_continue'!):500)");

namespace {

// The number of shields in the row, and also the count from which protection works. The sheet
// names spImage0 to spImage2, so it has to change together with this number.
constexpr int FullProtection = 3;

/// A match that the player has won.
BattleResult MakeExample() {
    BattleResult match;
    // OnShow looks for the current user among the players and closes the screen when he is
    // missing, so the example has to carry his id.
    match.add_players()->set_user_id(Services::Credential::Current().UserId());
    match.mutable_players(0)->set_win(Win);
    return match;
}
FOUNDATION_EXAMPLE(RankChangeController, MakeExample());

// The rank alone decides what a star costs; tier and stars play no part.
int GetMostPoints(RankPlace place) { return MenuUtility::GetMaxStarBonusPoint(RankId(place.rank)); }

/// Players may put the question off for a day.
constexpr const char* Reminder = "PurchaseProtectionReminder";
// The question is due when no time can be read, or when the stored time is less than a second
// ahead. With 10:00:00 stored, it is due from just after 09:59:59.
bool IsReminderDue() {
    const auto next = DateTime::Parse(StoredSettings().GetText(Reminder));
    return !next || *next < DateTime::UtcNow() + TimeSpan::FromSeconds(1);
}

}  // namespace

void RankChangeController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("celebration", celebration)("badge", badge)("emblem", emblem)("starBonus", starBonus);
    f("spImage", spImage, FullProtection)("spDesc", spDesc)("spNote", spNote)("continueButton", continueButton);
    f("loading", loading);
}

void RankChangeController::OnAwake() {
    celebration->GetObject().SetFirstSibling();  // below all that is to be read
    // The shields share one sprite. SetProtectionPoint tells them apart by color alone.
    const SpriteRef shield = Client::ClientResourceManager::LoadSprite("common/rankstate", "shield");
    for (const auto& image : spImage) image->SetSprite(shield);
    continueButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
}

void RankChangeController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // A fresh source is needed for each showing. The old one was set by the last OnShown, and
    // PlayChange would start its animations without waiting. This has to come before PlayChange is
    // started.
    shown = {};
    celebration->GetObject().SetActive(false);
    badge->Clear();
    emblem->GetObject().SetActive(false);  // until the old rank is known
    starBonus->Clear();
    spDesc->SetText("");
    // An earlier match that used protection may have left the description hidden in favor of the
    // note.
    spDesc->GetObject().SetActive(true);
    for (const auto& image : spImage) image->SetEnabled(false);
    starBonus->ShowSparedStar(false);
    spNote->GetObject().SetActive(false);
    // Without a match the screen simply stays in its emptied state.
    if (!data.Is<BattleResult>(0)) return;
    const auto& match = data.Get<BattleResult>(0);
    const int userId = Services::Credential::Current().UserId();
    const auto own = std::ranges::find(match.players(), userId, &trivanta::game::PlayerResult::user_id);
    // Somebody who isn't among the match's players has no change to see.
    if (own == match.players().end()) {
        Foundation::MenuManager::Close(GetPath());
    } else {
        // Each outcome other than Win counts as not won. The task runs on by itself, bound to this
        // showing by its token.
        Forget(PlayChange(match.room_id(), own->win() == Win, GetShowing()));
    }
}

// ---- What happens, one after the other. It ends when the player goes on ----

Task<std::pair<RankChangeController::Before, RankChangeController::Rank>> RankChangeController::ReadChange(
    int roomId, CancelToken token) {
    constexpr double Pause = 5;
    // Held until the function returns, so it spans the pauses between attempts as well.
    const auto busy = loading->Begin();
    while (true) {
        // Both requests run at once. If either brings nothing, both are made again, so the
        // returned pair comes from a single round.
        const auto [before, now] =
            co_await WhenAll(Client::SessionData::GetRankChangelog(roomId), Client::SessionData::GetAccountRank());
        // The requests take no token, so it is checked by hand before their answers are used.
        token.Check();
        if (before && now) co_return {before, now};
        co_await Foundation::RetryPause(Pause, token);
    }
}

Task<> RankChangeController::PlayChange(int roomId, bool hasWon, CancelToken token) {
    const auto [before, now] = co_await ReadChange(roomId, token);
    RankPlace place{before->rank(), before->tier(), before->star_count()};
    // The old state is drawn before the wait for `shown`, so that it is in place when the
    // animations start.
    SetProtectionPoint(before->protection_grace());
    emblem->GetObject().SetActive(true);
    emblem->SetRank(place);
    starBonus->SetStarBonusPoint(before->star_bonus(), GetMostPoints(place));
    // The answers may come before or after the screen has finished appearing. If OnShown has
    // already run, this goes on at once.
    co_await shown.GetTask();

    // Fewer protection points after a match that wasn't won mean that protection was used, for
    // example 3 before and 0 now.
    const bool isProtected = !hasWon && now->protection_grace() < before->protection_grace();
    if (hasWon) {
        place = co_await GainStar(place, token);
    } else {
        // Need is judged by the points before the match: with all 3 there is nothing to offer. The
        // highest step of the check looks at the rank after the match instead.
        const bool isInNeed = before->protection_grace() < FullProtection && now->rank() != int(RankId::Ardharathi);
        if (isInNeed) co_await OfferProtection(token);
        // The limit itself isn't enough. With 100 points to a star, 80 gives 8000 > 8000, which is
        // false, and 81 spares the star. Multiplying first keeps the sum in whole numbers.
        constexpr int SparingPercent = 80;
        if (isProtected) {
            spDesc->GetObject().SetActive(false);  // the note takes its place
            spNote->GetObject().SetActive(true);
            spNote->GetTransform().SetLocalScale(0);
            Forget(TweenScale(spNote, 1, 0.3f).SetEase(Ease::InOutSine).End());
            // The note has grown after 0.3 seconds. The rest of the half second lets it stand
            // before the shields change.
            co_await GameSeconds(0.5, token);
            SetProtectionPoint(now->protection_grace());
        } else if (before->star_bonus() * 100 > GetMostPoints(place) * SparingPercent &&
                   Menu::LoseStar(place).step != RankStep::None) {
            // The place stays as it was, and so does the emblem.
            starBonus->ShowSparedStar(true);
        } else {
            place = co_await LoseStar(place, token);
        }
    }
    co_await GameSeconds(1, token);
    co_await ListPoints(before, token);
    // MoveMost may have changed the cost in the first GainStar, so the panel's present values are
    // compared. At 120 of 100 points the bar goes back to 20 and a second star follows.
    if (hasWon && starBonus->GetPoints() >= starBonus->GetMost()) {
        // The cost is taken off before GainStar, because that may set the cost of a new rank.
        co_await starBonus->MovePoints(starBonus->GetPoints() - starBonus->GetMost(), token);
        co_await GainStar(place, token);
    }
}

Task<> RankChangeController::OfferProtection(CancelToken token) {
    if (!Client::SessionData::TesterAccount || !IsReminderDue()) co_return;
    const ProtectionAnswer answer = co_await AskToBuyProtection();
    const DateTime tomorrow = DateTime::UtcNow() + TimeSpan::FromHours(24);
    // Stored as ISO text, which IsReminderDue parses again. Ticking the toggle puts the question
    // off for 24 hours from the answer.
    StoredSettings().SetText(Reminder, answer.dontRemind ? tomorrow.ToText(DateTime::Iso) : "");
    StoredSettings().Save();
    // Checked only after saving, so that the answer is kept even if the screen has gone in the
    // meantime.
    token.Check();
}

Task<RankPlace> RankChangeController::GainStar(RankPlace place, CancelToken token) {
    const auto [to, step] = Menu::GainStar(place);
    // Only a new rank is celebrated, in that rank's color; a star or a tier gets the badge alone.
    if (step == RankStep::Rank) {
        celebration->SetColor(MenuUtility::GetRankColor(RankId(to.rank)));
        celebration->GetObject().SetActive(true);
    }
    co_await badge->Show(step, true, token);
    // The emblem takes on the new rank and tier without stars first, and ChangeStars then brings
    // them to their new number.
    co_await emblem->ChangeRank({to.rank, to.tier, 0}, token);
    co_await emblem->ChangeStars(to, token);
    co_await starBonus->MoveMost(GetMostPoints(to), token);
    co_return to;
}

Task<RankPlace> RankChangeController::LoseStar(RankPlace place, CancelToken token) {
    const auto [to, step] = Menu::LoseStar(place);
    // There is no star to lose, so nothing is played.
    if (step == RankStep::None) co_return to;
    co_await badge->Show(step, false, token);
    // The emblem first stands with one star too many, so that ChangeStars has one to take away.
    // When 2 stars remain, it shows 3 and then 2.
    co_await emblem->ChangeRank({to.rank, to.tier, to.stars + 1}, token);
    co_await emblem->ChangeStars(to, token);
    co_await starBonus->MoveMost(GetMostPoints(to), token);
    co_return to;
}

// `before` is taken by value, so the task holds its own copy of the handle while the loop waits
// between lines.
Task<> RankChangeController::ListPoints(Before before, CancelToken token) {
    for (const auto& change : before->changelogs()) {
        // The changelog also holds entries of other kinds, which don't move the bar.
        if (Game::RankLog(change.changelog()) != Game::RankLog::StarPoint) continue;
        starBonus->AddReason(Game::RankLogReason(change.reason()), change.amount());
        // Each move has to end before the next begins, as the next target is counted from the
        // points then reached. From 40, changes of 10 and 5 lead to 50 and then 55.
        co_await starBonus->MovePoints(starBonus->GetPoints() + change.amount(), token);
    }
}

// Lights the first shields up to the given count: 2 lights numbers 0 and 1, and 0 lights none. The
// text speaks of available protection only when all are lit. OnShow has switched the images off,
// so they are enabled here too.
void RankChangeController::SetProtectionPoint(int protectionPoint) {
    spDesc->SetText(Client::Translate(protectionPoint < FullProtection ? "Star Protection unavailable"
                                                                       : "Star Protection available"));
    for (std::size_t i = 0; i < spImage.size(); ++i) {
        spImage[i]->SetEnabled(true);
        spImage[i]->SetColor(static_cast<int>(i) < protectionPoint ? Palette::Accent : Palette::Off);
    }
}

}  // namespace Menu::Match

// `DailyLoginController`: the rewards for coming each day. Today's can be claimed; who comes often gets more.
#include "client/analytics/DataCollection.h"
#include "client/session/DailyLogin.h"
#include "client/session/Found.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/core/MapEntries.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/FillTo.h"
#include "menu/rewards/daily/DailyLoginStampListItem.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/DailyServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager;
using LocalizedData::GetLocalizedValue;

// UpdateDailyLogin fills the screen and leaves two results behind for later steps: the count of
// claimed days and the place of today's stamp. ClaimPressed works with both, then reads again so
// that stamps, button and bar follow the server's answer.
class DailyLoginController : public Foundation::MenuController, public IPlainTemplate, public IPlainScreen {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string&) override {
        reading.Begin(GetShowing(), [this] { return UpdateDailyLogin(); });
    }
    void OnClosing(const std::string& path) override;

private:
    Task<void> UpdateDailyLogin();
    void ShowWeek(const trivanta::services::daily::model::WeeklyTableResult& rewards, DateTime today, int loginStreak);
    void UpdateCumulativeRewards(const trivanta::services::daily::model::DailyLoginBonus& loginBonus);
    Task<void> ClaimPressed();

    std::vector<Ref<DailyLoginStampListItem>> stampObjectList;  // from Monday on
    Ref<Text> nextRewards, periodText, notesText;
    Ref<Image> progressImage;
    Ref<Foundation::Button> backButton, claimButton;
    Ref<SceneObject> delayRaycast;  // blocks touches
    Ref<Foundation::Busy> loadingIndicator;
    // UpdateDailyLogin takes a number before it waits, and gives up afterwards if that number is
    // no longer the latest.
    RequestNumber loads;
    // ShowWeek sets this when it meets today's date, and ClaimPressed uses it to find the stamp to
    // animate. It counts from 0, so Wednesday is 2.
    std::size_t currDayStampObjectIndex = 0;
    // Days claimed in the current month. UpdateDailyLogin must set it before
    // UpdateCumulativeRewards runs, which measures the bar and the next tier against it.
    int monthlyClaimedCount = 0;
    Reading reading;
};

FOUNDATION_MENU("dailylogin", DailyLoginController);
ENGINE_SHEET(DailyLoginController,
             "backButton #'@header_dailylogin' _ / _ / (_ periodText _)+_:34 / stampObjectList / _ notesText _ / _ /"
             "['@dailylogin_month':200 progressImage:3 nextRewards] / (_ claimButton'@dailylogin_claim'! _)+_:88");

namespace {

/// "... bonus of |value| |currency|"
std::string DescribeWeeklyBonus() {
    // The translated text is cut at each bar, so the placeholders land at the odd places. "bonus
    // of |value| |currency|" becomes "bonus of ", "value", " ", "currency" and an empty end; parts
    // 1 and 3 are replaced, and all are joined without bars.
    constexpr const char *Amount = "3", *Citrine = "<sprite index=1>";
    const std::string& text = GetLocalizedValue("event_weeklybonus");
    std::vector<std::string> parts;
    for (std::size_t from = 0; from != text.npos;) {
        const std::size_t bar = text.find('|', from);
        parts.push_back(text.substr(from, bar - from));
        // Without a further bar, npos goes into `from` and ends the loop, after substr has taken
        // all that was left. A bar at the very end still adds an empty last part.
        from = bar == text.npos ? bar : bar + 1;
    }
    constexpr std::size_t Least = 4;
    // Parts 1 and 3 exist only if there are at least four. A text with fewer than three bars, an
    // empty one included, gives way to this English sentence.
    if (parts.size() < Least) return Format("Earn a bonus {0} {1} by collecting all 7 stamps !", Amount, Citrine);
    parts[1] = Amount;
    parts[3] = Citrine;
    return fmt::format("{}", fmt::join(parts, ""));
}

std::string TellDay(DateTime date) { return Client::SayDate(date, "d MMM yyyy"); }

}  // namespace

void DailyLoginController::Fields(FieldList& f) {
    constexpr int Days = 7;
    MenuController::Fields(f);
    f("stampObjectList", stampObjectList, Days)("nextRewards", nextRewards)("progressImage", progressImage);
    f("periodText", periodText)("notesText", notesText)("backButton", backButton)("claimButton", claimButton);
    f("delayRaycast", delayRaycast)("loadingIndicator", loadingIndicator);
}

void DailyLoginController::CompletePlainly() {
    delayRaycast->GetRect()->Stretch();
    // The image has no opacity, so it takes touches without being seen. Stretched and last among
    // its siblings, it lies over them.
    delayRaycast->Add<Image>().SetColor({0, 0, 0, 0});
    delayRaycast->SetLastSibling();
}

void DailyLoginController::OnAwake() {
    notesText->SetText(DescribeWeeklyBonus());
    progressImage->SetFillAmount(0);
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    Foundation::ActionSlot::Bind(*this, claimButton, &DailyLoginController::ClaimPressed);
}

void DailyLoginController::OnShow(const std::string&, const Foundation::ScreenData&) {
    delayRaycast->SetActive(false);
    claimButton->Hide();  // until the reward is known
    reading.Begin(GetShowing(), [this] { return UpdateDailyLogin(); });
}

void DailyLoginController::OnClosing(const std::string&) {
    // Dropped first, so that an answer still on its way doesn't fill in the stamps after they have
    // been put away.
    loads.Drop();
    for (const auto& stamp : stampObjectList) stamp->OnClosed();
}

// ---- What there is ----

Task<void> DailyLoginController::UpdateDailyLogin() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked());
    const auto [rewards, login, bonus] = co_await WhenAll(
        SessionData::GetWeeklyLoginTable(), SessionData::GetUserDailyLoginInfo(), SessionData::GetDailyLoginBonus());
    // All three answers are needed. If one is missing, or a newer load has begun, the screen stays
    // as it was and reading.End is not reached.
    if (!rewards || !login || !bonus || !load.IsLatest()) co_return;

    // The server's clock decides which day, week and month it is, not the clock of the device.
    const DateTime now(login->server_time());
    // The day before the first of next month is the last of this one: in February 2024, 1 March
    // less a day gives the 29th.
    const DateTime monthsEnd = DateTime(now.Year(), now.Month(), 1).AddMonths(1) - TimeSpan::FromDays(1);
    // One bit for each day of the month: 29 days give bits 0 to 28. The 64-bit one leaves room for
    // the shift, and bits past the month's end are not counted. A daily_count of binary 1011 makes
    // three claimed days.
    const auto daysOfMonth = (std::uint64_t(1) << monthsEnd.Day()) - 1;
    monthlyClaimedCount = std::popcount(static_cast<std::uint32_t>(login->daily_count()) & daysOfMonth);
    periodText->SetText(Format("{0} : <color=#FFFFFF>{1} - {2}</color>", GetLocalizedValue("event_period"),
                               TellDay(SessionData::GetFirstDayOfWeek(now)),
                               TellDay(SessionData::GetLastDayOfWeek(now))));
    ShowWeek(*rewards, now, login->login_streak());
    UpdateCumulativeRewards(*bonus);
    reading.End();
}

void DailyLoginController::ShowWeek(const trivanta::services::daily::model::WeeklyTableResult& rewards, DateTime today,
                                    int loginStreak) {
    // Stays true if today is not among the week's days, so that the button then offers nothing to
    // claim.
    bool isTaken = true;
    std::size_t place = 0;
    for (const auto& [date, isClaimed] : SessionData::GetWeeklyLoginInfo(today, loginStreak)) {
        // Ends at whichever runs out first, the stamps or the rewards, as both are indexed by
        // `place`. The std comparison is right for an unsigned and a signed number.
        if (place >= stampObjectList.size() || std::cmp_greater_equal(place, rewards.rewards_size())) break;
        // Date() leaves out the time of day. If today is an unclaimed Wednesday after a claimed
        // Monday and an unclaimed Tuesday, the stamps are Picked, Missed and None. Later days get
        // None even if they are marked as claimed.
        const bool isToday = date.Date() == today.Date(), isOver = date.Date() < today.Date();
        const auto indicator = isClaimed && (isToday || isOver) ? DailyLoginIndicator::Picked
                               : isOver                         ? DailyLoginIndicator::Missed
                                                                : DailyLoginIndicator::None;
        if (isToday) {
            currDayStampObjectIndex = place;
            isTaken = isClaimed;
        }
        stampObjectList[place]->SetRewardData(rewards.rewards(int(place)).item(), date.Day(), isToday, indicator);
        ++place;
    }
    claimButton->Show();
    ShowClaimState(*claimButton, isTaken ? ClaimState::Claimed : ClaimState::Claimable,
                   GetLocalizedValue(isTaken ? "dailylogin_tomorrow" : "dailylogin_claim"));
}

void DailyLoginController::UpdateCumulativeRewards(
    const trivanta::services::daily::model::DailyLoginBonus& loginBonus) {
    constexpr int WholeMonth = 20, DaysOfTier = 5;
    // Twenty claimed days fill the bar, so 15 give 0.75.
    FillTo(progressImage, static_cast<float>(monthlyClaimedCount) / WholeMonth);
    std::string next = "-";
    // Takes the first tier that needs more days than are claimed. With 7 claimed, tier 1 (5 days)
    // is passed over and tier 2 (10 days) is shown; with exactly 10, tier 3 is. The search stops
    // at the first match, so it relies on the tiers coming in rising order. If all are reached,
    // the dash remains.
    for (const auto& [tier, reward] : InArrivalOrder(loginBonus.bonus_rewards())) {
        const int days = DaysOfTier * tier;
        if (days <= monthlyClaimedCount) continue;
        next = Format("{0} <sprite index=1> ({1} {2})", reward.amount(), days, GetLocalizedValue("event_days"));
        break;
    }
    nextRewards->SetText(GetLocalizedValue("event_next") + ": " + next);
}

// ---- Today's reward ----

Task<void> DailyLoginController::ClaimPressed() {
    // Kept from the moment of the press, so that each step after a wait can tell whether the
    // player is still on this showing of the screen.
    const auto showing = GetShowing();
    {
        // Lets touches through again however the block is left. The inner block ends before the
        // reading below, so touches are not held back during it.
        const ScopeGuard end([this] { delayRaycast->SetActive(false); });
        const auto reply = co_await loadingIndicator->During(SessionData::DailyClaim());
        if (!reply) co_return co_await reading.Ended();
        delayRaycast->SetActive(!showing.IsCanceled());
        claimButton->DisableInput();
        // The stamp itself is held, not its index, because a load during the waits below may set
        // the index anew.
        const Ref<DailyLoginStampListItem> stamp = stampObjectList[currDayStampObjectIndex];
        if (!showing.IsCanceled()) co_await stamp->ShowReward();
        // Not tied to the showing, unlike the stamp's animations: the claim has succeeded, so its
        // rewards are shown even if the screen has gone.
        co_await ShowRewards(ToItems(reply->loginreward()), DataCollection::ClaimDailyLogin);
        DataCollection::TrackDailyLogin(monthlyClaimedCount + 1);
        if (!showing.IsCanceled()) co_await stamp->ConfirmClaim();
    }
    co_await reading.Again();
}

}  // namespace Menu::Rewards

// `BattleResultController`: the scene after a battle: it shows the best player, the change of rank, and then the result
// with all ten players. The player can follow, like or report others, share the result, and return to the menus.
#include "client/analytics/DataCollection.h"
#include "client/device/ErrorHandler.h"
#include "client/device/ShareSocialMedia.h"
#include "client/session/Account.h"
#include "client/session/Matches.h"
#include "client/session/People.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "game/ids/GameModeId.h"
#include "game/mode/IBattleClient.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Attribution.h"
#include "menu/match/Places.h"
#include "menu/match/result/MatchSummary.h"
#include "menu/match/result/ReportPlayerPopup.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/LongPause.h"
#include "menu/widgets/Questions.h"
#include "services/clients/Credential.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client;
using namespace Foundation;
using LocalizedData::GetLocalizedValue;

// OnAwake wires the buttons, then starts loading the result and the report quota side by side.
// LoadData takes the result handed over from the battle or asks for it, and SetData fills the
// summary and opens the MVP and rank screens above it. Following, liking and reporting wait for
// the server first and change the row only when it agrees.
class BattleResultController : public Foundation::MenuManager, public IPlainTemplate {
public:
    void OnPaused(bool paused) override { longPause.OnPaused(paused); }
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnUpdate() override;
    void BackOnRoot() override { LoadMainMenu(); }

private:
    using Result = Client::SessionData::Found<BattleResult>;
    using Following = MatchSummary::Following;
    using Row = Ref<BattleResultSlot>;

    void SetInput();
    Task<> LoadData();
    Task<> SetData(Result result, Following followingStatus);
    Task<> ShowFollowed();
    void ShowReportButtons(bool on);

    Task<> GetQuotaReport();
    Task<> FollowPlayer(Row row);
    Task<> LikePlayer(Row row);
    Task<> ReportPlayer(Row row);
    Task<> Share();
    void LoadMainMenu();

    MatchSummary summary;
    Ref<Foundation::Button> mainMenuButton, shareButton, reportButton, followButton;
    Ref<Foundation::Busy> loadingIndicator;

    // The quota of 10 holds until GetQuotaReport brings a number, and a sent report replaces it.
    // The room id is 0 until SetData sets it, and Share passes it on.
    int remainingQuota = 10, currentRoomId = 0;
    // Follows and likes run by player id, while all rows share a single slot for reports.
    Foundation::ActionSlots<int> following, liking;
    Foundation::ActionSlot reporting;
    LongPause longPause;
};

ENGINE_COMPONENT(BattleResultController);
ENGINE_SHEET(
    BattleResultController,
    "(tabGroup:510 _ #allyKill:90 resultBanner:88 #resultTitle:300 #enemyKill:90 _ "
    "reportButton''+followButton'@battleresult_back':200 shareButton'' mainMenuButton'@battleresult_leave'!:260) / "
    "((headings0 / slots0:1 / slots1:1 / slots2:1 / slots3:1 / slots4:1):1 "
    "(headings1 / slots5:1 / slots6:1 / slots7:1 / slots8:1 / slots9:1):1):1 / "
    "(matchDate:1 matchLength:1 roomIdText:1 matchId:1)");

namespace {

constexpr int MostValuable = 4;
constexpr auto FromBundle = AssetSource::AssetBundle;

void TellAnalytics(const trivanta::game::BattleResult& result, const trivanta::game::PlayerResult& viewer) {
    using namespace DataCollection;
    const Stage stage{result.game_mode(), result.match_id(), result.room_id()};
    // Whatever isn't Win is told as a loss; there is no third outcome here.
    PlayStage(viewer.ksatriya_id(), stage, viewer.win() == Win ? StageStatus::Win : StageStatus::Lose,
              result.game_duration());
    std::vector<Game::EquipmentId> items;
    for (const int item : viewer.equipments()) items.push_back(Game::EquipmentId(item));
    PlayStageWithEquipment(viewer.ksatriya_id(), stage, items);
}

}  // namespace

// ---- The scene ----

void BattleResultController::Fields(FieldList& f) {
    MenuManager::Fields(f);
    f("resultBanner", summary.resultBanner)("resultTitle", summary.resultTitle)("matchLength", summary.matchLength);
    f("allyKill", summary.allyKill)("enemyKill", summary.enemyKill)("matchDate", summary.matchDate);
    f("roomIdText", summary.roomIdText)("matchId", summary.matchId)("tabGroup", summary.tabGroup);
    f.Optional("blueWinSprite", summary.blueWinSprite).Optional("redWinSprite", summary.redWinSprite);
    // Bound straight into the summary. In the sheet, rows 0 to 4 stand under the first heading and
    // 5 to 9 under the second, so a change of the count has to be made in both places.
    f("slots", summary.slots, MatchSummary::Players);
    f("headings", summary.headings, 2)("equipmentInfo", summary.equipmentInfo);
    f("mainMenuButton", mainMenuButton)("shareButton", shareButton)("reportButton", reportButton);
    f("followButton", followButton)("loadingIndicator", loadingIndicator);
}

void BattleResultController::CompletePlainly() {
    MatchSummary::AddPlainTabs(*summary.tabGroup);
    for (const auto& slot : summary.slots) slot->GetObject().SetActive(false);
}

void BattleResultController::OnAwake() {
    SetInput();
    // Neither task waits for the other, so a slow or failed quota doesn't hold up the result.
    Forget(LoadData());
    Forget(GetQuotaReport());
}

/// Hidden while a menu is open above it.
void BattleResultController::OnUpdate() { Get<Canvas>()->SetEnabled(GetCurrentPath().empty()); }

void BattleResultController::SetInput() {
    mainMenuButton->ButtonUp.Add(this, &BattleResultController::LoadMainMenu);
    ActionSlot::Bind(*this, shareButton, &BattleResultController::Share);
    reportButton->ButtonUp.Add(this, [this] { ShowReportButtons(true); });
    followButton->ButtonUp.Add(this, [this] { ShowReportButtons(false); });
    // Both stay hidden until SetData knows whether the result has a match id.
    reportButton->Hide();
    followButton->Hide();
    summary.SetUp();
    for (const auto& slot : summary.slots) {
        // The slot is captured by value because the handler outlives the loop, and its player id
        // is read at the press, as the rows are still unfilled when this runs.
        slot->FollowPlayerEvent.Add(
            this, [this, slot] { following.Run(slot->GetPlayerId(), [&] { return FollowPlayer(slot); }); });
        slot->LikePlayerEvent.Add(this,
                                  [this, slot] { liking.Run(slot->GetPlayerId(), [&] { return LikePlayer(slot); }); });
        slot->ReportPlayerEvent.Add(this, [this, slot] { reporting.Run([&] { return ReportPlayer(slot); }); });
    }
}

void BattleResultController::LoadMainMenu() { Forget(ResourceManager::LoadScene(FromBundle, Game::SceneNames::Menu)); }

// ---- The result ----

Task<> BattleResultController::LoadData() {
    constexpr int Attempts = 3;
    co_await NextFrame();  // the widgets wake up after the scene's root
    const SessionData::HandOver handOver = SessionData::GetHandOver();
    // A result that was handed over needs no request. The following status may be missing from it,
    // and SetData then asks for that alone.
    if (handOver.battleResult) co_return co_await SetData(handOver.battleResult, handOver.followingStatus);
    for (int i = 0; i < Attempts; ++i) {
        // Belongs to one attempt: it ends with the turn of the loop, whether that ends in a retry
        // or a return.
        const auto busy = loadingIndicator->Begin();
        const Result result = co_await SessionData::GetBattleResult(handOver.roomId);
        if (!result) continue;
        // Not awaited, since SetData may wait for the MVP screen to close; the tracking below and
        // the end of the busy sign would be held up until then.
        Forget(SetData(result, {}));
        if (!attributionTokens.result.empty()) Device::Current().analytics.Track(attributionTokens.result);
        co_return;
    }
    // Reached only after three attempts without a result. There is nothing to show, so the scene
    // is left once the error has been handled.
    co_await ErrorHandler::Handle(Translate("Battle result is not ready yet"));
    LoadMainMenu();
}

// Both arguments are taken by value: LoadData may return while this still waits, and its own copy
// of the result is gone by then.
Task<> BattleResultController::SetData(Result result, Following followingStatus) {
    currentRoomId = result->room_id();
    // Null when the player isn't among those of the result. The header and rows are filled all the
    // same, but the analytics, the MVP screen and the change of rank are left out.
    const PlayerResult* const viewer = FindPlayer(*result, int(Services::Credential::Current().UserId()));
    summary.ShowHeader(*result, viewer);
    // A match id of 0 gives no way to report. Share later reads from the two buttons whether there
    // was a match.
    reportButton->GetObject().SetActive(result->match_id() != 0);
    summary.ShowRows(*result, viewer, followingStatus, result->match_id());
    // The rows appear without waiting for the following status, which is added when it arrives.
    if (!followingStatus) Forget(ShowFollowed());
    if (!viewer) co_return;

    TellAnalytics(*result, *viewer);
    if (viewer->mvp_badge() == MostValuable) {
        // The kills of the viewer's own team go first, then those of the other: true and then
        // false for a viewer in team A, false and then true for one in team B.
        IMenuController& menu =
            Show("mvp", {*viewer, CountKills(*result, IsTeamA(viewer)), CountKills(*result, !IsTeamA(viewer))});
        // Waits until the MVP screen is done, so that the change of rank doesn't open on top of
        // it.
        if (auto* awaitable = As<IAwaitable>(&menu)) co_await awaitable->GetTask();
    }
    const auto mode = Game::ServerGameMode(result->game_mode());
    const bool isRanked = mode == Game::ServerGameMode::RANK_BLIND_PICK || mode == Game::ServerGameMode::RANK_DRAFTING;
    // A ranked mode alone isn't enough: with a match id of 0 the screen stays closed.
    if (result->match_id() > 0 && isRanked) Show("rankchange", {*result});
}

Task<> BattleResultController::ShowFollowed() {
    summary.ShowFollowed(co_await SessionData::GetFollowingStatus(SessionData::GetHandOver().roomId));
}

// ---- What the player does about others ----

void BattleResultController::ShowReportButtons(bool on) {
    // The two buttons share one place in the sheet, so exactly one of them is active after this
    // call.
    reportButton->GetObject().SetActive(!on);
    followButton->GetObject().SetActive(on);
    if (on) summary.ShowBattle();
    for (const auto& slot : summary.slots) on ? slot->ShowReportButton() : slot->HideReportButton();
}

Task<> BattleResultController::GetQuotaReport() {
    const int quota = co_await SessionData::GetQuotaReport();
    // -1 stands for no answer and leaves the quota as it was. An answer of 3 sets it to 3, and 0
    // makes ReportPlayer refuse.
    if (quota != -1) remainingQuota = quota;
}

Task<> BattleResultController::FollowPlayer(Row row) {
    // Unlike in the match history, the row can be asked again after the wait, because this scene
    // fills its rows from a single result.
    if (!co_await SessionData::FollowPlayer(row->GetPlayerId(), row->GetPlayerName())) co_return;
    row->SuccessfullyFollow();
    ShowNotification(GetLocalizedValue("social_follow") + " " + row->GetPlayerName());
}

Task<> BattleResultController::LikePlayer(Row row) {
    if (!co_await SessionData::LikePlayer(SessionData::GetHandOver().roomId, row->GetPlayerId())) co_return;
    row->SuccessfullyLike();
    ShowNotification(GetLocalizedValue("battleresult_like") + " " + row->GetPlayerName());
}

Task<> BattleResultController::ReportPlayer(Row row) {
    // Refused before the player writes anything, and without a request.
    if (remainingQuota <= 0) {
        co_await ShowErrorPopup(GetLocalizedValue("reportplayer_donthavequota"));
        co_return;
    }
    const auto [choice, type, note] = co_await AskReport(row->GetPlayerName(), remainingQuota);
    // Any other choice sends nothing and leaves the quota untouched.
    if (choice != 1) co_return;
    const auto [succeeded, quota] =
        co_await SessionData::SendReport(row->GetPlayerId(), SessionData::GetHandOver().roomId, type, note);
    if (!succeeded) co_return;
    // The number comes from the server's answer and isn't counted down here; a failed report has
    // returned above and keeps the old one.
    remainingQuota = quota;
    // Marked before the notice, so that the row is already up to date while the notice is open.
    row->SuccessfullReport();
    co_await ShowNotice(GetLocalizedValue("common_notice"), GetLocalizedValue("reportplayer_reportsuccess"));
}

Task<> BattleResultController::Share() {
    {
        // Both flags must be read before the buttons are hidden below, as they are taken from what
        // is active now. While reporting, followButton is active, so both are true; without a
        // match neither button is, so both are false.
        const bool hasMatch = reportButton->GetObject().IsActive() || followButton->GetObject().IsActive();
        const bool isReporting = followButton->GetObject().IsActive();
        for (const auto& button : {mainMenuButton, shareButton, reportButton, followButton}) button->Hide();
        for (const auto& slot : summary.slots) slot->HideButtons();
        summary.tabGroup->GetObject().SetActive(false);
        // Puts the buttons and tabs back when the block ends, also if the screenshot throws. It
        // refers to the two flags, so they have to be declared before it.
        const ScopeGuard shown([&] {
            summary.tabGroup->GetObject().SetActive(true);
            mainMenuButton->Show();
            shareButton->Show();
            ShowReportButtons(isReporting);
            // ShowReportButtons(false) has just switched reportButton on, which would offer
            // reports for a result without a match.
            if (!hasMatch) reportButton->Hide();
        });
        co_await ShareSocialMedia::TakeScreenshot(ScreenshotState::BattleResult);
    }
    // Stands outside the block, so the scene is restored before the share screen opens.
    Show("sharebattleresult", {currentRoomId});
}

}  // namespace Menu::Match

#include "menu/match/result/BattleResultController.h"

#include "client/ErrorHandler.h"
#include "client/LocalizedData.h"
#include "client/ShareSocialMedia.h"
#include "client/TimeConverter.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Account.h"
#include "client/session/People.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/DateTime.h"
#include "engine/core/LowerCase.h"
#include "engine/core/MapEntries.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "game/ids/GameModeId.h"
#include "game/mode/IBattleClient.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/result/ReportPlayerPopup.h"
#include "menu/widgets/ErrorPopup.h"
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

ENGINE_COMPONENT(BattleResultController);
ENGINE_SHEET(
    BattleResultController,
    "(tabGroup:510 _ #allyKill:90 resultBanner:88 #resultTitle:300 #enemyKill:90 _ "
    "reportButton''+followButton'@battleresult_back':200 shareButton'' mainMenuButton'@battleresult_leave'!:260) / "
    "((slots0:1 / slots1:1 / slots2:1 / slots3:1 / slots4:1):1 "
    "(slots5:1 / slots6:1 / slots7:1 / slots8:1 / slots9:1):1):1 / (matchDate:1 matchLength:1 roomIdText:1 matchId:1)");

namespace {

constexpr int TeamSize = 5, Players = 10, Win = 1, MostValuable = 4;
constexpr auto FromBundle = AssetSource::AssetBundle;
constexpr const char *BattleStatus = "battlestatus", *HeroStatus = "herostatus";
constexpr const char *Blue = "#AEFCFF", *Red = "#FFC0CD";

bool IsTeamA(const trivanta::game::PlayerResult& player) { return player.slot_index() < TeamSize; }
/// One who wasn't in the match sees it as team A does.
bool IsTeamA(const trivanta::game::PlayerResult* viewer) { return !viewer || IsTeamA(*viewer); }

int CountKills(const trivanta::game::BattleResult& result, bool ofTeamA) {
    int kills = 0;
    for (const auto& player : result.players()) kills += IsTeamA(player) == ofTeamA ? player.kill() : 0;
    return kills;
}

TeamTotals AddUp(const trivanta::game::BattleResult& result, bool ofTeamA) {
    TeamTotals sum{0, 0, 0};
    for (const auto& player : result.players()) {
        if (IsTeamA(player) != ofTeamA) continue;
        sum.teamfights += player.kill() + player.assist();
        sum.damageDealt += player.damage_dealt();
        sum.damageTaken += player.damage_taken();
    }
    return {std::max(sum.teamfights, 1), std::max(sum.damageDealt, 1), std::max(sum.damageTaken, 1)};
}

std::string DescribeTime(const trivanta::game::BattleResult& result) {
    const DateTime start = DateTime(result.start_date()).ToLocal();
    const DateTime end = start + TimeSpan::FromSeconds(result.game_duration());
    return fmt::format("{} {} {}  {} - {}", start.ToText("dd"),
                       GetLocalizedValue("common_month" + LowerCase(start.ToText("MMMM"))), start.ToText("yyyy"),
                       start.ToText("HH:mm"), end.ToText("HH:mm"));
}

std::string DescribeLength(int seconds) {
    const auto length = TimeConverter::ConvertSecondToTimeAsNumber(seconds);
    const std::string hours = length.hours > 0 ? fmt::format("{:02}:", length.hours) : "";
    return fmt::format("{}{:02}:{:02}", hours, length.minutes, length.seconds);
}

void TellAnalytics(const trivanta::game::BattleResult& result, const trivanta::game::PlayerResult& viewer) {
    using namespace DataCollection;
    const Stage stage{result.game_mode(), result.match_id(), result.room_id()};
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
    f("resultBanner", resultBanner)("resultTitle", resultTitle)("matchLength", matchLength)("allyKill", allyKill);
    f("enemyKill", enemyKill)("matchDate", matchDate)("roomIdText", roomIdText)("matchId", matchId);
    f.Optional("blueWinSprite", blueWinSprite).Optional("redWinSprite", redWinSprite);
    f("tabGroup", tabGroup)("slots", slots, Players)("equipmentInfo", equipmentInfo);
    f("mainMenuButton", mainMenuButton)("shareButton", shareButton)("reportButton", reportButton);
    f("followButton", followButton)("loadingIndicator", loadingIndicator);
}

void BattleResultController::CompletePlainly() {
    tabGroup->AddPlainTabs({BattleStatus, HeroStatus}, "battleresult_");
    for (const auto& slot : slots) slot->GetObject().SetActive(false);
}

void BattleResultController::OnAwake() {
    SetInput();
    Forget(LoadData());
    Forget(GetQuotaReport());
}

/// A menu above it has the screen for itself.
void BattleResultController::OnUpdate() { Get<Canvas>()->SetEnabled(GetCurrentPath().empty()); }

void BattleResultController::SetInput() {
    mainMenuButton->ButtonUp.Add(this, &BattleResultController::LoadMainMenu);
    ActionSlot::Bind(*this, shareButton, &BattleResultController::Share);
    reportButton->ButtonUp.Add(this, [this] { ShowReportButtons(true); });
    followButton->ButtonUp.Add(this, [this] { ShowReportButtons(false); });
    reportButton->Hide();
    followButton->Hide();
    tabGroup->TabSelected.Add(this, &BattleResultController::OnTabChange);
    for (const auto& slot : slots) {
        for (const auto& box : slot->GetEquipment()) equipmentInfo->Follow(*box);
        slot->FollowPlayerEvent.Add(this, [this, slot] { actions.Run([&] { return FollowPlayer(slot); }); });
        slot->LikePlayerEvent.Add(this, [this, slot] { actions.Run([&] { return LikePlayer(slot); }); });
        slot->ReportPlayerEvent.Add(this, [this, slot] { actions.Run([&] { return ReportPlayer(slot); }); });
    }
    for (const auto& text : {matchDate, roomIdText, matchId, resultTitle}) text->SetText("");
}

void BattleResultController::LoadMainMenu() { Forget(ResourceManager::LoadScene(FromBundle, Game::SceneNames::Menu)); }

// ---- The result ----

Task<> BattleResultController::LoadData() {
    constexpr int Attempts = 3;
    co_await NextFrame();  // the widgets wake up after the scene's root
    const SessionData::HandOver handOver = SessionData::GetHandOver();
    if (handOver.battleResult) co_return co_await SetData(handOver.battleResult, handOver.followingStatus);
    for (int i = 0; i < Attempts; ++i) {
        const auto busy = loadingIndicator->Begin();
        const Result result = co_await SessionData::GetBattleResult(handOver.roomId);
        if (!result) continue;
        Forget(SetData(result, {}));
        if (!resultToken.empty()) Device::Current().analytics.Track(resultToken);
        co_return;
    }
    co_await ErrorHandler::Handle("Battle result is not ready yet");
    LoadMainMenu();
}

Task<> BattleResultController::SetData(Result result, Following followingStatus) {
    currentRoomId = result->room_id();
    const auto& players = result->players();
    const auto found = std::ranges::find(players, Services::Credential::Current().UserId(), &PlayerResult::user_id);
    const PlayerResult* const viewer = found == players.end() ? nullptr : &*found;
    ShowHeader(*result, viewer);
    {
        const auto busy = loadingIndicator->Begin();
        if (!followingStatus)
            followingStatus = co_await SessionData::GetFollowingStatus(SessionData::GetHandOver().roomId);
    }
    ShowRows(*result, viewer, followingStatus);
    OnTabChange(BattleStatus);
    if (!viewer) co_return;

    TellAnalytics(*result, *viewer);
    if (viewer->mvp_badge() == MostValuable) {
        const auto account = co_await SessionData::GetAccountInfo();
        IMenuController& menu = Show(
            "mvp", {*viewer, CountKills(*result, IsTeamA(*viewer)), CountKills(*result, !IsTeamA(*viewer)), account});
        if (auto* awaitable = As<IAwaitable>(&menu)) co_await awaitable->GetTask();
    }
    const auto mode = Game::ServerGameMode(result->game_mode());
    const bool isRanked = mode == Game::ServerGameMode::RANK_BLIND_PICK || mode == Game::ServerGameMode::RANK_DRAFTING;
    if (result->match_id() > 0 && isRanked) Show("rankchange", {*result});
}

void BattleResultController::ShowHeader(const BattleResult& result, const PlayerResult* viewer) {
    matchDate->SetText(DescribeTime(result));
    matchLength->SetText(DescribeLength(result.game_duration()));
    roomIdText->SetText(fmt::format("Room ID : {}", result.room_id()));
    matchId->SetText(result.match_id() == 0 ? "" : fmt::format("Match ID : {}", result.match_id()));
    reportButton->GetObject().SetActive(result.match_id() != 0);

    const bool isTeamA = IsTeamA(viewer), hasWon = viewer && viewer->win() == Win;
    resultBanner->SetSprite(isTeamA == hasWon ? blueWinSprite : redWinSprite);
    resultBanner->SetEnabled(true);
    if (viewer) {
        resultTitle->SetText(GetLocalizedValue(hasWon ? "ingame_victory" : "ingame_defeat"));
        resultTitle->SetColor(hasWon ? Palette::Accent : Palette::Bad);
    }
    const auto showKills = [&result](Text& text, bool ofTeamA) {
        text.SetText(fmt::format("<color={}>{}</color>", ofTeamA ? Blue : Red, CountKills(result, ofTeamA)));
    };
    showKills(*allyKill, isTeamA);
    showKills(*enemyKill, !isTeamA);
}

void BattleResultController::ShowRows(const BattleResult& result, const PlayerResult* viewer,
                                      const Following& followingStatus) {
    const TeamTotals totals[] = {AddUp(result, true), AddUp(result, false)};
    for (const PlayerResult& player : result.players()) {
        // The viewer's side comes first.
        const int place = IsTeamA(viewer) ? player.slot_index() : (player.slot_index() + TeamSize) % Players;
        const auto* row = AtOrNone(slots, place);
        if (!row || player.ksatriya_id() == 0) continue;
        const bool isFollowed = &player != viewer && followingStatus &&
                                Find(followingStatus->followingstatus(), player.slot_index()).value_or(false);
        (*row)->SetData(player, isFollowed, result.match_id(), totals[IsTeamA(player) ? 0 : 1]);
    }
}

void BattleResultController::OnTabChange(const std::string& category) {
    if (category == currTab) return;
    currTab = category;
    tabGroup->SetSelected(category);
    for (const auto& slot : slots) {
        if (category == BattleStatus) slot->ShowBattleStatus();
        if (category == HeroStatus) slot->ShowHeroStatus();
    }
}

// ---- What the player does about others ----

void BattleResultController::ShowReportButtons(bool on) {
    reportButton->GetObject().SetActive(!on);
    followButton->GetObject().SetActive(on);
    for (const auto& slot : slots) on ? slot->ShowReportButton() : slot->HideReportButton();
}

Task<> BattleResultController::GetQuotaReport() {
    const int quota = co_await SessionData::GetQuotaReport();
    if (quota != -1) remainingQuota = quota;
}

Task<> BattleResultController::FollowPlayer(Row row) {
    if (!co_await SessionData::FollowPlayer(row->GetPlayerId(), row->GetPlayerName())) co_return;
    row->SuccessfullyFollow();
    co_await ShowNotification(GetLocalizedValue("social_follow") + " " + row->GetPlayerName());
}

Task<> BattleResultController::LikePlayer(Row row) {
    if (!co_await SessionData::LikePlayer(SessionData::GetHandOver().roomId, row->GetPlayerId())) co_return;
    row->SuccessfullyLike();
    co_await ShowNotification(GetLocalizedValue("battleresult_like") + " " + row->GetPlayerName());
}

Task<> BattleResultController::ReportPlayer(Row row) {
    if (remainingQuota <= 0) {
        co_await ShowErrorPopup(GetLocalizedValue("reportplayer_donthavequota"));
        co_return;
    }
    const auto [choice, type, note] = co_await AskReport(row->GetPlayerName(), remainingQuota);
    if (choice != 1) co_return;
    const auto [succeeded, quota] =
        co_await SessionData::SendReport(row->GetPlayerId(), SessionData::GetHandOver().roomId, type, note);
    if (!succeeded) co_return;
    remainingQuota = quota;
    row->SuccessfullReport();
    co_await ShowNotice(GetLocalizedValue("common_notice"), GetLocalizedValue("reportplayer_reportsuccess"));
}

Task<> BattleResultController::Share() {
    {
        const auto buttons = {mainMenuButton, shareButton};
        for (const auto& button : buttons) button->Hide();
        const ScopeGuard shown([&] {
            for (const auto& button : buttons) button->Show();
        });
        co_await ShareSocialMedia::TakeScreenshot(ScreenshotState::BattleResult);
    }
    Show("sharebattleresult", {currentRoomId});
}

}  // namespace Menu::Match

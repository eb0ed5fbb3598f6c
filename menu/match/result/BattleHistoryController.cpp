// `BattleHistoryController`: a match of the past, seen from the side of one of its players.
//
//     MenuManager::Show("battlehistory", {roomId, startTicks, userId});      // an int, a std::int64_t, an int
#include "client/session/People.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/result/MatchSummary.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Engine::Task;

/// Old matches have no buttons to like or report players.
class PlayerHistoryItem : public BattleResultSlot {
protected:
    std::string_view GetPlainBadge() const override { return "silver"; }
};

// OnShow clears the screen and begins a reading, which runs LoadData: first the match through
// ShowMatch, then whom the player follows. Closing drops the load, so a late answer finds nothing
// to fill.
class BattleHistoryController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> LoadData(int roomId, Engine::DateTime start, int ownerId);
    Engine::Task<bool> ShowMatch(int roomId, Engine::DateTime start, int ownerId);
    Engine::Task<> FollowPlayer(Engine::Ref<BattleResultSlot> row);

    MatchSummary summary;
    std::vector<Engine::Ref<PlayerHistoryItem>> playerHistoryItemsList;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Text> failedText;
    /// A match of the past doesn't change any more: only whom the player follows does.
    bool isShown = false;
    Reading reading;
    // Numbers the loads, so that LoadData can tell after its waits whether it has been dropped or
    // overtaken.
    Engine::RequestNumber loads;
    // Keyed by player id, so that following one player is kept apart from following another.
    Foundation::ActionSlots<int> following;
};

ENGINE_COMPONENT(PlayerHistoryItem);
ENGINE_SHEET(PlayerHistoryItem, BattleResultSlot::Sheet);
FOUNDATION_MENU("battlehistory", BattleHistoryController);
FOUNDATION_EXAMPLE(BattleHistoryController, 999, std::int64_t{0}, 7);
ENGINE_SHEET(BattleHistoryController,
             "(tabGroup:510 _ #allyKillCount:90 resultBanner:88 #resultTitle:300 #enemyKillCount:90 _ "
             "((battleTime:1 duration:90) / (roomId:1 matchId:1)):520) / "
             "(((headings0 / playerHistoryItemsList0:1 / playerHistoryItemsList1:1 / playerHistoryItemsList2:1 / "
             "playerHistoryItemsList3:1 / playerHistoryItemsList4:1):1 "
             "(headings1 / playerHistoryItemsList5:1 / playerHistoryItemsList6:1 / playerHistoryItemsList7:1 / "
             "playerHistoryItemsList8:1 / playerHistoryItemsList9:1):1)+failedText'@battlehistory_failed'):1");

void BattleHistoryController::OnAwake() {
    // The sheet's rows are bound to the list of this class, while MatchSummary works on its own
    // list of the base type. It has to be filled before the loop below, which goes over
    // summary.slots.
    summary.slots.assign(playerHistoryItemsList.begin(), playerHistoryItemsList.end());
    summary.SetUp();
    for (const auto& row : summary.slots) {
        // The row is captured by value because the handler outlives the loop. Its player id is
        // read at the press, since the same rows are filled again for other matches.
        row->FollowPlayerEvent.Add(
            this, [this, row] { following.Run(row->GetPlayerId(), [&] { return FollowPlayer(row); }); });
    }
}

void BattleHistoryController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    summary.Clear();
    // Must be reset before the reading begins: LoadData would otherwise take the former match for
    // this one and skip ShowMatch.
    isShown = false;
    failedText->GetObject().SetActive(false);
    // The three values are copied out of data into the loader, so that it doesn't depend on data
    // after OnShow returns.
    reading.Begin(GetShowing(), [this, roomId = data.Get<int>(0), start = Engine::DateTime(data.Get<std::int64_t>(1)),
                                 ownerId = data.Get<int>(2)] { return LoadData(roomId, start, ownerId); });
}

void BattleHistoryController::OnClosed(const std::string&) {
    // A LoadData that still waits for the following status then fails its IsLatest check and can't
    // write into the cleared rows.
    loads.Drop();
    summary.Clear();
}

Task<> BattleHistoryController::LoadData(int roomId, Engine::DateTime start, int ownerId) {
    const auto load = loads.Next();
    // Once the match is shown, a further load goes straight to the following status. If the match
    // can't be shown, the load stops here and reading.End isn't reached.
    if (!isShown && !co_await ShowMatch(roomId, start, ownerId)) co_return;
    const auto followed = co_await GetFollowingStatus(roomId);
    // Without an answer the rows keep what they show, and the reading isn't ended.
    if (!followed || !load.IsLatest()) co_return;
    reading.End();
    summary.ShowFollowed(followed);
}

Task<bool> BattleHistoryController::ShowMatch(int roomId, Engine::DateTime start, int ownerId) {
    // Taken before the wait, so that it stands for the showing that asked and not for a later one.
    const auto showing = GetShowing();
    // Held until the method returns, so the indicator covers the request on every way out.
    const auto busy = loadingIndicator->Begin();
    const auto result = co_await GetMatchResult(roomId);
    if (showing.IsCanceled()) co_return false;
    // An empty result shows the failure text and leaves isShown false, so that another load asks
    // for the match again.
    isShown = bool(result);
    failedText->GetObject().SetActive(!isShown);
    if (!isShown) co_return false;
    // The match is seen from ownerId, who needn't be the player at the screen.
    const PlayerResult* const owner = FindPlayer(*result, ownerId);
    summary.ShowHeader(*result, owner, start);
    // The following status is still empty here; LoadData adds it when the second request is
    // answered.
    summary.ShowRows(*result, owner, {}, 0);
    co_return true;
}

Task<> BattleHistoryController::FollowPlayer(Engine::Ref<BattleResultSlot> row) {
    // Id and name are copied before the wait, because the row may show another player of another
    // match by the time the answer comes.
    const int playerId = row->GetPlayerId();
    const std::string name = row->GetPlayerName();
    if (!co_await Client::SessionData::FollowPlayer(playerId, name)) co_return;
    // The row is marked only if it still shows the same player; the notification uses the copied
    // name and is right either way.
    if (row->GetPlayerId() == playerId) row->SuccessfullyFollow();
    ShowNotification(Client::LocalizedData::GetLocalizedValue("social_follow") + " " + name);
}

void BattleHistoryController::CompletePlainly() { MatchSummary::AddPlainTabs(*summary.tabGroup); }

void BattleHistoryController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    // The keys are the names used in the sheet, and they differ from the members of MatchSummary:
    // battleTime fills matchDate and duration fills matchLength.
    f("resultBanner", summary.resultBanner)("resultTitle", summary.resultTitle)("duration", summary.matchLength);
    f("allyKillCount", summary.allyKill)("enemyKillCount", summary.enemyKill)("battleTime", summary.matchDate);
    f("roomId", summary.roomIdText)("matchId", summary.matchId)("tabGroup", summary.tabGroup);
    f.Optional("blueWinSprite", summary.blueWinSprite).Optional("redWinSprite", summary.redWinSprite);
    // Bound as PlayerHistoryItem rows here; OnAwake copies them into summary.slots.
    f("playerHistoryItemsList", playerHistoryItemsList, MatchSummary::Players)("headings", summary.headings, 2);
    f("allyTeamEquipmentInfo", summary.equipmentInfo)("loadingIndicator", loadingIndicator);
    f("failedText", failedText);
}

}  // namespace Menu::Match

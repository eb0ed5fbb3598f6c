// `MatchSummary`: the part that all screens with a match's result share: the winner, the kills, the time and the length
// of the match, and a row for each player, with the side of one of them first. Tabs change between the two faces of the
// rows.
//
//     MatchSummary summary;                                     // a field; the screen lists its widgets as its own
//     summary.SetUp();                                          // in OnAwake
//     const PlayerResult* owner = FindPlayer(*result, userId);
//     summary.ShowHeader(*result, owner);
//     summary.ShowRows(*result, owner, {}, matchId);
//     summary.ShowFollowed(co_await SessionData::GetFollowingStatus(roomId));             // may come later
#pragma once

#include "client/session/Matches.h"
#include "engine/core/DateTime.h"
#include "foundation/TabGroup.h"
#include "menu/match/result/BattleResultSlot.h"
#include "menu/match/result/ResultHeadings.h"
#include "menu/widgets/items/EquipmentDetail.h"

namespace Menu::Match {

using trivanta::game::BattleResult, trivanta::game::PlayerResult;

/// None when that user wasn't in the match.
const PlayerResult* FindPlayer(const BattleResult& result, int userId);
/// For a user who wasn't in the match it is team A's view.
bool IsTeamA(const PlayerResult* viewer);
int CountKills(const BattleResult& result, bool ofTeamA);

class MatchSummary final : public Engine::Owner {
public:
    using Following = Client::SessionData::Found<Client::SessionData::RoomModel::ResultFollowingStatus>;
    static constexpr int Players = 10;

    ~MatchSummary() override { EndTasks(); }

    void SetUp();
    /// Without a start of its own the result says when it was.
    void ShowHeader(const BattleResult& result, const PlayerResult* viewer, Engine::DateTime start = {});
    /// `matchId` is 0 for matches in which players can't like each other.
    void ShowRows(const BattleResult& result, const PlayerResult* viewer, const Following& following, int matchId);
    /// Hides the follow button of players who are followed already.
    void ShowFollowed(const Following& following);
    /// Shows an empty summary until there is a match.
    void Clear();
    /// Shows the fight, or the heroes' figures.
    void ChangeTab(const std::string& category);
    void ShowBattle();
    static void AddPlainTabs(Foundation::TabGroup& tabs);

    // ---- The screen's widgets ----
    Engine::Ref<Engine::Image> resultBanner;
    Engine::SpriteRef blueWinSprite, redWinSprite;
    Engine::Ref<Engine::Text> resultTitle, matchLength, allyKill, enemyKill, matchDate, roomIdText, matchId;
    Engine::Ref<Foundation::TabGroup> tabGroup;
    std::vector<Engine::Ref<BattleResultSlot>> slots;
    std::vector<Engine::Ref<ResultHeadings>> headings;  // one for each side
    Engine::Ref<EquipmentDetail> equipmentInfo;

private:
    /// Shows or hides the tabs and the headings above the columns.
    void ShowFrame(bool on);
    const Engine::Ref<BattleResultSlot>* FindRow(int slotIndex) const;

    std::string currTab;
    bool isMirrored = false;  // team B is shown first
};

}  // namespace Menu::Match

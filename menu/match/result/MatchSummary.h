// `MatchSummary`: how a match went, on every screen that tells it: who won, the kills, when it was and how long, and a
// row for each player, the side of one of them first. Tabs change between the two faces of the rows.
//
//     MatchSummary summary;                                     // a field; the screen lists its widgets as its own
//     summary.SetUp();                                          // in OnAwake
//     const PlayerResult* owner = FindPlayer(*result, userId);
//     summary.ShowHeader(*result, owner);
//     summary.ShowRows(*result, owner, {}, matchId);
//     summary.ShowFollowed(co_await SessionData::GetFollowingStatus(roomId));             // nobody waits for it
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
/// One who wasn't in the match sees it as team A does.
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
    /// `matchId` is 0 where nobody is to be liked.
    void ShowRows(const BattleResult& result, const PlayerResult* viewer, const Following& following, int matchId);
    /// Whom the player follows already can't be followed again.
    void ShowFollowed(const Following& following);
    /// Empty until a match is shown.
    void Clear();
    /// The fight, or the heroes' figures.
    void ChangeTab(const std::string& category);
    void ShowBattle();
    static void AddPlainTabs(Foundation::TabGroup& tabs);

    // ---- The screen's widgets ----
    Engine::Ref<Engine::Image> resultBanner;
    Engine::SpriteRef blueWinSprite, redWinSprite;
    Engine::Ref<Engine::Text> resultTitle, matchLength, allyKill, enemyKill, matchDate, roomIdText, matchId;
    Engine::Ref<Foundation::TabGroup> tabGroup;
    std::vector<Engine::Ref<BattleResultSlot>> slots;
    std::vector<Engine::Ref<ResultHeadings>> headings;  // of both sides
    Engine::Ref<EquipmentDetail> equipmentInfo;

private:
    /// The tabs, and what stands above the columns.
    void ShowFrame(bool on);
    const Engine::Ref<BattleResultSlot>* FindRow(int slotIndex) const;

    std::string currTab;
    bool isMirrored = false;  // the side of team B stands first
};

}  // namespace Menu::Match

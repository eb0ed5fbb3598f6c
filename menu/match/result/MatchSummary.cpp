/*
 * Spreads one match result over the widgets that a screen has bound. SetUp connects the tabs and
 * rows once, then ShowHeader writes the texts and ShowRows sums up both teams and fills the rows.
 * ShowRows also decides whether the sides are swapped, and FindRow relies on that, so ShowFollowed
 * has to come after it. Tab changes go through ChangeTab, which switches the headings and the rows
 * together.
 */
#include "menu/match/result/MatchSummary.h"

#include <algorithm>

#include "client/texts/LocalizedData.h"
#include "client/texts/TimeConverter.h"
#include "client/texts/Translation.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/LowerCase.h"
#include "engine/core/NearestInt.h"
#include "engine/ui/Palette.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Places.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

namespace {

// These are the tabs' categories. ChangeTab takes anything but the first one as the heroes'
// figures.
constexpr const char *BattleStatus = "battlestatus", *HeroStatus = "herostatus";
constexpr const char *Blue = "#AEFCFF", *Red = "#FFC0CD";

bool IsTeamA(const PlayerResult& player) { return TeamOf(player.slot_index()) == 0; }

// Sums in 64 bits, as ten players' damage could overflow an int. Each sum is then at least 1,
// since the rows divide by it.
TeamTotals AddUp(const BattleResult& result, bool ofTeamA) {
    std::int64_t teamfights = 0, damageDealt = 0, damageTaken = 0;
    for (const auto& player : result.players()) {
        if (IsTeamA(player) != ofTeamA) continue;
        teamfights += std::int64_t(player.kill()) + player.assist();
        damageDealt += player.damage_dealt();
        damageTaken += player.damage_taken();
    }
    const auto total = [](std::int64_t sum) { return std::max(NearestInt(sum), 1); };
    return {total(teamfights), total(damageDealt), total(damageTaken)};
}

std::string DescribeTime(DateTime start, int seconds) {
    // The change to local time comes first, so that the day, the start and the end agree. A match
    // of 900 seconds from 23:50 reads 23:50 - 00:05 after the day of its start.
    start = start.ToLocal();
    const DateTime end = start + TimeSpan::FromSeconds(seconds);
    return fmt::format("{}  {} - {}", Client::TimeConverter::WriteDay(start), start.ToText("HH:mm"),
                       end.ToText("HH:mm"));
}

}  // namespace

// The pointer leads into the result itself and is valid only as long as the result is kept
// unchanged.
const PlayerResult* FindPlayer(const BattleResult& result, int userId) {
    const auto found = std::ranges::find(result.players(), userId, &PlayerResult::user_id);
    return found == result.players().end() ? nullptr : &*found;
}

bool IsTeamA(const PlayerResult* viewer) { return !viewer || IsTeamA(*viewer); }

int CountKills(const BattleResult& result, bool ofTeamA) {
    std::int64_t kills = 0;
    for (const auto& player : result.players()) kills += IsTeamA(player) == ofTeamA ? player.kill() : 0;
    return NearestInt(kills);
}

// Needs the screen's widgets to be bound already and should run once, because it subscribes to the
// tabs and to each row's equipment.
void MatchSummary::SetUp() {
    tabGroup->TabSelected.Add(this, &MatchSummary::ChangeTab);
    for (const auto& slot : slots) equipmentInfo->Follow(slot->GetEquipment());
    Clear();
}

void MatchSummary::Clear() {
    resultBanner->SetEnabled(false);
    for (const auto& text : {resultTitle, matchLength, allyKill, enemyKill, matchDate, roomIdText, matchId}) {
        text->SetText("");
    }
    // ShowRows only switches rows on. Rows without a player stay hidden because they were hidden
    // here.
    for (const auto& slot : slots) slot->GetObject().SetActive(false);
    ShowFrame(false);
}

void MatchSummary::ShowFrame(bool on) {
    tabGroup->GetObject().SetActive(on);
    for (const auto& heading : headings) heading->GetObject().SetActive(on);
}

void MatchSummary::ShowHeader(const BattleResult& result, const PlayerResult* viewer, DateTime start) {
    // A default start means that the caller has none, and the result's own date is used.
    matchDate->SetText(
        DescribeTime(start == DateTime() ? DateTime(result.start_date()) : start, result.game_duration()));
    matchLength->SetText(Client::TimeConverter::WriteLength(result.game_duration()));
    roomIdText->SetText(Client::Say("Room ID : {0}", result.room_id()));
    matchId->SetText(result.match_id() == 0 ? "" : Client::Say("Match ID : {0}", result.match_id()));

    const bool isTeamA = Match::IsTeamA(viewer), hasWon = viewer && viewer->win() == Win;
    // Any player tells which side has won: who only watched isn't among them.
    const bool hasBlueWon = std::ranges::any_of(
        result.players(), [](const PlayerResult& player) { return IsTeamA(player) == (player.win() == Win); });
    // A player of team B who has lost counts for blue as well, since both sides of the comparison
    // are then false.
    resultBanner->SetSprite(hasBlueWon ? blueWinSprite : redWinSprite);
    resultBanner->SetEnabled(true);
    // Without a viewer there is neither victory nor defeat to tell, and the title keeps the empty
    // text from Clear.
    if (viewer) {
        resultTitle->SetText(GetLocalizedValue(hasWon ? "ingame_victory" : "ingame_defeat"));
        resultTitle->SetColor(hasWon ? Palette::Accent : Palette::Bad);
    }
    const auto showKills = [&result](Text& text, bool ofTeamA) {
        text.SetText(fmt::format("<color={}>{}</color>", ofTeamA ? Blue : Red, CountKills(result, ofTeamA)));
    };
    // The viewer's side comes first but keeps its team's colour: for a viewer of team B the first
    // number is red and the second blue.
    showKills(*allyKill, isTeamA);
    showKills(*enemyKill, !isTeamA);
}

void MatchSummary::ShowRows(const BattleResult& result, const PlayerResult* viewer, const Following& following,
                            int shownMatchId) {
    ShowFrame(true);
    // Must be set before the first FindRow below, which places the rows by it.
    isMirrored = !Match::IsTeamA(viewer);
    // Ordered by team, not by the side that is shown first, so the swap doesn't matter here.
    const TeamTotals totals[] = {AddUp(result, true), AddUp(result, false)};
    for (const PlayerResult& player : result.players()) {
        const auto* row = FindRow(player.slot_index());
        // Skips places without a row, and entries with no ksatriya chosen.
        if (!row || player.ksatriya_id() == 0) continue;
        (*row)->SetData(player, shownMatchId, totals[IsTeamA(player) ? 0 : 1]);
    }
    ShowFollowed(following);
    // Returns to the battle tab if the heroes' figures were open for an earlier match.
    ShowBattle();
}

/// The viewer's side comes first.
const Ref<BattleResultSlot>* MatchSummary::FindRow(int slotIndex) const {
    // Has to come before the remainder, which would turn a wrong place such as 12 into a valid
    // row.
    if (!IsPlace(slotIndex)) return nullptr;
    // With five in a team, the swap moves place 7 to row 2 and place 2 to row 7. A screen with
    // fewer rows gets null for the rest.
    return AtOrNone(slots, isMirrored ? (slotIndex + TeamSize) % Players : slotIndex);
}

void MatchSummary::ShowFollowed(const Following& following) {
    // Empty while the answer is still loading or has failed. The rows then keep their follow
    // buttons usable.
    if (!following) return;
    for (const auto& entry : following->followingstatus()) {
        const auto* row = entry.value() ? FindRow(entry.key()) : nullptr;
        if (row) (*row)->SuccessfullyFollow();
    }
}

void MatchSummary::ChangeTab(const std::string& category) {
    if (category == currTab) return;
    // Set before the tab group is told, so that a TabSelected raised by SetSelected ends at the
    // check above instead of running in circles.
    currTab = category;
    tabGroup->SetSelected(category);
    const bool isBattle = category == BattleStatus;
    for (const auto& heading : headings) heading->ShowFace(isBattle);
    for (const auto& slot : slots) isBattle ? slot->ShowBattleStatus() : slot->ShowHeroStatus();
}

void MatchSummary::ShowBattle() { ChangeTab(BattleStatus); }

void MatchSummary::AddPlainTabs(Foundation::TabGroup& tabs) {
    tabs.AddPlainTabs({BattleStatus, HeroStatus}, "battleresult_");
}

}  // namespace Menu::Match

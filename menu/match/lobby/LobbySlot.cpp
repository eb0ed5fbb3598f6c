/*
 * Draws one place of a party and passes the leader's wishes on as events. SetPlayer redraws the
 * place from a member and keeps the slot index and user id, which the button handlers later send
 * along. The penalty runs apart from that: SetPenaltyData starts the countdown, and its end clears
 * the time and raises penaltyFinishEvent. lastUserId and endTime remember what is shown, so
 * repeated data neither replays the rank's entrance nor restarts the countdown.
 */
#include "menu/match/lobby/LobbySlot.h"

#include "client/session/Cell.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/PlayerMarks.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;

ENGINE_COMPONENT(LobbySlot);
ENGINE_SHEET(
    LobbySlot,
    "330x606 (_ roomMasterIcon:40 usernameText _):44 / (avatarIcon+frame+emptySlot'@lobby_free'):160 / penaltyTime / "
    "rank / _ / (chooseRMButton'@lobby_makeleader' kickButton'@lobby_kick')");

void LobbySlot::OnCreated() {
    kickButton->ButtonUp.Add(this, [this] { KickEvent.Raise(slotIndex, lastUserId); });
    chooseRMButton->ButtonDown.Add(this, [this] { ChangeRoomMasterEvent.Raise(slotIndex); });
    countdown.Ended.Add(this, [this] {
        // Cleared before the event is raised, so that a listener which sets a new penalty doesn't
        // have it wiped here.
        HidePenaltyTime();
        penaltyFinishEvent.Raise(lastUserId);
    });
}

void LobbySlot::SetPlayer(const trivanta::services::lobby::model::LobbyMember& member, int roomMasterId,
                          bool isFindingMatch) {
    const int player = int(Client::SessionData::UserId()), userId = member.user_id();
    const bool isEmpty = userId < 1;
    emptySlot->SetActive(isEmpty);
    avatarIcon->GetObject().SetActive(!isEmpty);
    frame->GetObject().SetActive(!isEmpty);
    avatarIcon->SetIconData(member.avatar_icon(), userId);
    frame->SetIconData(member.frame());
    roomMasterIcon->GetObject().SetActive(!isEmpty && roomMasterId == userId);
    selectedIcon->GetObject().SetActive(userId == player);
    // With viewer 7 as room master, member 9 gets both buttons and member 7 none; during the
    // search for a match nobody does.
    const bool mayRule = !isEmpty && player == roomMasterId && userId != player && !isFindingMatch;
    kickButton->GetObject().SetActive(mayRule);
    chooseRMButton->GetObject().SetActive(mayRule);
    usernameText->SetText(isEmpty ? "" : Text::Plain(member.username()));
    if (isEmpty) HidePenaltyTime();
    slotIndex = member.slot_index();
    // lastUserId starts at -1, so a first free place with id 0 still gets through and hides the
    // rank.
    if (userId == lastUserId) return;
    lastUserId = userId;
    rankId = isEmpty ? Client::RankId::None : Client::RankId(member.rank());
    rank->SetRank(rankId, member.tier(), member.star_count());
}

void LobbySlot::SetPenaltyData(std::int64_t newEndTime) {
    // HidePenaltyTime sets endTime back to 0, so the same end can be started again after it.
    if (newEndTime == endTime) return;
    endTime = newEndTime;
    countdown.Start(DateTime(endTime), Foundation::Countdown::Step::Second,
                    [this](TimeSpan left) { ShowPenalty(left); });
}

void LobbySlot::ShowPenalty(TimeSpan left) {
    penalty->SetActive(left > TimeSpan());
    // 90 minutes give 01:30:00; exactly one hour isn't more than an hour and gives 60:00.
    penaltyTime->SetText(
        left > TimeSpan::FromHours(1)
            ? fmt::format("{:02}:{:02}:{:02}", static_cast<int>(left.TotalHours()), left.Minutes(), left.Seconds())
            : fmt::format("{:02}:{:02}", static_cast<int>(left.TotalMinutes()), left.Seconds()));
}

void LobbySlot::HidePenaltyTime() {
    countdown.Stop();
    endTime = 0;
    penalty->SetActive(false);
    penaltyTime->SetText("");
}

void LobbySlot::CompletePlainly() { DressMarks(*selectedIcon, *roomMasterIcon); }

void LobbySlot::Fields(FieldList& f) {
    f("usernameText", usernameText)("avatarIcon", avatarIcon)("frame", frame)("roomMasterIcon", roomMasterIcon);
    f("selectedIcon", selectedIcon)("emptySlot", emptySlot)("penalty", penalty)("penaltyTime", penaltyTime);
    f("kickButton", kickButton)("chooseRMButton", chooseRMButton)("rank", rank);
}

}  // namespace Menu::Match

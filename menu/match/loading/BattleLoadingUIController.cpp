/*
 * Spreads the battle's players over two rows of cards and feeds these with progress. `SetData`
 * must come first: it stores the room id, without which `UpdateProgress` starts no polling. From
 * then on the local player's value goes straight to his card, while a poll brings the values of
 * the others.
 */
#include "menu/match/loading/BattleLoadingUIController.h"

#include "client/session/Matches.h"
#include "client/texts/Translation.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Sheet.h"
#include "menu/match/Places.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;

ENGINE_COMPONENT(BattleLoadingUIController);
ENGINE_SHEET(BattleLoadingUIController,
             "{TeamA} / (roomIdText:400 _ #'<color=#F0AE50><size=60>VS' _ matchIdText:400) / {TeamB}");

void BattleLoadingUIController::Fields(FieldList& f) {
    f("TeamA", TeamA, TeamSize)("TeamB", TeamB, TeamSize)("roomIdText", roomIdText)("matchIdText", matchIdText);
}

void BattleLoadingUIController::CompletePlainly() {
    for (const auto* team : {&TeamA, &TeamB}) {
        for (const auto& slot : *team) slot->GetObject().SetActive(false);
    }
}

// `TeamOf` picks the row and `InTeam` the position in it. Both an invalid place and a row that is
// too short give none, so callers must check the result.
BattleLoadingSlot* BattleLoadingUIController::FindSlot(int place) const {
    const auto* slot = IsPlace(place) ? AtOrNone(TeamOf(place) == 0 ? TeamA : TeamB, InTeam(place)) : nullptr;
    return slot ? slot->Get() : nullptr;
}

void BattleLoadingUIController::SetData(int newRoomId,
                                        const trivanta::services::room::model::LobbyRefresh& draftingStatus,
                                        const std::vector<Task<BattleLoadingSlot::PlayerIcon>>& playerIcons,
                                        int playerIndex) {
    roomId = newRoomId;
    for (int i = 0; i < draftingStatus.slots_size(); ++i) {
        const auto& player = draftingStatus.slots(i);
        BattleLoadingSlot* slot = FindSlot(player.slot_index());
        // Entries without a valid place or without a hero leave their card as it was, which is off
        // after `CompletePlainly`.
        if (!slot || player.ksatriya_id() == 0) continue;
        const bool isOwnTeam = AreOneTeam(player.slot_index(), playerIndex);
        // The icons are matched by the entry's position in the status, not by its `slot_index`;
        // `at` throws if the list is shorter than the status.
        slot->SetData(player, playerIcons.at(static_cast<std::size_t>(i)), isOwnTeam);
    }
    roomIdText->SetText(Client::Say("Room ID: {0}", roomId));
    const int matchId = draftingStatus.match_id();
    matchIdText->SetText(matchId == 0 ? "" : Client::Say("Match ID: {0}", matchId));
}

void BattleLoadingUIController::UpdateProgress(int playerIndex, int progress) {
    constexpr double Pause = 1;
    // The first call with a known room starts the poll; later calls find it running. The poll
    // keeps the `playerIndex` of the call that started it.
    if (roomId > 0 && !updates.IsRunning()) {
        updates.Start(Pause, [this, playerIndex] { return UpdateLoading(playerIndex); });
    }
    if (BattleLoadingSlot* slot = FindSlot(playerIndex)) slot->UpdateLoading(progress);
}

Task<> BattleLoadingUIController::UpdateLoading(int playerIndex) {
    const auto status = co_await Client::SessionData::GetLoadingProgress();
    if (!status) co_return;
    for (const auto& player : status->playerloading()) {
        BattleLoadingSlot* slot = FindSlot(player.slot_index());
        // The local player is left out, since an answer from the back end may be older than what
        // `UpdateProgress` has already shown.
        if (slot && player.slot_index() != playerIndex) slot->UpdateLoading(player.loading_status());
    }
}

void BattleLoadingUIController::UpdateFakeProgress(int progress) {
    // Places that are off need no check here, as the slot itself ignores the call.
    for (const auto* team : {&TeamA, &TeamB}) {
        for (const auto& slot : *team) slot->UpdateLoading(progress);
    }
}

}  // namespace Menu::Match

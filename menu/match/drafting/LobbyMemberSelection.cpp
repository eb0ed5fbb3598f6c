/*
 * Turns the server's draft into ten slots and two ban icons, with the player's team always on the
 * first side. Server places pass through `GetShownPlace`, which depends on the team, so
 * `SetPlayerTeam` has to come before the other updates.
 */
#include "menu/match/drafting/LobbyMemberSelection.h"

#include <array>

#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPhase.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using enum PlayerPickingState;

ENGINE_COMPONENT(LobbyMemberSelection);
ENGINE_SHEET(LobbyMemberSelection,
             "(('@battledrafting_banned' bannedKsatriya0:88):88 / lobbyMembers0 / lobbyMembers1 / lobbyMembers2 / "
             "lobbyMembers3 / lobbyMembers4):340 _ "
             "((bannedKsatriya1:88 '@battledrafting_banned'):88 / lobbyMembers5 / lobbyMembers6 / lobbyMembers7 / "
             "lobbyMembers8 / lobbyMembers9):340");

void LobbyMemberSelection::Fields(Engine::FieldList& f) {
    f("bannedKsatriya", bannedKsatriya, 2)("lobbyMembers", lobbyMembers, Places);
}

void LobbyMemberSelection::OnCreated() {
    for (const auto& icon : bannedKsatriya) icon->GetObject().SetActive(false);
}

void LobbyMemberSelection::SetPlayerTeam(int team) {
    currentTeam = team;
    for (int place = 0; place < Places; ++place) {
        // For team 1, place 7 is shown in slot 2 and place 2 in slot 7. The colour still follows
        // the server's place.
        BanPickDraftingSlot& slot = *lobbyMembers.at(GetShownPlace(place));
        slot.SetTeamColor(TeamOf(place));
        slot.RotateBackground(team == 1 ? -1 : 1);
        slot.SetPickingState(WaitingToPick);
    }
}

void LobbyMemberSelection::UpdateBanPickData(const trivanta::services::room::model::ResultDraftingMode& draft) {
    const DraftingPhase current{draft.current_phase_index()};
    std::array<bool, Places> hasPicked{};
    for (const auto& item : draft.draft()) {
        // Both the slot lookup and `hasPicked` rely on a valid place.
        if (!IsPlace(item.slot_index())) continue;
        const DraftingPhase phase{item.phase_index()};
        BanPickDraftingSlot& slot = *lobbyMembers.at(GetShownPlace(item.slot_index()));
        hasPicked[item.slot_index()] |= phase.IsPick();
        if (phase == current && !current.IsStrategy()) {
            slot.SetPickingState(Picking);
        } else if (phase.index < current.index || current.IsStrategy()) {
            slot.SetPickingState(phase.index <= 1 ? WaitingToPick : DonePicking);
        }
        if (phase.IsPick()) continue;
        // Places 0 to 8 give 0 and place 9 gives 1; for a player in team 1 the two icons are
        // swapped.
        const int icon = item.slot_index() / (Places - 1);  // only the last place's ban belongs to the second team
        KsatriyaIcon& banned = *bannedKsatriya.at(currentTeam == 0 ? icon : 1 - icon);
        banned.SetData(Game::KsatriyaId(item.ksatriya_id()));
        // Hero 0 means that no ban has been made, so the icon stays hidden.
        banned.GetObject().SetActive(item.ksatriya_id() != 0);
    }
    // In pick phases, a player whose only entry is a ban would otherwise still look done.
    if (!current.IsPick()) return;
    for (int place = 0; place < Places; ++place) {
        if (!hasPicked[place]) lobbyMembers.at(GetShownPlace(place))->SetPickingState(WaitingToPick);
    }
}

void LobbyMemberSelection::SetPlayerData(const trivanta::services::room::model::SingleSlotStatus& slot,
                                         bool isRevealed) {
    const int place = GetShownPlace(slot.slot_index());
    // `place` is already the shown one, so team 0 here means the player's own team, whose heroes
    // are always visible to him.
    lobbyMembers.at(place)->SetData(slot, TeamOf(place) == 0 || isRevealed);
}

}  // namespace Menu::Match

/*
 * Shows a draft with bans and picks, as the server tells it. `Ask` fetches the draft and the
 * lobby's status; the draft stays in a member that `Apply` and `FindItem` read, so they need a
 * successful `Ask` first. `Apply` updates all places and then, for the player's own, his selection
 * and buttons. The phase numbers decide what is shown: entries of phases up to 2 are treated as
 * bans. Locking only sends a request and then asks for a new status.
 */
#include "menu/match/drafting/BanPickDraftingController.h"

#include "client/session/Cell.h"
#include "client/session/Drafting.h"
#include "client/settings/KsatriyaAdjustmentData.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Foundation::ActionSlot;
using Game::KsatriyaId, Game::KsatriyaSkinId;

ENGINE_COMPONENT(BanPickDraftingController);
ENGINE_SHEET(
    BanPickDraftingController,
    "lobbySelection+(_:356 ((topPanel:1 timer:150) / [ksatriyaList+skinList]:1 / (ksatriyaSkills ksatriyaCombo) / "
    "(yantraDetail:1 yantraButton'@battledrafting_runes' mantraButton'@battledrafting_mantra' "
    "equipmentBuildButton'@battledrafting_items'):88 / "
    "((_ / textChat:88):1 _:440+(_ / partyComposition / lockButton'@battledrafting_lock'! / "
    "banButton'@battledrafting_ban'!):440):230):1 _:356)");

void BanPickDraftingController::Fields(Engine::FieldList& f) {
    f("lobbySelection", lobbySelection);
    DraftingController::Fields(f);
    f("topPanel", topPanel)("banButton", banButton)("equipmentBuildButton", equipmentButton);
    f("ksatriyaList", ksatriyaList)("skinList", skinList)("ksatriyaSkills", ksatriyaSkills);
    f("ksatriyaCombo", ksatriyaCombo)("partyComposition", partyComposition)("yantraDetail", yantraDetail);
}

void BanPickDraftingController::OnStarted() {
    // Both buttons send the same request; `UpdatePlayerState` decides which of them is shown.
    for (const auto& button : {lockButton, banButton}) {
        ActionSlot::Bind(*this, button, &BanPickDraftingController::Lock);
    }
    skinList->SkinSelected.Add(this, [this](KsatriyaSkinId skin) { Forget(SelectSkin(skin)); });
    // An empty slot stands for a player without a hero or lock: the hero list shows, and both lock
    // and ban buttons are hidden until a status says otherwise.
    UpdatePlayerState({}, nullptr);
    DraftingController::OnStarted();
}

// ---- What the server tells ----

Task<DraftingController::Status> BanPickDraftingController::Ask() {
    const auto askDraft = GetBanPickStatus(GetRoomId());
    const Status status = co_await GetBanPickDraftingStatus(GetRoomId());
    draft = co_await askDraft;
    // Without a draft the status is withheld too, even if it arrived, because `Apply` dereferences
    // `draft`.
    co_return draft ? status : Status();
}

void BanPickDraftingController::Begin(const RoomModel::LobbyRefresh& status) {
    Forget(ksatriyaList->LoadKsatriya(status.game_mode(), status.match_id()));
    lobbySelection->SetPlayerTeam(TeamOf(playerIndex));
}

const BanPickDraftingController::Item* BanPickDraftingController::FindItem(int place) const {
    const auto& items = draft->draft();
    // Searches from the end, since a place can have several entries: if its ban comes first in the
    // draft and its pick later, the pick is found. Null if the place has none.
    const auto found =
        std::find_if(items.rbegin(), items.rend(), [place](const Item& item) { return item.slot_index() == place; });
    return found == items.rend() ? nullptr : &*found;
}

// In the strategy phase any entry is revealed, and a missing one never is. Before that, an entry
// shows once its phase is reached, but those of phases up to 2 are hidden during picks. With 4 as
// the current phase and a pick, an entry of phase 4 shows, while those of 2 and 5 don't.
bool BanPickDraftingController::IsRevealed(const Item* item) const {
    if (!item || currentPhase.IsStrategy()) return item;
    return item->phase_index() <= currentPhase.index && !(item->phase_index() <= 2 && currentPhase.IsPick());
}

void BanPickDraftingController::Apply(const RoomModel::LobbyRefresh& status) {
    // Has to come first: `IsRevealed` and `UpdatePlayerState` below compare with it.
    currentPhase = {draft->current_phase_index()};
    lobbySelection->UpdateBanPickData(*draft);
    ksatriyaList->SetBanPickState(currentPhase);
    partyComposition->UpdateBanPickState(currentPhase);
    for (const Item& item : draft->draft()) {
        // Hero 0 is an entry without a choice, so there is nothing to mark as banned.
        if (item.phase_index() <= 2 && item.ksatriya_id() != 0) {
            ksatriyaList->SetKsatriyaBanned(KsatriyaId(item.ksatriya_id()));
        }
    }
    for (const Slot& slot : status.slots()) {
        const int place = slot.slot_index();
        // Passes over a slot with an index outside 0 to 9 or one that is outdated; its place keeps
        // what it showed.
        if (!IsPlace(place) || IsOutdated(slot)) continue;
        if (AreOneTeam(place, playerIndex)) {
            // The panel counts places within the team: 7 becomes 2.
            partyComposition->KsatriyaChanged(InTeam(place), KsatriyaId(slot.ksatriya_id()));
        }
        ksatriyaList->UpdateUsedKsatriya(slot);
        const Item* const item = FindItem(place);
        lobbySelection->SetPlayerData(slot, IsRevealed(item));
        // What follows is for the player's own place only.
        if (place != playerIndex) continue;
        // It is his turn while his entry belongs to the current phase and he hasn't locked.
        const bool isAtIt = item && item->phase_index() == currentPhase.index && slot.lock_state() != 1;
        topPanel->SetData(*draft, isAtIt);
        ksatriyaList->UpdateLockState(slot.lock_state() != 1);
        UpdatePlayerSelection(slot);
        UpdatePlayerState(slot, item);
    }
    timer->SetTime(static_cast<float>(status.time_left()));
}

void BanPickDraftingController::UpdatePlayerSelection(const Slot& slot) {
    const auto hero = KsatriyaId(slot.ksatriya_id());
    const Changes changes = Follow(slot);
    // A status also comes when nothing has changed, so skills and combo are shown anew only for a
    // new hero.
    if (changes.hasNewKsatriya) {
        ksatriyaSkills->Show(Client::GetBaseSkin(hero));
        ksatriyaCombo->Show(Client::GetBaseSkin(hero));
    }
    const auto chosen = KsatriyaSkinId(slot.ksatriya_skin_id());
    // Until a skin is chosen, the hero's base skin stands in for it.
    const KsatriyaSkinId skin = chosen == KsatriyaSkinId::NONE ? Client::GetBaseSkin(hero) : chosen;
    // `exchange` stores the new skin and returns the old one, so the list is updated only when
    // they differ.
    if (std::exchange(currentSkinId, skin) != skin) skinList->UpdateList(skin);
    if (changes.hasNewYantra) Forget(yantraDetail->SetData(currentYantra));
}

void BanPickDraftingController::UpdatePlayerState(const Slot& slot, const Item* item) {
    const bool hasHero = slot.ksatriya_id() != 0, isLocked = slot.lock_state() == 1;
    // Without an entry the phase is 0.
    const DraftingPhase phase{item ? item->phase_index() : 0};
    const auto show = [](const Engine::Component& component, bool on) { component.GetObject().SetActive(on); };
    show(*ksatriyaSkills, hasHero && isLocked);
    show(*ksatriyaCombo, hasHero && isLocked);
    for (const auto& button : {yantraButton, mantraButton, equipmentButton}) show(*button, isLocked);
    show(*yantraDetail, isLocked);
    // A pick can be locked once there is a hero and no lock yet. A ban also needs its own phase to
    // be the current one, so the button goes when the draft moves on.
    show(*lockButton, phase.IsPick() && hasHero && !isLocked && MayLock());
    show(*banButton, phase.IsBan() && phase == currentPhase && hasHero && MayLock());
    // The lock swaps the lists: heroes before it, skins after it.
    isLocked ? ksatriyaList->Hide() : ksatriyaList->Show();
    isLocked ? skinList->Show() : skinList->Hide();
}

// ---- What the player does ----

Task<bool> BanPickDraftingController::SendKsatriya(KsatriyaId hero) {
    const auto reply = co_await BanPickSelect(GetRoomId(), hero);
    // No reply counts as a refusal, and so does a code above 1.
    co_return reply && reply->response_code() <= 1;
}

Task<void> BanPickDraftingController::Lock() {
    // The lock request names only the room, not the hero, so the choice has to be sent before it.
    if (!co_await HeroSent()) co_return;
    co_await BanPickLock(GetRoomId());
    // The reply to the lock isn't read; the next status shows whether it took effect.
    AskSoon();
}

}  // namespace Menu::Match

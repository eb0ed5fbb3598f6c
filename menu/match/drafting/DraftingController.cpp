/*
 * Runs one player's side of a draft by polling. OnUpdate starts UpdateDrafting, which reads the
 * room's state, opens the battle once a server is named, and otherwise hands the state to the
 * subclass through Begin and Apply. A tapped hero goes through SelectKsatriya and SendTapped; once
 * the server accepts him, Hold makes him the current one and sends his skin, rune page and mantra.
 * Follow compares later states with what was sent and repeats what is missing. Since requests
 * overlap, code that resumes after an await checks again that its hero is still the current one.
 */
#include "menu/match/drafting/DraftingController.h"

#include <algorithm>

#include "client/communication/ChatControls.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/session/Account.h"
#include "client/session/Cell.h"
#include "client/session/Drafting.h"
#include "client/session/Heroes.h"
#include "client/session/MapsAndMounts.h"
#include "client/session/Rooms.h"
#include "client/session/RunePages.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "foundation/ResourceManager.h"
#include "game/ids/SkinNumbers.h"
#include "menu/match/InvalidRoom.h"
#include "menu/match/drafting/ChangeMantraPopup.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/items/ChooseYantraPage.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using namespace Client::PersistentLocalData;
using Foundation::ActionSlot, Foundation::MenuManager;
using Game::MantraId, Game::VahanaSkinId;

void DraftingController::Fields(Engine::FieldList& f) {
    MenuManager::Fields(f);
    f("timer", timer).Child<Client::DraftingChat>("textChat").Link("textChat", textChat);
    f("yantraButton", yantraButton)("mantraButton", mantraButton)("lockButton", lockButton);
}

// The room number is static because it has to outlive the present scene: the controller in the
// loaded scene reads it from there.
void DraftingController::Open(int newRoomId, const char* scene) {
    roomId = newRoomId;
    Forget(Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, scene));
}

void DraftingController::OnStarted() {
    MenuManager::OnStarted();
    ActionSlot::Bind(*this, yantraButton, &DraftingController::ShowYantraPopup);
    ActionSlot::Bind(*this, mantraButton, &DraftingController::ShowMantraPopup);
    ActionSlot::Bind(*this, equipmentButton, &DraftingController::ShowEquipmentPopup);
    GetKsatriyaList().KsatriyaSelected.Add(this, [this](KsatriyaId hero) { Forget(SelectKsatriya(hero)); });
    // Silence is counted from here, so a draft that never answers is also noticed.
    heardAt = Engine::Clock::Real();
    choosing.emplace();
}

// ---- How things stand ----

namespace {

constexpr double Bearable = 10;  // seconds without an answer

// Finds the player's own slot, or null if he has no valid place. The pointer leads into `status`
// and is good only as long as that lives.
const RoomModel::SingleSlotStatus* FindPlayer(const RoomModel::LobbyRefresh& status) {
    const auto isPlayers = [](const auto& slot) {
        return slot.user_id() == int(UserId()) && IsPlace(slot.slot_index());
    };
    const auto found = std::ranges::find_if(status.slots(), isPlayers);
    return found == status.slots().end() ? nullptr : &*found;
}

/// The mantra that the player last took with the hero.
MantraId GetOwnMantra(KsatriyaId hero) {
    // Without a hero nothing is looked up. The result is never NONE: with no hero or no stored
    // mantra it is MAN001.
    const MantraId own = hero == KsatriyaId::NONE ? MantraId::NONE : GetMantra(hero);
    return own == MantraId::NONE ? MantraId::MAN001 : own;
}

}  // namespace

Task<DraftingController::Status> DraftingController::Ask() { return GetDraftingStatus(roomId); }

// Only one poll runs at a time, and polls start at least a second apart unless AskSoon clears
// `nextUpdate`. If that happens during a poll, the next one starts as soon as the slot is free.
void DraftingController::OnUpdate() {
    constexpr double Pause = 1;
    if (polling.IsBusy() || Engine::Clock::Real() <= nextUpdate) return;
    nextUpdate = Engine::Clock::Real() + Pause;
    polling.Run([this] { return UpdateDrafting(); });
}

Task<void> DraftingController::UpdateDrafting() {
    constexpr int LeastPause = 250;
    constexpr double Long = 25;  // seconds
    // The number is taken before the request. If SendTapped drops the open numbers while the
    // answer is under way, the answer counts as outdated.
    const auto asked = states.Next();
    const Status status = co_await Ask();
    isOutdated = !asked.IsLatest();
    const bool hasBattle = status && !status->server_info().ip().empty();
    const Slot* const mine = status ? FindPlayer(*status) : nullptr;  // none before and after the draft
    // Only a battle or the player's own slot counts as a sign of life. A state without either lets
    // the silence go on.
    if (hasBattle || mine) {
        heardAt = Engine::Clock::Real();
        hasOffered = false;
        if (leaving.IsBusy()) Close("confirmation");  // his time is running again
    }
    // After ten seconds of silence `choosing` is given up; the first useful answer sets it up
    // again.
    if (IsSilentFor(Bearable)) {  // nothing goes on by itself: he has to know why
        choosing.reset();
    } else if (!choosing) {
        choosing.emplace();
    }
    if (hasBattle) {
        BattleLoadingController::Load(roomId, GetDraftingStatus(roomId));
    } else if (mine) {
        // `playerIndex` is negative only until the first state with the player's slot, so Enter
        // runs once, and before the first Apply.
        if (playerIndex < 0) Enter(*status, mine->slot_index());
        Apply(*status);
    } else if (co_await IsRoomGone(roomId, int(UserId()))) {
        co_return co_await LeaveInvalidRoom(roomId);
    } else if (IsSilentFor(Long) && !std::exchange(hasOffered, true)) {
        BackOnRoot();
    }
    // This wait is part of the poll and keeps the slot busy, so even AskSoon can't bring the next
    // request sooner than 250 ms after this point.
    co_await Engine::RealTime(LeastPause);
}

// The place is stored first, since JoinCommunication derives the team's channel from it.
void DraftingController::Enter(const RoomModel::LobbyRefresh& status, int place) {
    playerIndex = place;
    Begin(status);
    Forget(SendMount());
    Forget(JoinCommunication());
}

void DraftingController::BackOnRoot() {
    // While the draft still answers, going back does nothing.
    if (IsSilentFor(Bearable)) leaving.Run([this] { return OfferToLeave(); });
}

Task<void> DraftingController::OfferToLeave() {
    const std::string question = Client::LocalizedData::GetLocalizedValue("battledrafting_leave");
    const bool wantsToLeave = co_await AskConfirmation(question) == 1;
    // If the draft has gone on while the player was asked, he stays.
    if (wantsToLeave && IsSilentFor(Bearable)) co_await GoHomeFrom(roomId);
}

// An old answer is ignored only if it also names another hero. Say the state was asked for, then
// hero B was accepted: an answer that still shows A is outdated, one that shows B can be used.
bool DraftingController::IsOutdated(const Slot& slot) const {
    return isOutdated && slot.slot_index() == playerIndex && KsatriyaId(slot.ksatriya_id()) != currentKsatriyaId;
}

// Compares the slot with what was sent. A value that hasn't been sent yet counts as fine, as
// nothing of it can be lost. Without a hero, or while banning, there is nothing to compare.
bool DraftingController::IsEquipped(const Slot& slot) const {
    const auto hero = KsatriyaId(slot.ksatriya_id());
    if (hero == KsatriyaId::NONE || IsBanning()) return true;
    const auto skin = KsatriyaSkinId(slot.ksatriya_skin_id());
    const auto has = [](const auto& sent, auto there) { return !sent || *sent == there; };
    // A slot without a skin counts as wearing the base skin, so that sending the base skin isn't
    // repeated for nothing.
    return MantraId(slot.mantra_id()) == GetOwnMantra(hero) && has(sentYantra, slot.yantra_page()) &&
           has(sentSkin, skin == KsatriyaSkinId::NONE ? Client::GetBaseSkin(hero) : skin) &&
           has(sentMount, VahanaSkinId(slot.vahana_skin_id()));
}

DraftingController::Changes DraftingController::Follow(const Slot& slot) {
    const auto hero = KsatriyaId(slot.ksatriya_id());
    // The server counts pages from 1, the client from 0: page 3 there is 2 here, and 0 there
    // becomes -1, no page.
    const int yantra = slot.yantra_page() - 1;
    const auto mantra = MantraId(slot.mantra_id());
    constexpr int Tries = 3;
    if (hero != currentKsatriyaId) {  // the server chooses for who doesn't; or its answer to a choice was lost
        Hold(hero);
    } else if (!IsEquipped(slot) && !equipping.IsRunning() && corrections < Tries) {
        ++corrections;
        equipping = EquipAgain(hero);
    }
    // Each exchange stores the new value and compares it with the old one, so a change is reported
    // once. The hero has a field of his own for this: Hold may have set `currentKsatriyaId` before
    // the state arrives, and the change would go unnoticed.
    return {std::exchange(shownKsatriyaId, hero) != hero, std::exchange(currentYantra, yantra) != yantra,
            std::exchange(currentMantra, mantra) != mantra};
}

Task<void> DraftingController::JoinCommunication() {
    const std::string name = co_await GetUserName();
    auto& voice = Client::VoiceCommunicator::Instance();
    voice.JoinRoomChannel(int(UserId()), name, roomId, 1 + TeamOf(playerIndex));
    // The text chat joins with what the voice channel yields, so it has to wait for that.
    textChat->JoinChannel(co_await voice.JoiningChannel);
}

// ---- The player's last choices, if he still owns them ----
// If the back end can't tell, the draft uses the standard one, and the stored choice is kept.

Task<void> DraftingController::SendMount() {
    const Answer isHis = co_await CanRide(int(GetLastUsedVahana()));
    if (isHis == Answer::No) SetLastUsedVahana(VahanaSkinId::VHN000);
    const VahanaSkinId mount = isHis == Answer::Yes ? GetLastUsedVahana() : VahanaSkinId::VHN000;
    // Noted before it is sent, so that IsEquipped can tell if the request was lost.
    sentMount = mount;
    co_await Select(roomId, mount);
}

// What was sent belonged to the hero before, so it is forgotten before Equip starts; EquipSkin
// would otherwise send the old hero's skin again. A hero to be banned gets nothing.
void DraftingController::Hold(KsatriyaId hero) {
    currentKsatriyaId = hero;
    corrections = 0;
    sentSkin.reset();
    sentYantra.reset();
    if (!IsBanning()) equipping = Equip(hero);
}

// The requests are started first and awaited afterwards, so they run side by side. Without a hero
// only the mantra is sent, which is then MAN001.
Task<void> DraftingController::Equip(KsatriyaId hero) {
    const auto mantra = EquipMantra(hero);
    if (hero != KsatriyaId::NONE) {
        const auto skin = EquipSkin(hero), yantra = EquipYantra(hero);
        co_await skin;
        co_await yantra;
    }
    co_await mantra;
}

// The mount doesn't depend on the hero, so Equip leaves it out and it is added here.
Task<void> DraftingController::EquipAgain(KsatriyaId hero) {
    const auto mount = SendMount();
    co_await Equip(hero);
    co_await mount;
}

Task<void> DraftingController::EquipSkin(KsatriyaId hero) {
    if (sentSkin) {  // he may have chosen one in this draft that is only lent to him
        co_await Select(roomId, *sentSkin);
        co_return;
    }
    const Answer isHis = co_await IsKsatriyaSkinOwned(GetLastUsedSkin(hero));
    if (isHis == Answer::No) SetLastUsedSkin(hero, Client::GetBaseSkin(hero));
    const KsatriyaSkinId skin = isHis == Answer::Yes ? GetLastUsedSkin(hero) : Client::GetBaseSkin(hero);
    // For a hero who is known not to be the player's own, no skin is sent. `sentSkin` stays empty,
    // so IsEquipped doesn't miss one.
    if (co_await IsKsatriyaOwned(hero) == Answer::No) co_return;
    // The hero may have changed during the questions above. Going on would note this skin as the
    // new hero's.
    if (hero != currentKsatriyaId) co_return;
    sentSkin = skin;
    co_await Select(roomId, skin);
}

Task<void> DraftingController::EquipYantra(KsatriyaId hero) {
    const auto pages = co_await GetYantraPages();
    // With four entries there are three pages, so the stored page may be 0, 1 or 2; a stored 3
    // falls back to 0.
    const bool isHis = pages && GetLastUsedYantraPage(hero) < pages->size() - 1;  // the first one isn't a page
    if (pages && !isHis) SetLastUsedYantraPage(hero, 0);
    const int page = isHis ? GetLastUsedYantraPage(hero) : 0;
    if (hero != currentKsatriyaId) co_return;
    // Counted from 1 as in the server's slot, so that IsEquipped can compare them directly: page 0
    // is sent as 1.
    sentYantra = page + 1;
    co_await SelectYantra(roomId, page + 1);
}

Task<void> DraftingController::EquipMantra(KsatriyaId hero) {
    co_await Select(roomId, GetOwnMantra(hero));
    AskSoon();
}

// ---- Choosing ----

Task<void> DraftingController::SelectKsatriya(KsatriyaId hero) {
    // Held until this coroutine ends, so the loading sign stays while the choice is being sent.
    // This local hides the member of the same name.
    const auto choosing = GetKsatriyaList().BeginChoosing(hero);
    tapped = hero;
    // If a sending is under way, its loop finds the new `tapped` by itself; a second one could
    // overtake it.
    if (!sending.IsRunning()) sending = SendTapped();
    co_await sending;
}

/// One hero at a time, so that the server hears of the last one last. Those whom the player only passes are left out.
Task<void> DraftingController::SendTapped() {
    std::optional<KsatriyaId> sent;
    // If A is being sent while the player taps B and then C, the loop sends C next and never B. A
    // refused hero isn't repeated, as `sent` then equals `tapped`.
    while (sent != tapped) {
        sent = tapped;
        const bool isTaken = co_await SendKsatriya(*sent);
        // States asked for before this answer may still show the former hero, whether this one was
        // accepted or not.
        states.Drop();
        AskSoon();
        if (isTaken) Hold(*sent);
    }
}

Task<bool> DraftingController::HeroSent() {
    while (sending.IsRunning()) co_await Ended(sending);
    // No sending runs any more, so this is true only if nothing was tapped or the last tapped hero
    // is the current one.
    co_return MayLock();
}

Task<void> DraftingController::SelectSkin(KsatriyaSkinId skin) {
    // The hero may have changed since the skin was offered.
    if (HeroOf(skin) != currentKsatriyaId) co_return;
    equipping = ChangeSkin(skin);
    co_await equipping;
}

Task<void> DraftingController::ChangeSkin(KsatriyaSkinId skin) {
    const KsatriyaId hero = HeroOf(skin);
    sentSkin.reset();  // refused, it leaves the one that is there
    // A choice that was lost is sent again with the next state, unless it may be no choice of his.
    if (!co_await Select(roomId, skin) && !co_await GetKsatriyaSkinData(skin)) co_return;
    // Reached also when the request failed but the skin's data was found. `sentSkin` then differs
    // from the server's slot, and Follow has it sent again.
    SetLastUsedSkin(hero, skin);
    if (hero == currentKsatriyaId) sentSkin = skin;
    AskSoon();
}

Task<void> DraftingController::ShowYantraPopup() {
    // Waits for the last tap, so that the popup is about the hero whom the server really has.
    co_await HeroSent();
    const KsatriyaId hero = currentKsatriyaId;
    if (hero == KsatriyaId::NONE) co_return;
    const auto [page, count] = co_await ChooseYantraPage(currentYantra);
    // The same page is skipped only if it is stored as well. If the server has page 0 because the
    // stored one failed, choosing 0 still stores it.
    if (page < 0 || (page == currentYantra && page == GetLastUsedYantraPage(hero))) co_return;
    // Stored first, because EquipYantra reads the page from there. If the hero has changed
    // meanwhile, the page is kept for the old one but not sent.
    SetLastUsedYantraPage(hero, page);
    equipping = EquipYantra(hero);
    co_await equipping;
    AskSoon();
}

Task<void> DraftingController::ShowMantraPopup() {
    co_await HeroSent();
    const KsatriyaId hero = currentKsatriyaId;
    if (hero == KsatriyaId::NONE) co_return;
    const MantraId mantra = co_await AskForMantra(currentMantra);
    if (mantra == MantraId::NONE || (mantra == currentMantra && mantra == GetMantra(hero))) co_return;
    // Stored first, because EquipMantra sends the stored mantra. It also calls AskSoon, so that
    // isn't done here.
    SetMantra(hero, mantra);
    equipping = EquipMantra(hero);
    co_await equipping;
}

Task<void> DraftingController::ShowEquipmentPopup() {
    co_await HeroSent();
    const KsatriyaId hero = currentKsatriyaId;
    if (hero == KsatriyaId::NONE) co_return;
    const int index = co_await ChooseEquipmentBuild(hero);
    // A negative index means that nothing was chosen, and the stored build stays.
    if (index < 0) co_return;
    SetEquipmentBuildSelectedIndex(hero, index);
    OnEquipmentChosen(index);
}

}  // namespace Menu::Match

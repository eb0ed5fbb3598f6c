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

void DraftingController::Open(int newRoomId, const char* scene) {
    roomId = newRoomId;
    Forget(Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, scene));
}

void DraftingController::OnStarted() {
    MenuManager::OnStarted();
    ActionSlot::Bind(*this, yantraButton, &DraftingController::ShowYantraPopup);
    ActionSlot::Bind(*this, mantraButton, &DraftingController::ShowMantraPopup);
    ActionSlot::Bind(*this, equipmentButton, &DraftingController::ShowEquipmentPopup);
    heardAt = Engine::Clock::Real();
}

// ---- How things stand ----

namespace {

constexpr double Bearable = 10;  // seconds without an answer

const RoomModel::SingleSlotStatus* FindPlayer(const RoomModel::LobbyRefresh& status) {
    const auto isPlayers = [](const auto& slot) {
        return slot.user_id() == int(UserId()) && IsPlace(slot.slot_index());
    };
    const auto found = std::ranges::find_if(status.slots(), isPlayers);
    return found == status.slots().end() ? nullptr : &*found;
}

}  // namespace

Task<DraftingController::Status> DraftingController::Ask() { return GetDraftingStatus(roomId); }

void DraftingController::OnUpdate() {
    constexpr double Pause = 1;
    if (polling.IsBusy() || Engine::Clock::Real() <= nextUpdate) return;
    nextUpdate = Engine::Clock::Real() + Pause;
    polling.Run([this] { return UpdateDrafting(); });
}

Task<void> DraftingController::UpdateDrafting() {
    constexpr int LeastPause = 250;
    constexpr double Long = 25;  // seconds
    const Status status = co_await Ask();
    const bool hasBattle = status && !status->server_info().ip().empty();
    const Slot* const mine = status ? FindPlayer(*status) : nullptr;  // none before and after the draft
    if (hasBattle || mine) {
        heardAt = Engine::Clock::Real();
        hasOffered = false;
    }
    if (hasBattle) {
        BattleLoadingController::Load(roomId, GetDraftingStatus(roomId));
    } else if (mine) {
        if (playerIndex < 0) Enter(*status, mine->slot_index());
        Apply(*status);
    } else if (co_await IsRoomGone(roomId, int(UserId()))) {
        co_return co_await LeaveInvalidRoom(roomId);
    } else if (IsSilentFor(Long) && !std::exchange(hasOffered, true)) {
        BackOnRoot();
    }
    co_await Engine::RealTime(LeastPause);
}

void DraftingController::Enter(const RoomModel::LobbyRefresh& status, int place) {
    playerIndex = place;
    Begin(status);
    Forget(SendMount());
    Forget(JoinCommunication());
}

void DraftingController::BackOnRoot() {
    if (IsSilentFor(Bearable)) leaving.Run([this] { return OfferToLeave(); });
}

Task<void> DraftingController::OfferToLeave() {
    const std::string question = Client::LocalizedData::GetLocalizedValue("battledrafting_leave");
    const bool wantsToLeave = co_await AskConfirmation(question) == 1;
    // If the draft has gone on while the player was asked, he stays.
    if (wantsToLeave && IsSilentFor(Bearable)) co_await GoHomeFrom(roomId);
}

DraftingController::Changes DraftingController::Follow(const Slot& slot) {
    const int yantra = slot.yantra_page() - 1;
    const auto mantra = MantraId(slot.mantra_id());
    const Changes changes{yantra != currentYantra, mantra != currentMantra};
    currentYantra = yantra;
    currentMantra = mantra;
    if (changes.hasNewMantra && currentKsatriyaId != KsatriyaId::NONE) SetMantra(currentKsatriyaId, mantra);
    return changes;
}

Task<void> DraftingController::JoinCommunication() {
    const std::string name = co_await GetUserName();
    auto& voice = Client::VoiceCommunicator::Instance();
    voice.JoinRoomChannel(int(UserId()), name, roomId, 1 + TeamOf(playerIndex));
    textChat->JoinChannel(co_await voice.JoiningChannel);
}

// ---- The player's last choices, if he still owns them ----
// If the back end can't tell, the draft uses the standard one, and the stored choice is kept.

Task<void> DraftingController::SendMount() {
    const Answer isHis = co_await IsVahanaOwned(int(GetLastUsedVahana()));
    if (isHis == Answer::No) SetLastUsedVahana(VahanaSkinId::VHN000);
    co_await Select(roomId, isHis == Answer::Yes ? GetLastUsedVahana() : VahanaSkinId::VHN000);
}

Task<KsatriyaSkinId> DraftingController::FindSkin(KsatriyaId hero) {
    const Answer isHis = co_await IsKsatriyaSkinOwned(GetLastUsedSkin(hero));
    if (isHis == Answer::No) SetLastUsedSkin(hero, Client::GetBaseSkin(hero));
    co_return isHis == Answer::Yes ? GetLastUsedSkin(hero) : Client::GetBaseSkin(hero);
}

Task<int> DraftingController::FindYantraPage(KsatriyaId hero) {
    const auto pages = co_await GetYantraPages();
    const bool isHis = pages && GetLastUsedYantraPage(hero) < pages->size() - 1;  // the first one isn't a page
    if (pages && !isHis) SetLastUsedYantraPage(hero, 0);
    co_return isHis ? GetLastUsedYantraPage(hero) : 0;
}

// ---- Choosing ----

Task<void> DraftingController::SelectKsatriya(KsatriyaId hero) {
    const auto pick = picks.Next();
    sending = SendKsatriya(hero);
    const bool isPicked = co_await sending;
    AskSoon();
    if (!isPicked) co_return;
    auto mantra = MantraId::MAN001;
    if (hero != KsatriyaId::NONE) {
        const KsatriyaSkinId skin = co_await FindSkin(hero);
        const Answer isHis = co_await IsKsatriyaOwned(hero);
        const int page = co_await FindYantraPage(hero);
        // If the player has tapped another hero meanwhile, the things for this one aren't sent any more.
        if (isHis != Answer::No && pick.IsLatest()) co_await Select(roomId, skin);
        if (page != currentYantra && pick.IsLatest()) co_await SelectYantra(roomId, page + 1);
        if (GetMantra(hero) != MantraId::NONE) mantra = GetMantra(hero);
    }
    if (pick.IsLatest()) co_await Select(roomId, mantra);
    AskSoon();
}

Task<void> DraftingController::HeroSent() {
    if (sending.IsRunning()) co_await sending;
}

Task<void> DraftingController::SelectSkin(KsatriyaSkinId skin) {
    const KsatriyaId hero = currentKsatriyaId;
    if (!co_await Select(roomId, skin)) co_return;
    SetLastUsedSkin(hero, skin);
    AskSoon();
}

Task<void> DraftingController::ShowYantraPopup() {
    const KsatriyaId hero = currentKsatriyaId;
    if (hero == KsatriyaId::NONE) co_return;
    const auto [page, count] = co_await ChooseYantraPage(currentYantra);
    if (page < 0 || page == currentYantra) co_return;
    SetLastUsedYantraPage(hero, page);
    if (co_await SelectYantra(roomId, page + 1)) AskSoon();
}

Task<void> DraftingController::ShowMantraPopup() {
    if (currentKsatriyaId == KsatriyaId::NONE) co_return;
    const MantraId mantra = co_await AskForMantra(currentMantra);
    if (mantra == MantraId::NONE || mantra == currentMantra) co_return;
    if (co_await Select(roomId, mantra)) AskSoon();
}

Task<void> DraftingController::ShowEquipmentPopup() {
    const KsatriyaId hero = currentKsatriyaId;
    if (hero == KsatriyaId::NONE) co_return;
    const int index = co_await ChooseEquipmentBuild(hero);
    if (index < 0) co_return;
    SetEquipmentBuildSelectedIndex(hero, index);
    OnEquipmentChosen(index);
}

}  // namespace Menu::Match

/*
 * Runs the draft screen on which the player picks, customizes and locks a hero while he sees only
 * his own team. Apply hands each refresh from the server to the party views, the composition note
 * and the hero list, and the player's own slot also sets the buttons and, through
 * UpdatePlayerSelection, the model. Lock, Unlock and SelectTexture go the other way: they send a
 * request and then call AskSoon, and the buttons and the model follow from a later refresh.
 * OnStarted must come first, because it finds the pages that the other methods use.
 */
#include "menu/match/drafting/BlindPickDraftingController.h"

#include "client/session/Cell.h"
#include "client/session/Drafting.h"
#include "client/session/Heroes.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"
#include "menu/match/drafting/SkinCustomizationController.h"
#include "menu/widgets/heroes/KsatriyaCombo.h"
#include "menu/widgets/heroes/KsatriyaNameRole.h"
#include "menu/widgets/heroes/KsatriyaSkills.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Foundation::ActionSlot;

ENGINE_COMPONENT(PickDetails);
ENGINE_SHEET(PickDetails, "(nameRole combo) / skills");
ENGINE_COMPONENT(BlindPickDraftingController);
ENGINE_SHEET(
    BlindPickDraftingController,
    "(((litePartyButton'@battledrafting_lessofteam'+extendedPartyButton'@battledrafting_moreofteam' / "
    "partyMemberSelectionLite+partyMemberSelectionExtended) "
    "((_ timer:200 _) / (_ partyComposition _) / (ksatriyaDisplay+(_ #chooseText'@battledrafting_choose' _)):1 / "
    "ksatriyaDetails):1):1 / textChat:88):1 "
    "([ksatriyaList+customizationController]:1 / "
    "(equipmentButton'@battledrafting_items' mantraButton'@battledrafting_mantra' "
    "yantraButton'@battledrafting_runes') / "
    "(ksatriyaListButton'@battledrafting_heroes'+customizeButton'@battledrafting_customize' _ "
    "unlockButton'@battledrafting_unlock'+lockButton'@battledrafting_lock'!)):880");

// The base's Fields isn't called, so just these three parts are bound.
void PickDetails::Fields(Engine::FieldList& f) {
    f.Child<KsatriyaNameRole>("nameRole").Child<KsatriyaSkills>("skills").Child<KsatriyaCombo>("combo");
}

void BlindPickDraftingController::Fields(Engine::FieldList& f) {
    DraftingController::Fields(f);
    f("partyMemberSelectionLite", partyMemberSelectionLite)("partyComposition", partyComposition);
    f("partyMemberSelectionExtended", partyMemberSelectionExtended);
    f("ksatriyaDisplay", ksatriyaDisplay)("ksatriyaDetails", ksatriyaDetails)("chooseText", chooseText);
    f("ksatriyaList", ksatriyaList)("customizationController", customizationController);
    f("unlockButton", unlockButton)("customizeButton", customizeButton)("ksatriyaListButton", ksatriyaListButton);
    f("equipmentButton", equipmentButton);
    f("extendedPartyButton", extendedPartyButton)("litePartyButton", litePartyButton);
}

void BlindPickDraftingController::OnStarted() {
    ActionSlot::Bind(*this, lockButton, &BlindPickDraftingController::Lock);
    ActionSlot::Bind(*this, unlockButton, &BlindPickDraftingController::Unlock);
    customizeButton->ButtonUp.Add(this, &BlindPickDraftingController::ShowCustomization);
    ksatriyaListButton->ButtonUp.Add(this, &BlindPickDraftingController::ShowKsatriyaList);
    extendedPartyButton->ButtonUp.Add(this, &BlindPickDraftingController::ShowExtendedParty);
    litePartyButton->ButtonUp.Add(this, &BlindPickDraftingController::ShowLiteParty);

    skinCustomization = FindBelow<ISkinCustomizationController>(true);
    preparation = FindBelow<IPreparationController>(true);
    skinCustomization->SkinSelected.Add(this, [this](KsatriyaSkinId skin) { Forget(SelectSkin(skin)); });
    skinCustomization->TextureSelected.Add(this, [this](int id) { Forget(SelectTexture(id)); });

    ksatriyaDisplay->Show(KsatriyaId::NONE);
    ksatriyaDetails->GetObject().SetActive(false);
    // Stands for an empty slot with time left: the lock button is visible but takes no input for
    // want of a hero. With 0 instead of 1 the unlock button would appear in its place.
    ChangeButtonsState({}, 1);
    ShowKsatriyaList();
    ShowLiteParty();
    // Comes last, so that the base starts on a screen whose pages are found and whose handlers are
    // bound.
    DraftingController::OnStarted();
}

void BlindPickDraftingController::OnDestroyed() {
    // The reference can be empty by now, hence the test.
    if (ksatriyaDisplay) ksatriyaDisplay->Close();
    DraftingController::OnDestroyed();
}

// ---- What the server tells ----

void BlindPickDraftingController::Begin(const RoomModel::LobbyRefresh& status) {
    // Only this implementation takes a game mode; if the page found is another one, the cast gives
    // null and the step is skipped.
    if (auto* skins = Engine::As<SkinCustomizationController>(skinCustomization.Get())) {
        skins->SetGameMode(status.game_mode());
    }
    Forget(ksatriyaList->Initialize(status.game_mode()));
    // In the training battle the player has one hero, and can't give his team another.
    if (status.game_mode() == int(Game::ServerGameMode::TUTORIAL002)) partyComposition->GetObject().SetActive(false);
    partyMemberSelectionLite->SetTeam(playerIndex);
    partyMemberSelectionExtended->SetTeam(playerIndex);
}

void BlindPickDraftingController::Apply(const RoomModel::LobbyRefresh& status) {
    for (const Slot& slot : status.slots()) {
        // Slots of the other team are dropped here, so nothing below ever shows their heroes.
        if (!IsPlace(slot.slot_index()) || !AreOneTeam(slot.slot_index(), playerIndex) || IsOutdated(slot)) continue;
        const int place = InTeam(slot.slot_index());
        const auto hero = KsatriyaId(slot.ksatriya_id());
        partyMemberSelectionLite->SetPartyMemberData(place, slot);
        partyMemberSelectionExtended->SetPartyMemberData(place, slot);
        partyComposition->KsatriyaChanged(place, hero);
        ksatriyaList->UpdateUsedKsatriya(place, slot.user_id(), hero);
        // Teammates stop here. The lock of the list, the buttons and the model follow the player's
        // own slot alone.
        if (slot.slot_index() != playerIndex) continue;
        ksatriyaList->UpdateLockState(slot.lock_state() != 1);
        ChangeButtonsState(slot, status.time_left());
        Forget(UpdatePlayerSelection(slot));
    }
    timer->SetTime(static_cast<float>(status.time_left()));
}

// Takes the slot by value, because the task can still be waiting when the refresh it came from is
// gone. Follow tells what is new in the slot, so that the equipment, the yantra and the mantra are
// shown again only after a change.
Task<void> BlindPickDraftingController::UpdatePlayerSelection(Slot slot) {
    const auto hero = KsatriyaId(slot.ksatriya_id());
    const Changes changes = Follow(slot);
    if (changes.hasNewKsatriya) {
        const bool hasBuild = hero != KsatriyaId::NONE;
        // Without a hero there is no saved build to look up, so the index is -1.
        preparation->ShowEquipment(hero,
                                   hasBuild ? Client::PersistentLocalData::GetEquipmentBuildSelectedIndex(hero) : -1);
    }
    if (changes.hasNewYantra) preparation->ShowYantra(currentYantra);
    if (changes.hasNewMantra) preparation->ShowMantra(currentMantra);

    const auto chosen = KsatriyaSkinId(slot.ksatriya_skin_id());
    // A hero for whom no skin was chosen appears in his base skin.
    const KsatriyaSkinId skin = chosen == KsatriyaSkinId::NONE ? Client::GetBaseSkin(hero) : chosen;
    // Stored before the wait below, so ShowCustomization and SelectTexture already work with the
    // new skin while its data loads.
    const bool isOther = std::exchange(displayedSkin, skin) != skin;
    // The flag is used up by each call. An unchanged skin ends the work here, unless one of its
    // parts was changed since the last call.
    if (!std::exchange(textureChanged, false) && !isOther) co_return;
    const auto display = displays.Next();
    const auto record = co_await GetKsatriyaSkinData(skin);
    // Another skin may have been asked for during the wait; the older answer must not replace the
    // newer model.
    if (!display.IsLatest()) co_return;
    // Here slot is the index of a part and hides the player's slot outside. A missing record or
    // part gives 0.
    const auto partOf = [&record](int slot) {
        const int* const part = record ? Engine::AtOrNone(record->parts(), slot) : nullptr;
        return part ? *part : 0;
    };
    ksatriyaDisplay->Show(skin, partOf(0), partOf(1), partOf(2));
    customizationController->UpdateSkinSelected(skin);
    ksatriyaDetails->GetObject().SetActive(skin != KsatriyaSkinId::NONE);
    chooseText->GetObject().SetActive(skin == KsatriyaSkinId::NONE);
    ksatriyaDetails->Show(skin);
}

// Exactly one of the two buttons is visible: lock while there is time and the hero isn't locked,
// unlock in all other cases. When the time is up, unlock is therefore visible but takes no input.
void BlindPickDraftingController::ChangeButtonsState(const Slot& slot, int timeLeft) {
    const bool hasHero = slot.ksatriya_id() > 0, isLocked = slot.lock_state() == 1, hasTime = timeLeft > 0;
    lockButton->SetTakesInput(hasHero && hasTime && !isLocked && MayLock());
    lockButton->GetObject().SetActive(!isLocked && hasTime);
    unlockButton->SetTakesInput(isLocked && hasTime);
    unlockButton->GetObject().SetActive(isLocked || !hasTime);
    customizeButton->SetTakesInput(hasHero);
}

// ---- What the player does ----

Task<bool> BlindPickDraftingController::SendKsatriya(KsatriyaId hero) {
    const auto reply = co_await Select(GetRoomId(), hero);
    // No reply counts as a failure, just like a code above 1.
    co_return reply && reply->response_code() <= 1;
}

Task<void> BlindPickDraftingController::Lock() {
    // The choice of hero must have reached the server before the lock is sent; if that failed,
    // nothing is locked.
    if (!co_await HeroSent()) co_return;
    // The full name is needed, because this class has a Lock of its own that hides the other.
    const auto reply = co_await Client::SessionData::Lock(GetRoomId());
    AskSoon();
    // The customization opens only if the lock was accepted, while AskSoon runs in either case.
    if (reply && reply->response_code() <= 1) ShowCustomization();
}

Task<void> BlindPickDraftingController::Unlock() {
    // The reply isn't looked at: the buttons change back only when a refresh shows the slot
    // unlocked.
    co_await Client::SessionData::Unlock(GetRoomId());
    AskSoon();
}

Task<void> BlindPickDraftingController::SelectTexture(int id) {
    // The slot's skin id stays the same when a part changes, so without the flag
    // UpdatePlayerSelection would leave the old model standing.
    if (co_await SetSkinPart(displayedSkin, id)) textureChanged = true;
    AskSoon();
}

// ---- What is shown beside the model ----

void BlindPickDraftingController::ShowKsatriyaList() {
    customizationController->Hide();
    ksatriyaList->Show();
    ShowPreparationButtons(false);
}

void BlindPickDraftingController::ShowCustomization() {
    ksatriyaList->Hide();
    // Opens on the skin last taken from the player's slot. The customize button takes no input
    // without a hero, so there is one when it leads here.
    customizationController->Show(displayedSkin);
    ShowPreparationButtons(true);
}

// Beside the customization all four buttons are visible and customizeButton is hidden; beside the
// hero list it is the reverse.
void BlindPickDraftingController::ShowPreparationButtons(bool on) {
    for (const auto& button : {ksatriyaListButton, equipmentButton, mantraButton, yantraButton}) {
        button->GetObject().SetActive(on);
    }
    customizeButton->GetObject().SetActive(!on);
}

// Each view shows only the button that leads to the other, so both pairs must be switched
// together.
void BlindPickDraftingController::ShowLiteParty() {
    partyMemberSelectionExtended->Hide();
    partyMemberSelectionLite->Show();
    litePartyButton->Hide();
    extendedPartyButton->Show();
}

void BlindPickDraftingController::ShowExtendedParty() {
    partyMemberSelectionLite->Hide();
    partyMemberSelectionExtended->Show();
    extendedPartyButton->Hide();
    litePartyButton->Show();
}

}  // namespace Menu::Match

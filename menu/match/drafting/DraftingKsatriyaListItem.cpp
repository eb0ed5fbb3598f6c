/*
 * Shows one hero of the list and passes on a tap only if he may be chosen at that moment. Owner
 * state and taker change the look at once through ShowState. The phase and the active flag are
 * merely stored and count when the player taps.
 */
#include "menu/match/drafting/DraftingKsatriyaListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPictures.h"

namespace Menu::Match {

using Game::KsatriyaId;

ENGINE_COMPONENT(DraftingKsatriyaListItem);
ENGINE_SHEET(DraftingKsatriyaListItem, "156x176 ksatriyaImage+bannedIcon+((_ ownedImage:40) / _) / ksatriyaName");

void DraftingKsatriyaListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("ksatriyaImage", ksatriyaImage)("ksatriyaName", ksatriyaName)("bannedIcon", bannedIcon)("ownedImage", ownedImage);
    f.Optional("ksatriyaNone", ksatriyaNone).Optional("freeBanner", freeBanner).Optional("trialBanner", trialBanner);
}

// Supplies the pictures that Fields lists as optional, and gives the ban sign its cross.
void DraftingKsatriyaListItem::CompletePlainly() {
    ksatriyaNone = Engine::FindIcon("remove");
    freeBanner = Client::ClientResourceManager::LoadSprite("asset/ui/drafting", "hero.free");
    trialBanner = Client::ClientResourceManager::LoadSprite("asset/ui/drafting", "hero.trial");
    auto& cross = bannedIcon->Add<Engine::Image>();
    cross.SetSprite(Engine::FindIcon("close"));
    cross.SetColor(Engine::Palette::Bad);
}

void DraftingKsatriyaListItem::OnCreated() {
    Tapped.Add(this, [this] {
        if (CanBeChosen()) KsatriyaSelected.Raise(currentKsatriyaId);
    });
}

// A hero taken by someone else or banned is never available. One whom the player doesn't own can
// be chosen only in a ban phase; the others in each phase but the strategy phase. The player's own
// pick can be tapped again.
bool DraftingKsatriyaListItem::CanBeChosen() const {
    if (!active || taker == KsatriyaTaker::Other || ownedState == KsatriyaState::Banned) return false;
    return ownedState == KsatriyaState::NotOwned ? phase.IsBan() : !phase.IsStrategy();
}

void DraftingKsatriyaListItem::SetData(KsatriyaId id) {
    currentKsatriyaId = id;
    // The entry without a hero gets its own icon and text, but is tapped like the others and then
    // raises NONE.
    const bool isHero = id != KsatriyaId::NONE;
    ksatriyaImage->SetSprite(isHero ? Client::ClientResourceManager::LoadKsatriyaSprite(id) : ksatriyaNone);
    ksatriyaName->SetText(isHero ? Client::LocalizedData::GetKsatriyaString(id, Client::LocalizedParameter::Name)
                                 : Client::LocalizedData::GetLocalizedValue("battledrafting_nohero"));
}

void DraftingKsatriyaListItem::SetOwnedState(KsatriyaState state) {
    ownedState = state;
    ShowState();
}

void DraftingKsatriyaListItem::SetSelection(KsatriyaTaker newTaker) {
    taker = newTaker;
    ShowState();
}

void DraftingKsatriyaListItem::ShowState() {
    // Relies on the order of KsatriyaState: NotOwned and Banned come last, so both are dimmed. A
    // new state has to be placed with this in mind.
    const bool isOut = ownedState >= KsatriyaState::NotOwned || taker == KsatriyaTaker::Other;
    ksatriyaImage->SetColor(isOut ? Taken : Free);
    const bool isFree = ownedState == KsatriyaState::Free, isTrial = ownedState == KsatriyaState::Trial;
    // For other states the old sprite stays, as the image is hidden below.
    if (isFree || isTrial) ownedImage->SetSprite(isFree ? freeBanner : trialBanner);
    ownedImage->GetObject().SetActive(isFree || isTrial);
    bannedIcon->SetActive(ownedState == KsatriyaState::Banned);
}

}  // namespace Menu::Match

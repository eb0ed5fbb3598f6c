/*
 * Fills a list entry with a skin's picture, name and type at once, and adds a banner later, when
 * the account data has arrived. A tap raises `SkinSelected` with the skin set last. Which skin is
 * worn is set separately through `SetEquipped`, so it can change without loading anything again.
 */
#include "menu/match/drafting/DraftingSkinListItem.h"

#include "client/ClientResourceManager.h"
#include "client/session/Heroes.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using Game::KsatriyaSkinId;
namespace Pictures = Client::ClientResourceManager;

ENGINE_COMPONENT(DraftingSkinListItem);
ENGINE_SHEET(DraftingSkinListItem,
             "196x250 ksatriyaSkinIcon:150+((skinTypeIcon:40 _ ownageStatusBanner:40) / _) / skinName / "
             "equippedIndicator'@battledrafting_worn'");

void DraftingSkinListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("skinName", skinName)("ksatriyaSkinIcon", ksatriyaSkinIcon)("skinTypeIcon", skinTypeIcon);
    f("ownageStatusBanner", ownageStatusBanner)("selectedIndicator", selectedIndicator);
    f("equippedIndicator", equippedIndicator);
    f.Optional("trialSprite", trialSprite).Optional("rentalSprite", rentalSprite);
}

void DraftingSkinListItem::CompletePlainly() {
    trialSprite = Pictures::LoadSprite("asset/ui/drafting", "hero.trial");
    rentalSprite = Pictures::LoadSprite("asset/ui/drafting", "skin.rental");
}

void DraftingSkinListItem::OnCreated() {
    Tapped.Add(this, [this] { SkinSelected.Raise(ksatriyaSkinId); });
}

void DraftingSkinListItem::SetData(KsatriyaSkinId skin) {
    // Stores the new skin and compares the old one in one step; the same skin again loads and asks
    // nothing.
    if (std::exchange(ksatriyaSkinId, skin) == skin) return;
    ksatriyaSkinIcon->SetSprite(Pictures::LoadKsatriyaSprite(skin));
    skinName->SetText(Client::LocalizedData::GetKsatriyaSkinString(skin, Client::LocalizedParameter::Name));
    const Game::KsatriyaSkinType type = Game::SkinData::GetSkinType(skin);
    skinTypeIcon->SetSprite(Pictures::LoadKsatriyaSkinTypeSprite(type));
    skinTypeIcon->GetObject().SetActive(type != Game::KsatriyaSkinType::NONE);
    Forget(ShowOwnership(skin));
}

Engine::Task<void> DraftingSkinListItem::ShowOwnership(KsatriyaSkinId skin) {
    // Numbered before the wait: if `SetData` brings another skin meanwhile, the late answer for
    // the old one is dropped below.
    const auto request = requests.Next();
    // Hidden first, so the previous skin's banner doesn't stay during the wait or after an early
    // return.
    ownageStatusBanner->GetObject().SetActive(false);
    const auto owned = co_await Client::SessionData::GetKsatriyaSkinData(skin);
    // No data or a duration of 0 or less means no banner.
    if (!owned || owned->duration() <= 0 || !request.IsLatest()) co_return;
    const bool isRented = GetOwnage(owned) == Client::SessionData::SkinOwnage::Rental;
    ownageStatusBanner->SetSprite(isRented ? rentalSprite : trialSprite);
    ownageStatusBanner->GetObject().SetActive(true);
}

void DraftingSkinListItem::SetEquipped(bool isEquipped) {
    selectedIndicator->SetActive(isEquipped);
    equippedIndicator->SetActive(isEquipped);
}

}  // namespace Menu::Match

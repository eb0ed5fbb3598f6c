/*
 * Fills the card of a skin and decides which of its buttons, notes and signs can be seen.
 * `SetData` comes first and sets the skin, `SetOwned` then derives everything that depends on
 * possession, and `SetEquipped` comes last, because `SetOwned` resets it. Where the skin isn't
 * owned for good, `SetOwned` starts a reading that runs `FindOffer`, which asks for fragments and
 * then for the shop's goods. The answers end in `ShowOffer`. The numbered requests in `offers`
 * keep a late answer from appearing on a card that has since changed.
 */
#include "menu/heroes/KsatriyaSkinListItem.h"

#include "client/ClientResourceManager.h"
#include "client/session/Fragments.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"
#include "menu/heroes/HeroPurchases.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Game::KsatriyaSkinId;

ENGINE_COMPONENT(KsatriyaSkinListItem);
ENGINE_SHEET(KsatriyaSkinListItem,
             "242x404 ksatriyaSkinIcon:130 / skinName / durationText / _ / "
             "equipButton'@ksatriya_equip'+equippedText'@ksatriya_equipped' / "
             "buyButton'@ksatriya_buy'+exchangeButton'@common_exchange'+limitedText'@ksatriya_limited'+"
             "ksatriyaNotOwnedText'@ksatriya_heronotowned'");

void KsatriyaSkinListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("skinName", skinName)("durationText", durationText)("selectedIndicator", selectedIndicator);
    f("equippedIndicator", equippedIndicator)("equippedText", equippedText)("limitedText", limitedText);
    f("ksatriyaNotOwnedText", ksatriyaNotOwnedText)("equipButton", equipButton)("buyButton", buyButton);
    f("exchangeButton", exchangeButton)("ksatriyaSkinIcon", ksatriyaSkinIcon)("skinTypeSprite", skinTypeSprite);
    // A template may lack these. `SetOwned` therefore tests `glowOverlay` and `ownageStatusBanner`
    // before it uses them.
    f.Optional("ownageStatusBanner", ownageStatusBanner).Optional("glowOverlay", glowOverlay);
    f.Optional("ownedSprite", ownedSprite).Optional("notOwnedSprite", notOwnedSprite);
    f.Optional("trialSprite", trialSprite).Optional("rentalSprite", rentalSprite);
    f.Optional("noSkinSprite", noSkinSprite);
}

/// Adds signs in the upper corners: for the kind of the skin, and that the hero wears it.
void KsatriyaSkinListItem::CompletePlainly() {
    constexpr float Side = 48, Margin = 12;
    // `side` is 0 for the left corner and 1 for the right. Anchor and pivot lie in the same
    // corner, so the offset is the gap to the edges: 12 to the right or -12 to the left, and 12
    // down.
    const auto place = [](SceneObject& object, float side) {
        RectTransform& rect = *object.GetRect();
        rect.SetAnchors({side, 1}, {side, 1});
        rect.SetPivot({side, 1});
        rect.SetSizeDelta({Side, Side});
        rect.SetAnchoredPosition({side == 0 ? Margin : -Margin, -Margin});
    };
    place(skinTypeSprite->GetObject(), 0);
    place(*equippedIndicator, 1);
    auto& check = equippedIndicator->Add<Image>();
    check.SetSprite(FindIcon("check"));
    check.SetColor(Palette::Good);
    check.SetTakesTouches(false);
}

// The handlers read `skin` when they are called, so a card that gets another skin raises its
// events for the new one without being connected again.
void KsatriyaSkinListItem::OnCreated() {
    Tapped.Add(this, [this] { SkinPressed.Raise(skin); });
    equipButton->ButtonUp.Add(this, [this] { EquipPressed.Raise(skin); });
    buyButton->ButtonUp.Add(this, [this] { BuyPressed.Raise(skin); });
    exchangeButton->ButtonUp.Add(this, [this] { ExchangePressed.Raise(skin); });
}

void KsatriyaSkinListItem::SetData(KsatriyaSkinId newSkin) {
    using namespace Client;
    // Another skin must not show the offer of the one before while its own is still being looked
    // up. The same skin keeps its offer.
    if (std::exchange(skin, newSkin) != newSkin) ShowOffer(Offer::None);
    const bool isThere = skin != KsatriyaSkinId::NONE;
    ksatriyaSkinIcon->SetSprite(isThere ? ClientResourceManager::LoadKsatriyaSprite(skin) : noSkinSprite);
    skinName->SetText(isThere ? LocalizedData::GetKsatriyaSkinString(skin, LocalizedParameter::Name) : "");
    // A card without a skin stays in place with an empty name, but can't be tapped.
    Get<Image>()->SetTakesTouches(isThere);
    const Game::KsatriyaSkinType type = Game::SkinData::GetSkinType(skin);
    skinTypeSprite->SetSprite(ClientResourceManager::LoadKsatriyaSkinTypeSprite(type));
    skinTypeSprite->GetObject().SetActive(type != Game::KsatriyaSkinType::NONE);
}

// The two flags are set first because `SetEquipped` reads them. A caller who knows that the skin
// is worn has to call `SetEquipped(true)` afterwards.
void KsatriyaSkinListItem::SetOwned(bool newIsKsatriyaOwned, SkinOwnage ownage, int duration,
                                    const CancelToken& showing) {
    isKsatriyaOwned = newIsKsatriyaOwned;
    isSkinOwned = ownage != SkinOwnage::None;
    const bool isPermanent = ownage == SkinOwnage::Permanent, isTrial = ownage == SkinOwnage::Trial;
    if (glowOverlay) glowOverlay->SetSprite(isSkinOwned ? ownedSprite : notOwnedSprite);
    ksatriyaNotOwnedText->SetActive(!isKsatriyaOwned);
    SetEquipped(false);

    // Lent means on trial or rented. A skin on loan for a hero whom the player doesn't own shows
    // neither banner nor time.
    const bool isLent = isKsatriyaOwned && isSkinOwned && !isPermanent;
    if (ownageStatusBanner) {
        ownageStatusBanner->SetSprite(isTrial ? trialSprite : rentalSprite);
        ownageStatusBanner->GetObject().SetActive(isLent);
    }
    durationText->GetObject().SetActive(isLent);
    loan.Stop();
    if (isLent) {
        const char* word = isTrial ? "ksatriya_trial" : "ksatriya_rental";
        // The banner already tells trial from rental. Only without it does the word go with the
        // time.
        loan.Start(durationText, duration, ownageStatusBanner ? "" : word);
    }
    // Ends what was begun for the former state before the new one is judged; otherwise an older
    // answer could bring back a button.
    offers.Drop();
    reading.Stop();
    // A lent skin can still be bought or exchanged, so only permanent ownership ends the search.
    // Without the hero there is no offer at all.
    if (isKsatriyaOwned && !isPermanent && skin != KsatriyaSkinId::NONE) {
        reading.Begin(showing, [this] { return FindOffer(); });
    } else {
        ShowOffer(Offer::None);
    }
}

// Enough fragments win over the shop: then the goods aren't even asked for. Returns false as long
// as an answer is unknown.
Task<bool> KsatriyaSkinListItem::FindOffer() {
    const auto request = offers.Next();
    const auto fragments = co_await GetKsatriyaSkinFragmentInventory(int(skin));
    if (!request.IsLatest() || fragments.IsUnknown()) co_return false;
    if (fragments && fragments->qty() >= FragmentsForExchange) {
        ShowOffer(Offer::Exchange);
        co_return true;
    }
    const auto goods = co_await GetShopItemData(int(skin), Client::ItemType::Skin);
    // Goods found give `Buy`, a certain absence gives `Limited`, and an unknown answer gives
    // `None`, so that a failed reading doesn't pass for a limited skin.
    if (request.IsLatest()) ShowOffer(goods ? Offer::Buy : goods.IsUnknown() ? Offer::None : Offer::Limited);
    co_return !goods.IsUnknown();
}

// At most one of the three is visible, which lets them share a place in the sheet. `None` hides
// them all.
void KsatriyaSkinListItem::ShowOffer(Offer offer) {
    buyButton->GetObject().SetActive(offer == Offer::Buy);
    exchangeButton->GetObject().SetActive(offer == Offer::Exchange);
    limitedText->SetActive(offer == Offer::Limited);
}

// Shows either the button or the two signs of wearing, and none of them unless both hero and skin
// are owned.
void KsatriyaSkinListItem::SetEquipped(bool isEquipped) {
    const bool canWear = isKsatriyaOwned && isSkinOwned;
    equippedIndicator->SetActive(canWear && isEquipped);
    equippedText->SetActive(canWear && isEquipped);
    equipButton->GetObject().SetActive(canWear && !isEquipped);
}

}  // namespace Menu::Heroes

/*
 * Decides what the buy button sells, and sells it. The three Changed methods check the hero, skin
 * or part that the player looks at and record the result in currentBuyable, which PurchaseItem
 * reads to choose what to buy. A hero for sale keeps skins from being offered, and a hero or skin
 * for sale keeps parts from being offered, so the hero should be reported first, then the skin,
 * then its parts. Hero and skin checks share one counter, so that only the latest may set the
 * button.
 */
#include "menu/heroes/TransactionManager.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Heroes.h"
#include "client/session/Login.h"
#include "client/session/Shop.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "game/ids/SkinNumbers.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::ItemType;

ENGINE_COMPONENT(TransactionManager);
ENGINE_SHEET(TransactionManager, "buyButton!");

namespace {
constexpr const char* ShopSource = Client::DataCollection::ItemShop;
}  // namespace

void TransactionManager::OnCreated() {
    Foundation::ActionSlot::Bind(*this, buyButton, &TransactionManager::PurchaseItem);
    // The button takes no input until a check has found something to sell.
    SetBuyable(KsatriyaItemType::NONE);
}

// ---- What the player looks at ----

void TransactionManager::SetBuyable(KsatriyaItemType type) {
    currentBuyable = type;
    buyButton->SetTakesInput(type != KsatriyaItemType::NONE);
}

Task<void> TransactionManager::KsatriyaChanged(KsatriyaId newKsatriya) {
    const auto look = looks.Next();
    skinParts = {};
    ksatriya = newKsatriya;
    const bool isBuyable = co_await CheckKsatriyaBuyable(newKsatriya);
    if (look.IsLatest()) SetBuyable(isBuyable ? KsatriyaItemType::Ksatriya : KsatriyaItemType::NONE);
}

Task<void> TransactionManager::SkinChanged(KsatriyaSkinId newSkin) {
    // Left before a number is taken from looks, so the hero's offer isn't disturbed.
    if (currentBuyable == KsatriyaItemType::Ksatriya) co_return;
    const auto look = looks.Next();
    skinParts = {};
    skin = newSkin;
    // The former offer is withdrawn during the wait, so a press can't buy the new skin before it
    // is checked.
    SetBuyable(KsatriyaItemType::NONE);
    const bool isBuyable = co_await CheckKsatriyaSkinBuyable(newSkin);
    if (look.IsLatest()) SetBuyable(isBuyable ? KsatriyaItemType::Skin : KsatriyaItemType::NONE);
}

Task<void> TransactionManager::SkinPartChanged(int skinPart) {
    const auto isOther = [this] {
        return currentBuyable == KsatriyaItemType::Ksatriya || currentBuyable == KsatriyaItemType::Skin;
    };
    const int slot = Game::SlotOf(skinPart);
    // The slot is checked here because it is used as an index below.
    if (isOther() || slot < 0 || slot >= int(skinParts.size())) co_return;
    const bool isBuyable = co_await CheckSkinPartBuyable(skinPart);
    // Asked again, since a hero or skin may have come up for sale during the wait, and it goes
    // before a part.
    if (isOther()) co_return;
    // Each slot holds the part to buy, or 0 for none. Trying on an owned part thus takes the
    // slot's former choice out of the purchase, and when the last slot becomes 0 the button is
    // switched off.
    skinParts[std::size_t(slot)] = isBuyable ? skinPart : 0;
    SetBuyable(skinParts == SkinParts{} ? KsatriyaItemType::NONE : KsatriyaItemType::SkinPart);
}

// ---- What can be bought ----

namespace {

/// Things that aren't released are only offered to testers if they are under test.
Task<bool> IsOffered(int id, ItemType type, Task<Answer> released, Task<Answer> tested) {
    auto tester = GetTesterStatus();
    const bool isReleased = co_await released == Answer::Yes;
    if (!isReleased && co_await tester && co_await tested != Answer::Yes) co_return false;
    co_return bool(co_await GetShopItemData(id, type));
}

}  // namespace

Task<bool> TransactionManager::CheckKsatriyaBuyable(KsatriyaId id) {
    if (!co_await IsOffered(int(id), ItemType::Ksatriya, IsKsatriyaReleased(id), IsKsatriyaTested(id))) co_return false;
    // Only a clear No counts: if ownership can't be told, nothing is sold, rather than the same
    // hero twice.
    co_return co_await IsKsatriyaOwned(id) == Answer::No;
}

Task<bool> TransactionManager::CheckKsatriyaSkinBuyable(KsatriyaSkinId id) {
    // Skins whose number ends in 0 are not for sale: 3000 % 10 is 0, while 3001 % 10 is 1.
    if (int(id) % 10 == 0) co_return false;
    auto tester = GetTesterStatus();
    // Testers may buy an unreleased skin; unlike for heroes and parts, it isn't asked whether that
    // skin is under test.
    if (co_await IsKsatriyaSkinReleased(id) != Answer::Yes && !co_await tester) co_return false;
    if (!co_await GetShopItemData(int(id), ItemType::Skin)) co_return false;
    co_return co_await IsKsatriyaSkinOwned(id) == Answer::No;
}

Task<bool> TransactionManager::CheckSkinPartBuyable(int id) {
    if (Game::SlotOf(id) < 0) co_return false;
    if (!co_await IsOffered(id, ItemType::SkinPart, IsSkinPartReleased(id), IsSkinPartTested(id))) co_return false;
    co_return co_await IsSkinPartOwned(id) == Answer::No;
}

// ---- Buying ----

namespace {

// True only if a deal was agreed on and the purchase then went through. The callback tells AskDeal
// whether the player still looks at the item.
Task<bool> Buy(ItemType type, int id, std::function<bool()> isLookedAt) {
    const auto deal = co_await AskDeal(type, id, std::move(isLookedAt));
    if (!deal) co_return false;
    co_return bool(co_await Purchase(*deal, ShopSource));
}

}  // namespace

Task<void> TransactionManager::PurchaseItem() {
    // Copied before the first wait: the fields follow what the player looks at, while the purchase
    // must stay with what was pressed.
    const KsatriyaId hero = ksatriya;
    const KsatriyaSkinId look = skin;
    // The callbacks test this before they read a field, as the component may be gone by then.
    const Ref self(this);
    switch (currentBuyable) {
        case KsatriyaItemType::Ksatriya:
            if (!co_await Buy(ItemType::Ksatriya, int(hero), [self, hero] { return self && self->ksatriya == hero; })) {
                co_return;
            }
            OnBoughtItem();
            co_await ShowNewKsatriya(hero, ShopSource);
            break;
        case KsatriyaItemType::Skin:
            if (!co_await Buy(ItemType::Skin, int(look), [self, look] { return self && self->skin == look; }))
                co_return;
            // The new skin becomes the one last used for its own hero, who is derived from the
            // skin and not from the ksatriya field.
            Client::PersistentLocalData::SetLastUsedSkin(HeroOf(look), look);
            OnBoughtItem();
            co_await ShowNewSkin(look, ShopSource);
            break;
        case KsatriyaItemType::SkinPart:
            co_await PurchaseSkinPart();
            break;
        default:
            break;
    }
}

Task<void> TransactionManager::PurchaseSkinPart() {
    const SkinParts wanted = skinParts;
    // Empty slots are 0, so the largest entry is a real part: {0, 300202} gives 300202. At least
    // one exists, as SkinPart is only set when some slot is filled.
    const auto wearer = Game::SkinOf(std::ranges::max(wanted));
    if (!co_await AskForParts()) co_return;
    // What was bought is struck out of skinParts. If of 300101 and 300202 only the first goes
    // through, 300202 remains, so the method ends below without a celebration and the rest stays
    // for sale.
    for (const int part : co_await PurchaseParts(wearer, wanted, ShopSource)) std::ranges::replace(skinParts, part, 0);
    if (skinParts != SkinParts{}) co_return;
    OnBoughtItem();
    // Uses the copy, as OnBoughtItem has emptied the field.
    co_await ShowNewSkinParts(wearer, wanted);
}

// With NONE, a further press reaches the default case of PurchaseItem and buys nothing, until
// another look brings a new offer.
void TransactionManager::OnBoughtItem() {
    currentBuyable = KsatriyaItemType::NONE;
    ksatriya = KsatriyaId::NONE;
    skin = KsatriyaSkinId::NONE;
    skinParts = {};
}

}  // namespace Menu::Heroes

/*
 * Shows a hero's skins as cards, and below them the parts of the selected skin with the looks to
 * choose from. `Show` starts a read that fills the cards first and the parts second. A tap on a
 * part opens its list of looks; a tap on a look goes through `ReceiveTextureChange`, which saves
 * it if it is owned, displays it and has the price worked out again. `worn` holds the skin whose
 * parts are on display and what can be bought for it. Since nearly every step waits for answers,
 * numbered requests decide whether a result may still be shown.
 */
#include "menu/heroes/CustomizationController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Fragments.h"
#include "client/session/Login.h"
#include "client/session/Shop.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/NearestInt.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::ItemType, Client::PersistentLocalData::GetLastUsedSkin, Client::PersistentLocalData::SetLastUsedSkin;

ENGINE_COMPONENT(HideSkinPartList);
ENGINE_COMPONENT(CustomizationController);
ENGINE_SHEET(CustomizationController,
             "skinList:404 / [(skinParts0 skinParts1 skinParts2) / textureParent / "
             "skinNotOwnedText'@ksatriya_partsnotowned'] / (resetButton'@ksatriya_reset' _ totalPrice "
             "buyButton'@ksatriya_buy'!) / _");

namespace {

constexpr const char* SkinSource = Client::DataCollection::KsatriyaDetailPurchase;

/// The first look of each part belongs to everybody.
bool IsFirst(int texture) { return texture % 10 == 0; }

template <class T>
void AddMissing(std::vector<T>& to, const std::vector<T>& more) {
    for (const T& each : more) {
        // The count runs over the growing list, so repeats within `more` are dropped too: {3, 5}
        // and {5, 8, 8} give {3, 5, 8}.
        if (std::ranges::count(to, each) == 0) to.push_back(each);
    }
}

}  // namespace

void CustomizationController::Fields(FieldList& f) {
    KsatriyaSubPanel::Fields(f);
    f("skinList", skinList).Template("skinPrefab", skinPrefab)("loadingIndicator", loadingIndicator);
    f("skinParts", skinParts, 3)("resetButton", resetButton)("buyButton", buyButton);
    f.Template("texturePrefab", texturePrefab)("textureParent", textureParent);
    f("skinNotOwnedText", skinNotOwnedText)("totalPrice", totalPrice);
}

void CustomizationController::CompletePlainly() {
    constexpr float Gap = 12;
    skinList->SetHorizontal(true);
    skinList->SetVertical(false);
    skinList->GetContent()->GetObject().Add<HorizontalLayout>().SetSpacing(Gap);
    // Behind all else on the page.
    SceneObject& catcher = SceneObject::Create("catcher", &GetObject());
    catcher.SetFirstSibling();
    catcher.GetRect()->Stretch();
    // The image can't be seen; it is there to receive the touches that `HideSkinPartList` turns
    // into `OnPartDeselected`.
    catcher.Add<Image>().SetAlpha(0);
    catcher.Add<HideSkinPartList>();
}

void CustomizationController::OnAwake() {
    skinButtons.SetUp(skinPrefab, &skinList->GetContent()->GetObject(), [this](KsatriyaSkinListItem& card) {
        card.SkinPressed.Add(this, [this](KsatriyaSkinId skin) { SkinSelected.Raise(skin); });
        card.EquipPressed.Add(this, &CustomizationController::OnSkinEquipped);
        // Buying a skin, exchanging fragments and buying parts all go through the one slot
        // `buying`, which the trade buttons of the cards join as well.
        card.BuyPressed.Add(this, [this](KsatriyaSkinId skin) { buying.Run([&] { return OnSkinBuy(skin); }); });
        card.ExchangePressed.Add(this,
                                 [this](KsatriyaSkinId skin) { buying.Run([&] { return OnSkinExchange(skin); }); });
        for (const auto& button : card.GetTradeButtons()) buying.Join(button);
    });
    textureList.SetUp(texturePrefab, textureParent, [this](SkinTextureListItem& swatch) {
        swatch.TextureSelected.Add(this, &CustomizationController::OnTextureSelected);
    });
    for (std::size_t i = 0; i < skinParts.size(); ++i) {
        // A part's place in `skinParts` is its slot number. `worn.parts`, `choices` and `changes`
        // are indexed the same way.
        skinParts[i]->SetIndex(int(i));
        skinParts[i]->OnPartClicked.Add(this, &CustomizationController::OnPartSelected);
    }
    resetButton->ButtonUp.Add(this, &CustomizationController::OnResetButtonClicked);
    buying.Add(*this, buyButton, &CustomizationController::OnBuyPressed);
}

void CustomizationController::Show(KsatriyaSkinId skin) {
    KsatriyaSubPanel::Show(skin);
    // Both comparisons need the old `currentSkinId`, so they come before it is overwritten. Cards
    // of the same hero stay and are only refreshed.
    if (HeroOf(skin) != HeroOf(currentSkinId)) skinButtons.Clear();
    if (skin != currentSkinId) {
        ShowParts({}, {});
        skinNotOwnedText->SetActive(false);  // until it is known
    }
    currentSkinId = skin;
    // The next load then puts on the saved looks instead of keeping those tried on, even if the
    // same skin is shown again.
    isTryingOn = false;
    OnPartDeselected();
    reading.Begin(GetShowing(), [this] { return Load(); });
}

/// The old list stays until the new one is loaded.
Task<bool> CustomizationController::Load() {
    return skinButtons.Count() > 0 ? ReadAll() : loadingIndicator->During(ReadAll());
}

Task<bool> CustomizationController::ReadAll() {
    const auto load = loads.Next();
    const bool areSkinsKnown = co_await UpdateSkinList(load);
    // The parts are read even if the skins couldn't be, since the await stands first. The result
    // is true only if both are known.
    co_return co_await UpdateSkinPartList(load) && areSkinsKnown;
}

// ---- Skins ----

Task<bool> CustomizationController::UpdateSkinList(RequestNumber::Request load) {
    const KsatriyaId hero = HeroOf(currentSkinId);
    auto released = GetReleasedKsatriyaSkin(hero);
    auto testing = GetTestingKsatriyaSkins(hero);
    const bool isTester = co_await GetTesterStatus();
    std::vector<KsatriyaSkinId> skins = co_await released;
    // The testing skins are added behind the released ones, and only testers wait for them.
    if (isTester) AddMissing(skins, co_await testing);
    const Answer isHeroOwned = co_await IsKsatriyaOwned(hero);
    if (skins.empty() || isHeroOwned == Answer::Unknown) co_return false;  // every hero has a skin
    int place = 0;
    for (const KsatriyaSkinId skin : skins) {
        const auto record = co_await GetKsatriyaSkinData(skin);
        // Each round waits, so each has to check again. When a record is unknown, the cards placed
        // so far stay and nothing is trimmed.
        if (!load.IsLatest() || record.IsUnknown()) co_return false;
        // Cards are keyed by place, not by skin, so a reload reuses them in order. If five were
        // shown and three skins come, `Trim` removes the last two.
        const auto card = skinButtons.Place(place, place);
        ++place;
        card->SetData(skin);
        card->SetOwned(isHeroOwned == Answer::Yes, GetOwnage(record), record ? record->duration() : -1, GetShowing());
        card->SetEquipped(skin == GetLastUsedSkin(hero));
        card->SetSelected(skin == currentSkinId);
    }
    if (!load.IsLatest()) co_return false;
    skinButtons.Trim(skins.size());
    co_return true;
}

void CustomizationController::OnSkinEquipped(KsatriyaSkinId skin) {
    // Stored before the event, so that its listeners already find the new skin as the one last
    // used.
    SetLastUsedSkin(HeroOf(skin), skin);
    SkinSelected.Raise(skin);
}

Task<void> CustomizationController::OnSkinBuy(KsatriyaSkinId skin) {
    // The purchase may go on while the page shows either the skin it showed at the tap or the one
    // being bought. With A on display and B being bought, a change to B is fine, but a change to C
    // ends it.
    const auto isLookedAt = [self = Ref(this), skin, shown = currentSkinId] {
        if (!self || self->GetShowing().IsCanceled()) return false;
        return self->currentSkinId == shown || self->currentSkinId == skin;
    };
    const auto deal = co_await AskDeal(ItemType::Skin, int(skin), isLookedAt);
    if (!deal) co_return;
    if (!co_await Purchase(*deal, SkinSource)) co_return co_await reading.Ended();
    Client::DataCollection::TopSellingSkin(skin);
    co_await ShowNewSkin(skin, SkinSource);
}

Task<void> CustomizationController::OnSkinExchange(KsatriyaSkinId skin) {
    // -1 means that the player didn't agree to the exchange.
    if (co_await AskExchange(skin) == -1) co_return;
    if (!co_await ExchangeKsatriyaSkinFragment(int(skin))) co_return co_await reading.Ended();
    co_await ShowNewSkin(skin, SkinSource);
}

// ---- Parts ----

Task<bool> CustomizationController::UpdateSkinPartList(RequestNumber::Request load) {
    if (!load.IsLatest()) co_return false;
    // Read after the check, so this is still the skin that the load was started for.
    const KsatriyaSkinId skin = currentSkinId;
    const Answer isHeroOwned = co_await IsKsatriyaOwned(HeroOf(skin));
    const auto record = co_await GetKsatriyaSkinData(skin);
    if (!load.IsLatest() || isHeroOwned == Answer::Unknown || record.IsUnknown()) co_return false;
    const bool isWearable = isHeroOwned == Answer::Yes && record && GetOwnage(record) != SkinOwnage::Trial;
    // On a reload the looks that are tried on must survive, so only their ownership is refreshed.
    // After `ShowParts({}, {})` the id in `worn` is NONE, so a skin that has just become wearable
    // takes the full path below.
    if (isWearable && isTryingOn && worn.id == skin) co_return co_await UpdateLooks(load);
    if (isWearable) {
        ShowParts({skin, Game::SkinData::GetSkinParts(skin)}, {record->parts().begin(), record->parts().end()});
    } else {
        ShowParts({}, {});
    }
    skinNotOwnedText->SetActive(!isWearable);
    // Reached only when all was known. After a failed load it keeps its value, so a first load
    // that failed is made up for in full by the next one.
    isTryingOn = true;
    co_return true;
}

Task<bool> CustomizationController::UpdateLooks(RequestNumber::Request load) {
    const auto owned = co_await GetOwnedSkinPart();
    if (!load.IsLatest() || !owned) co_return false;
    const auto isOwned = [&](int texture) { return IsFirst(texture) || std::ranges::count(*owned, texture) > 0; };
    for (std::size_t i = 0; i < worn.parts.size(); ++i) {
        if (!worn.HasLooks(i)) continue;
        const Game::SkinTexture texture = skinParts[i]->GetCurrentTexture();
        // The look stays the same; only its ownership is new, for example after a purchase.
        skinParts[i]->UpdateCurrentTexture(texture, isOwned(texture.id));
    }
    for (const int place : textureList.GetKeys()) {
        const auto swatch = textureList.Find(place);
        const Game::SkinTexture texture = swatch->GetCurrentTexture();
        swatch->UpdateTextureData(texture, isOwned(texture.id));
    }
    Forget(UpdatePrice());
    co_return true;
}

void CustomizationController::ShowParts(WornSkin skin, const std::vector<int>& wornTextures) {
    OnPartDeselected();
    // A choice still under way for the previous skin must not be displayed on this one. Its saving
    // isn't stopped, only its display.
    for (RequestNumber& choice : choices) choice.Drop();
    worn = std::move(skin);
    // Leaves no more parts than there are `skinParts`, so loops over `worn.parts` can use the same
    // index for both.
    worn.parts.resize(std::min(worn.parts.size(), skinParts.size()));
    for (std::size_t i = 0; i < skinParts.size(); ++i) {
        skinParts[i]->GetObject().SetActive(worn.HasLooks(i));
        if (!worn.HasLooks(i)) continue;
        // A missing or zero entry falls back to the first look in the slot's list. If only the
        // second of three entries is set, slots 0 and 2 show their first look.
        const int texture =
            i < wornTextures.size() && wornTextures[i] != 0 ? wornTextures[i] : worn.parts[i].textures[0].id;
        skinParts[i]->UpdateCurrentTexture(FindTexture(worn.parts[i], texture), true);
    }
    resetButton->GetObject().SetActive(!worn.parts.empty());
    HidePrice();
    Forget(UpdatePrice());
}

// The caller must have checked `worn.Has(textureId)`; that is what makes the slot a valid index
// here. The price is hidden first, so that the old total can't be bought while the new one is
// worked out.
void CustomizationController::SetPartDisplay(int textureId, bool isOwned) {
    const auto slot = std::size_t(Game::SlotOf(textureId));
    skinParts[slot]->UpdateCurrentTexture(FindTexture(worn.parts[slot], textureId), isOwned);
    HidePrice();
    Forget(UpdatePrice());
}

Task<void> CustomizationController::OnPartSelected(int slot) {
    // Has to be read before `OnPartDeselected` resets the index to -1. A second tap on the open
    // part thus only closes the list.
    const bool isOpen = slot == currentPartIndex;
    OnPartDeselected();  // the open list was for another part
    if (isOpen) co_return;
    // Taken after `OnPartDeselected`, which would otherwise drop this request as well.
    const auto load = textureLoads.Next();
    currentPartIndex = slot;
    skinParts[std::size_t(slot)]->ChangeState(true);
    const KsatriyaSkinId skin = worn.id;
    const auto released = co_await GetReleasedSkinParts(skin, slot);
    std::vector<int> ids = released ? *released : std::vector<int>();
    if (co_await GetTesterStatus()) AddMissing(ids, co_await GetTestingSkinParts(skin, slot));
    const auto owned = co_await GetOwnedSkinPart();
    // `ShowParts` also closes the list and so drops this request. Past this check, `worn`
    // therefore still has the parts that the looks were asked for.
    if (!load.IsLatest()) co_return;
    if (!released) co_return OnPartDeselected();  // the next tap asks again
    int place = 0;
    for (const int id : ids) {
        // If ownership is unknown, the look is marked as owned here. That affects only the swatch,
        // as `WearIfOwned` asks again before it saves.
        const bool isOwned = IsFirst(id) || !owned || std::ranges::count(*owned, id) > 0;
        const auto swatch = textureList.Place(place, place);
        ++place;
        swatch->UpdateTextureData(FindTexture(worn.parts[std::size_t(slot)], id), isOwned);
        swatch->ChangeTextureState(id == skinParts[std::size_t(slot)]->GetCurrentTexture().id);
    }
    textureList.Trim(ids.size());
    textureParent->SetActive(!ids.empty());
}

void CustomizationController::OnPartDeselected() {
    textureLoads.Drop();
    currentPartIndex = -1;
    textureParent->SetActive(false);
    for (const auto& part : skinParts) part->ChangeState(false);
}

void CustomizationController::OnTextureSelected(int textureId) {
    // The mark moves at once, without waiting to learn whether the look is owned.
    for (const int place : textureList.GetKeys()) {
        const auto swatch = textureList.Find(place);
        swatch->ChangeTextureState(swatch->GetCurrentTexture().id == textureId);
    }
    Forget(ReceiveTextureChange(textureId));
}

Task<void> CustomizationController::ReceiveTextureChange(int textureId) {
    if (!worn.Has(textureId)) co_return;
    const auto slot = std::size_t(Game::SlotOf(textureId));
    const auto choice = choices[slot].Next();
    // The slot's previous task is passed on, so saves happen in the order of the taps. If A and
    // then B are tapped, B waits for A, and only B is displayed. If A is owned and B isn't, A
    // stays saved while B is tried on.
    const Task<bool> change = changes[slot] = WearIfOwned(changes[slot], textureId);
    const bool isOwned = co_await change;
    if (!choice.IsLatest()) co_return;
    SetPartDisplay(textureId, isOwned);
    TextureSelected.Raise(textureId);
}

/// Only saves the look if the player owns both the look and the skin. On a rented skin, bought looks are only tried on.
Task<bool> CustomizationController::WearIfOwned(Task<bool> before, int textureId) {
    // Only the order matters, so the earlier result is ignored. The task is empty for the first
    // choice in a slot.
    if (before) co_await before;
    const KsatriyaSkinId skin = Game::SkinOf(textureId);
    // An unknown answer counts as not owned, so the look is displayed but not saved.
    const bool isOwned = IsFirst(textureId) || (co_await IsSkinPartOwned(textureId) == Answer::Yes &&
                                                co_await IsKsatriyaSkinOwned(skin) == Answer::Yes);
    if (isOwned) co_await SetSkinPart(skin, textureId);
    co_return isOwned;
}

void CustomizationController::OnResetButtonClicked() {
    for (std::size_t i = 0; i < worn.parts.size(); ++i) {
        // Takes the same path as a tap, so it also queues behind earlier choices in the slot.
        if (worn.HasLooks(i)) Forget(ReceiveTextureChange(worn.parts[i].textures[0].id));
    }
    OnPartDeselected();
}

// ---- What is tried on, and can be bought ----

/// Nothing is for sale until all prices are known.
void CustomizationController::HidePrice() {
    worn.buyable = {};
    ShowPrice(0);
}

Task<void> CustomizationController::UpdatePrice() {
    const auto walk = priceWalks.Next();
    SkinParts buyable{};
    std::int64_t price = 0;
    for (std::size_t i = 0; i < worn.parts.size(); ++i) {
        if (!worn.HasLooks(i)) continue;
        const int texture = skinParts[i]->GetCurrentTexture().id;
        // Only a definite No makes a look buyable; an unknown answer leaves it out.
        if (IsFirst(texture) || co_await IsSkinPartOwned(texture) != Answer::No) continue;
        const auto goods = co_await GetShopItemData(texture, ItemType::SkinPart);
        // Without this price the total would be too low, so the walk ends and publishes nothing.
        // Goods that are known not to be sold are merely skipped below.
        if (!walk.IsLatest() || goods.IsUnknown()) co_return;
        if (!goods) continue;
        buyable[i] = texture;
        price += goods->citrine();
    }
    if (!walk.IsLatest()) co_return;
    // The ids and their total are published together. With looks at 300 and 450 and an owned one
    // in the third slot, `buyable` holds two ids and a 0, and the price is 750.
    worn.buyable = buyable;
    ShowPrice(NearestInt(price));
}

void CustomizationController::ShowPrice(int price) {
    totalPrice->SetText(WriteCitrine(price));
    totalPrice->GetObject().SetActive(price != 0);
    buyButton->GetObject().SetActive(price > 0);
}

Task<void> CustomizationController::OnBuyPressed() {
    const KsatriyaSkinId skin = worn.id;
    // Copied before the question, because `worn` can change while the player answers.
    const SkinParts wanted = worn.buyable;
    if (!co_await AskForParts()) co_return;
    const std::vector<int> bought = co_await PurchaseParts(skin, wanted, SkinSource);
    for (const int part : bought) {
        // By now another skin may be on display; its parts must not change.
        if (worn.Has(part)) SetPartDisplay(part, true);
    }
    // Zeros are slots with nothing to buy: with three slots and one zero, two purchases are
    // expected. Fewer means that one failed, and the new parts aren't celebrated.
    const auto count = SkinParts().size() - std::size_t(std::ranges::count(wanted, 0));
    if (bought.size() < count) co_return co_await reading.Ended();
    Client::DataCollection::GetKsatriyaSkinPart(skin, wanted[0], wanted[1], wanted[2]);
    co_await ShowNewSkinParts(skin, wanted);
}

}  // namespace Menu::Heroes

// `KsatriyaDetailController`: the screen of a hero in one of its skins, with its abilities, its looks and its price.
//
//     MenuManager::Show("ksatriyadetail", {hero});              // in the skin that the player used last
//     MenuManager::Show("ksatriyadetail", {skin, true});        // in that skin, even if the player doesn't own it
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Fragments.h"
#include "client/session/Heroes.h"
#include "client/session/Login.h"
#include "client/session/Shop.h"
#include "client/settings/KsatriyaAdjustmentData.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/TabGroup.h"
#include "menu/heroes/CustomizationController.h"
#include "menu/heroes/FragmentCounter.h"
#include "menu/heroes/StatusController.h"
#include "menu/heroes/StoryController.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::GetBaseSkin, Client::ItemType;
using Client::PersistentLocalData::GetLastUsedSkin, Client::PersistentLocalData::SetLastUsedSkin;

// Shows one hero in one skin. OnShown picks the skin, UpdateKsatriya decides between it and the
// worn one, and UpdateKsatriyaSkin puts the result on the model, the details and the first page.
// The latter also starts `pricing`, whose ReadSkin asks for the worn parts and, through
// UpdatePrice, for the offer. The pages and the price read `currentSkinId`, so it must be set
// before they are shown. `shows` and `prices` number the runs, so that a late answer for an
// earlier skin is ignored.
class KsatriyaDetailController : public Foundation::MenuController, public IPlainTemplate {
public:
    void Fields(FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnShown(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string& path) override { displayModel->Hide(); }
    void OnHidden(const std::string& path) override { HideAll(); }
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override { displayModel->Close(); }
    void OnClosed(const std::string& path) override;

private:
    Task<void> UpdateKsatriya(Game::KsatriyaSkinId skin, bool forceShow);
    void UpdateKsatriyaSkin(Game::KsatriyaSkinId skin);
    /// What the hero wears, and what he costs. False while nobody knows.
    Task<bool> ReadSkin(RequestNumber::Request show);
    void OnTabSelected(const std::string& path);
    void OnSkinTextureSelected(int texture);
    void HideAll();

    /// False while nobody knows it.
    Task<bool> UpdatePrice();
    void HidePrice();
    void HideOffer();
    Task<void> OnBuyPressed();
    Task<void> OnExchangePressed();
    /// Shows the hero that is `way` places after this one, in the order of release.
    Task<void> Step(int way);

    Ref<KsatriyaDisplay> displayModel;
    Ref<Foundation::TabGroup> tabbing;
    Ref<FragmentCounter> fragmentParent;
    Ref<Foundation::Button> previousButton, nextButton, masteryButton, buyButton, exchangeButton;
    Ref<Text> priceText;
    Ref<KsatriyaDetails> details;

    // The pages by the path of their tab.
    std::map<std::string, Ref<KsatriyaSubPanel>> panels;
    // The page shown last; null until a tab has been shown for the first time.
    Ref<KsatriyaSubPanel> currentPanel;
    /// The skin that is shown, and the one that will be shown when it is known whether the player owns it.
    Game::KsatriyaSkinId currentSkinId = Game::KsatriyaSkinId::NONE, nextSkinId = Game::KsatriyaSkinId::NONE;
    /// Whether the model wears what the hero wears. From then on the player may try on something else.
    bool isDressed = false;
    Foundation::ActionSlot buying;
    // Two separate counts: HidePrice drops only `prices`, so hiding the price doesn't also end a
    // skin check that is still waiting.
    RequestNumber shows, prices;
    Reading pricing;
};

FOUNDATION_MENU("ksatriyadetail", KsatriyaDetailController);
FOUNDATION_EXAMPLE(KsatriyaDetailController, KsatriyaId::KSA003);
ENGINE_SHEET(
    KsatriyaDetailController,
    "[details / _ / masteryButton'@ksatriya_mastery']:456 ((previousButton displayModel:1 nextButton):1 / "
    "fragmentParent+_:64 / (_ priceText buyButton'@ksatriya_buy'! exchangeButton'@common_exchange'! _)+_:88):1 "
    "(tabbing / customization+status+story):760");

namespace {
constexpr const char *PageSource = Client::DataCollection::KsatriyaDetailPurchase, *DefaultPath = "customization";

// Skin ids that end in 0 stand for the hero itself: 30 does, 31 doesn't. UpdatePrice offers the
// hero for the former and only counts fragments for the latter.
bool IsDefault(KsatriyaSkinId skin) { return int(skin) % 10 == 0; }

/// Whether the back end says that the player doesn't own the skin.
Task<bool> IsMissing(KsatriyaSkinId skin) {
    // Three outcomes: a record, none, or unknown. Unknown yields false, so a failed read never
    // takes a skin away from the player.
    const auto record = co_await GetKsatriyaSkinData(skin);
    co_return !record && !record.IsUnknown();
}
}  // namespace

void KsatriyaDetailController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("displayModel", displayModel)("tabbing", tabbing)("fragmentParent", fragmentParent)("details", details);
    f("previousButton", previousButton)("nextButton", nextButton)("masteryButton", masteryButton);
    f("priceText", priceText)("buyButton", buyButton)("exchangeButton", exchangeButton);
    f.Child<CustomizationController>("customization").Child<StatusController>("status").Child<StoryController>("story");
}

void KsatriyaDetailController::CompletePlainly() {
    // OnTabSelected looks these paths up in `panels`; one that isn't found there is ignored.
    tabbing->AddPlainTabs({DefaultPath, "status", "story"}, "ksatriya_");
}

void KsatriyaDetailController::OnAwake() {
    previousButton->ButtonUp.Add(this, [this] { Forget(Step(-1)); });
    nextButton->ButtonUp.Add(this, [this] { Forget(Step(1)); });
    masteryButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Show("ksatriyamastery", {currentSkinId}); });
    buying.Add(*this, buyButton, &KsatriyaDetailController::OnBuyPressed);
    buying.Add(*this, exchangeButton, &KsatriyaDetailController::OnExchangePressed);
    tabbing->TabSelected.Add(this, &KsatriyaDetailController::OnTabSelected);
    panels = KsatriyaSubPanel::FindAll(GetObject());
    // May find nothing. Then the skin changes only through UpdateKsatriya. A skin picked here goes
    // straight to UpdateKsatriyaSkin, without the check for ownership.
    if (auto* skins = FindBelow<ISkinCustomizationController>(true)) {
        skins->SkinSelected.Add(this, &KsatriyaDetailController::UpdateKsatriyaSkin);
        skins->TextureSelected.Add(this, &KsatriyaDetailController::OnSkinTextureSelected);
    }
    masteryButton->Hide();
}

void KsatriyaDetailController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Stays hidden until UpdateKsatriyaSkin has a skin to fill it with.
    details->GetObject().SetActive(false);
    if (TesterAccount) masteryButton->Show();
    HidePrice();
}

void KsatriyaDetailController::OnShown(const std::string&, const Foundation::ScreenData& data) {
    // The first value may be a skin or a hero, so it is read as both. {skin, true} is taken as it
    // is; {hero} leaves `skin` at NONE and leads to the skin last used. With neither, the hero of
    // `nextSkinId` is shown again.
    KsatriyaSkinId skin = data.GetOr(0, KsatriyaSkinId::NONE);
    const KsatriyaId hero = data.GetOr(0, HeroOf(nextSkinId));
    if (skin == KsatriyaSkinId::NONE && hero != KsatriyaId::NONE) skin = GetLastUsedSkin(hero);
    if (skin != KsatriyaSkinId::NONE) Forget(UpdateKsatriya(skin, data.GetOr(1, false)));
}

void KsatriyaDetailController::OnUnhidden(const std::string&) {
    displayModel->Unhide();
    // HideAll has hidden the details and the price, so all of it is shown anew. This time without
    // force: a skin that was opened with {skin, true} and isn't the player's gives way to the worn
    // one.
    if (nextSkinId != KsatriyaSkinId::NONE) Forget(UpdateKsatriya(nextSkinId, false));
}

void KsatriyaDetailController::OnClosed(const std::string&) {
    HideAll();
    // With no current skin OnTabSelected does nothing, and a question about buying no longer finds
    // its hero here.
    currentSkinId = nextSkinId = KsatriyaSkinId::NONE;
}

void KsatriyaDetailController::HideAll() {
    // UpdateKsatriya and ReadSkin check their number after waiting, so neither shows anything on a
    // hidden screen.
    shows.Drop();
    HidePrice();
    details->GetObject().SetActive(false);
    if (currentPanel) currentPanel->Hide();
}

// ---- The hero, its skin, its pages ----

/// The skin that the hero wears is shown at once, any other one when it is known that the player has it; if he hasn't,
/// the worn one takes its place. A hero whose skin is lost goes back to his first one.
Task<void> KsatriyaDetailController::UpdateKsatriya(KsatriyaSkinId skin, bool forceShow) {
    const auto showing = GetShowing();
    const auto show = shows.Next();
    const KsatriyaId hero = HeroOf(skin);
    const KsatriyaSkinId worn = GetLastUsedSkin(hero), first = GetBaseSkin(hero);
    // Set before the wait, as Step counts on from this hero and OnBuyPressed compares with it,
    // even while the old skin is still on the screen.
    nextSkinId = skin;
    // If 31 is asked for while 30 is worn, 31 is shown when the player has it or when nobody
    // knows, and 30 when he hasn't.
    if (!forceShow && skin != worn && co_await IsMissing(skin)) skin = worn;
    if (!show.IsLatest()) co_return;
    UpdateKsatriyaSkin(skin);
    // Goes on only for a worn skin that isn't the first one and is known to be missing. With 32
    // worn and 30 the first, 32 is already on the screen while this waits.
    if (forceShow || skin != worn || worn == first || !co_await IsMissing(worn)) co_return;
    // The player may have put on another skin during the wait; that choice must not be
    // overwritten.
    if (GetLastUsedSkin(hero) == worn) SetLastUsedSkin(hero, first);
    // `show` can't be asked here: UpdateKsatriyaSkin has taken a newer number from `shows` itself.
    // So the skin on the screen is compared instead.
    if (currentSkinId == worn && !showing.IsCanceled()) UpdateKsatriyaSkin(first);
}

void KsatriyaDetailController::UpdateKsatriyaSkin(KsatriyaSkinId skin) {
    // Comes first, because OnTabSelected hands `currentSkinId` to the page and UpdatePrice reads
    // it too.
    currentSkinId = nextSkinId = skin;
    details->GetObject().SetActive(true);
    details->Show(skin);
    displayModel->Show(skin);
    tabbing->SetSelected(DefaultPath);
    // Called directly as well, so that the page gets the new skin even if its tab was selected
    // already.
    OnTabSelected(DefaultPath);
    // Must come before pricing.Begin, since it stops `pricing`.
    HidePrice();
    isDressed = false;
    // The number is taken once, when the lambda is made. Repeated calls of ReadSkin thus share it,
    // and all of them are outdated as soon as another skin is shown.
    pricing.Begin(GetShowing(), [this, show = shows.Next()] { return ReadSkin(show); });
}

Task<bool> KsatriyaDetailController::ReadSkin(RequestNumber::Request show) {
    const Task<bool> isPriceKnown = UpdatePrice();
    // When only the price was missing, a repeated call skips this and leaves alone what the player
    // is trying on.
    if (!isDressed) {
        const KsatriyaSkinId skin = currentSkinId;
        const auto record = co_await GetKsatriyaSkinData(skin);
        if (!show.IsLatest()) co_return false;
        // A skin that the player doesn't own has no record, which is an answer too: there is
        // nothing to put on, and the model stays as it is.
        isDressed = !record.IsUnknown();
        // In place of what was tried on.
        if (record) displayModel->ShowWorn(skin, {record->parts().data(), std::size_t(record->parts_size())});
    }
    // True only when both the offer and the worn parts are known.
    if (!co_await isPriceKnown) co_return false;
    co_return isDressed;
}

void KsatriyaDetailController::OnTabSelected(const std::string& path) {
    const auto panel = panels.find(path);
    if (panel == panels.end() || currentSkinId == KsatriyaSkinId::NONE) return;  // no hero is shown yet
    // The same page isn't hidden first, only shown again with the current skin.
    if (currentPanel && currentPanel != panel->second) currentPanel->Hide();
    currentPanel = panel->second;
    currentPanel->Show(currentSkinId);
}

void KsatriyaDetailController::OnSkinTextureSelected(int texture) {
    const int slot = Game::SlotOf(texture);
    if (slot < 0 || slot > 2) return;
    // The slot decides the position, and the other two get 0: a texture of slot 1 is passed as 0,
    // texture, 0.
    displayModel->Show(currentSkinId, slot == 0 ? texture : 0, slot == 1 ? texture : 0, slot == 2 ? texture : 0);
}

Task<void> KsatriyaDetailController::Step(int way) {
    const auto showing = GetShowing();
    const auto released = co_await GetReleasedKsatriya();
    if (showing.IsCanceled() || !released || released->empty()) co_return;
    const int count = released->size(), from = int(HeroOf(nextSkinId));
    const auto found = std::ranges::find(*released, from, &AccountModel::ReleasedKsatriyaItem::ksatriya_id);
    // A hero that isn't in the list counts as the first: forward then leads to the second hero,
    // back to the last.
    const int place = found == released->end() ? 0 : int(found - released->begin());
    HidePrice();  // the price is still that of the hero before
    // Adding `count` keeps the sum from being negative, for which % would give a negative place.
    // Of 10 heroes, back from place 0 is (0 - 1 + 10) % 10 = 9, and forward from 9 is 20 % 10 = 0.
    co_await UpdateKsatriya(GetLastUsedSkin(KsatriyaId(released->Get((place + way + count) % count).ksatriya_id())),
                            false);
}

// ---- What it costs ----

void KsatriyaDetailController::HidePrice() {
    prices.Drop();
    pricing.Stop();
    HideOffer();
}

// Hides only what is on the screen. UpdatePrice needs this one, as HidePrice would drop its own
// number and stop `pricing`.
void KsatriyaDetailController::HideOffer() {
    priceText->GetObject().SetActive(false);
    buyButton->Hide();
    exchangeButton->Hide();
    fragmentParent->Hide();
}

/// Skins are bought on their page: here only their fragments are counted.
Task<bool> KsatriyaDetailController::UpdatePrice() {
    using namespace Client::ClientResourceManager;
    const auto price = prices.Next();
    const KsatriyaSkinId skin = currentSkinId;
    const KsatriyaId hero = HeroOf(skin);
    const bool isHero = IsDefault(skin);
    const Answer isOwned = co_await (isHero ? IsKsatriyaOwned(hero) : IsKsatriyaSkinOwned(skin));
    const auto goods = co_await GetShopItemData(int(hero), ItemType::Ksatriya);
    // The sale is looked up by shop id, so without goods there is nothing to ask for.
    const auto sale = goods ? co_await GetSaleItemData(goods->shop_id()) : Found<ShopModel::ShopSaleItem>::None();
    const auto fragments =
        co_await (isHero ? GetKsatriyaFragmentInventory(int(hero)) : GetKsatriyaSkinFragmentInventory(int(skin)));
    // The player may have enough fragments for the hero.
    if (!price.IsLatest() || isOwned == Answer::Unknown || fragments.IsUnknown()) co_return false;
    // Only after the last wait, so that an earlier offer stays until the new one can replace it at
    // once.
    HideOffer();
    if (isOwned == Answer::Yes) co_return true;
    // A skin needs neither goods nor sale. For a hero with an unknown sale no price is shown and
    // the result is false, but the fragments are still counted.
    const bool isKnown = !isHero || !(goods.IsUnknown() || sale.IsUnknown());
    if (isHero && goods && isKnown) {
        priceText->SetText(WritePrice(*goods));
        priceText->GetObject().SetActive(true);
        buyButton->Show();
    }
    const int count = fragments ? fragments->qty() : 0;
    const auto picture = isHero ? LoadKsatriyaFragmentSprite(hero) : LoadSkinFragmentSprite(skin);
    if (!picture) co_return isKnown;
    fragmentParent->Show(picture, count);
    // Exactly FragmentsForExchange is enough. The exchange then takes the place of price and
    // purchase, so only one of the two buttons is shown.
    if (isHero && count >= FragmentsForExchange) {
        priceText->GetObject().SetActive(false);
        buyButton->Hide();
        exchangeButton->Show();
    }
    co_return isKnown;
}

Task<void> KsatriyaDetailController::OnBuyPressed() {
    // Kept from before the first wait, so that purchase and reward concern this hero even if the
    // player moves on to another.
    const KsatriyaId hero = HeroOf(currentSkinId);
    const auto deal = co_await AskDeal(ItemType::Ksatriya, int(hero),
                                       [self = Ref(this), hero] { return self && HeroOf(self->nextSkinId) == hero; });
    if (!deal) co_return;
    if (!co_await Purchase(*deal, PageSource)) co_return co_await pricing.Ended();
    // Counted only once the purchase has succeeded.
    Client::DataCollection::TopSellingKsatriya(hero, deal->currency);
    co_await ShowNewKsatriya(hero, PageSource);
}

Task<void> KsatriyaDetailController::OnExchangePressed() {
    const KsatriyaId hero = HeroOf(currentSkinId);
    // -1 ends it before anything is exchanged.
    if (co_await AskExchange(hero) == -1) co_return;
    if (!co_await ExchangeKsatriyaFragment(int(hero))) co_return co_await pricing.Ended();
    co_await ShowNewKsatriya(hero, PageSource);
}

}  // namespace Menu::Heroes

// `KsatriyaDetailController`: one hero, in one of its skins: what it can do, what it looks like, what it costs.
//
//     MenuManager::Show("ksatriyadetail", {hero});              // in the skin that the player used last
//     MenuManager::Show("ksatriyadetail", {skin, true});        // in that skin, though it may not be the player's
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
    Task<void> UpdateKsatriyaSkin(Game::KsatriyaSkinId skin);
    void OnTabSelected(const std::string& path);
    void OnSkinTextureSelected(int texture);
    void HideAll();

    Task<void> UpdatePrice();
    void HidePrice();
    Task<void> OnBuyPressed();
    Task<void> OnExchangePressed();
    /// To the hero that comes so many after this one, in the order in which they came out.
    Task<void> Step(int way);

    Ref<KsatriyaDisplay> displayModel;
    Ref<Foundation::TabGroup> tabbing;
    Ref<FragmentCounter> fragmentParent;
    Ref<Foundation::Button> previousButton, nextButton, masteryButton, buyButton, exchangeButton;
    Ref<Text> priceText;
    Ref<KsatriyaDetails> details;

    std::map<std::string, Ref<KsatriyaSubPanel>> panels;
    Ref<KsatriyaSubPanel> currentPanel;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    Game::KsatriyaSkinId currentSkinId = Game::KsatriyaSkinId::NONE;
    Foundation::ActionSlot buying;
    RequestNumber shows, prices;
};

FOUNDATION_MENU("ksatriyadetail", KsatriyaDetailController);
FOUNDATION_EXAMPLE(KsatriyaDetailController, KsatriyaId::KSA003);
ENGINE_SHEET(KsatriyaDetailController,
             "[details / _ / masteryButton'@ksatriya_mastery']:456 ((previousButton displayModel:1 nextButton):1 / "
             "fragmentParent / (_ priceText buyButton'@ksatriya_buy'! exchangeButton'@common_exchange'! _)):1 "
             "(tabbing / customization+status+story):760");

namespace {
constexpr const char *Source = Client::DataCollection::KsatriyaDetailPurchase, *DefaultPath = "customization";

KsatriyaId HeroOf(KsatriyaSkinId skin) { return KsatriyaId(int(skin) / 100); }
bool IsDefault(KsatriyaSkinId skin) { return int(skin) % 10 == 0; }
}  // namespace

void KsatriyaDetailController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("displayModel", displayModel)("tabbing", tabbing)("fragmentParent", fragmentParent)("details", details);
    f("previousButton", previousButton)("nextButton", nextButton)("masteryButton", masteryButton);
    f("priceText", priceText)("buyButton", buyButton)("exchangeButton", exchangeButton);
    f.Child<CustomizationController>("customization").Child<StatusController>("status").Child<StoryController>("story");
}

void KsatriyaDetailController::CompletePlainly() {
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
    if (auto* skins = FindBelow<ISkinCustomizationController>(true)) {
        skins->SkinSelected.Add(this, [this](KsatriyaSkinId skin) {
            Forget(UpdateKsatriyaSkin(skin));
            Forget(UpdatePrice());
        });
        skins->TextureSelected.Add(this, &KsatriyaDetailController::OnSkinTextureSelected);
    }
    masteryButton->Hide();
}

void KsatriyaDetailController::OnShow(const std::string&, const Foundation::ScreenData&) {
    details->GetObject().SetActive(false);
    if (TesterAccount) masteryButton->Show();
    HidePrice();
}

void KsatriyaDetailController::OnShown(const std::string&, const Foundation::ScreenData& data) {
    KsatriyaSkinId skin = KsatriyaSkinId::NONE;
    if (data.Is<KsatriyaSkinId>(0)) {
        skin = data.Get<KsatriyaSkinId>(0);
        currentKsatriyaId = HeroOf(skin);
    } else {
        currentKsatriyaId = data.GetOr(0, currentKsatriyaId);
        if (currentKsatriyaId != KsatriyaId::NONE) skin = GetLastUsedSkin(currentKsatriyaId);
    }
    if (skin != KsatriyaSkinId::NONE) Forget(UpdateKsatriya(skin, data.GetOr(1, false)));
}

void KsatriyaDetailController::OnUnhidden(const std::string&) {
    displayModel->Unhide();
    if (currentSkinId != KsatriyaSkinId::NONE) Forget(UpdateKsatriya(currentSkinId, false));
}

void KsatriyaDetailController::OnClosed(const std::string&) {
    HideAll();
    currentKsatriyaId = KsatriyaId::NONE;
    currentSkinId = KsatriyaSkinId::NONE;
}

void KsatriyaDetailController::HideAll() {
    shows.Drop();
    prices.Drop();
    details->GetObject().SetActive(false);
    if (currentPanel) currentPanel->Hide();
}

// ---- The hero, its skin, its pages ----

/// A skin that isn't the player's gives way to the hero's own looks. So it is remembered, unless nobody could tell.
Task<void> KsatriyaDetailController::UpdateKsatriya(KsatriyaSkinId skin, bool forceShow) {
    const auto show = shows.Next();
    const KsatriyaId hero = currentKsatriyaId;
    const auto record = co_await GetKsatriyaSkinData(skin);
    if (!show.IsLatest()) co_return;
    if (!record && !forceShow) {
        skin = GetBaseSkin(hero);
        if (!record.IsUnknown()) SetLastUsedSkin(hero, skin);
    }
    Forget(UpdateKsatriyaSkin(skin));
    Forget(UpdatePrice());
}

Task<void> KsatriyaDetailController::UpdateKsatriyaSkin(KsatriyaSkinId skin) {
    const auto show = shows.Next();
    currentSkinId = skin;
    details->GetObject().SetActive(true);
    details->Show(skin);
    const auto record = co_await GetKsatriyaSkinData(skin);
    if (!show.IsLatest()) co_return;
    const auto part = [&record](int slot) { return record && slot < record->parts_size() ? record->parts(slot) : 0; };
    displayModel->Show(skin, part(0), part(1), part(2));
    tabbing->SetSelected(DefaultPath);
    OnTabSelected(DefaultPath);
}

void KsatriyaDetailController::OnTabSelected(const std::string& path) {
    const auto panel = panels.find(path);
    if (panel == panels.end()) return;
    if (currentPanel && currentPanel != panel->second) currentPanel->Hide();
    currentPanel = panel->second;
    currentPanel->Show(currentSkinId);
}

void KsatriyaDetailController::OnSkinTextureSelected(int texture) {
    const int slot = texture / 100 % 10;
    if (slot < 1 || slot > 3) return;
    displayModel->Show(currentSkinId, slot == 1 ? texture : 0, slot == 2 ? texture : 0, slot == 3 ? texture : 0);
}

Task<void> KsatriyaDetailController::Step(int way) {
    const auto released = co_await GetReleasedKsatriya();
    if (!released || released->empty()) co_return;
    const int count = released->size();
    const auto found =
        std::ranges::find(*released, int(currentKsatriyaId), &AccountModel::ReleasedKsatriyaItem::ksatriya_id);
    const int place = found == released->end() ? 0 : int(found - released->begin());
    currentKsatriyaId = KsatriyaId(released->Get((place + way + count) % count).ksatriya_id());
    co_await UpdateKsatriya(GetLastUsedSkin(currentKsatriyaId), false);
}

// ---- What it costs ----

void KsatriyaDetailController::HidePrice() {
    priceText->GetObject().SetActive(false);
    buyButton->Hide();
    exchangeButton->Hide();
    fragmentParent->Hide();
}

/// Skins are bought on their page: here only their fragments are counted.
Task<void> KsatriyaDetailController::UpdatePrice() {
    using namespace Client::ClientResourceManager;
    const auto price = prices.Next();
    const KsatriyaId hero = currentKsatriyaId;
    const KsatriyaSkinId skin = currentSkinId;
    const bool isHero = IsDefault(skin);
    const Answer isOwned = co_await (isHero ? IsKsatriyaOwned(hero) : IsKsatriyaSkinOwned(skin));
    const auto goods = co_await GetShopItemData(int(hero), ItemType::Ksatriya);
    const auto sale = goods ? co_await GetSaleItemData(goods->shop_id()) : Found<ShopModel::ShopSaleItem>();
    const auto fragments =
        co_await (isHero ? GetKsatriyaFragmentInventory(int(hero)) : GetKsatriyaSkinFragmentInventory(int(skin)));
    if (!price.IsLatest()) co_return;
    HidePrice();
    if (isOwned != Answer::No) co_return;
    if (isHero && goods && !sale.IsUnknown()) {
        priceText->SetText(WritePrice(*goods, sale ? &*sale : nullptr));
        priceText->GetObject().SetActive(true);
        buyButton->Show();
    }
    const int count = fragments ? fragments->qty() : 0;
    const auto picture = isHero ? LoadKsatriyaFragmentSprite(hero) : LoadSkinFragmentSprite(skin);
    if (!picture) co_return;
    fragmentParent->Show(picture, count);
    if (isHero && count >= FragmentsForExchange) {
        buyButton->Hide();
        exchangeButton->Show();
    }
}

Task<void> KsatriyaDetailController::OnBuyPressed() {
    const KsatriyaId hero = currentKsatriyaId;
    const auto bought = co_await Purchase(ItemType::Ksatriya, int(hero), Source);
    if (!bought) co_return;
    Client::DataCollection::TopSellingKsatriya(hero, bought->currency);
    co_await ShowNewKsatriya(hero, Source);
}

Task<void> KsatriyaDetailController::OnExchangePressed() {
    const KsatriyaId hero = currentKsatriyaId;
    if (co_await AskExchange(hero) == -1 || !co_await ExchangeKsatriyaFragment(int(hero))) co_return;
    co_await ShowNewKsatriya(hero, Source);
}

}  // namespace Menu::Heroes

// `CitrineShopController`: Citrine for real money, through the device's own shop.
#include <charconv>

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "client/session/Vouchers.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/device/Store.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PollLoop.h"
#include "foundation/Tappable.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/IAPServiceModel.pb.h"

namespace Menu::Shop {

using namespace Client;
using namespace trivanta::services::account::model;
using Client::LocalizedData::GetLocalizedValue;
using Client::SessionData::Found;
using Engine::Ref, Engine::Task;
using Foundation::Button;

namespace {

/// 0 for what is no number.
float ReadPrice(const ProductDetail& product) {
    const std::string& text = product.price();
    float price = 0;
    std::from_chars(text.data(), text.data() + text.size(), price);
    return price;
}

/// As Indonesians write it: Rp119.000.
std::string WritePrice(const ProductDetail& product) {
    std::string price = Engine::Format("{0:#,0}", std::llround(ReadPrice(product)));
    std::ranges::replace(price, ',', '.');
    return "Rp" + price;
}

}  // namespace

// ---- A pack ----

/// What comes on top for a while, over its pack.
class BonusInfo : public Engine::Component {
public:
    void Describe(const BonusDetail& offer);
    Button& GetExit() const { return *exitBonusButton; }

    void Fields(Engine::FieldList& f) override {
        f("bonusDetailText", bonusDetailText)("exitBonusButton", exitBonusButton);
    }

private:
    Ref<Engine::Text> bonusDetailText;
    Ref<Button> exitBonusButton;
};
ENGINE_COMPONENT(BonusInfo);
ENGINE_SHEET(BonusInfo, "[_ / bonusDetailText / _ / exitBonusButton]");

/// The vouchers that bring 10, 20 and 30 % name the offers that are worth as much.
std::optional<ItemId> FindVoucher(const BonusDetail& offer) {
    const int percent = offer.bonus_percentage();
    if (percent != 10 && percent != 20 && percent != 30) return {};
    return ItemId(90500 + percent / 10);
}

void BonusInfo::Describe(const BonusDetail& offer) {
    const std::string& words = GetLocalizedValue("citrineshop_bonusdetails");
    const std::string detail = words.find('|') == words.npos
                                   ? Client::Say("Earn a bonus of {0} Citrine upon purchase.", offer.bonus())
                                   : MenuUtility::FillIn(words, std::to_string(offer.bonus()));
    const std::optional<ItemId> voucher = FindVoucher(offer);
    bonusDetailText->SetText(voucher ? "+" + LocalizedData::GetInventoryItemString(*voucher, LocalizedParameter::Name) +
                                           ": " + detail
                                     : detail);
}

class CitrineShopListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    void SetData(const ProductDetail& newProduct, const BonusDetail* newOffer);
    /// Paid for, and not in the purse yet.
    void SetPaid(bool isPaid);

    const ProductDetail& GetProduct() const { return product; }
    std::vector<QuantitativeItem> GetGoods() const;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// What comes on top lies over the pack while the player reads it.
    void ShowBonus(bool isRead);

    ProductDetail product;
    std::optional<BonusDetail> offer;
    Ref<Engine::Image> icon;
    Ref<Engine::Text> amountText, priceText, paidText;
    Ref<Button> bonusButton;
    Ref<BonusInfo> bonusInfo;
};
ENGINE_COMPONENT(CitrineShopListItem);
ENGINE_SHEET(CitrineShopListItem,
             "350x460 ((icon+((bonusButton'+0%':92 _) / _)):1 / amountText / #priceText+paidText'@citrineshop_paid')+"
             "bonusInfo");

void CitrineShopListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("icon", icon)("amountText", amountText)("priceText", priceText)("paidText", paidText);
    f("bonusButton", bonusButton)("bonusInfo", bonusInfo);
}

void CitrineShopListItem::CompletePlainly() {
    bonusButton->Get<Engine::Image>()->SetSprite(Engine::FindLook("round"));
    bonusButton->Get<Engine::Image>()->SetColor(Engine::Palette::Bad);
    priceText->SetColor(Engine::Palette::Accent);
    paidText->SetColor(Engine::Palette::Good);
    bonusInfo->GetObject().Add<Engine::Image>().SetSprite(Engine::FindLook("window"));
}

void CitrineShopListItem::OnCreated() {
    bonusButton->ButtonUp.Add(this, [this] { ShowBonus(true); });
    bonusInfo->GetExit().ButtonUp.Add(this, [this] { ShowBonus(false); });
}

void CitrineShopListItem::ShowBonus(bool isRead) {
    bonusInfo->GetObject().SetActive(isRead);
    bonusButton->GetObject().SetActive(!isRead && offer && FindVoucher(*offer));
}

void CitrineShopListItem::SetData(const ProductDetail& newProduct, const BonusDetail* newOffer) {
    product = newProduct;
    offer = newOffer ? std::optional(*newOffer) : std::nullopt;
    icon->SetSprite(
        ClientResourceManager::LoadSprite("common/citrineshopicon", Engine::Format("IAP{0:D3}", product.id())));
    amountText->SetText(product.bonus() != 0 ? Engine::Format("{0} (+{1}) Citrine", product.amount(), product.bonus())
                                             : Engine::Format("{0} Citrine", product.amount()));
    priceText->SetText(WritePrice(product));
    ShowBonus(false);
    if (!offer) return;
    bonusInfo->Describe(*offer);
    bonusButton->FindBelow<Engine::Text>(true)->SetText(Engine::Format("+{0}%", offer->bonus_percentage()));
}

void CitrineShopListItem::SetPaid(bool isPaid) {
    priceText->GetObject().SetActive(!isPaid);
    paidText->GetObject().SetActive(isPaid);
}

std::vector<QuantitativeItem> CitrineShopListItem::GetGoods() const {
    std::vector<QuantitativeItem> goods{
        {ItemType(product.item_type()), product.item_id(), product.amount() + product.bonus()}};
    if (offer) goods.push_back({ItemType(offer->item_type()), offer->item_id(), offer->bonus()});
    return goods;
}

// ---- The shop ----

class CitrineShopController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(LoadData()); }
    void OnUnhidden(const std::string& path) override { Forget(LoadData()); }
    void OnHiding(const std::string& path) override { payments.Stop(); }
    void OnClosing(const std::string& path) override { payments.Stop(); }

private:
    Task<> LoadData();
    void ShowPacks(const IAPResult& products, const IAPBonusResult& offers);
    Task<> Buy(Ref<CitrineShopListItem> pack);
    /// False when the player has paid nothing, and knows why.
    Task<bool> Pay(std::string product, float price);
    void WatchPayments();
    Task<> CheckPayments();
    Task<> Present(std::vector<QuantitativeItem> goods);
    bool IsPaid(const std::string& product) const { return std::ranges::find(paid, product) != paid.end(); }

    Ref<Engine::ScrollRect> scrollView;
    Ref<Engine::Text> noItemText;
    Ref<CitrineShopListItem> itemTemplate;
    Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, CitrineShopListItem> packs;
    Foundation::ActionSlot buying;
    Foundation::PollLoop payments;
    /// Products that the player has paid for and that he doesn't have yet, as far as we know.
    std::vector<std::string> paid;
};
FOUNDATION_MENU("citrineshop", CitrineShopController);
ENGINE_SHEET(CitrineShopController,
             "_ / scrollView:500+noItemText'@generalshop_noitem' / (_ '@citrineshop_hint' _) / _");

void CitrineShopController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("scrollView", scrollView)("noItemText", noItemText)("loadingIndicator", loadingIndicator);
    f.Template("itemTemplate", itemTemplate);
}

void CitrineShopController::OnAwake() {
    packs.SetUp(itemTemplate, &scrollView->GetContent()->GetObject(), [this](CitrineShopListItem& pack) {
        pack.Tapped.Add(this, [this, &pack] { buying.Run([&] { return Buy(&pack); }); });
    });
}

Task<> CitrineShopController::LoadData() {
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin();
    noItemText->GetObject().SetActive(false);
    const auto products = co_await SessionData::GetProducts();
    const auto offers = products ? co_await SessionData::GetBonusResult() : Found<IAPBonusResult>();
    if (showing.IsCanceled()) co_return;
    if (offers) ShowPacks(*products, *offers);
    noItemText->GetObject().SetActive(packs.Count() == 0);
    if (packs.Count() > 0) WatchPayments();
}

void CitrineShopController::ShowPacks(const IAPResult& products, const IAPBonusResult& offers) {
    int place = 0;
    for (const ProductDetail& product : products.products()) {
        if (ItemType(product.item_type()) != ItemType::Currency) continue;
        const auto offer = std::ranges::find(offers.bonuses(), product.id(), &BonusDetail::id);
        const auto pack = packs.Place(product.id(), place++);
        pack->SetData(product, offer == offers.bonuses().end() ? nullptr : &*offer);
        pack->SetPaid(IsPaid(product.product_id()));
    }
    packs.Trim(std::size_t(place));
}

// ---- Buying ----

Task<> CitrineShopController::Buy(Ref<CitrineShopListItem> pack) {
    const std::string product = pack->GetProduct().product_id();
    if (IsPaid(product)) {
        co_await ShowNotice(GetLocalizedValue("citrineshop_paid"), GetLocalizedValue("citrineshop_ontheway"));
        co_return;
    }
    const auto showing = GetShowing();
    payments.Stop();  // what it asked before the purchase tells nothing of it
    if (co_await Pay(product, ReadPrice(pack->GetProduct()))) {
        paid.push_back(product);
        if (pack) pack->SetPaid(true);
    }
    if (!showing.IsCanceled()) WatchPayments();
}

Task<bool> CitrineShopController::Pay(std::string product, float price) {
    using enum Engine::Purchase::Outcome;
    Engine::Store& store = Engine::Device::Current().store;
    Engine::Purchase purchase;
    bool isPaid = false;
    {
        const auto busy = loadingIndicator->Begin();
        purchase = co_await store.Buy(product);
        isPaid = purchase.outcome == Bought;
        if (purchase.outcome == Unanswered) {
            const auto open = co_await store.GetOpenPayments();
            isPaid = open && std::ranges::find(*open, product) != open->end();
        }
    }
    if (isPaid) {
        DataCollection::BuyProduct(product, price, purchase.currency);
    } else if (purchase.outcome == Failed) {
        const std::string reason = purchase.reason.empty() ? "" : Engine::Text::Plain(purchase.reason) + "\n";
        co_await ShowNotice(GetLocalizedValue("citrineshop_failed"),
                            reason + GetLocalizedValue("citrineshop_notcharged"));
    } else if (purchase.outcome == Unanswered) {
        Forget(SessionData::GetCurrencyData(true, DataCollection::CitrinePurchase));
        co_await ShowNotice(GetLocalizedValue("citrineshop_failed"), GetLocalizedValue("citrineshop_unknown"));
    }
    co_return isPaid;
}

void CitrineShopController::WatchPayments() {
    constexpr double Pause = 2;
    payments.Start(Pause, [this] { return CheckPayments(); });
}

/// The back end closes a payment when it has handed over what was paid for.
Task<> CitrineShopController::CheckPayments() {
    const auto watching = payments.GetToken();
    const auto open = co_await Engine::Device::Current().store.GetOpenPayments();
    if (!open || watching.IsCanceled()) co_return;
    const std::vector<std::string> before = std::exchange(paid, *open);
    std::vector<QuantitativeItem> goods;
    for (const int id : packs.GetKeys()) {
        const auto pack = packs.Find(id);
        const std::string& product = pack->GetProduct().product_id();
        const bool wasPaid = std::ranges::find(before, product) != before.end();
        pack->SetPaid(IsPaid(product));
        if (wasPaid && !IsPaid(product)) std::ranges::copy(pack->GetGoods(), std::back_inserter(goods));
    }
    if (!goods.empty()) Forget(Present(std::move(goods)));
}

/// Also when the player has left the shop meanwhile: it's his money.
Task<> CitrineShopController::Present(std::vector<QuantitativeItem> goods) {
    co_await SessionData::GetCurrencyData(true, DataCollection::CitrinePurchase);
    co_await SessionData::GetActiveVoucher(true);
    Forget(LoadData());
    co_await ShowRewards(MergeItems(goods), DataCollection::CitrinePurchase);
}

}  // namespace Menu::Shop

// `CitrineShopController`: Citrine for real money, through the device's own shop.

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "client/session/Vouchers.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/core/ParseNumber.h"
#include "engine/core/RequestNumber.h"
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
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/IAPServiceModel.pb.h"

namespace Menu::Shop {

using namespace Client;
using namespace trivanta::services::account::model;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Ref, Engine::Task;
using Foundation::Button;

namespace {

/// 0 for what is no number.
float ReadPrice(const ProductDetail& product) { return Engine::ParseNumber<float>(product.price()).value_or(0); }

/// As Indonesians write it: Rp119.000.
std::string WritePrice(const ProductDetail& product) {
    // The format groups with commas, which are then exchanged: 119000 becomes "119,000" and then
    // "119.000". Fractions are rounded away, and a price that can't be read appears as Rp0.
    std::string price = Engine::Format("{0:#,0}", std::llround(ReadPrice(product)));
    std::ranges::replace(price, ',', '.');
    return "Rp" + price;
}

}  // namespace

// ---- A pack ----

/// Describes a pack's bonus, above the pack.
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

/// The voucher that belongs to an offer: there is one each for 10, 20 and 30 %.
std::optional<ItemId> FindVoucher(const BonusDetail& offer) {
    const int percent = offer.bonus_percentage();
    // Other percentages have no voucher. Such an offer gets no voucher name in its description,
    // and its pack shows no bonus button.
    if (percent != 10 && percent != 20 && percent != 30) return {};
    // 20 % gives 90500 + 2 = 90502.
    return ItemId(90500 + percent / 10);
}

void BonusInfo::Describe(const BonusDetail& offer) {
    const std::string& words = GetLocalizedValue("citrineshop_bonusdetails");
    // A '|' marks a text with a place for the amount. A text without one can't take the number, so
    // a general sentence is used in its place.
    const std::string detail = words.find('|') == words.npos
                                   ? Client::Say("Earn a bonus of {0} Citrine upon purchase.", offer.bonus())
                                   : MenuUtility::FillIn(words, std::to_string(offer.bonus()));
    const std::optional<ItemId> voucher = FindVoucher(offer);
    bonusDetailText->SetText(voucher ? "+" + LocalizedData::GetInventoryItemString(*voucher, LocalizedParameter::Name) +
                                           ": " + detail
                                     : detail);
}

// One pack in the shop's list. It keeps its own copies of product and offer, so the answers it was
// filled from may go away afterwards. `SetData` fills it, and `SetPaid` and `ShowBonus` change
// only what is visible.
class CitrineShopListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    // `newOffer` may be null for a pack without a bonus, and need only live during the call.
    void SetData(const ProductDetail& newProduct, const BonusDetail* newOffer);
    /// Marks a pack that is paid, but whose Citrine hasn't arrived yet.
    void SetPaid(bool isPaid);
    /// Shows the bonus above the pack while the player reads about it.
    void ShowBonus(bool isRead);

    const ProductDetail& GetProduct() const { return product; }
    std::vector<QuantitativeItem> GetGoods() const;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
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
    // The button and the description replace each other. Closing the description brings the button
    // back only if the offer has a voucher: with 15 % it stays hidden.
    bonusButton->GetObject().SetActive(!isRead && offer && FindVoucher(*offer));
}

void CitrineShopListItem::SetData(const ProductDetail& newProduct, const BonusDetail* newOffer) {
    product = newProduct;
    offer = newOffer ? std::optional(*newOffer) : std::nullopt;
    // The id is padded to three digits: 7 gives "IAP007".
    icon->SetSprite(
        ClientResourceManager::LoadSprite("common/citrineshopicon", Engine::Format("IAP{0:D3}", product.id())));
    amountText->SetText(product.bonus() != 0 ? Engine::Format("{0} (+{1}) Citrine", product.amount(), product.bonus())
                                             : Engine::Format("{0} Citrine", product.amount()));
    priceText->SetText(WritePrice(product));
    // A description that is open stays open when the list is read again, but closes if the offer
    // has ended. `offer` must be set before this, since `ShowBonus` looks at it.
    ShowBonus(offer && bonusInfo->GetObject().IsSelfActive());
    if (!offer) return;
    bonusInfo->Describe(*offer);
    bonusButton->FindBelow<Engine::Text>(true)->SetText(Engine::Format("+{0}%", offer->bonus_percentage()));
}

void CitrineShopListItem::SetPaid(bool isPaid) {
    priceText->GetObject().SetActive(!isPaid);
    paidText->GetObject().SetActive(isPaid);
}

std::vector<QuantitativeItem> CitrineShopListItem::GetGoods() const {
    // The pack's own bonus is counted in, while the offer's bonus is an entry of its own: 100 with
    // a bonus of 10 and an offer of 20 gives 110 and 20.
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
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Read(); }
    void OnUnhidden(const std::string& path) override { Read(); }

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    Task<> LoadData();
    void ShowPacks(const IAPResult& products, const IAPBonusResult& offers, bool isAsked);
    Task<> Buy(Ref<CitrineShopListItem> pack);
    Task<> Pay(ProductDetail product, std::vector<QuantitativeItem> goods);
    Task<> TellOfFailure(std::string reason, bool isAnswered);

    // ---- Packs that are paid, but whose Citrine hasn't arrived yet ----
    struct Payment {
        // The product's name in the device's store, not the number that `packs` uses as its key.
        std::string product;
        // Kept with the payment, so the goods can still be shown if the pack has since changed or
        // left the list.
        std::vector<QuantitativeItem> goods;
    };
    /// Polls while a payment is open or the shop is shown. It goes on after the player has left, since he has paid.
    void WatchPayments();
    Task<> Watch();
    /// Shows the goods of payments that were completed. False when the device's store doesn't answer.
    Task<bool> CheckPayments();
    void Present(const std::vector<QuantitativeItem>& goods);
    void ShowPayments();
    bool IsPaid(const std::string& product) const {
        return std::ranges::find(paid, product, &Payment::product) != paid.end();
    }

    Ref<Engine::ScrollRect> scrollView;
    Ref<Engine::Text> noItemText;
    Ref<CitrineShopListItem> itemTemplate;
    Ref<Foundation::Busy> loadingIndicator;
    // Keyed by `ProductDetail::id`.
    Foundation::KeyedRows<int, CitrineShopListItem> packs;
    // Runs `Buy`. `Watch` also looks at it, to stay out of the way of a purchase.
    Foundation::ActionSlot buying;
    Reading reading;
    Foundation::PollLoop watching;
    // Lives only in memory. After a restart `CheckPayments` fills it again from the payments that
    // the store still lists as open.
    std::vector<Payment> paid;
    // Numbers the checks, so one that is overtaken while it waits can tell and leaves `paid`
    // alone.
    Engine::RequestNumber checks;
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
    noItemText->GetObject().SetActive(false);
}

Task<> CitrineShopController::LoadData() {
    const auto showing = GetShowing();
    const bool isAsked = reading.IsAsked();
    // A reading that the player didn't ask for shows no sign of waiting unless the list is still
    // empty.
    const auto busy = loadingIndicator->Begin(isAsked || packs.Count() == 0);
    const auto [products, offers] = co_await WhenAll(SessionData::GetProducts(), SessionData::GetBonusResult());
    // Products and offers are needed together. If either is missing, the packs stay as they are
    // and the reading isn't ended.
    if (showing.IsCanceled() || !products || !offers) co_return;
    reading.End();
    ShowPacks(*products, *offers, isAsked);
    noItemText->GetObject().SetActive(packs.Count() == 0);
    // Each successful reading also looks for open payments, which is how those from an earlier run
    // are found.
    WatchPayments();
}

void CitrineShopController::ShowPacks(const IAPResult& products, const IAPBonusResult& offers, bool isAsked) {
    // Counts only the packs that are kept, so skipped products leave no gaps and `Trim` can drop
    // the rows beyond it.
    int place = 0;
    for (const ProductDetail& product : products.products()) {
        if (ItemType(product.item_type()) != ItemType::Currency) continue;
        // An offer belongs to the product with the same id.
        const auto offer = std::ranges::find(offers.bonuses(), product.id(), &BonusDetail::id);
        const bool isNew = !packs.Find(product.id());
        const auto pack = packs.Place(product.id(), place++);
        pack->SetData(product, offer == offers.bonuses().end() ? nullptr : &*offer);
        // A reading in the background leaves a known pack's description open; new packs, and a
        // reading that was asked for, begin with it closed.
        if (isAsked || isNew) pack->ShowBonus(false);
    }
    packs.Trim(std::size_t(place));
    // The rows may be new, so their paid marks are set again from `paid`.
    ShowPayments();
}

// ---- Buying ----

Task<> CitrineShopController::Buy(Ref<CitrineShopListItem> pack) {
    // Copied before the first wait, since the list may be read again and the pack refilled or
    // removed in the meantime.
    const ProductDetail product = pack->GetProduct();
    const auto goods = pack->GetGoods();
    bool isAnswered = false;
    {
        // The block ends the sign of waiting before a notice or the store's own dialog opens.
        const auto busy = loadingIndicator->Begin();
        isAnswered = co_await CheckPayments();  // an answer may have been lost: nobody pays twice
    }
    // The order matters: a known open payment is reported even if the store didn't answer this
    // time, and without an answer no purchase is started.
    if (IsPaid(product.product_id())) {
        co_await ShowNotice(GetLocalizedValue("citrineshop_paid"), GetLocalizedValue("citrineshop_ontheway"));
    } else if (!isAnswered) {
        co_await TellOfFailure("", false);
    } else {
        co_await Pay(product, goods);
    }
}

Task<> CitrineShopController::Pay(ProductDetail product, std::vector<QuantitativeItem> goods) {
    using enum Engine::Purchase::Outcome;
    // Refers to the task's own copy of the product, so it stays valid across the waits.
    const std::string& id = product.product_id();
    Engine::Purchase purchase;
    bool isPaid = false, isAnswered = false;
    {
        const auto busy = loadingIndicator->Begin();
        purchase = co_await Engine::Device::Current().store.Buy(id);
        // The player changed his mind: no notice, no check and no record.
        if (purchase.outcome == Canceled) co_return;
        isPaid = purchase.outcome == Bought;
        // Recorded before the check, so a payment that is already closed by then has its goods
        // shown at once. Recorded later, it would wait for the next check.
        if (isPaid) paid.push_back({id, goods});
        isAnswered = co_await CheckPayments();
        // The outcome is kept beside the list, because the check has already removed a payment
        // whose goods were delivered.
        isPaid = isPaid || IsPaid(id);  // the money may have gone though the purchase failed
    }
    // Keeps asking until the open payments are closed, even if the shop is left.
    WatchPayments();
    if (isPaid) {
        DataCollection::BuyProduct(id, ReadPrice(product), purchase.currency);
    } else {
        // That no money was taken is said only if the purchase failed outright and the store then
        // answered without listing it as open. Any other outcome is told as unknown.
        co_await TellOfFailure(purchase.reason, isAnswered && purchase.outcome == Failed);
    }
}

/// `isAnswered`: whether the device's store has answered. Otherwise it isn't known whether the player has paid.
Task<> CitrineShopController::TellOfFailure(std::string reason, bool isAnswered) {
    // The purchase may have gone through after all, so the balance is asked for again.
    if (!isAnswered) Forget(SessionData::GetCurrencyData(true, DataCollection::CitrinePurchase));
    reason = reason.empty() ? "" : Engine::Text::Plain(reason) + "\n";
    co_await ShowNotice(
        GetLocalizedValue("citrineshop_failed"),
        isAnswered ? reason + GetLocalizedValue("citrineshop_notcharged") : GetLocalizedValue("citrineshop_unknown"));
}

// ---- Payments ----

void CitrineShopController::WatchPayments() {
    constexpr double Pause = 2;
    // One loop serves all payments. If it already runs, it is only told to ask now.
    if (watching.IsRunning()) return watching.AskNow();
    watching.Start(Pause, [this] { return Watch(); });
}

Task<> CitrineShopController::Watch() {
    if (buying.IsBusy()) co_return;  // `Buy` checks by itself
    const bool isAnswered = co_await CheckPayments();
    // The loop ends only when the store has answered, nothing is open and the shop is no longer
    // shown. Without an answer `paid` proves nothing, so it goes on.
    if (isAnswered && paid.empty() && GetShowing().IsCanceled()) watching.Stop();
}

/// The back end closes a payment when it has delivered the goods.
Task<bool> CitrineShopController::CheckPayments() {
    // Must be taken before the wait, so that the order of asking decides which check counts.
    const auto check = checks.Next();
    const auto open = co_await Engine::Device::Current().store.GetOpenPayments();
    // No answer must not pass for an empty list, or every payment would seem closed and its goods
    // would be shown. An overtaken check changes nothing either, but still reports that the store
    // answered.
    if (!open || !check.IsLatest()) co_return open.has_value();
    std::vector<QuantitativeItem> goods;
    std::erase_if(paid, [&](const Payment& payment) {
        // With a and b paid and only b still open, a is removed and its goods are collected to be
        // shown.
        const bool isClosed = std::ranges::count(*open, payment.product) == 0;
        if (isClosed) std::ranges::copy(payment.goods, std::back_inserter(goods));
        return isClosed;
    });
    for (const int id : packs.GetKeys()) {  // there may be open payments from an earlier day
        const auto pack = packs.Find(id);
        const std::string& product = pack->GetProduct().product_id();
        // `IsPaid` prevents a second entry for a payment that this run has recorded. The goods are
        // those that the pack offers now, as nothing else is known about an older payment.
        if (std::ranges::count(*open, product) > 0 && !IsPaid(product)) paid.push_back({product, pack->GetGoods()});
    }
    ShowPayments();
    // Comes after `paid` and the marks are settled, since `Present` starts a new reading, which
    // asks for another check.
    if (!goods.empty()) Present(goods);
    co_return true;
}

void CitrineShopController::ShowPayments() {
    for (const int id : packs.GetKeys()) {
        const auto pack = packs.Find(id);
        // Sets the mark both ways, so a pack whose payment has closed shows its price again.
        pack->SetPaid(IsPaid(pack->GetProduct().product_id()));
    }
}

void CitrineShopController::Present(const std::vector<QuantitativeItem>& goods) {
    Forget(SessionData::GetCurrencyData(true, DataCollection::CitrinePurchase));
    Forget(SessionData::GetActiveVoucher(true));  // the purchase may have used one
    // Products and offers are read again, as the packs may look different after the purchase.
    Read();
    // Several payments may close in one check. Their goods are merged and shown together.
    Forget(ShowRewards(MergeItems(goods), DataCollection::CitrinePurchase));
}

}  // namespace Menu::Shop

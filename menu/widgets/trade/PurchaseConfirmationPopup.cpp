// `PurchaseConfirmationPopup`: asks how many the player wants to buy, and in which currency. Opened by `AskPurchase`
// (Purchases.h).
#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "menu/widgets/trade/Purchases.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu {

using namespace Engine;
using Client::ItemType;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::ScreenData;
using Services::CurrencyType;
using ShopModel::ShopItemSingle, ShopModel::ShopLotusSingle, ShopModel::ShopSaleItem;

// Collects the player's choice in `answer`. The quantity stepper writes the quantity, a currency
// button writes the currency and finishes, and the cancel button finishes without choosing a
// currency. Prices come from the goods at once, while names and balances arrive later from
// coroutines that `OnShow` starts without waiting for them.
class PurchaseConfirmationPopup : public Foundation::Popup<Payment> {
public:
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// A currency that the goods may be paid with.
    struct Price {
        Services::CurrencyType currency;
        Ref<Foundation::Button> button;
        // Receives the total, not the price of one. It may be none, so `UpdatePrice` checks it.
        Ref<Text> value;
        // Key of the localized warning for a balance that is too small.
        const char* notEnough;
        // Price of a single one. Below zero the currency is not offered, and 0 is a valid price.
        int unit = -1;
        /// What the player has; nothing while nobody knows.
        std::optional<int> owned;
    };

    void SetUpButtons();
    void Offer(const ShopLotusSingle& goods);
    void Offer(const ShopItemSingle& goods, HowMany howMany);
    void Reduce(const ShopSaleItem& discount);
    /// None for what the popup doesn't know.
    Price* Find(CurrencyType currency);
    Task<void> ShowGoods(Client::QuantitativeItem item);
    Task<void> ReadBalances();
    void PlaceButtons();
    void UpdatePrice();
    void SetLimit(int maxBuy);

    Ref<Image> itemIcon;
    Ref<Text> itemName, itemType, itemDescription, warning;
    Ref<Text> oriValue, lotusValue, citrineValue;
    Ref<Foundation::Button> oriButton, lotusButton, citrineButton, cancelButton;
    Ref<SceneObject> quantityBox;
    Ref<InputField> quantityText;
    Ref<Foundation::RepeaterButton> addQtyButton, substractQtyButton;

    Foundation::QuantityStepper quantity;
    // Filled by `SetUpButtons`. The order matters twice: it is the order of the buttons from left
    // to right, and it decides which warning remains in `UpdatePrice`.
    std::vector<Price> prices;
    Reading reading;
};

namespace {

ShopItemSingle MakeExample() {
    ShopItemSingle goods;
    goods.set_shop_item_id(10101);
    goods.set_shop_item_type(static_cast<int>(ItemType::Item));
    goods.set_amount(1);
    goods.set_coin(450);
    goods.set_citrine(20);
    goods.set_lotus(-1);
    return goods;
}

}  // namespace

FOUNDATION_POPUP("purchaseconfirmation", PurchaseConfirmationPopup);
FOUNDATION_EXAMPLE(PurchaseConfirmationPopup, MakeExample());
// The buttons for the currencies are in the same place in the sheet. Code moves apart those that are needed.
ENGINE_SHEET(PurchaseConfirmationPopup,
             "1040x0 #itemName / itemIcon:140 (itemType / itemDescription) /"
             "substractQtyButton quantityText:160 addQtyButton / warning:44 /"
             "_ oriButton'0'!:280+lotusButton'0'!:280+citrineButton'0'!:280 _ / cancelButton'@common_cancel'");

Task<Payment> AskPurchase(const ShopItemSingle& goods, HowMany howMany) {
    // `howMany` is at position 1 here but at position 2 in the overload with a discount, so
    // `OnShow` looks in both places.
    return Foundation::MenuManager::ShowPopup<Payment>("purchaseconfirmation", {goods, howMany});
}
Task<Payment> AskPurchase(const ShopItemSingle& goods, const ShopSaleItem& discount, HowMany howMany) {
    return Foundation::MenuManager::ShowPopup<Payment>("purchaseconfirmation", {goods, discount, howMany});
}
Task<Payment> AskPurchase(const ShopLotusSingle& goods) {
    return Foundation::MenuManager::ShowPopup<Payment>("purchaseconfirmation", {goods});
}

void PurchaseConfirmationPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("itemIcon", itemIcon)("itemName", itemName)("itemType", itemType)("itemDescription", itemDescription);
    f("warning", warning)("oriButton", oriButton)("lotusButton", lotusButton)("citrineButton", citrineButton);
    f("cancelButton", cancelButton)("quantityBox", quantityBox)("quantityText", quantityText);
    f("addQtyButton", addQtyButton)("substractQtyButton", substractQtyButton);
    // Templates without these texts show the prices on the buttons.
    f.Optional("oriValue", oriValue).Optional("lotusValue", lotusValue).Optional("citrineValue", citrineValue);
}

void PurchaseConfirmationPopup::OnShow(const ScreenData& data) {
    // The order of these steps matters. `Offer` fills in entries that `SetUpButtons` creates,
    // `Reduce` replaces a price that `Offer` has set, and `PlaceButtons` needs the final prices to
    // know which buttons to show. `UpdatePrice` then runs before the balances are known, which
    // keeps the buttons off until `ReadBalances` calls it again.
    SetUpButtons();
    if (data.Is<ShopLotusSingle>(0)) {
        Offer(data.Get<ShopLotusSingle>(0));
    } else {
        // Takes a `HowMany` from position 1, else from position 2, else lets the player choose
        // freely.
        Offer(data.Get<ShopItemSingle>(0), data.GetOr(1, data.GetOr(2, HowMany::AsHeLikes)));
        if (data.Is<ShopSaleItem>(1)) Reduce(data.Get<ShopSaleItem>(1));
    }
    PlaceButtons();
    UpdatePrice();
    reading.Begin([this] { return ReadBalances(); });
}

void PurchaseConfirmationPopup::SetUpButtons() {
    const auto labelOf = [](const Ref<Text>& own, const Ref<Foundation::Button>& button) {
        // A template without a separate price text gets the price on the button's own label.
        return own ? own : Ref<Text>(button->FindBelow<Text>(true));
    };
    prices = {
        {CurrencyType::ORI, oriButton, labelOf(oriValue, oriButton), "generalshop_notenoughori"},
        {CurrencyType::Lotus, lotusButton, labelOf(lotusValue, lotusButton), "generalshop_notenoughlotus"},
        {CurrencyType::Citrine, citrineButton, labelOf(citrineValue, citrineButton), "generalshop_notenoughcitrine"}};
    for (const Price& price : prices) {
        // All start hidden, and `PlaceButtons` brings back those that have a price.
        price.button->Hide();
        // The currency is copied because `price` is a reference that ends with this pass of the
        // loop, long before the button is used.
        price.button->ButtonUp.Add(this, [this, currency = price.currency] {
            answer.currency = static_cast<int>(currency);
            Finish();
        });
    }
    // No currency is written, so the payment converts to false even if the quantity was changed.
    cancelButton->ButtonUp.Add(this, [this] { Finish(); });
    quantity.SetUp(addQtyButton, substractQtyButton, quantityText);
    quantity.Changed.Add(this, [this](int count) {
        answer.quantity = count;
        UpdatePrice();
    });
}

// The pointer leads into `prices` and is valid only until the vector is filled anew.
PurchaseConfirmationPopup::Price* PurchaseConfirmationPopup::Find(CurrencyType currency) {
    const auto found = std::ranges::find(prices, currency, &Price::currency);
    return found == prices.end() ? nullptr : &*found;
}

void PurchaseConfirmationPopup::Offer(const ShopLotusSingle& goods) {
    // Relies on the lotus entry from `SetUpButtons`; the result of `Find` is not checked here.
    Find(CurrencyType::Lotus)->unit = goods.price();
    SetLimit(goods.remaining_buy());
    // Not awaited, so prices and buttons are set up while the texts may still be loading.
    Forget(ShowGoods({ItemType(goods.item_type()), goods.item_id(), goods.amount()}));
}

void PurchaseConfirmationPopup::Offer(const ShopItemSingle& goods, HowMany howMany) {
    constexpr int FirstBox = 1, ManyAtOnce = 99;
    for (Price& price : prices) price.unit = Client::SessionData::PriceOf(goods, price.currency);
    const auto type = ItemType(goods.shop_item_type());
    // Items, and boxes other than the first kind, may be bought up to 99 at a time. Box 1 and the
    // other types are limited by `remaining_buy`, and `HowMany::One` overrides both.
    const bool isEndless = type == ItemType::Item || (type == ItemType::Box && goods.shop_item_id() != FirstBox);
    SetLimit(howMany == HowMany::One ? 1 : isEndless ? ManyAtOnce : goods.remaining_buy());
    // Without a positive item type the shop's own id is used, and `Describe` then treats the goods
    // as a bundle.
    const int id = goods.shop_item_type() > 0 ? goods.shop_item_id() : goods.shop_id();
    Forget(ShowGoods({type, id, goods.amount()}));
}

/// Lowers the price in the currency of a discount.
void PurchaseConfirmationPopup::Reduce(const ShopSaleItem& discount) {
    Price* const price = Find(CurrencyType(discount.currency_id()));
    // The discount carries the new price, not the difference: a unit of 450 with a discount price
    // of 300 becomes 300. A currency that isn't offered stays that way.
    if (price && price->unit != -1) price->unit = discount.price();
}

void PurchaseConfirmationPopup::SetLimit(int maxBuy) {
    quantity.Start(maxBuy);
    const bool isChoice = maxBuy > 1;
    quantityBox->SetActive(isChoice);
    // The parts are switched one by one as well as the box, so they also disappear in a template
    // where they don't lie inside it.
    for (SceneObject* part :
         {&quantityText->GetObject(), &addQtyButton->GetObject(), &substractQtyButton->GetObject()}) {
        part->SetActive(isChoice);
    }
}

Task<void> PurchaseConfirmationPopup::ShowGoods(Client::QuantitativeItem item) {
    // Cleared before the wait, so that no placeholder is seen while `Describe` is working. The
    // type isn't cleared and keeps its text if the goods have no kind.
    itemName->SetText("");
    itemDescription->SetText("");
    const Goods goods = co_await Describe(item);
    if (goods.picture) itemIcon->SetSprite(goods.picture);
    itemName->SetText(goods.name);
    if (!goods.kind.empty()) itemType->SetText(goods.kind);
    itemDescription->SetText(goods.description);
}

// ---- Prices ----

Task<void> PurchaseConfirmationPopup::ReadBalances() {
    const auto balances = co_await Client::SessionData::GetCurrencyData(false, "");
    // Without balances every `owned` stays empty, so the buttons keep refusing input, and
    // `reading` is not ended.
    if (!balances) co_return;
    reading.End();
    Find(CurrencyType::ORI)->owned = balances->coin();
    Find(CurrencyType::Lotus)->owned = balances->lotus();
    Find(CurrencyType::Citrine)->owned = balances->citrine();
    UpdatePrice();
}

void PurchaseConfirmationPopup::PlaceButtons() {
    // Horizontal positions by the number of buttons shown: two stand at -170 and 170. There are
    // rows for 0 to 3 buttons, so a fourth currency would need another row.
    const std::vector<float> places[] = {{}, {0}, {-170, 170}, {-300, 0, 300}};
    std::vector<Ref<Foundation::Button>> shown;
    for (const Price& price : prices) {
        if (price.unit >= 0) shown.push_back(price.button);
    }
    for (std::size_t i = 0; i < shown.size(); ++i) {
        shown[i]->Show();
        RectTransform& rect = *shown[i]->GetObject().GetRect();
        rect.SetAnchoredPosition({places[shown.size()][i], rect.GetAnchoredPosition().y});
    }
}

void PurchaseConfirmationPopup::UpdatePrice() {
    warning->SetText("");
    for (const Price& price : prices) {
        if (price.unit < 0) continue;
        // Widened before multiplying, because 30,000,000 times 99 is 2,970,000,000 and doesn't fit
        // in 32 bits.
        const std::int64_t total = std::int64_t{price.unit} * quantity.GetQuantity();
        if (price.value) price.value->SetText(WriteMoney(price.currency, total));
        // An unknown balance turns the button off without a warning. With 1000 owned and a unit of
        // 450, two cost 900 and can be paid; three cost 1350, which turns the button off and shows
        // the warning.
        price.button->SetTakesInput(price.owned && *price.owned >= total);
        // There is one warning text for all currencies, so if several fall short, the last one in
        // `prices` is named.
        if (price.owned && *price.owned < total) warning->SetText(GetLocalizedValue(price.notEnough));
    }
}

}  // namespace Menu

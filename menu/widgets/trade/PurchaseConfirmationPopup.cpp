// `PurchaseConfirmationPopup`: how many of something, and paid with what. Opened by `AskPurchase` (Purchases.h).
#include "client/session/Currencies.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"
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
        Ref<Text> value;
        const char* notEnough;
        int unit = -1;
        int owned = 0;
    };

    Task<void> ShowGoods(Client::QuantitativeItem item);
    Task<void> ShowPrices();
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
    std::vector<Price> prices;
    bool knowsBalances = false;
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
// The ways to pay lie on each other: code moves them apart, as many as there are.
ENGINE_SHEET(PurchaseConfirmationPopup,
             "1040x0 #itemName / itemIcon:140 (itemType / itemDescription) /"
             "substractQtyButton quantityText:160 addQtyButton / warning /"
             "_ oriButton'0'!:280+lotusButton'0'!:280+citrineButton'0'!:280 _ / cancelButton'@common_cancel'");

Task<Payment> AskPurchase(const ShopItemSingle& goods, HowMany howMany) {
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
    // Without texts of their own the buttons' labels tell the prices.
    f.Optional("oriValue", oriValue).Optional("lotusValue", lotusValue).Optional("citrineValue", citrineValue);
}

void PurchaseConfirmationPopup::OnShow(const ScreenData& data) {
    using enum CurrencyType;
    const auto labelOf = [](const Ref<Text>& own, const Ref<Foundation::Button>& button) {
        return own ? own : Ref<Text>(button->FindBelow<Text>(true));
    };
    prices = {{ORI, oriButton, labelOf(oriValue, oriButton), "generalshop_notenoughori"},
              {Lotus, lotusButton, labelOf(lotusValue, lotusButton), "generalshop_notenoughlotus"},
              {Citrine, citrineButton, labelOf(citrineValue, citrineButton), "generalshop_notenoughcitrine"}};
    for (const Price& price : prices) {
        price.button->Hide();  // until the balance is known
        price.button->ButtonUp.Add(this, [this, currency = price.currency] {
            answer.currency = static_cast<int>(currency);
            Finish();
        });
    }
    cancelButton->ButtonUp.Add(this, [this] { Finish(); });

    quantity.SetUp(addQtyButton, substractQtyButton, quantityText);
    quantity.Changed.Add(this, [this](int count) {
        answer.quantity = count;
        UpdatePrice();
    });
    if (data.Is<ShopLotusSingle>(0)) {
        const auto& goods = data.Get<ShopLotusSingle>(0);
        prices[1].unit = goods.price();
        SetLimit(goods.remaining_buy());
        Forget(ShowGoods({ItemType(goods.item_type()), goods.item_id(), goods.amount()}));
    } else {
        const auto& goods = data.Get<ShopItemSingle>(0);
        const auto type = ItemType(goods.shop_item_type());
        prices[0].unit = goods.coin();
        prices[1].unit = goods.lotus();
        prices[2].unit = goods.citrine();
        if (data.Is<ShopSaleItem>(1)) {
            const auto& discount = data.Get<ShopSaleItem>(1);
            for (Price& price : prices) {
                const bool isMeant = static_cast<int>(price.currency) == discount.currency_id();
                if (isMeant && price.unit != -1) price.unit = discount.price();
            }
        }
        constexpr int FirstBox = 1, ManyAtOnce = 99;
        const bool isEndless = type == ItemType::Item || (type == ItemType::Box && goods.shop_item_id() != FirstBox);
        const HowMany howMany = data.GetOr(1, data.GetOr(2, HowMany::AsHeLikes));
        SetLimit(howMany == HowMany::One ? 1 : isEndless ? ManyAtOnce : goods.remaining_buy());
        const int id = goods.shop_item_type() > 0 ? goods.shop_item_id() : goods.shop_id();
        Forget(ShowGoods({type, id, goods.amount()}));
    }
    Forget(ShowPrices());
}

void PurchaseConfirmationPopup::SetLimit(int maxBuy) {
    quantity.Start(maxBuy);
    const bool isChoice = maxBuy > 1;
    quantityBox->SetActive(isChoice);
    for (SceneObject* part :
         {&quantityText->GetObject(), &addQtyButton->GetObject(), &substractQtyButton->GetObject()}) {
        part->SetActive(isChoice);
    }
}

Task<void> PurchaseConfirmationPopup::ShowGoods(Client::QuantitativeItem item) {
    itemName->SetText("");
    itemDescription->SetText("");
    const Goods goods = co_await Describe(item);
    if (goods.picture) itemIcon->SetSprite(goods.picture);
    itemName->SetText(goods.name);
    if (!goods.kind.empty()) itemType->SetText(goods.kind);
    itemDescription->SetText(goods.description);
}

// ---- Prices ----

Task<void> PurchaseConfirmationPopup::ShowPrices() {
    const auto balances = co_await Client::SessionData::GetCurrencyData(false, "");
    if (!balances) co_return;
    prices[0].owned = balances->coin();
    prices[1].owned = balances->lotus();
    prices[2].owned = balances->citrine();
    knowsBalances = true;
    PlaceButtons();
    UpdatePrice();
}

void PurchaseConfirmationPopup::PlaceButtons() {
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
    if (!knowsBalances) return;
    for (const Price& price : prices) {
        if (price.unit < 0) continue;
        const std::int64_t total = std::int64_t{price.unit} * quantity.GetQuantity();
        if (price.value) price.value->SetText(WriteMoney(price.currency, total));
        if (price.owned < total) {
            price.button->DisableInput();
            warning->SetText(GetLocalizedValue(price.notEnough));
        } else {
            price.button->EnableInput();
        }
    }
}

}  // namespace Menu

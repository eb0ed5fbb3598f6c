/*
 * Asks the player to confirm a payment and answers with 1 for yes or -1 for no. The two Ask
 * functions open a popup by its registered name with a plain list of values, and that popup's
 * OnShow reads them back by position and type, so both ends have to change together. The price,
 * the buttons and the balance check are shared through ShowPrice in the base class. The check runs
 * beside the open popup and takes the price button away when the balance is too low.
 */
#include "menu/events/combination/EventType5Confirmations.h"

#include "client/session/Currencies.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/LateText.h"
#include "foundation/Popup.h"
#include "menu/widgets/items/GenericItemIcon.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager, Foundation::ScreenData;
using LocalizedData::GetLocalizedValue;
using Services::CurrencyType;
using SessionData::AccountModel::CurrencyInfo;

/// A question with a price on the button that pays it, and the reason when the player can't pay.
class EventType5ConfirmationPopup : public Foundation::Popup<int> {
public:
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("cancelButton", cancelButton)("priceButton", priceButton).Optional("priceValue", priceValue);
    }

protected:
    // The same -1 that the cancel button finishes with.
    EventType5ConfirmationPopup() : Popup(-1) {}

    // Needs its fields bound, so the popups call it from OnShow. It wires both answers at once and
    // leaves the balance to Check.
    void ShowPrice(int price, CurrencyType currency, Ref<Text> warning) {
        cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
        priceButton->ButtonUp.Add(this, [this] { Finish(1); });
        // Neither sheet below names a priceValue, so the price goes into the text found inside the
        // button.
        if (!priceValue) priceValue = priceButton->FindBelow<Text>(true);
        // Check writes a warning only when the balance is too low, so an old one has to go first.
        warning->SetText("");
        // OnShow can't wait, so the check runs on its own. The warning moves into the coroutine,
        // which needs it after its wait.
        Forget(Check(price, currency, std::move(warning)));
    }

private:
    Task<void> Check(int price, CurrencyType currency, Ref<Text> warning) {
        // Ties a currency to the getter for its balance and to the text for having too little. A
        // currency needs a row here to get its price written and its balance checked.
        const struct {
            CurrencyType currency;
            int (CurrencyInfo::*balance)() const;
            const char* notEnough;
        } ways[] = {{CurrencyType::ORI, &CurrencyInfo::coin, "generalshop_notenoughori"},
                    {CurrencyType::Citrine, &CurrencyInfo::citrine, "generalshop_notenoughcitrine"},
                    {CurrencyType::Lotus, &CurrencyInfo::lotus, "generalshop_notenoughlotus"}};
        for (const auto& [each, balance, notEnough] : ways) {
            if (each != currency) continue;
            // Written before the wait, so the price is readable while the balance is still being
            // fetched.
            priceValue->SetText(WriteMoney(currency, price));
            const auto balances = co_await SessionData::GetCurrencyData(false, "");
            // Unknown balances leave the button as it is. With a price of 300, a balance of 300
            // passes and one of 299 goes on to the warning.
            if (!balances || ((*balances).*balance)() >= price) co_return;
            priceButton->DisableInput();
            warning->SetText("\n" + GetLocalizedValue(notEnough));
            co_return;
        }
    }

    Ref<Foundation::Button> cancelButton, priceButton;
    Ref<Text> priceValue;
};

// ---- A trade ----

class EventType5ShopConfirmationPopup : public EventType5ConfirmationPopup {
public:
    void Fields(FieldList& f) override {
        EventType5ConfirmationPopup::Fields(f);
        f("itemIcon", itemIcon)("itemName", itemName)("itemDesc", itemDesc)("warning", warning);
    }

protected:
    void OnShow(const ScreenData& data) override {
        const auto& item = data.Get<QuantitativeItem>(0);
        itemIcon->SetData(item.itemType, item.itemId);
        itemName.Fill(SessionData::GetItemString(ItemId(item.itemId), LocalizedParameter::Name));
        itemDesc.Fill(SessionData::GetItemString(ItemId(item.itemId), LocalizedParameter::Description));
        // The order is item, price, currency, as AskPieceTrade packs them.
        ShowPrice(data.Get<int>(1), data.Get<CurrencyType>(2), warning);
    }

private:
    Ref<GenericItemIcon> itemIcon;
    Foundation::LateText itemName, itemDesc;
    Ref<Text> warning;
};
FOUNDATION_POPUP("eventtype5shopconfirmation", EventType5ShopConfirmationPopup);
// The example follows the order that OnShow reads: the item, then 300 as the price, then the
// currency.
FOUNDATION_EXAMPLE(EventType5ShopConfirmationPopup, QuantitativeItem{ItemType::Item, 10101, 1}, 300, CurrencyType::ORI);
ENGINE_SHEET(EventType5ShopConfirmationPopup,
             "#itemName / itemIcon:180 / itemDesc / warning / cancelButton'@common_cancel' priceButton'0'!");

Task<int> AskPieceTrade(QuantitativeItem item, int price, CurrencyType currency) {
    return MenuManager::ShowPopup<int>("eventtype5shopconfirmation", {item, price, currency});
}

// ---- New missions ----

class EventType5ResetConfirmationPopup : public EventType5ConfirmationPopup {
public:
    void Fields(FieldList& f) override {
        EventType5ConfirmationPopup::Fields(f);
        f("warningMission", warningMission)("warningPrice", warningPrice);
    }

protected:
    void OnShow(const ScreenData& data) override {
        warningMission->SetText(GetLocalizedValue("eventtype5_resetwarning01") + " \n" +
                                GetLocalizedValue("eventtype5_resetwarning02") + " \n" +
                                GetLocalizedValue("eventtype5_resetwarning03"));
        // Here the currency comes first and the price second, the reverse of the trade popup, so
        // values can't be copied from one call to the other.
        ShowPrice(data.Get<int>(1), data.Get<CurrencyType>(0), warningPrice);
    }

private:
    Ref<Text> warningMission, warningPrice;
};
FOUNDATION_POPUP("eventtype5resetconfirmation", EventType5ResetConfirmationPopup);
FOUNDATION_EXAMPLE(EventType5ResetConfirmationPopup, CurrencyType::Citrine, 30);
ENGINE_SHEET(EventType5ResetConfirmationPopup,
             "warningMission / warningPrice / cancelButton'@common_cancel' priceButton'0'!");

Task<int> AskMissionReset(CurrencyType currency, int price) {
    return MenuManager::ShowPopup<int>("eventtype5resetconfirmation", {currency, price});
}

}  // namespace Menu::Events

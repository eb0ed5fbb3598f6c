#include "menu/events/combination/EventType5Confirmations.h"

#include "client/LocalizedData.h"
#include "client/session/Currencies.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ItemTexts.h"

namespace Menu::Events {

using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::MenuManager;

FOUNDATION_POPUP("eventtype5shopconfirmation", EventType5ShopConfirmationPopup);
FOUNDATION_EXAMPLE(EventType5ShopConfirmationPopup,
                   std::vector<QuantitativeItem>{{ItemType::Item, int(ItemId::EVT39_09), 1}}, 300, 1);
ENGINE_SHEET(EventType5ShopConfirmationPopup,
             "#itemName / itemIcon:160 / itemDesc / priceValue / warning / "
             "(cancelButton'@common_cancel' priceButton'@eventtype5_buy'!)");
FOUNDATION_POPUP("eventtype5resetconfirmation", EventType5ResetConfirmationPopup);
FOUNDATION_EXAMPLE(EventType5ResetConfirmationPopup, 2, 30);
ENGINE_SHEET(EventType5ResetConfirmationPopup,
             "#'@eventtype5_reset' / warningMission / priceValue / warning / "
             "(cancelButton'@common_cancel' priceButton'@eventtype5_reset'!)");

Task<int> AskThingPurchase(QuantitativeItem thing, int price, int currency) {
    return MenuManager::ShowPopup<int>("eventtype5shopconfirmation", {std::vector{thing}, price, currency});
}
Task<int> AskMissionReset(int currency, int price) {
    return MenuManager::ShowPopup<int>("eventtype5resetconfirmation", {currency, price});
}

// ---- The price ----

Task<> EventType5PricePopup::ShowPrice(int currency, int price) {
    cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
    priceButton->ButtonUp.Add(this, [this] { Finish(1); });
    warning->SetColor(Engine::Palette::Bad);
    warning->SetText("");
    constexpr struct {
        Task<int> (*getBalance)();
        const char* warning;
    } Currencies[] = {{&SessionData::GetORI, "generalshop_notenoughori"},
                      {&SessionData::GetCitrine, "generalshop_notenoughcitrine"},
                      {&SessionData::GetLotus, "generalshop_notenoughlotus"}};
    const auto* row = Engine::AtOrNone(Currencies, currency - 1);
    if (!row) co_return;
    priceValue->SetText(Engine::Format("<sprite index={0}> {1}", currency - 1, price));
    const int balance = co_await row->getBalance();
    if (balance >= price) co_return;
    priceButton->DisableInput();
    warning->SetText(GetLocalizedValue(row->warning));
}

void EventType5PricePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("priceValue", priceValue)("warning", warning)("cancelButton", cancelButton)("priceButton", priceButton);
}

// ---- What for ----

void EventType5ShopConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    const auto& things = data.Get<std::vector<QuantitativeItem>>(0);
    if (!things.empty()) {
        itemIcon->SetData(things.front().itemType, things.front().itemId);
        itemName.Fill(GetItemName(things.front()));
        itemDesc.Fill(GetItemDescription(things.front()));
    }
    Forget(ShowPrice(data.Get<int>(2), data.Get<int>(1)));
}

void EventType5ShopConfirmationPopup::Fields(Engine::FieldList& f) {
    EventType5PricePopup::Fields(f);
    f("itemIcon", itemIcon)("itemName", itemName)("itemDesc", itemDesc);
}

void EventType5ResetConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    warningMission->SetText(Engine::Format("{0} \n{1} \n{2}", GetLocalizedValue("eventtype5_resetwarning01"),
                                           GetLocalizedValue("eventtype5_resetwarning02"),
                                           GetLocalizedValue("eventtype5_resetwarning03")));
    Forget(ShowPrice(data.Get<int>(0), data.Get<int>(1)));
}

void EventType5ResetConfirmationPopup::Fields(Engine::FieldList& f) {
    EventType5PricePopup::Fields(f);
    f("warningMission", warningMission);
}

}  // namespace Menu::Events

// What the event asks before the player pays: for a thing, and for beginning its missions anew. Whoever can't pay reads
// so, and has only the way back.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/LateText.h"
#include "foundation/Popup.h"
#include "menu/widgets/GenericItemIcon.h"

#include "client/ItemData.h"

namespace Menu::Events {

// 1 when the player agrees, else -1. `currency` is a `CurrencyType`.
Engine::Task<int> AskThingPurchase(Client::QuantitativeItem thing, int price, int currency);
Engine::Task<int> AskMissionReset(int currency, int price);

class EventType5PricePopup : public Foundation::Popup<int> {
public:
    EventType5PricePopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Task<> ShowPrice(int currency, int price);

private:
    Engine::Ref<Engine::Text> priceValue, warning;
    Engine::Ref<Foundation::Button> cancelButton, priceButton;
};

class EventType5ShopConfirmationPopup : public EventType5PricePopup {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<GenericItemIcon> itemIcon;
    Foundation::LateText itemName, itemDesc;
};

class EventType5ResetConfirmationPopup : public EventType5PricePopup {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> warningMission;
};

}  // namespace Menu::Events

// `TradePopup`: asks how often the player wants to trade an event's tokens for something. The offer is a message of the
// event's shop: an item, its price, how often it was traded, and how often it may be.
//
//     class MyPopup : public TradePopup { public: MyPopup() : TradePopup({ItemId::EVT35_02}) {} };   // its tokens
//     FOUNDATION_POPUP("mytrade", MyPopup);
//     const int count = co_await MenuManager::ShowPopup<int>("mytrade", {ownedTokens, offer});       // -1 for none
//
// When the event has several tokens, a third value says which one the offer costs.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/ui/Text.h"
#include "foundation/LateText.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"
#include "menu/widgets/items/GenericItemIcon.h"

namespace Menu::Events {

class TradePopup : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    explicit TradePopup(std::vector<Client::ItemId> tokens) : Popup(-1), tokens(std::move(tokens)) {}
    void OnShow(const Foundation::ScreenData& data) override;

private:
    struct Offer {
        Client::QuantitativeItem item;
        int price, remaining;
    };
    void Start(const Offer& offer);
    void UpdateTotalPrice(int quantity);

    Engine::Ref<Engine::InputField> quantityText;
    Foundation::LateText itemNameText;
    Engine::Ref<Engine::Text> itemTypeText, priceText;
    Engine::Ref<GenericItemIcon> itemIcon;
    Engine::Ref<Engine::SceneObject> multipleItemQuantityIndicator;
    Engine::Ref<Foundation::RepeaterButton> addButton, substractButton;
    Engine::Ref<Foundation::Button> tradeButton, backButton;

    std::vector<Client::ItemId> tokens;
    Foundation::QuantityStepper quantity;
    int resources = 0, token = 0;
    std::int64_t price = 0;
};

}  // namespace Menu::Events

/*
 * Shows one offer as a tile and reports a press of its button together with that offer, leaving
 * the purchase to the listener. `SetData` keeps its own copy of the offer and can be called again
 * to show another. Until it has been called, a press raises nothing.
 */
#include "menu/events/collaboration/EventCollaboration1ExchangeTokenListItem.h"

#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/collaboration/Tokens.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using Client::ItemType;
using Engine::Format;

ENGINE_COMPONENT(EventCollaboration1ExchangeTokenListItem);
ENGINE_SHEET(EventCollaboration1ExchangeTokenListItem,
             "286x470 itemIcon:230 / _ / itemQty / itemPrice / _ / exchangeButton'@common_exchange'");

void EventCollaboration1ExchangeTokenListItem::Fields(Engine::FieldList& f) {
    f("itemIcon", itemIcon)("itemQty", itemQty)("itemPrice", itemPrice)("exchangeButton", exchangeButton);
}

void EventCollaboration1ExchangeTokenListItem::OnCreated() {
    itemPrice->SetSprites({LoadTokenSprite(ExchangeToken)});
    exchangeButton->ButtonUp.Add(this, [this] {
        // This second owner keeps the offer alive while the listeners run, even if one of them
        // calls `SetData` and so replaces `currentData`.
        const auto offer = currentData;
        if (offer) ExchangePressed.Raise(*offer);
    });
}

void EventCollaboration1ExchangeTokenListItem::SetData(const Offer& offer) {
    currentData = std::make_shared<const Offer>(offer);
    itemIcon->SetData({ItemType(offer.item().item_type()), offer.item().item_id(), offer.item().amount()});
    itemQty->SetText(Format("({0}/{1})", offer.bought(), offer.max_buy()));
    itemPrice->SetText(Format("<sprite index=0>{0}", offer.price()));
    // Sold out at the limit: 4 of 5 bought still takes a press, 5 of 5 doesn't. The player's
    // tokens play no part here.
    exchangeButton->SetTakesInput(offer.bought() < offer.max_buy());
}

}  // namespace Menu::Events

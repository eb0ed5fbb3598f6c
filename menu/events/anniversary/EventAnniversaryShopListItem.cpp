/*
 * Shows one offer with its price and how often it was traded, and passes a press on to whoever
 * listens to ItemClicked. SetData() keeps its own copy of the offer, and the button raises the
 * event with that copy.
 */
#include "menu/events/anniversary/EventAnniversaryShopListItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/anniversary/AnniversaryToken.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;

ENGINE_COMPONENT(EventAnniversaryShopListItem);
ENGINE_SHEET(EventAnniversaryShopListItem,
             "280x430 itemBox:220 / _ / itemPurchaseLimitText / itemPrice / _ / chooseButton'@eventanniversary_trade'");

void EventAnniversaryShopListItem::Fields(FieldList& f) {
    f("itemBox", itemBox)("itemPrice", itemPrice)("itemPurchaseLimitText", itemPurchaseLimitText);
    f("chooseButton", chooseButton);
}

void EventAnniversaryShopListItem::OnCreated() {
    itemPrice->SetSprites({LoadAnniversaryToken()});
    chooseButton->ButtonUp.Add(this, [this] {
        // Nothing happens before the first SetData(). The local pointer keeps the offer alive
        // while the listeners run, even if one of them calls SetData() and replaces the member.
        if (const auto item = currShopItem) ItemClicked.Raise(*item);
    });
}

void EventAnniversaryShopListItem::SetData(const ShopItem& shopItem) {
    constexpr Color SoldOut = Color::FromBytes(244, 95, 95);
    currShopItem = std::make_shared<const ShopItem>(shopItem);
    const auto& item = shopItem.item();
    itemBox->SetData({Client::ItemType(item.item_type()), item.item_id(), item.amount()});
    itemPrice->SetText(Format("<sprite index=0> {0}", shopItem.price()));
    itemPurchaseLimitText->SetText(Format("({0}/{1})", shopItem.bought(), shopItem.max_buy()));
    // With 4 of 5 traded the button still works. At "(5/5)" the text turns to SoldOut and the
    // button takes no input.
    const bool isLeft = shopItem.bought() < shopItem.max_buy();
    itemPurchaseLimitText->SetColor(isLeft ? Color{} : SoldOut);
    chooseButton->SetTakesInput(isLeft);
}

}  // namespace Menu::Events

/*
 * Draws one box in either of two forms, a single part or a whole charm, and turns button presses
 * into events for the owner. For a whole charm, `SetFullItemIcon` draws the box first and
 * `SetData` with `isCombine` then sets the count and the combine button. Both write `countText`
 * and `claimedText`, so the later call wins, which is why the order matters.
 */
#include "menu/events/combination/EventType5KsaPartItem.h"

#include "engine/ui/Sheet.h"
#include "menu/events/combination/Charms.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using Client::ItemType;

ENGINE_COMPONENT(EventType5KsaPartItem);
ENGINE_SHEET(EventType5KsaPartItem,
             "210x0 itemBox / countText / "
             "(combineButton'@eventtype5_combine'+shopButton'@eventtype5_buy'+claimedText'@eventtype5_made'):88");

void EventType5KsaPartItem::OnCreated() {
    // The number is read at the press, so the event carries the one from the latest `SetData`.
    combineButton->ButtonUp.Add(this, [this] { CombineEvent.Raise(shopItemId); });
    shopButton->ButtonUp.Add(this, [this] { ShopEvent.Raise(); });
    // A single part gets no call that touches these three, so they have to start out hidden.
    combineButton->Hide();
    shopButton->Hide();
    claimedText->SetActive(false);
}

void EventType5KsaPartItem::SetData(const EventModel::EventCombinationShopReqDetailItem& info, int ownedPart,
                                    bool isCombine) {
    shopItemId = info.shopitemid();
    countText->SetText(GetCountText(ownedPart, info.price()));
    if (!isCombine) {
        itemBox->SetData({ItemType::Item, info.partid(), ownedPart});
        return;
    }
    // With a price of 10 and 7 parts owned, the button is shown but takes no press; with 10 it
    // does. Once `bought` reaches `maxbuy`, the text takes the button's place.
    const bool isOpen = info.bought() < info.maxbuy();
    combineButton->GetObject().SetActive(isOpen);
    claimedText->SetActive(!isOpen);
    combineButton->SetTakesInput(isOpen && ownedPart >= info.price());
}

void EventType5KsaPartItem::SetFullItemIcon(const EventModel::EventCombinationShopReqItem& info, int ownedItem,
                                            bool alreadyClaimKsa) {
    itemBox->SetData({ItemType::Item, info.itemid(), info.amountneed()});
    // The shop button is just for the item equal to `BoughtThing`, and goes once enough are owned
    // or the hero is claimed.
    const bool isBought = info.itemid() == int(BoughtThing), isThere = ownedItem >= info.amountneed();
    shopButton->GetObject().SetActive(isBought && !alreadyClaimKsa && !isThere);
    claimedText->SetActive(isBought && (alreadyClaimKsa || isThere));
    if (isBought) countText->SetText(GetCountText(ownedItem, info.amountneed()));
}

void EventType5KsaPartItem::Fields(Engine::FieldList& f) {
    f("itemBox", itemBox)("countText", countText)("combineButton", combineButton)("shopButton", shopButton);
    f("claimedText", claimedText);
}

}  // namespace Menu::Events

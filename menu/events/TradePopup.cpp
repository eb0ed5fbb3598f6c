/*
 * Turns a shop offer into a question about quantity and finishes with the chosen count, or -1.
 * OnShow wires the buttons and the stepper, then reads the offer from either of two message types
 * into one Offer, which Start displays. From there on each change of the stepper goes to
 * UpdateTotalPrice, which decides whether the trade button takes input.
 */
#include "menu/events/TradePopup.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "menu/widgets/items/ItemTexts.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
namespace EventModel = trivanta::services::event::model;

namespace {

/// The name of the hero to whom the skin belongs.
std::string DescribeSkin(int skin) {
    // The hero's id is the skin's id without its last two digits: skin 1203 belongs to hero 12.
    const auto hero = Game::KsatriyaId(skin / 100);
    return Fill(LocalizedData::GetLocalizedValue("event_skinof"),
                {{"|ksa-name|", LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name)}});
}

}  // namespace

void TradePopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("itemIcon", itemIcon)("itemNameText", itemNameText)("itemTypeText", itemTypeText)("priceText", priceText);
    f("substractButton", substractButton)("quantityText", quantityText)("addButton", addButton);
    f("tradeButton", tradeButton)("backButton", backButton);
    // May be absent from a popup's layout, so Start checks it before use.
    f.Optional("multipleItemQuantityIndicator", multipleItemQuantityIndicator);
}

void TradePopup::OnShow(const Foundation::ScreenData& data) {
    backButton->ButtonUp.Add(this, [this] { Finish(-1); });
    tradeButton->ButtonUp.Add(this, [this] { Finish(quantity.GetQuantity()); });
    quantity.SetUp(addButton, substractButton, quantityText);
    quantity.Changed.Add(this, &TradePopup::UpdateTotalPrice);
    std::vector<SpriteRef> pictures;
    for (const ItemId each : tokens) {
        pictures.push_back(ClientResourceManager::LoadItemSprite(int(each), ItemType::Item));
    }
    // The pictures keep the order of the tokens, because the price text picks one by its position
    // in that list.
    priceText->SetSprites(std::move(pictures));
    resources = data.GetOr(0, 0);
    token = data.GetOr(2, 0);
    // Generic because the two messages are different types with the same getters. What remains is
    // the limit minus earlier trades: 5 allowed and 2 done leave 3.
    const auto read = [](const auto& offer) {
        return Offer{{ItemType(offer.item().item_type()), offer.item().item_id(), offer.item().amount()},
                     offer.price(),
                     offer.max_buy() - offer.bought()};
    };
    if (data.Is<EventModel::EventShopDetailItem>(1)) {
        Start(read(data.Get<EventModel::EventShopDetailItem>(1)));
    } else if (data.Is<EventModel::EventShopItem>(1)) {
        Start(read(data.Get<EventModel::EventShopItem>(1)));
    } else {
        // Without a readable offer the popup ends as if the player had gone back.
        Finish(-1);
    }
}

void TradePopup::Start(const Offer& offer) {
    // Must be set before the stepper starts, since the total is computed from it.
    price = offer.price;
    itemIcon->SetData(offer.item.itemType, offer.item.itemId);
    const bool isMoney = offer.item.itemType == ItemType::Currency;
    // Captures copies, as the offer is a temporary of OnShow and may be gone when the name
    // arrives.
    itemNameText.Fill(GetItemName(offer.item), [isMoney, count = offer.item.qty](const std::string& name) {
        return isMoney ? Format("{0} x{1}", name, count) : name;
    });
    itemTypeText->SetText(offer.item.itemType == ItemType::Skin ? DescribeSkin(offer.item.itemId)
                                                                : GetItemCategory(offer.item.itemType));
    // With one trade left there is nothing to choose, so the stepper's parts are hidden, but it is
    // still started below because the trade button reads its quantity.
    const bool isChoice = offer.remaining > 1;
    if (multipleItemQuantityIndicator) multipleItemQuantityIndicator->SetActive(isChoice);
    for (Component* part : {static_cast<Component*>(addButton.Get()), static_cast<Component*>(substractButton.Get()),
                            static_cast<Component*>(quantityText.Get())}) {
        part->GetObject().SetActive(isChoice);
    }
    quantity.Start(offer.remaining);
}

void TradePopup::UpdateTotalPrice(int count) {
    // The price is 64 bits wide, so the product is too. At price 30, a count of 4 makes 120; with
    // 100 tokens owned, the text turns to the bad colour and trading is blocked.
    const std::int64_t total = price * count;
    const bool isAffordable = resources >= total;
    priceText->SetText(Format("<sprite index={0}> {1}", token, total));
    priceText->SetColor(isAffordable ? Palette::Text : Palette::Bad);
    tradeButton->SetTakesInput(isAffordable);
}

}  // namespace Menu::Events

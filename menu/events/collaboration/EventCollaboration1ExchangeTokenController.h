// `EventCollaboration1ExchangeTokenController`: the panel in which tokens of the guests are exchanged for their goods.
#pragma once

#include "client/session/EventShops.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Countdown.h"
#include "foundation/KeyedRows.h"
#include "menu/events/collaboration/EventCollaboration1ExchangeTokenListItem.h"
#include "menu/events/collaboration/EventCollaboration1Panel.h"
#include "menu/widgets/Reading.h"

namespace Menu::Events {

/// The first shop that is open now, or none.
const trivanta::services::event::model::EventShopItem_v2* FindOpenShop(
    const Client::SessionData::Found<trivanta::services::event::model::EventShopResult_v2>& shops);

// A panel inside the guests' shop screen. It learns of offers only by reading them, and after a
// purchase it reads again instead of adjusting its own numbers.
class EventCollaboration1ExchangeTokenController : public EventCollaboration1Panel {
public:
    PanelType GetPanelType() const override { return PanelType::ExchangeToken; }
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override {
        // `LoadData` is passed as a function, not run once here, because `Exchange` later asks
        // `reading` to do the same work again.
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    void OnHide() override;

private:
    Engine::Task<> LoadData();
    Engine::Task<> Exchange(EventCollaboration1ExchangeTokenListItem::Offer offer);

    Engine::Ref<Engine::Text> resourcesText, remainingTimeText;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<EventCollaboration1ExchangeTokenListItem> listItemPrefab;

    // The key is an offer's position in the answer, not its id, so a row may show another offer
    // after the next load.
    Foundation::KeyedRows<int, EventCollaboration1ExchangeTokenListItem> listItems;
    Foundation::Countdown countdown;
    Foundation::ActionSlot exchanging;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Reading reading;
    Engine::RequestNumber loads;
    // Both are 0 until a load sets them: `tokenId` as soon as an open shop is found,
    // `ownedResource` once the tokens are counted.
    int ownedResource = 0, tokenId = 0;
};

}  // namespace Menu::Events

// `EventType5ExchangeFragmentController`: where parts that the player has too many of are traded for other things.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/combination/Charms.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

namespace EventModel = trivanta::services::event::model;

// Presents an event shop's offers as rows and trades tokens for them. A row stores the offer and
// the owned count that UpdateData gives it, and raises ClaimEvent without saying which offer is
// meant, so a listener reads both from the row. The controller keeps its rows under an int key and
// remembers the event id for its requests.
class EventType5ExchangeListItem : public Engine::Component {
public:
    Engine::Event<> ClaimEvent;

    void UpdateData(Client::SessionData::Found<EventModel::EventShopItem> exchange, const OwnedThings& owned);
    // A reference into the row, which the next UpdateData changes. Copy it before waiting on
    // anything.
    const Client::SessionData::Found<EventModel::EventShopItem>& GetOffer() const { return resultItem; }
    int GetOwned() const { return ownedReqItem; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> itemBox;
    Engine::Ref<Engine::Text> reqQty, maxExchange;
    Engine::Ref<Foundation::Button> claimButton;
    Client::SessionData::Found<EventModel::EventShopItem> resultItem;
    int ownedReqItem = 0;
};

class EventType5ExchangeFragmentController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // The menu underneath stays in view, as this is a window and not a full screen.
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<> LoadExchangeList();
    // Both values are copies, so the trade goes on with what was clicked even if the row is
    // refilled meanwhile.
    Engine::Task<> OnClaim(Client::SessionData::Found<EventModel::EventShopItem> offer, int owned);

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::Text> noItemIndicator;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<EventType5ExchangeListItem> exchangeItemPrefab;
    Foundation::KeyedRows<int, EventType5ExchangeListItem> exchangeItemsList;
    Foundation::ActionSlot trading;
    int currentEventId = 0;
};

}  // namespace Menu::Events

// `EventCollaboration1ExchangeTokenListItem`: an offer of the guests' shop, with how often it can still be traded.
#pragma once

#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventCollaboration1ExchangeTokenListItem : public Engine::Component {
public:
    using Offer = trivanta::services::event::model::EventShopDetailItem;

    Engine::Event<const Offer&> ExchangePressed;

    void SetData(const Offer& offer);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> itemIcon;
    Engine::Ref<Engine::Text> itemQty, itemPrice;
    Engine::Ref<Foundation::Button> exchangeButton;
    std::shared_ptr<const Offer> currentData;
};

}  // namespace Menu::Events

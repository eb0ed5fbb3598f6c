// `EventAnniversaryShopListItem`: an offer of the anniversary's shop, with how often it can still be traded.
#pragma once

#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventAnniversaryShopListItem : public Engine::Component {
public:
    using ShopItem = trivanta::services::event::model::EventShopItem;

    Engine::Event<const ShopItem&> ItemClicked;

    void SetData(const ShopItem& shopItem);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> itemBox;
    Engine::Ref<Engine::Text> itemPrice, itemPurchaseLimitText;
    Engine::Ref<Foundation::Button> chooseButton;
    std::shared_ptr<const ShopItem> currShopItem;
};

}  // namespace Menu::Events

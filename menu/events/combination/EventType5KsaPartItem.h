// `EventType5KsaPartItem`: a part of the event's hero, with how many the player has; or a whole thing and the way to
// it.
#pragma once

#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

namespace EventModel = trivanta::services::event::model;

class EventType5KsaPartItem : public Engine::Component {
public:
    /// With the number of the thing to make.
    Engine::Event<int> CombineEvent;
    Engine::Event<> ShopEvent;

    /// The part alone, or how far it is to the whole thing.
    void SetData(const EventModel::EventCombinationShopReqDetailItem& info, int ownedPart, bool isCombine);
    /// The whole thing, before `SetData`.
    void SetFullItemIcon(const EventModel::EventCombinationShopReqItem& info, int ownedItem, bool alreadyClaimKsa);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> itemBox;
    Engine::Ref<Engine::Text> countText;
    Engine::Ref<Foundation::Button> combineButton, shopButton;
    Engine::Ref<Engine::SceneObject> claimedText;
    int shopItemId = 0;
};

}  // namespace Menu::Events

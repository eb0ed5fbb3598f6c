// `EventType5KsaPartItem`: a part with the number that the player has, or a whole charm with a button to combine its
// parts.
#pragma once

#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

namespace EventModel = trivanta::services::event::model;

class EventType5KsaPartItem : public Engine::Component {
public:
    /// The number of the charm to make.
    Engine::Event<int> CombineEvent;
    Engine::Event<> ShopEvent;

    /// Shows a part, or with `isCombine` how many parts the player has for the whole charm.
    void SetData(const EventModel::EventCombinationShopReqDetailItem& info, int ownedPart, bool isCombine);
    /// Shows the whole charm. To be called before `SetData`.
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

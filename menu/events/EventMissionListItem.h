// `EventMissionListItem`: a reward of a hero's event, with the energy that it costs.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventMissionListItem : public Engine::Component {
public:
    using Reward = trivanta::services::event::model::EventEnergyRewardItem;
    // Equals the 400x700 with which the sheet in the source file begins.
    static constexpr Engine::Vec2 PlainSize{400, 700};

    // Carries the reward's id and its items. The items are a reference to this object's own list,
    // which the next SetData replaces, so a listener that needs them later has to copy them.
    Engine::Event<int, const std::vector<Client::QuantitativeItem>&> ClaimPressed;

    // currentPoint may exceed the reward's target; only the displayed number is capped.
    void SetData(int eventId, int currentPoint, int id, const Reward& reward);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> energyNameText, energyText;
    Engine::Ref<Engine::Image> energyBar;
    Engine::Ref<Engine::SceneObject> claimedText, onProgressText;
    Engine::Ref<Foundation::Button> claimButton;
    std::vector<Engine::Ref<GenericItemBox>> prizeList;

    std::vector<Client::QuantitativeItem> rewards;
    int rewardId = 0;
};

}  // namespace Menu::Events

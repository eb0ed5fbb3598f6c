// `EventType5MissionListItem`: a mission of the event, with its progress and its reward.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemIcon.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

namespace EventModel = trivanta::services::event::model;

// Shows one mission and passes a claim on to its owner, which has to call both `UpdateData` and
// `ShowReward` to fill the row.
class EventType5MissionListItem : public Engine::Component {
public:
    // Carries the mission's number as last given to `UpdateData`; the row itself claims nothing.
    Engine::Event<int> ClaimEvent;

    void UpdateData(const EventModel::EventMissionItem& mission);
    void ShowReward(Client::ItemType type, int itemId) { rewardIcon->SetData(type, itemId); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemIcon> rewardIcon;
    Engine::Ref<Engine::Text> descriptionText;
    Engine::Ref<Foundation::Button> claimButton;
    Engine::Ref<Engine::SceneObject> claimedText;
    // 0 until the first `UpdateData`.
    int missionId = 0;
};

}  // namespace Menu::Events

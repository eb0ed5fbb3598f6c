// `EventCollaboration1MissionListItem`: a mission of the guests, and the tokens that it gives.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventCollaboration1MissionListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    // Raised with the mission's id on a click on claimButton. The row sends no request and keeps
    // its look, so the listener has to claim and then call SetData with the new state.
    Engine::Event<int> ClaimClicked;

    void SetData(const trivanta::services::event::model::EventMissionItem& mission, int tokens);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> rewardText, taskText;
    Engine::Ref<Foundation::Button> claimButton;
    Engine::Ref<Engine::SceneObject> onProgressIndicator, claimedIndicator;
    // Set by SetData; 0 until then.
    int missionId = 0;
};

}  // namespace Menu::Events

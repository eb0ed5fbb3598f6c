// `EventType4MilestoneDetail`: the panel beside a milestone, with its story, its missions and its reward.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventType4MilestoneDetail : public Engine::Component, public Engine::IPlainTemplate {
public:
    using EventMapMilestone = trivanta::services::event::model::EventMapMilestone;

    /// The ids of the player's own record of the milestone, and of the milestone.
    Engine::Event<int, int> ClaimRewardPressed;

    void SetData(int mapId, const EventMapMilestone& data);
    /// Places the panel beside the milestone, on the side where the screen has more room.
    void SetParent(Engine::RectTransform& milestone);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowMissions(const EventMapMilestone& data);

    Engine::Ref<Engine::Text> nameText, entryText, storyText;
    std::vector<Engine::Ref<Engine::Text>> missionTextList;
    std::vector<Engine::Ref<Engine::Image>> missionDoneIconList;
    std::vector<Engine::Ref<GenericItemBox>> rewardList;
    Engine::Ref<Foundation::Button> claimButton;
    Engine::Ref<Engine::SceneObject> completedText, onProgressText;
    Engine::SpriteRef missionDoneSprite, missionUndoneSprite;

    int userMilestoneId = 0, milestoneId = 0;
};

}  // namespace Menu::Events

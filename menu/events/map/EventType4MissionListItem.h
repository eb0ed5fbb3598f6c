// `EventType4MissionListItem`: a milestone on the event's map. A touch opens and closes the panel that tells of it.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventType4MissionListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    using EventMapMilestone = trivanta::services::event::model::EventMapMilestone;

    /// Whether its panel should open or close, the chapter, the milestone, and the milestone's place.
    Engine::Event<bool, int, const EventMapMilestone&, Engine::RectTransform&> MissionPressed;

    void SetData(int mapId, const EventMapMilestone& milestone);
    /// Opens the mission once the one before it is done.
    void SwitchMissionState(bool prevMilestoneDone);
    void ResetState();
    /// Whether its panel is open.
    bool IsOpened() const { return isShowingDetail; }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnDetailPressed();
    void ShowState();

    Engine::Ref<Engine::Image> missionImage;
    Engine::Ref<Foundation::Button> detailButton;
    /// Seen while the milestone's reward waits.
    Engine::Ref<Engine::SceneObject> rewardDot;
    Engine::SpriteRef activeSprite, normalSprite, activeDoneSprite, normalDoneSprite, passiveSprite;

    std::shared_ptr<const EventMapMilestone> currentData;
    int currentMapId = 0;
    bool isOpen = false, isShowingDetail = false;
};

}  // namespace Menu::Events

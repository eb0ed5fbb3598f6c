// `EventType4MissionController`: the map of an event, a road with a milestone at each step. It shows how far the player
// has come, and what waits at the milestones.
//
//     MenuManager::Show("eventtype4mission", {eventId});
#pragma once

#include "client/session/EventShops.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Countdown.h"
#include "foundation/MenuController.h"
#include "menu/events/map/EventType4MilestoneDetail.h"
#include "menu/events/map/EventType4MissionListItem.h"
#include "menu/events/map/EventType4Path.h"
#include "menu/events/map/MapWalk.h"

namespace Menu::Events {

// Shows an event's map as a road of milestones with pieces of path between them. The work splits
// into loading, which is a coroutine, and drawing, which goes by a finished MapWalk. Coming back
// from beneath another menu loads the map again, while hiding and closing share one way out
// through PutAway.
class EventType4MissionController : public Foundation::MenuController,
                                    public Engine::IPlainScreen,
                                    public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // The task is started and not awaited, so the menu is back before the new map may have come.
    void OnUnhidden(const std::string& path) override { Forget(LoadData()); }
    // OnClosed takes the same way, so whatever PutAway does has to suit a menu that will be seen
    // again as well as one that is gone.
    void OnHidden(const std::string& path) override { PutAway(); }
    void OnClosed(const std::string& path) override { PutAway(); }

private:
    Engine::Task<> LoadData();
    // The walk's steps point into the EventMapResult it was made from, so that result has to live
    // until the call is over.
    void ShowRoad(const MapWalk& walk);
    void UpdateProgress(const EventMapItem& map, bool isLast);
    void ResizeContentParent(std::size_t visibleCount);
    // The parameters match what MissionPressed of a list item raises, in the same order. The item
    // keeps the milestone alive only while it raises the event, so a reference to it must not be
    // held after the call.
    void OnMissionPressed(bool showDetail, int mapId, const EventMapMilestone& data, Engine::RectTransform& milestone);
    Engine::Task<> OnClaimMilestone(int userMilestoneId, int milestoneId);
    void PutAway();

    Engine::Ref<Engine::ScrollRect> scrollRect;
    std::vector<Engine::Ref<EventType4MissionListItem>> listItems;
    std::vector<Engine::Ref<EventType4Path>> progressLineList;
    std::vector<Engine::Ref<Engine::Text>> chapterNames;
    Engine::Ref<Foundation::Button> exitButton, guideButton;
    Engine::Ref<Engine::Text> progress;
    Engine::Ref<Engine::Image> progressBar;
    Engine::Ref<EventType4MilestoneDetail> milestoneDetail;
    Engine::Ref<Engine::SceneObject> claimMilestoneVFX, fog;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    /// The whole road's.
    float roadLength = 12242;

    int currentEventId = 0;
    Engine::RequestNumber loads;
    Foundation::Countdown nextMap;
    Foundation::ActionSlot claiming;
};

}  // namespace Menu::Events

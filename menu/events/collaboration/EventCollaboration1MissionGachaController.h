// `EventCollaboration1MissionGachaController`: missions give tokens, and tokens go into the guests' two machines.
//
//     MenuManager::Show("eventcollaboration1missiongacha", {eventDetail});
#pragma once

#include "client/session/EventMissions.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/EventTimer.h"
#include "menu/events/collaboration/CapsuleAnimation.h"
#include "menu/events/collaboration/EventCollaboration1GachaPanel.h"
#include "menu/events/collaboration/EventCollaboration1MissionListItem.h"

namespace Menu::Events {

// Handles the back action itself through IBackOverride, besides being a menu. Its state falls into
// what was last loaded (rewards, gachas, tokens), what is running (action slot, load number) and
// whether the event is over.
class EventCollaboration1MissionGachaController : public Foundation::MenuController,
                                                  public Foundation::IBackOverride,
                                                  public Engine::IPlainScreen,
                                                  public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // The override returns nothing and can't wait, so the load is started and left to finish by
    // itself.
    void OnUnhidden(const std::string& path) override { Forget(LoadData()); }
    void OnClosed(const std::string& path) override;

private:
    using Gachas = Client::SessionData::Found<Client::SessionData::EventModel::EventGachaResult>;

    Engine::Task<> LoadData();
    // Needs both results of the same load, since missions and rewards are matched by mission id.
    void ShowMissions(const Client::SessionData::EventModel::EventMissionResult& missions,
                      const Client::SessionData::EventModel::EventMissionRewardResult& rewards);
    /// Each machine has the last gacha of its own that has begun, or else the first one.
    void ShowGachas();

    Engine::Task<> OnMissionClaimPressed(int missionId);
    Engine::Task<> OnRollGachaPressed(int gachaEventId, int count);
    Engine::Task<> OnRollTestPressed();
    // Shared by real and test draws; with isTesting no tokens are spent and no prizes are drawn.
    Engine::Task<> RollGacha(int gachaEventId, int count, bool isTesting);

    Engine::Ref<Engine::Text> eventTimer, resourceText;
    Engine::Ref<Foundation::Button> backButton, rollTestButton;
    std::vector<Engine::Ref<EventCollaboration1GachaPanel>> gachaPanels;
    Engine::Ref<CapsuleAnimation> capsule;
    Engine::Ref<EventCollaboration1MissionListItem> missionListItemPrefab;
    Engine::Ref<Engine::ScrollRect> missionScrollrect;
    Engine::Ref<Engine::Text> noMissionText;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // Keyed by mission id, so a row keeps its mission across loads.
    Foundation::KeyedRows<int, EventCollaboration1MissionListItem> missionListItemList;
    // Rewards by mission id, rebuilt with each mission list.
    std::map<int, std::vector<Client::QuantitativeItem>> missionRewardsList;
    Gachas gachas;
    // The token count of the last complete load, handed to the machines with their gacha.
    int ownedResources = 0;
    EventTimer timer;
    // Claims and draws go through this one slot, so that they don't overlap.
    Foundation::ActionSlot acting;
    Engine::RequestNumber loads;
    // Set when the timer runs out. While it is set, the missions stay hidden whatever the server
    // returns.
    bool isEventEnded = false;
};

}  // namespace Menu::Events

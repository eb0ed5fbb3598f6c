/*
 * Switches the red dot with each EventRewardsChanged, and reads the current event's energy and
 * rewards once at the start.
 */
#include "menu/events/EventMissionNotification.h"

#include "client/session/EventMissions.h"
#include "menu/events/CurrentEvent.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client::SessionData;

ENGINE_COMPONENT(EventMissionNotification);

void EventMissionNotification::OnStart() {
    // Listens before the read begins, so that no change raised during it is missed.
    EventRewardsChanged.Add(this, [this](bool isWaiting) { SetShown(isWaiting); });
    Forget(ReadRewards());
}

Engine::Task<> EventMissionNotification::ReadRewards() {
    const auto event = co_await FindCurrentEvent("ksatriya_id");
    if (event && co_await GetEventEnergy(event->event_id())) co_await GetEventEnergyRewards(event->event_id());
}

}  // namespace Menu::Events

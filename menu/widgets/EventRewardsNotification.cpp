/*
 * Keeps a red dot in step with the rewards waiting in one family of events, counting anew when the
 * claim event is raised.
 */
#include "menu/widgets/EventRewardsNotification.h"

#include "client/session/EventMissions.h"

namespace Menu {

ENGINE_COMPONENT(EventRewardsNotification);

void EventRewardsNotification::Fields(Engine::FieldList& f) {
    RedDotNotification::Fields(f);
    f("family", family);
}

void EventRewardsNotification::OnStart() {
    Client::SessionData::ClaimEventChanged.Add(this, [this] { OnActionTriggered(); });
    RedDotWidgetNotification::OnStart();
}

Engine::Task<> EventRewardsNotification::RefreshDataAtHome() {
    // Without a count the dot stays as it was; a count of zero hides it.
    if (const auto count = co_await Client::SessionData::CountWaitingRewards(family)) SetShown(*count > 0);
}

}  // namespace Menu

// `EventRewardsNotification`: the red dot on a button that leads to an event, shown while something can be claimed there.
//
//     playButton->GetObject().Add<EventRewardsNotification>().SetFamily(EventFamily::Map);
#pragma once

#include "client/session/WaitingRewards.h"
#include "menu/widgets/RedDotNotification.h"

namespace Menu {

class EventRewardsNotification : public RedDotWidgetNotification {
public:
    void SetFamily(Client::SessionData::EventFamily newFamily) { family = newFamily; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnStart() override;
    Engine::Task<> RefreshDataAtHome() override;

private:
    Client::SessionData::EventFamily family = Client::SessionData::EventFamily::Hero;
};

}  // namespace Menu

// `EventMissionNotification`: the red dot of a hero's event, shown while a reward has been passed and not claimed. Screens
// that read the rewards refresh it. For artists' templates: the plain ones have an `EventRewardsNotification`.
#pragma once

#include "menu/widgets/RedDotNotification.h"

namespace Menu::Events {

class EventMissionNotification : public RedDotNotification {
protected:
    void OnStart() override;

private:
    Engine::Task<> ReadRewards();
};

}  // namespace Menu::Events

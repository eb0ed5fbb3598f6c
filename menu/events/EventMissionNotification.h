// `EventMissionNotification`: the red dot of the event of a hero: one of its rewards can be claimed. Whoever reads the
// rewards refreshes it.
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

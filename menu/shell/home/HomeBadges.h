// The red dots of the home screen: something can be claimed, or wants to be read.
#pragma once

#include "menu/widgets/RedDotNotification.h"

namespace Menu::Shell {

class MissionNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

/// How many missions and chests can be claimed.
class DailyMissionNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;
};

/// How many missions of no event in particular can be claimed.
class EventMissionNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;
};

class BeginnerMilestoneNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

class AchievementNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

/// Masters hear of those who want to join, players without a guild of invitations.
class GuildNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

/// Letters come at any time.
class InboxNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataAuto() override;
};

}  // namespace Menu::Shell

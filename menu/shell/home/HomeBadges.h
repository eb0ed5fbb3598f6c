// The red dots of the home screen, which tell that something can be claimed or read.
#pragma once

#include "menu/widgets/RedDotNotification.h"

namespace Menu::Shell {

class MissionNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

/// How much can be claimed behind the buttons of the side panel.
class ActivitiesNotification : public RedDotWidgetNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataAtHome() override;
};

/// How many missions and chests can be claimed. For artists' templates.
class DailyMissionNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;
};

/// Counts the event missions that can be claimed. For artists' templates.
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

/// Guild masters are told of applications, players without a guild of invitations.
class GuildNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

/// Checks for new letters regularly, as they can come at any time.
class InboxNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataAuto() override;
};

}  // namespace Menu::Shell

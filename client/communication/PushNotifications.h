// Reminders that the device shows while the game isn't in use: each morning, and when the happy hour begins.
#pragma once

#include <optional>

#include "engine/core/DateTime.h"
#include "engine/core/Enum.h"
#include "engine/core/Task.h"
#include "engine/scene/Component.h"

namespace Client {

ENGINE_ENUM(NotificationId, std::int32_t, MorningDaily = 1, NightDaily = 2, HappyHourNoonSun = 3, HappyHourNoonMon = 4,
            HappyHourNoonTue = 5, HappyHourNoonWed = 6, HappyHourNoonThu = 7, HappyHourNoonFri = 8,
            HappyHourNoonSat = 9, HappyHourNight = 10);

/// Reminders: scheduled when the player leaves the game, and called off when he comes back.
class AndroidPushNotificationController : public Engine::Component {
public:
    void OnCreated() override;
    void OnPaused(bool paused) override;

private:
    Engine::Task<> SetHappyHourTime();
    void ScheduleDailyNotification();
    void ScheduleHappyHourNotification();
    void DeleteDisplayedNotification(int shown);

    /// UTC times of day; none while nobody knows.
    std::optional<Engine::TimeSpan> happyHourWeekdayNoon, happyHourWeekendNoon;
};

/// The other platform has no such reminders.
class IOSPushNotificationController : public Engine::Component {};

}  // namespace Client

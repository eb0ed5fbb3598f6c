/*
 * Schedules reminders when the game is paused and calls them off when it resumes. `OnCreated`
 * clears what an earlier run left and starts loading the happy hour; nothing waits for the answer,
 * so a pause before it arrives schedules the morning reminder alone. The two times of day are the
 * only state, filled by `SetHappyHourTime` and read by `ScheduleHappyHourNotification`. A reminder
 * that arrives clears the others from the display.
 */
#include "client/communication/PushNotifications.h"

#include "client/session/DailyLogin.h"
#include "client/session/Events.h"
#include "client/texts/LocalizedData.h"
#include "engine/device/Device.h"
#include "engine/device/Notifications.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Client {

using Engine::DateTime, Engine::TimeSpan;

ENGINE_COMPONENT(AndroidPushNotificationController);
ENGINE_COMPONENT(IOSPushNotificationController);

namespace {

constexpr const char *DailyChannelId = "DailyChannel", *HappyHourChannelId = "HappyHourChannel";
const TimeSpan Day = TimeSpan::FromDays(1);
constexpr int DaysOfWeek = 7, Saturday = 6;

// Weekdays count from Sunday as 0 to Saturday as 6.
bool IsWeekend(int weekday) { return weekday == 0 || weekday == Saturday; }

Engine::Notifications& Reminders() { return Engine::Device::Current().notifications; }

/// `kind`: how its words are called.
Engine::Notification MakeReminder(const std::string& kind, DateTime time, TimeSpan repeat) {
    // The kind completes the keys: "happyhour" looks up "pushnotification_title_happyhour" and
    // "pushnotification_message_happyhour".
    return {.title = LocalizedData::GetLocalizedValue("pushnotification_title_" + kind),
            .text = LocalizedData::GetLocalizedValue("pushnotification_message_" + kind),
            .time = time,
            .repeat = repeat,
            .smallIcon = "small_icon_0",
            .largeIcon = "large_icon_0",
            .color = Engine::Color::FromBytes(249, 222, 128),
            .showsWholeText = true,
            .goesWhenTapped = true,
            .showsTime = true};
}

}  // namespace

void AndroidPushNotificationController::OnCreated() {
    Reminders().CancelAllScheduled();
    Reminders().RemoveAllDisplayed();
    Reminders().NotificationReceived.Add(this, &AndroidPushNotificationController::DeleteDisplayedNotification);
    Forget(SetHappyHourTime());
}

void AndroidPushNotificationController::OnPaused(bool paused) {
    if (!paused) {
        Reminders().CancelAllScheduled();
        return;
    }
    ScheduleDailyNotification();
    ScheduleHappyHourNotification();
}

Engine::Task<> AndroidPushNotificationController::SetHappyHourTime() {
    const auto schedule = co_await SessionData::GetHappyHour();
    if (!schedule) co_return;
    // Each entry says whether it is for the weekend; if they don't, the first one is for weekdays.
    const auto& days = schedule->happy_hour_list();
    const auto read = [&](bool weekend, std::optional<TimeSpan>& noon) {
        const auto fits = [weekend](const auto& day) { return IsWeekend(day.weekday()) == weekend; };
        // Entries tell the two apart only if some are for the weekend and some aren't. With
        // weekdays 1 and 6 each is found by its day; with 0 and 0 the position decides.
        const bool isTold = std::ranges::any_of(days, fits) && !std::ranges::all_of(days, fits);
        const auto told =
            isTold ? std::ranges::find_if(days, fits) : days.begin() + std::min(int(weekend), days.size());
        // A lone entry serves weekdays: for the weekend `min(1, 1)` gives the end, and that time
        // stays unset. An unreadable time changes nothing either.
        if (told == days.end() || told->happy_hour().empty()) return;
        if (const auto time = TimeSpan::Parse(told->happy_hour(0).start_time())) noon = time;
    };
    read(false, happyHourWeekdayNoon);
    read(true, happyHourWeekendNoon);
}

void AndroidPushNotificationController::ScheduleDailyNotification() {
    constexpr int Morning = 7;
    Reminders().RegisterChannel({DailyChannelId, "Daily Channel", "Daily Notification Channel"});
    DateTime time = DateTime::Now().Date() + TimeSpan::FromHours(Morning);
    // At 9:00 the first reminder is due tomorrow at 7:00; at 5:00 it is due today, unless
    // `TodayLoginInfo` is set. From then on it repeats daily.
    if (SessionData::TodayLoginInfo || DateTime::Now() > time) time = time + Day;
    Reminders().Schedule(int(NotificationId::MorningDaily), MakeReminder("morningnotification", time, Day),
                         DailyChannelId);
}

void AndroidPushNotificationController::ScheduleHappyHourNotification() {
    Reminders().RegisterChannel({HappyHourChannelId, "Happy Hour Channel", "Happy Hour Notification Channel"});
    const TimeSpan week = TimeSpan::FromDays(DaysOfWeek);
    const DateTime today = (DateTime::UtcNow() + TimeSpan::FromHours(7)).Date();  // where most players live
    for (int weekday = 0; weekday < DaysOfWeek; ++weekday) {
        // Days until the next such weekday, 0 for today. On a Friday (5), Monday (1) gives (1 - 5
        // + 7) % 7 = 3; adding 7 keeps the difference from going negative.
        const int days = (weekday - today.DayOfWeek() + DaysOfWeek) % DaysOfWeek;
        const auto& noon = IsWeekend(weekday) ? happyHourWeekendNoon : happyHourWeekdayNoon;
        if (!noon) continue;  // nobody is told of an hour that nobody knows
        DateTime time = (today + *noon + TimeSpan::FromDays(days)).ToLocal();
        // An hour that has passed moves on by a whole week, which keeps its weekday.
        if (time < DateTime::Now()) time = time + week;
        // Each weekday has an id of its own, from 3 for Sunday to 9 for Saturday, so these seven
        // ids must stay consecutive and in this order.
        Reminders().Schedule(int(NotificationId::HappyHourNoonSun) + weekday, MakeReminder("happyhour", time, week),
                             HappyHourChannelId);
    }
}

// Goes through the ids of the enum, so a reminder with a number outside it would stay on display.
void AndroidPushNotificationController::DeleteDisplayedNotification(int shown) {
    for (const NotificationId id : Engine::ValuesOf<NotificationId>()) {
        if (int(id) != shown) Reminders().RemoveDisplayed(int(id));
    }
}

}  // namespace Client

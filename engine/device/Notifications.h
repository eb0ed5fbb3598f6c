// `Notifications`: reminders that the device shows while the program isn't in use.
#pragma once

#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/Event.h"
#include "engine/core/Maths.h"

namespace Engine {

struct NotificationChannel {
    std::string id, name, description;
    int importance = 3;
};

struct Notification {
    std::string title, text;
    /// Local time, as `DateTime::Now()` tells it.
    DateTime time;
    /// None for a reminder that comes once.
    TimeSpan repeat;
    /// Resources of the program's package.
    std::string smallIcon, largeIcon;
    Color color;
    bool showsWholeText = false, goesWhenTapped = false, showsTime = false;
};

class Notifications {
public:
    virtual void RegisterChannel(const NotificationChannel& channel) {}
    /// Replaces the reminder with the same id.
    virtual void Schedule(int id, const Notification& notification, const std::string& channel) {}
    virtual void CancelAllScheduled() {}
    virtual void RemoveDisplayed(int id) {}
    virtual void RemoveAllDisplayed() {}

    /// Raised when a notification comes while the program runs.
    Event<int> NotificationReceived;

protected:
    ~Notifications() = default;
};

}  // namespace Engine

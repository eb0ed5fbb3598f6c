// The week that daily rewards are counted in.
#include "services/clients/DailyService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/DailyServiceModel.pb.h"

namespace Services {

using Engine::DateTime;
using Engine::TimeSpan;

DateTime DailyService::FirstDayOfWeek(DateTime serverTime) {
    // Sunday is day 0, so adding 6 modulo 7 gives the days since Monday: Monday 0, Wednesday 2,
    // Sunday 6.
    return serverTime - TimeSpan::FromDays((serverTime.DayOfWeek() + 6) % 7);
}

DateTime DailyService::LastDayOfWeek(DateTime serverTime) { return FirstDayOfWeek(serverTime) + TimeSpan::FromDays(6); }

std::map<DateTime, bool> DailyService::WeeklyLogin(DateTime serverTime, int loginStreak) {
    // Date drops the time of day, so look up the map with bare dates.
    const DateTime monday = FirstDayOfWeek(serverTime).Date();
    std::map<DateTime, bool> week;
    // A streak of 5 (binary 101) marks Monday and Wednesday; bits above the seventh are ignored.
    for (int day = 0; day < 7; ++day) week.emplace(monday + TimeSpan::FromDays(day), loginStreak >> day & 1);
    return week;
}

}  // namespace Services

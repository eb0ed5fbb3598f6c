// Rewards for signing in each day, and the week that they are counted in: from Monday to Sunday.
#pragma once

#include <map>

#include "engine/core/DateTime.h"
#include "services/clients/Service.h"
#include "services/schemas/DailyServiceModel.fwd.h"

namespace Services {

namespace DailyModel = trivanta::services::daily::model;

class DailyService : public ServiceOf<DailyService> {
public:
    DailyService() : ServiceOf(ServiceConnections::Current().DailyServiceUrl, "{0}, DailyService.{1} : {2}") {}

    // ---- Rewards ----
    auto DailyTable() { return Get<DailyModel::DailyLoginTable>("api/daily"); }
    auto WeeklyTable() { return Get<DailyModel::WeeklyTableResult>("api/daily/Weekly"); }
    auto DailyBonus() { return Get<DailyModel::DailyLoginBonus>("api/daily/Bonus"); }
    /// The rewards that the player has taken so far.
    auto Daily() { return Get<DailyModel::DailyLoginInfo>("api/daily/User"); }
    /// Takes today's reward.
    auto DailyCheckIn() { return Post<DailyModel::DailyLoginInfo>("api/daily"); }
    auto DailyCheckIn_v2() { return Post<DailyModel::DailyLoginInfoV2>("api/daily/v2"); }

    // ---- The week around a moment ----
    /// The week's Monday and Sunday, at the moment's time of day.
    static Engine::DateTime FirstDayOfWeek(Engine::DateTime serverTime);
    static Engine::DateTime LastDayOfWeek(Engine::DateTime serverTime);
    /// On which of its dates the player took the reward: bit 0 of the streak is Monday.
    static std::map<Engine::DateTime, bool> WeeklyLogin(Engine::DateTime serverTime, int loginStreak);
};

}  // namespace Services

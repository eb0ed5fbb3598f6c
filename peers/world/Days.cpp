#include "peers/world/Days.h"

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Purse.h"
#include "services/schemas/DailyServiceModel.pb.h"

namespace Peers {

namespace Model = trivanta::services::daily::model;
using Engine::Clock;
using Request = BackEnd::Request;

namespace {

constexpr int Ori = int(CurrencyType::ORI), Citrine = int(CurrencyType::Citrine);
const Thing Week[] = {{ItemType::Currency, Ori, 100},  {ItemType::Item, 101, 1}, {ItemType::Currency, Ori, 200},
                      {ItemType::Item, 10101, 1},      {ItemType::Box, 1, 1},    {ItemType::Currency, Ori, 400},
                      {ItemType::Currency, Citrine, 5}};

int WeekdayNow() { return int(Clock::UtcTicks() / OneDay % 7); }
int DayOfMonthNow() { return Engine::DateTime(Clock::UtcTicks()).Day(); }

template <class Message>
void Fill(const Days& days, Message& info) {
    info.set_server_time(Clock::UtcTicks());
    info.set_login_streak(days.week);
    info.set_daily_count(days.month);
    info.set_last_login(Clock::UtcTicks());
    info.set_response_code(Done);
}

}  // namespace

void Days::Refresh() {
    const std::int64_t today = Clock::UtcTicks() / OneDay;
    if (day != 0 && day != today) {
        if (day / 7 != today / 7) week = 0;
        if (DayOfMonthNow() < int(today - day) + 1) month = 0;
        hasCome = false;
    }
    day = today;
    if (!hasCome) return;
    week |= 1 << WeekdayNow();
    month |= 1 << (DayOfMonthNow() - 1);
}

namespace {

void ServeDays(BackEnd& backEnd) {
    auto& days = backEnd.Know<Days>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/daily/User", [&](const Request&) {
        days.Refresh();
        Model::DailyLoginInfo info;
        Fill(days, info);
        return info;
    });
    backEnd.Answer("GET api/daily/Weekly", [](const Request&) {
        Model::WeeklyTableResult table;
        for (const Thing& thing : Week) Describe(thing, *table.add_rewards()->mutable_item());
        return table;
    });
    backEnd.Answer("GET api/daily/Bonus", [](const Request&) {
        Model::DailyLoginBonus bonus;
        for (int tier = 1; tier <= 4; ++tier) {
            auto& entry = *bonus.add_bonus_rewards();
            entry.set_key(tier);
            Describe({ItemType::Currency, Citrine, 5 * tier}, *entry.mutable_value());
        }
        return bonus;
    });
    backEnd.Answer("POST api/daily/v2", [&](const Request&) {
        constexpr int NotNow = 753;
        days.Refresh();
        Model::DailyLoginInfoV2 info;
        if (days.hasCome) {
            info.set_response_code(NotNow);
            info.set_message("Today's reward has been claimed");
            return info;
        }
        days.hasCome = true;
        days.Refresh();
        Fill(days, info);
        std::vector<Thing> rewards{Week[WeekdayNow()]};
        constexpr int WholeWeek = 127;
        if (days.week == WholeWeek) rewards.push_back({ItemType::Currency, Citrine, 3});
        const int count = std::popcount(unsigned(days.month));
        if (count % 5 == 0 && count <= 20) rewards.push_back({ItemType::Currency, Citrine, count});
        for (const Thing& reward : rewards) {
            purse.Give(reward);
            Describe(reward, *info.add_loginreward());
        }
        return info;
    });
}
PEERS_SERVE(ServeDays);
PEERS_KEEP("days", Days);

}  // namespace
}  // namespace Peers

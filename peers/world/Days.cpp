/*
 * Keeps account of the days on which the player has come, and hands out the daily reward. The days
 * before today are bits in week and month, while today is only hasCome; GetWeek and GetMonth join
 * the two. When the calendar raises a new day, Begin moves yesterday's flag into the bits and
 * clears what belongs to a past week or month. A claim goes through Take, which sets the flag and
 * lists the rewards, and then to the purse.
 */
#include "peers/world/Days.h"

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Purse.h"
#include "services/schemas/DailyServiceModel.pb.h"

namespace Peers {

namespace DailyModel = trivanta::services::daily::model;
using Engine::Clock;
using Request = BackEnd::Request;

namespace {

constexpr int Ori = int(CurrencyType::ORI), Citrine = int(CurrencyType::Citrine);
// The index is the weekday, 0 for Monday, and also the bit in week; there have to be seven.
const Thing RewardsOfWeek[] = {{ItemType::Currency, Ori, 100},  {ItemType::Item, 101, 1},
                               {ItemType::Currency, Ori, 200},  {ItemType::Item, 10101, 1},
                               {ItemType::Box, 1, 1},           {ItemType::Currency, Ori, 400},
                               {ItemType::Currency, Citrine, 5}};

int WeekdayOf(std::int64_t day) { return int(day % 7); }
/// The bits of its week's days before a day.
int DaysBefore(std::int64_t day) { return (1 << WeekdayOf(day)) - 1; }
int DayOfMonth(std::int64_t day) { return Engine::DateTime(day * OneDay).Day(); }

template <class Message>
void Fill(const Days& days, Message& info) {
    info.set_server_time(Clock::UtcTicks());
    info.set_login_streak(days.GetWeek());
    info.set_daily_count(days.GetMonth());
    info.set_last_login(Clock::UtcTicks());
    info.set_response_code(Done);
}

}  // namespace

// The shift binds tighter than the or: without hasCome a zero is shifted, and week comes back
// unchanged.
int Days::GetWeek() const { return week | int(hasCome) << WeekdayOf(Today()); }
int Days::GetMonth() const { return month | int(hasCome) << (DayOfMonth(Today()) - 1); }

void Days::Begin(const NewDay& day) {
    // Has to come before the clearing below. From Sunday, day 6, to Monday, day 7, bit 6 is set
    // first and then goes with the old week; the other way round it would stand in the new one.
    if (std::exchange(hasCome, false)) {
        week |= 1 << WeekdayOf(day.before);
        month |= 1 << (DayOfMonth(day.before) - 1);
    }
    if (day.Begins(7)) week = 0;
    // Somebody who still hasn't taken his first reward has missed nothing: on a Wednesday week
    // becomes binary 011, Monday and Tuesday.
    if (isNew) week = DaysBefore(day.today);
    // True when the first of this month came after the last visit. On the 3rd, a visit three days
    // ago was last month and 3 <= 3 clears; one two days ago was on the 1st and 3 <= 2 doesn't.
    if (DayOfMonth(day.today) <= day.today - day.before) month = 0;
}

void Days::Welcome() {
    hasCome = false;
    isNew = true;
    week = DaysBefore(Today());
}

std::vector<Thing> Days::Take() {
    constexpr int WholeWeek = 127, DaysOfTier = 5, LastTier = 4;
    // Set first, so that GetWeek and GetMonth below count today.
    hasCome = true;
    std::vector<Thing> rewards;
    // A new player on a Wednesday has week 011 and today's bit 100, which makes 111: the rewards
    // of Monday, Tuesday and Wednesday. Everybody else gets today's only.
    const int due = (std::exchange(isNew, false) ? week : 0) | 1 << WeekdayOf(Today());
    for (int day = 0; day < int(std::size(RewardsOfWeek)); ++day) {
        if ((due >> day & 1) != 0) rewards.push_back(RewardsOfWeek[day]);
    }
    if (GetWeek() == WholeWeek) rewards.push_back(Money(CurrencyType::Citrine, 3));
    const int count = std::popcount(unsigned(GetMonth()));
    // Pays 5, 10, 15 and 20 Citrine on the 5th, 10th, 15th and 20th day of coming in a month. The
    // count is at least 1 here, so 0 can't pass as a multiple. The table of api/daily/Bonus states
    // the same amounts and has to change along with this.
    if (count % DaysOfTier == 0 && count <= DaysOfTier * LastTier) {
        rewards.push_back(Money(CurrencyType::Citrine, count));
    }
    return rewards;
}

namespace {

void ServeDays(BackEnd& backEnd) {
    auto& days = backEnd.Know<Days>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Know<Calendar>().DayBegan.Add(&backEnd, [&days](const NewDay& day) { days.Begin(day); });
    backEnd.Answer("GET api/daily/User", [&](const Request&) {
        DailyModel::DailyLoginInfo info;
        Fill(days, info);
        return info;
    });
    backEnd.Answer("GET api/daily/Weekly", [](const Request&) {
        DailyModel::WeeklyTableResult table;
        for (const Thing& thing : RewardsOfWeek) Describe(thing, *table.add_rewards()->mutable_item());
        return table;
    });
    backEnd.Answer("GET api/daily/Bonus", [](const Request&) {
        DailyModel::DailyLoginBonus bonus;
        for (int tier = 1; tier <= 4; ++tier) {
            auto& entry = *bonus.add_bonus_rewards();
            entry.set_key(tier);
            Describe({ItemType::Currency, Citrine, 5 * tier}, *entry.mutable_value());
        }
        return bonus;
    });
    backEnd.Answer("POST api/daily/v2", [&](const Request&) {
        constexpr int NotNow = 753;
        DailyModel::DailyLoginInfoV2 info;
        // Take doesn't check this itself; a second call on the same day would list the rewards
        // again.
        if (days.hasCome) {
            info.set_response_code(NotNow);
            info.set_message("Today's reward has been claimed");
            return info;
        }
        for (const Thing& thing : purse.GiveAll(days.Take())) Describe(thing, *info.add_loginreward());
        // Comes after Take, so the streak and the count already include today.
        Fill(days, info);
        return info;
    });
}
PEERS_SERVE(ServeDays);
PEERS_KEEP("days", Days);

}  // namespace
}  // namespace Peers

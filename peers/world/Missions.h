// `Missions`: what the player can do each day, as a beginner and in his first week, and his achievements. Each reward
// can be claimed once.
//
//     backEnd.Know<Missions>().Advance(backEnd.Know<Missions>().daily, 3);
#pragma once

#include <vector>

#include "engine/core/Owner.h"
#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;

struct Mission {
    bool IsDone() const { return progress >= target; }

    int id = 0, progress = 0, target = 1;
    std::vector<Thing> rewards;
    bool isClaimed = false;

    void Keep(auto& keep) { keep("id", id)("progress", progress)("isClaimed", isClaimed); }
};

/// The deeds that missions count. Most of them count matches.
enum class Deed : std::uint8_t { Match, Follow, Like, OpenBox, Forge, BuyHero, BuyRune, Draw };

class Missions : public Engine::Owner {
public:
    explicit Missions(BackEnd& backEnd);

    /// The player has done it.
    void Count(Deed deed, int times = 1);
    static void Advance(std::vector<Mission>& missions, int steps);
    /// All first steps are done and claimed: everything is open to him.
    void OpenEverything();
    /// A new day brings new missions, a new week empties the chests.
    void Refresh();

    /// A code, and what the mission gave.
    int Claim(Mission* mission, std::vector<Thing>& given);
    static Mission* Find(std::vector<Mission>& missions, int id);

    std::vector<Mission> daily, beginner, achievements;

    /// Daily missions give energy, which opens chests: `progress` is how much there is.
    std::vector<Mission> dailyChests, weeklyChests;

    /// The first week: a day opens after the other.
    struct Day {
        std::vector<Mission> missions;
        std::vector<Thing> rewards;
        bool isClaimed = false;
        bool IsDone() const;

        void Keep(auto& keep) { keep("missions", missions, &Mission::id)("isClaimed", isClaimed); }
    };
    std::vector<Day> firstWeek;
    std::int64_t firstDay = 0;

    void Keep(auto& keep) {
        keep("daily", daily, &Mission::id)("beginner", beginner, &Mission::id);
        keep("achievements", achievements, &Mission::id)("dailyChests", dailyChests, &Mission::id);
        keep("weeklyChests", weeklyChests, &Mission::id)("firstDay", firstDay)("today", today);
        for (std::size_t day = 0; day < firstWeek.size(); ++day) keep(fmt::format("day {}", day + 1), firstWeek[day]);
    }

private:
    Purse& purse;
    std::int64_t today = 0;
};

}  // namespace Peers

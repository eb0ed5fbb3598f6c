// `Missions`: what the player can do each day, as a beginner and in his first week, and his achievements. Each reward
// can be claimed once.
//
//     backEnd.Know<Missions>().Count(Feat::OpenBox, 3);            // advances those that count it
//     Missions::Advance(backEnd.Know<Missions>().daily, 3);        // by hand, whatever they count
#pragma once

#include <algorithm>
#include <span>
#include <vector>

#include "engine/core/Event.h"
#include "peers/world/Feats.h"
#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;
struct NewDay;

struct Mission {
    bool IsDone() const { return progress >= target; }

    int id = 0;
    /// What it counts, and how often that is wanted.
    Feat feat = Feat::None;
    int target = 1;
    std::vector<Thing> rewards = {};
    int progress = 0;
    bool isClaimed = false;

    void Keep(auto& keep) {
        keep("id", id)("progress", progress)("isClaimed", isClaimed);
        // Another version of the program may have asked for less, or for more.
        if (keep.IsReading() && isClaimed) progress = std::max(progress, target);
        if (keep.IsReading() && feat != Feat::None) progress = std::min(progress, target);
    }
};

class Missions : public Engine::Owner {
public:
    explicit Missions(BackEnd& backEnd);

    /// The player has done it.
    void Count(Feat feat, int times = 1) { Count(Feats{{feat, times}}); }
    /// He has done all this at once.
    void Count(const Feats& feats);
    /// Raised by it, for missions that others keep.
    Engine::Event<const Feats&> Counted;
    /// Advances those that count such feats, and tells how many are done by it.
    static int Advance(std::span<Mission> missions, const Feats& feats);
    static void Advance(std::vector<Mission>& missions, int steps);
    /// All first steps are done and claimed: everything is open to him.
    void OpenEverything();

    /// A code, and what the mission gave.
    int Claim(Mission* mission, std::vector<Thing>& given);
    static Mission* Find(std::vector<Mission>& missions, int id);
    /// The rewards that he has earned and not claimed. They count as claimed then.
    static std::vector<Thing> TakeRest(std::vector<Mission>& missions);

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
    /// How long they can be played.
    static constexpr int LengthOfFirstWeek = 14;

    void Keep(auto& keep) {
        keep("today", today);
        if (keep.IsReading()) ListDaily();
        keep("daily", daily, &Mission::id)("beginner", beginner, &Mission::id);
        keep("achievements", achievements, &Mission::id)("dailyChests", dailyChests, &Mission::id);
        keep("weeklyChests", weeklyChests, &Mission::id)("firstDay", firstDay);
        for (std::size_t day = 0; day < firstWeek.size(); ++day) keep(fmt::format("day {}", day + 1), firstWeek[day]);
    }

private:
    void Begin(const NewDay& day);
    void ListDaily();
    void CloseFirstWeek();

    BackEnd& backEnd;
    Purse& purse;
    /// The day of `daily`.
    std::int64_t today = 0;
};

}  // namespace Peers

// `Events`: what is on for a limited time: five events, one of each family, with missions, energy, shops, draws and
// maps. Everything in them costs tokens, which their missions give.
//
//     LiveEvent& event = *backEnd.Know<Events>().Find(33);
//     Missions::Advance(event.missions, 5);
#pragma once

#include <deque>
#include <span>
#include <string>
#include <vector>

#include "game/protocol/BattleResult.fwd.h"
#include "peers/world/Calendar.h"
#include "peers/world/Draws.h"
#include "peers/world/Missions.h"
#include "peers/world/People.h"

namespace Peers {

struct LiveEvent {
    /// A thing that is sold for so many tokens, and how often.
    struct Offer {
        int id = 0;
        Thing thing;
        int price = 0, mostOften = 0, bought = 0;
        /// The parts that it costs in place of tokens.
        std::vector<Thing> parts = {};

        void Keep(auto& keep) { keep("id", id)("bought", bought); }
    };
    int id = 0;
    std::string name, parameters;
    /// The event's token, which is an item, and the one that its shop takes if that is another.
    int token = 0, shopToken = 0;
    std::vector<Mission> missions;
    int resets = 0;
    int energy = 0;
    /// Missions whose target is energy.
    std::vector<Mission> energyRewards;
    std::vector<Offer> offers;
    /// For coins.
    std::vector<Offer> sold;
    /// Parts into whole things, and these into the event's hero.
    std::vector<Offer> wholes, combinations;
    std::vector<Draws::Prize> prizes;
    /// Four chapters of four. Each is played when the one before it is done.
    std::vector<Mission> milestones;
    /// A thing that was drawn, and when. The newest comes first.
    struct Drawn {
        Thing thing;
        std::int64_t date;

        void Keep(auto& keep) { keep("thing", thing)("date", date); }
    };
    std::vector<Drawn> log;

    void Keep(auto& keep) {
        keep("id", id)("missions", missions, &Mission::id)("resets", resets)("energy", energy);
        keep("energyRewards", energyRewards, &Mission::id)("milestones", milestones, &Mission::id)("log", log);
        for (const auto& [name, list] : {std::pair("offers", &offers), std::pair("sold", &sold),
                                         std::pair("wholes", &wholes), std::pair("combinations", &combinations)}) {
            keep(name, *list, &Offer::id);
        }
    }
};

class Events : public Engine::Owner {
public:
    explicit Events(BackEnd& backEnd);

    /// Shops and draws of an event are numbered after it.
    LiveEvent* Find(int id);
    std::vector<LiveEvent> all;

    /// They begin anew, with what the player lacks by now.
    void Renew();
    /// What he has got elsewhere since then gives its place to another hero or skin: nobody collects for what he has.
    void Replace();

    /// All of them run together, and begin anew when they end. The first time comes with the player.
    std::int64_t firstDay;
    Period GetTime() const { return Period::Now(Length, firstDay); }

    /// The boards of the guests: who has played most today, and since Monday.
    struct Place {
        const Person* person;
        int points;
    };
    std::vector<Place> RankDay(std::int64_t day) const { return Rank(pointsOfDay, day, day); }
    std::vector<Place> RankWeek(std::int64_t day) const { return Rank(pointsOfWeek, day / 7 * 7, day); }

    /// The heroes and skins that can be won: others each time, and none that he has. 0 when he has them all.
    struct Best {
        int skinOfHero = 0, skinOfAnniversary = 0, skinOfGuests = 0, heroOfPieces = 0;

        void Keep(auto& keep) {
            keep("skinOfHero", skinOfHero)("skinOfAnniversary", skinOfAnniversary)("skinOfGuests", skinOfGuests);
            keep("heroOfPieces", heroOfPieces);
        }
    };
    const Best& GetBest() const { return best; }

    void Keep(auto& keep) {
        keep("firstDay", firstDay)("best", best);
        if (keep.IsReading()) Fill();
        keep("events", all, &LiveEvent::id);
        keep("pointsOfDay", pointsOfDay)("pointsOfWeek", pointsOfWeek);
    }

private:
    static constexpr int Length = 14;

    void OnMatchEnded(const trivanta::game::BattleResult& result);
    /// Lists them, with what can be won.
    void Fill();
    /// One that the player lacks, and no other event has; 0 when there is none.
    int FindHero() const;
    int FindSkin(bool isOfHero = false) const;
    void Begin(const NewDay& day);
    /// The one that is played now. None while its chapter is to come.
    std::span<Mission> GetNextMilestone(LiveEvent& event) const;
    /// Places from the first on, for who has points at all.
    std::vector<Place> Rank(int mine, std::int64_t from, std::int64_t to) const;

    BackEnd& backEnd;
    Purse& purse;
    Best best;
    int pointsOfDay = 0, pointsOfWeek = 0;
};

}  // namespace Peers

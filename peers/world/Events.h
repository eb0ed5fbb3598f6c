// `Events`: what is on for a limited time: five events, one of each family, with missions, energy, shops, draws and
// maps. Everything in them costs tokens, which their missions give.
//
//     LiveEvent& event = *backEnd.Know<Events>().Find(33);
//     Missions::Advance(event.missions, 5);
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "game/protocol/BattleResult.fwd.h"
#include "peers/world/Draws.h"
#include "peers/world/Missions.h"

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
    /// Four chapters of four.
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

    struct PartnerVoucher {
        std::string key;
        int amount;
        /// In UTC ticks.
        std::int64_t date;
    };
    std::vector<PartnerVoucher> vouchers;

    void Keep(auto& keep) {
        constexpr int Days = 14;  // then they begin anew
        std::int64_t kept = firstDay;
        keep("firstDay", kept);
        if (firstDay - kept >= Days) return;
        firstDay = kept;
        keep("events", all, &LiveEvent::id);
    }

private:
    void OnMatchEnded(const trivanta::game::BattleResult& result);

    /// When the player began with them.
    std::int64_t firstDay = 0;
};

}  // namespace Peers

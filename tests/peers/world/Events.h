// `Events`: what is on for a limited time: five events, one of each family, with missions, energy, shops, draws and
// maps. Everything in them costs tokens, which their missions give.
//
//     LiveEvent& event = *backEnd.Know<Events>().Find(33);
//     Missions::Advance(event.missions, 5);
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "tests/peers/world/Draws.h"
#include "tests/peers/world/Missions.h"

namespace Peers {

struct LiveEvent {
    /// A thing that is sold for so many tokens, and how often.
    struct Offer {
        int id = 0;
        Thing thing;
        int price = 0, mostOften = 0, bought = 0;
        /// The parts that it costs in place of tokens.
        std::vector<Thing> parts = {};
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
    };
    std::vector<Drawn> log;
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

private:
    void OnMatchEnded();
};

}  // namespace Peers

// `TopUps`: what is sold for money. The shop of the device tells of payments, and what was paid for goes into the
// purse. Where the client is another program, that sends them here (see app/Client.cpp).
//
//     backEnd.Know<TopUps>().delay = 60;                        // seconds until a payment is noticed
#pragma once

#include <set>

#include "engine/core/Task.h"
#include "engine/device/Payments.h"
#include "peers/BackEnd.h"
#include "peers/world/Purse.h"

namespace Peers {

class TopUps : public Engine::Owner {
public:
    explicit TopUps(BackEnd& backEnd);
    ~TopUps() override { EndTasks(); }

    struct Pack {
        int id = 0;
        std::string product;
        /// How much Citrine a pack holds; the bonus comes on top.
        int amount = 0, bonus = 0;
        /// In rupiah.
        int price = 0;
    };
    std::vector<Pack> packs;
    /// A bonus that comes for a while with the pack of that id.
    struct Offer {
        int pack = 0, amount = 0, percent = 0;
    };
    std::vector<Offer> offers;
    double delay = 0;

    /// Once for each payment, however often it is told.
    Engine::Task<> HandOver(Engine::Payments::Payment payment);
    /// Whether its goods are in the purse for good.
    bool IsSettled(const std::string& payment) const;

    void Keep(auto& keep) { keep("handedOver", handedOver); }

private:
    /// Hands over what was paid for while nobody was here.
    Engine::Task<> CatchUp(std::vector<Engine::Payments::Payment> open);

    BackEnd& backEnd;
    Purse& purse;
    /// The payments' ids.
    std::set<std::string> handedOver;
};

}  // namespace Peers

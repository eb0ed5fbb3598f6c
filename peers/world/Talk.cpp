/*
 * Runs the chat that all players share and fills it with small talk. Making a `Talk` starts its
 * server at the address that `GetHost` gives and says eight sentences, so the room isn't empty at
 * first. `Say` is the one way in: it lends a sentence to a random stranger. `GoOn` calls it again
 * and again, and is started only where the simulated network stands.
 */
#include "peers/world/Talk.h"

#include <unistd.h>

#include "client/communication/GlobalChatClient.h"
#include "engine/core/Wait.h"
#include "peers/BackEnd.h"
#include "peers/world/People.h"

namespace Peers {

namespace {

const std::vector<std::string> Sentences{"Anyone for a ranked match?",
                                         "Need a tank, we are four",
                                         "gg everybody",
                                         "What do you build against three mages?",
                                         "The new hero is fun, but so slow at the start",
                                         "Our guild takes beginners, just ask",
                                         "Five wins in a row. Time to sleep",
                                         "Who else sees the night market?",
                                         "Thanks for the match, whoever played support",
                                         "Roam more, farm less",
                                         "Two more stars and I am there",
                                         "Good morning from Makassar",
                                         "Party of three, come in",
                                         "Is the double weekend on already?"};
constexpr int ChatRoom = 0;

}  // namespace

// Under the simulated network a fixed name is enough. Otherwise the process id makes a loopback
// address: 1234 gives 1 + 4 and 234, so 127.5.234.1. Ids that are 62500 apart share one.
std::string Talk::GetHost() {
    if (Engine::SimulatedNetwork::Standing()) return "back.end";
    // The chat's port is the same everywhere, so each program has an address of its own.
    return fmt::format("127.{}.{}.1", 1 + getpid() / 250 % 250, getpid() % 250);
}

Talk::Talk(BackEnd& backEnd) : backEnd(backEnd), server({GetHost(), Client::GlobalChatClient::Port}) {
    constexpr int SaidBefore = 8;
    for (int i = 0; i < SaidBefore; ++i) Say(luck.Pick(Sentences));
}

// The speaker is picked from up to a hundred strangers. When there are none, the text is dropped.
void Talk::Say(const std::string& text) {
    const auto strangers = backEnd.Know<People>().PickStrangers(100);
    if (!strangers.empty()) server.Say(ChatRoom, luck.Pick(strangers)->id, text);  // else the player knows everybody
}

Engine::Task<> Talk::GoOn() {
    while (true) {
        // Throws anew in each round, in milliseconds, so the pauses differ.
        co_await Engine::RealTime(luck.Throw(8, 40) * 1000);
        Say(luck.Pick(Sentences));
    }
}

namespace {

/// Only where this program is the whole world: who serves others says so himself.
void ServeTalk(BackEnd& backEnd) {
    if (Engine::SimulatedNetwork::Standing()) Engine::Forget(backEnd.Know<Talk>().GoOn());
}
PEERS_SERVE(ServeTalk);

}  // namespace
}  // namespace Peers

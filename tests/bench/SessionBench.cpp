/*
 * Times what session data costs once the player is signed in: asking again for an answer that is
 * already there, and working through a large rune inventory. Both start from a `SignedInPlayer`,
 * whose back end answers over a simulated network.
 */
#include "client/session/Currencies.h"
#include "client/session/RunePages.h"
#include "client/session/Runes.h"
#include "engine/core/App.h"
#include "engine/net/SimulatedNetwork.h"
#include "peers/BackEnd.h"
#include "services/clients/Credential.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/bench/Goal.h"

namespace Client::SessionData {
namespace {

// Members are built in the order of their declaration: `backEnd` takes `network`, so it must stay
// below it. The credential follows when all three exist.
struct SignedInPlayer {
    SignedInPlayer() { Services::Credential::New(7, 1); }

    Engine::App app;
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
};

/// The cost of a header that asks for its number in every frame.
void ReadOfAKeptAnswer(benchmark::State& state) {
    SignedInPlayer player;
    // Awaited once before the loop, so that the timed calls find the answer in place.
    player.app.Await(GetCurrencyData(false, ""));
    for (auto _ : state) benchmark::DoNotOptimize(GetCurrencyData(false, ""));
}
GOAL(ReadOfAKeptAnswer, 1us);

/// 3,000 runes from the answer's bytes to their groups, and those on 200 pages counted.
void RunesOfACollector(benchmark::State& state) {
    SignedInPlayer player;
    AccountModel::RuneInventory runes;
    for (int i = 1; i <= 3000; ++i) {
        auto& rune = *runes.add_pages();
        rune.set_rune_item_id(i);
        // The id repeats after 140 runes, so 3,000 items share 140 ids. Rune 3000 gets 1000 + 0 +
        // 400 + 0 + 1 = 1401.
        rune.set_rune_id(1000 + i % 4 * 1000 + i % 7 * 100 + i % 10 + 1);
    }
    AccountModel::YantraInfo2 pages;
    for (int i = 0; i < 200; ++i) {
        auto& page = *pages.add_pages();
        for (int slot = 0; slot < 9; ++slot) {
            auto& entry = *page.add_slot();
            entry.set_key(slot);
            entry.set_value(i * 9 + slot);
        }
    }
    player.backEnd.Answer("GET api/account/Inventory/Rune", runes);
    player.backEnd.Answer("GET api/account/v2/Yantra", pages);
    for (auto _ : state) {
        UpdateRuneInventory();
        benchmark::DoNotOptimize(player.app.Await(GetAllEquippedRuneId()));
        benchmark::DoNotOptimize(player.app.Await(GetAllRunes()));
    }
}
GOAL(RunesOfACollector, 5ms);

}  // namespace
}  // namespace Client::SessionData

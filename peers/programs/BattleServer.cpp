// The battle server as a program of its own, for a client in a window:
//
//     battle_server [PORT [PACE]]              the match begins with the first player; port 0 takes a free one
//     battle_server --replay FILE [PACE]       ten bots play one at once, into a file for a replay
//     battle_server --replay FILE PACE easy    the same, and one side's go easy, as they do on a person
#include "peers/battle/BattleServer.h"

#include <fmt/format.h>

#include <cstdlib>
#include <random>
#include <string_view>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Incremental.pb.h"

int main(int argc, char** argv) {
    using namespace Peers;
    const bool isReplay = argc > 2 && std::string_view(argv[1]) == "--replay";
    const int paceAt = isReplay ? 3 : 2;
    const MatchOptions options{.seed = std::random_device()(),
                               .pace = argc > paceAt ? std::strtof(argv[paceAt], nullptr) : 1,
                               .gentle = isReplay && argc > 4 ? Game::Faction::TeamB : Game::Faction::Neutral};
    const int port = argc > 1 && !isReplay ? std::atoi(argv[1]) : 50000;
    if (options.pace <= 0 || port < 0 || port > 65535) {
        fmt::print(stderr, "battle_server [PORT [PACE]]\nbattle_server --replay FILE [PACE [easy]]\n");
        return 2;
    }

    Content::Prepare();
    Engine::App app({.realTime = true, .frameLength = 0.01});
    if (isReplay) {
        Match match(MakeBotSetup(), options);
        ReplayFile replay(argv[2], match);
        while (!match.IsOver()) replay.Add(*match.Step());
        const bool isWon = match.GetHeroes()[0]->result == Game::MatchResultType::Win;
        fmt::print("A match of {} seconds, won by the {} side, is in {}\n", match.field.now / 1000,
                   isWon ? "first" : "second", argv[2]);
        return 0;
    }
    BattleServer server({"127.0.0.1", std::uint16_t(port)}, options);
    server.waitsForPlayers = true;
    fmt::print("The battle server listens at {}\n", server.GetAddress().Text());
    std::fflush(stdout);
    app.RunUntilQuit();
}

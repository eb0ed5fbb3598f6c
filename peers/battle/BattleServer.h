// The battle server, as far as tests and a first run need it: it plays a match and lets clients take part.
//
//     SimulatedNetwork network;
//     BattleServer server({"10.0.0.1", 7000});              // ten bots, until somebody comes
//     ... a client authenticates and becomes player 0 ...
//     app.Run(10);
//     EXPECT_EQ(server.match->GetHeroes()[0]->kills, 1);
//
// It runs with the frame loop, on the clock that tests step. A client gets the place that the setup has for its user.
// In a setup without users the first one that nobody has is for whoever comes. Bots play all places that are left, and
// those of clients who say nothing any more, or who stand idle and don't answer when they are asked. Who hasn't logged
// in is refused, whatever he says. After a match's end the next client begins another one, unless the setup has users:
// theirs is played once.
//
// Spectators watch at the same address, by their own kind of connection.
#pragma once

#include <deque>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "game/protocol/PacketType.h"
#include "peers/battle/Match.h"
#include "peers/battle/PacketLine.h"
#include "peers/battle/Recording.h"

namespace google::protobuf {
class Message;
}

namespace Peers {

class BattleServer : public Engine::Owner {
public:
    explicit BattleServer(const Engine::NetAddress& at, MatchOptions options = {});
    BattleServer(const Engine::NetAddress& at, const trivanta::game::BattleSetup& setup, MatchOptions options = {});
    ~BattleServer() override;

    const Engine::NetAddress& GetAddress() const { return line.GetAddress(); }
    /// As after a restart: it knows no client.
    void ForgetClients() { clients.clear(); }

    std::unique_ptr<Match> match;
    /// Whether the match waits until somebody is there.
    bool waitsForPlayers = false;
    /// The line to the clients, which can be made a bad one.
    PacketLine line;
    /// The file that gets the whole match, if there is one.
    std::unique_ptr<ReplayFile> replay;
    /// Raised when a user has given up his match, which goes on without him.
    Engine::Event<int> PlayerLeft;
    /// Raised once when a match is over.
    Engine::Event<> Ended;

private:
    struct Client {
        Engine::NetAddress address;
        int playerIndex = 0;
        int acknowledgedState = 0, acknowledgedFrame = 0;
        double nextSnapshot = 0, lastHeard = 0, lastCommand = 0;
        /// Kinds of commands that have come since this client is here.
        std::set<Game::PacketType> commands;
    };
    /// The latest command of a kind from a player.
    struct LatestCommand {
        int id = 0;
        std::string packet;
    };

    void Begin();
    Engine::Task<> Run();
    void Step();
    void SendNews(Client& client);
    void Send(const Client& client, Game::PacketType type, const google::protobuf::Message& message);

    Hero& HeroOf(const Client& client) const;
    /// Called when a client says something. A command brings back a player who stood idle.
    void Hear(Client& client, bool isCommand) const;
    /// Sees whether a player is there. If he isn't, a bot plays for him until he comes back.
    void Watch(Client& client) const;

    void Receive(const Engine::Datagram& datagram);
    void Authenticate(const Engine::Datagram& datagram);
    void Obey(Client& client, const std::string& packet);
    /// Acknowledges a command, and lets its hero have it unless it has come before.
    template <class Wish>
    void Obey(Client& client, const std::string& packet, Wish wish);

    const std::unique_ptr<trivanta::game::BattleSetup> setup;
    MatchOptions options;
    bool hasToldEnd = false;
    const std::unique_ptr<SpectatorStream> spectators;
    std::vector<Client> clients;
    std::map<std::pair<int, Game::PacketType>, LatestCommand> latestCommands;
    std::deque<std::unique_ptr<trivanta::game::IncrementalFrame>> frames;
};

}  // namespace Peers

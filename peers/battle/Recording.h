// A match for those who don't play: as a file to replay, and as a stream to watch.
//
//     ReplayFile replay(path, match);
//     while (!match.IsOver()) replay.Add(*match.Step());
//
//     SpectatorStream stream({"10.0.0.1", 7000});       // whoever connects watches from then on
//     stream.Add(match, *match.Step());                 // with each step
#pragma once

#include <cstring>
#include <fstream>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Owner.h"
#include "engine/net/Tcp.h"
#include "game/protocol/PacketType.h"

namespace google::protobuf {
class Message;
}
namespace trivanta::game {
class IncrementalFrame;
}

namespace Peers {

class Match;

/// Behind its length, the lowest byte first.
template <class Length>
std::string WithLength(const std::string& bytes) {
    const auto length = Length(bytes.size());
    std::string result(sizeof(length), '\0');
    std::memcpy(result.data(), &length, sizeof(length));
    return result + bytes;
}

class ReplayFile {
public:
    /// Begins with the match as it stands.
    ReplayFile(const std::string& path, const Match& match);
    void Add(const trivanta::game::IncrementalFrame& frame);

private:
    std::ofstream file;
};

class SpectatorStream : public Engine::Owner {
public:
    explicit SpectatorStream(const Engine::NetAddress& at);
    ~SpectatorStream() override;

    void Add(const Match& match, const trivanta::game::IncrementalFrame& frame);

private:
    struct Spectator {
        std::unique_ptr<Engine::TcpConnection> connection;
        bool isAtEnd = false, isGone = false;
    };

    void AddRecord(Game::PacketType type, const google::protobuf::Message& message);
    void Send(const std::string& frame);

    std::vector<std::shared_ptr<Spectator>> spectators;
    /// A second's worth, behind the snapshot with which it begins.
    std::string records;
    /// The last frame in it.
    int end = 0;
    std::unique_ptr<Engine::TcpListener> listener;
};

}  // namespace Peers

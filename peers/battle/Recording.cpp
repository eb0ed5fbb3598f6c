/*
 * Hands a match to those who only watch, as compressed packets that each stand behind their
 * length. A replay file is one snapshot and then a packet for each frame added. The stream
 * collects a snapshot and about a second of frames into one block, sends it to all spectators and
 * starts the next with a new snapshot. So whoever connects in between can follow from the next
 * block sent.
 */
#include "peers/battle/Recording.h"

#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/Packet.h"
#include "peers/battle/Match.h"

namespace Peers {

using namespace trivanta::game;
using Game::ConvertToCompressedPacket;
using Game::PacketType;

// ---- The file ----

ReplayFile::ReplayFile(const std::string& path, const Match& match) : file(path, std::ios::binary) {
    file << WithLength<std::int32_t>(ConvertToCompressedPacket(PacketType::GameState, match.MakeSnapshot()));
}

void ReplayFile::Add(const IncrementalFrame& frame) {
    file << WithLength<std::int32_t>(ConvertToCompressedPacket(PacketType::Incremental, frame));
}

// ---- The stream ----

SpectatorStream::SpectatorStream(const Engine::NetAddress& at)
    : listener(Engine::TcpListener::Listen(at, [this](std::unique_ptr<Engine::TcpConnection> connection) {
          // The callbacks get a bare pointer, as a shared one would let spectator and connection
          // keep each other alive.
          auto spectator = std::make_shared<Spectator>();
          spectator->connection = std::move(connection);
          // A spectator who says anything, or ends the connection, has finished watching.
          spectator->connection->Start({.received = [spectator = spectator.get()](auto) { spectator->isGone = true; },
                                        .ended = [spectator = spectator.get()](auto) { spectator->isGone = true; }});
          spectators.push_back(std::move(spectator));
      })) {}

SpectatorStream::~SpectatorStream() = default;

void SpectatorStream::Add(const Match& match, const IncrementalFrame& frame) {
    constexpr int framesInSecond = 1000 / Battlefield::StepTime;
    // The callbacks only set a flag; the spectator is dropped here, not in the midst of his
    // connection's own call.
    std::erase_if(spectators, [](const auto& spectator) { return spectator->isGone; });
    if (spectators.empty()) {
        // A half block is thrown away, so the next spectator's begins with a fresh snapshot.
        records.clear();
        return;
    }
    // Only who has just come, or has lost the thread, takes the snapshot.
    if (records.empty()) {
        AddRecord(PacketType::GameState, match.MakeSnapshot());
        // With a StepTime of 50 and a first frame 100, end is 120: the block goes out with frame
        // 120 in it, and 121 begins the next.
        end = frame.incremental_id() + framesInSecond;
    }
    IncrementalUpdate update;
    *update.add_incremental_frames() = frame;
    update.set_incremental_id(frame.incremental_id());
    AddRecord(PacketType::Incremental, update);

    if (frame.incremental_id() < end && !match.IsOver()) return;
    Send(std::exchange(records, {}));
    if (!match.IsOver()) return;
    // The length is given because the bytes contain a zero, at which a plain literal would end.
    Send({"\x04\x00\xCA\xFE\xBA\xBE", 6});
    for (const auto& spectator : spectators) spectator->isAtEnd = true;
}

void SpectatorStream::AddRecord(PacketType type, const google::protobuf::Message& message) {
    records += WithLength<std::uint16_t>(ConvertToCompressedPacket(type, message));
}

void SpectatorStream::Send(const std::string& frame) {
    for (const auto& spectator : spectators) {
        if (!spectator->isAtEnd) spectator->connection->Send(WithLength<std::int32_t>(frame));
    }
}

}  // namespace Peers

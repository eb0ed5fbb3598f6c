/*
 * Plays a recorded battle from disk as if a server were sending it. `Connect` starts `Replay` and
 * reports success at once, without waiting for the file to be opened. `Replay` reads the file in
 * pieces, lets `FrameReader` cut them into packets, has `ReadRecord` make a message of each, and
 * adds it to `pendingMessages` when its time has come.
 */
#include "battle/net/ReplayGameClient.h"

#include <fstream>

#include "battle/net/FrameReader.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"

namespace Game {

using namespace trivanta::game;

namespace {

struct Record {
    Message message;
    int time;
};

/// None for what a replay doesn't need.
std::optional<Record> ReadRecord(std::string packet) {
    Message message(std::move(packet));
    const auto check = [](const auto* read) {
        if (!read) throw std::runtime_error("A record of the replay can't be read");
        return read;
    };
    if (message.GetType() == PacketType::GameState) {
        const int time = check(message.Read<GameState>())->server_time();
        return Record{std::move(message), time};
    }
    if (message.GetType() != PacketType::Incremental) return {};
    const IncrementalFrame& frame = *check(message.Read<IncrementalFrame>());
    auto update = std::make_shared<IncrementalUpdate>();
    update->set_incremental_id(frame.incremental_id());
    *update->add_incremental_frames() = frame;
    // The single frame travels as an update of its own under the frame's id, so a recorded frame
    // has the same shape as a live update.
    return Record{Message(PacketType::Incremental, std::move(update)), frame.server_time()};
}

}  // namespace

Engine::Task<bool> ReplayGameClient::Connect() {
    pace.Restart();
    Forget(Replay());
    return Engine::Task<bool>::Of(true);
}

Engine::Task<void> ReplayGameClient::Replay() {
    std::ifstream file(replayFilePath, std::ios::binary);
    if (!file.seekg(offset)) throw std::runtime_error("No replay in " + replayFilePath);
    Engine::Log::Info("{}", offset);
    FrameReader packets;
    std::string piece(1 << 16, '\0');
    while (file.read(piece.data(), std::streamsize(piece.size())), file.gcount() > 0) {
        // The last read usually fills only a part of the buffer, so `gcount` tells how many bytes
        // are new; the rest is left from the piece before.
        packets.Add(std::string_view(piece).substr(0, std::size_t(file.gcount())));
        while (auto packet = packets.Next()) {
            auto record = ReadRecord(std::move(*packet));
            if (!record) continue;
            // The pace gets the distance in server time from the record before: 5050 after 5000
            // asks for 50.
            const double wait = pace.Next(double(record->time) - replayTime);
            if (wait > 0) co_await Engine::RealTime(wait);
            replayTime = record->time;
            pendingMessages.Add(std::move(record->message));
        }
    }
    if (!packets.IsEmpty()) throw std::runtime_error("The replay ends within a record");
}

}  // namespace Game

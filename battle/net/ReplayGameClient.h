// `ReplayGameClient`: plays a recorded battle from a file. Packets that are sent to it are dropped.
//
// The file holds frames (see FrameReader.h), each a packet as the server sends it: a snapshot, or a single frame of an
// update. `ConvertToCompressedPacket` makes them.
#pragma once

#include "battle/net/IGameClient.h"
#include "battle/net/PlaybackPace.h"

namespace Game {

class ReplayGameClient final : public IGameClient {
public:
    /// `offset`: where in the file to begin.
    explicit ReplayGameClient(std::string replayFilePath, std::int64_t offset = 0)
        : replayFilePath(std::move(replayFilePath)), offset(offset) {}
    ~ReplayGameClient() override { EndTasks(); }

    Engine::Task<bool> Connect() override;
    void Reconnect() override {}
    void Disconnect() override {}
    void Send(std::string) override {}

private:
    Engine::Task<void> Replay();

    const std::string replayFilePath;
    const std::int64_t offset;
    int replayTime = 0;  // the server's time of what was played last
    PlaybackPace pace;
};

}  // namespace Game

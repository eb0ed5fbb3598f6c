/*
 * Follows a match over TCP and plays it at its own speed. `Receive` cuts the incoming bytes into
 * frames and queues them, and the coroutine `Spectate` takes the frames out, walks through their
 * records, waits until each is due and adds it to `pendingMessages`. `shouldSyncGameState` links
 * the two kinds of record: while it is set, the next snapshot is played, otherwise snapshots are
 * skipped and updates suffice. Once the end-of-match frame has come, the network no longer matters
 * to playback, and `MatchHasEnded` turns true when everything queued has been used up.
 */
#include "battle/net/SpectateGameClient.h"

#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/core/Wait.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"

namespace Game {

using namespace trivanta::game;
using Engine::Log::Error;
using Engine::Log::Info;

namespace {

constexpr int ConnectAttempts = 5;
constexpr double ReconnectPause = 1000;
/// More than a whole match.
constexpr std::size_t MostQueued = 64 << 20;
/// Milliseconds. A longer hole between two records isn't waited out.
constexpr double LongestWait = 10'000;

/// The length of a record's size: two bytes.
constexpr std::size_t SizeLength = sizeof(std::uint16_t);

constexpr std::string_view endOfMatchAck = "\xDE\xAD\xBE\xEF";

bool FrameIsEndOfMatchFrame(std::string_view frame) {
    using std::string_view_literals::operator""sv;
    // The `sv` suffix keeps the literal's full length. As a plain C string it would end at the
    // zero in its second byte, and far more frames would match.
    return frame.starts_with("\x04\x00\xCA\xFE\xBA\xBE"sv);
}

/// The server's, for a snapshot or an update. None when it is broken.
std::optional<int> TimeOf(Message& record) {
    if (record.GetType() == PacketType::GameState) {
        const auto* state = record.Read<GameState>();
        return state ? std::optional(state->server_time()) : std::nullopt;
    }
    const auto* update = record.Read<IncrementalUpdate>();
    if (!update || update->incremental_frames().empty()) return {};
    // The first frame's time stands for the whole update. One without frames has no time and
    // counts as broken.
    return update->incremental_frames(0).server_time();
}

}  // namespace

// ---- The connection ----

Engine::Task<bool> SpectateGameClient::Connect() {
    const Engine::CancelToken token = connecting.GetToken();
    for (int attempt = 0; attempt < ConnectAttempts; ++attempt) {
        try {
            connection = co_await Engine::TcpConnection::Connect(server, token);
        } catch (const Engine::Canceled&) {
            co_return false;
        } catch (const Engine::NetError& error) {
            if (error.failure != Engine::NetFailure::Lost) Engine::Log::Exception(error);
            continue;
        }
        // Half a frame may be left from the connection before; new bytes must not be joined to it.
        stream = {};
        // After the end-of-match frame nothing more has to be read. The connection then only
        // serves to send the acknowledgement in `MatchHasEnded`.
        if (!hasReceivedEndOfMatchFrame) {
            connection->Start({.received = [this](std::string_view bytes) { Receive(bytes); },
                               .ended =
                                   [this](Engine::NetFailure why) {
                                       if (why == Engine::NetFailure::Canceled) return;
                                       Lose(why == Engine::NetFailure::Closed ? "receiving 0 size packet"
                                                                              : "disconnected from server");
                                   }});
        }
        // A player that survived the reconnection goes on with its queue; a second one would take
        // frames from the same queue.
        if (!player) player = Spectate();
        co_return true;
    }
    Error("Cannot connect to server, not handled yet");
    co_return false;
}

void SpectateGameClient::Reconnect() {
    Info("Reconnect");
    Disconnect();
    if (!hasReceivedEndOfMatchFrame) {  // else all is here, and is played to its end
        playing.Renew();
        player = {};
        // Reset here, because a player that is stopped during a wait doesn't reach the line that
        // does it, and `MatchHasEnded` would stay false.
        isPlaying = false;
        spectateFrameQueue.clear();
        queuedBytes = 0;
    }
    shouldSyncGameState = true;
    Forget(ConnectAgain());
}

Engine::Task<void> SpectateGameClient::ConnectAgain() {
    const Engine::CancelToken token = connecting.GetToken();
    while (!co_await Connect()) co_await Engine::RealTime(ReconnectPause, token);
    Info("Reconnected");
}

void SpectateGameClient::Disconnect() {
    connecting.Renew();
    connection.reset();
}

void SpectateGameClient::Lose(std::string_view why) {
    // When the match is complete, a closed connection is no loss, and there is nothing to
    // reconnect for.
    if (hasReceivedEndOfMatchFrame) return;
    Info("ConnectionLoss from {}", why);
    ConnectionLoss.Raise();
}

void SpectateGameClient::Receive(std::string_view bytes) {
    stream.Add(bytes);
    while (!hasReceivedEndOfMatchFrame) {
        auto frame = stream.Next();
        if (!frame) break;
        hasReceivedEndOfMatchFrame = FrameIsEndOfMatchFrame(*frame);
        // The end-of-match frame itself isn't queued, as it holds no records to play.
        if (hasReceivedEndOfMatchFrame) return;
        queuedBytes += frame->size();
        spectateFrameQueue.push_back(std::move(*frame));
    }
    if (queuedBytes > MostQueued) {
        Error("The match is too far ahead: it goes on from the next snapshot");
        spectateFrameQueue.clear();
        queuedBytes = 0;
    }
    if (!stream.IsBroken()) return;
    connection.reset();
    Lose("a frame of an impossible length");
}

void SpectateGameClient::Send(std::string packet) {
    if (packet.empty() || PacketType(packet[0]) != PacketType::Synchronization) return;
    const auto time = std::make_shared<SendTime>();
    if (!Engine::ParseMessage(std::string_view(packet).substr(1), *time)) return;
    // The request's own content goes back unchanged; only the server's time is filled in, with
    // that of the playback. The battle's clock thus follows what is shown, not the live match.
    time->set_server_time(replayTime);
    pendingMessages.Add(Message(PacketType::Synchronization, time));
}

bool SpectateGameClient::MatchHasEnded() {
    // The rest of the match can be in three places: in the queue, in the frame that the player has
    // taken out, and in the messages that nobody has applied yet.
    if (!hasReceivedEndOfMatchFrame || isPlaying || !spectateFrameQueue.empty() || pendingMessages.Count() > 0) {
        return false;
    }
    if (!std::exchange(hasSentEndOfMatchAck, true) && connection) connection->Send(std::string(endOfMatchAck));
    return true;
}

// ---- The player ----

Engine::Task<void> SpectateGameClient::Spectate() {
    const Engine::CancelToken token = playing.GetToken();
    while (!hasReceivedEndOfMatchFrame || !spectateFrameQueue.empty()) {
        if (spectateFrameQueue.empty()) {
            // Running dry counts as a gap, so playback picks up with the next snapshot.
            shouldSyncGameState = true;
            co_await Engine::NextFrame(token);
            continue;
        }
        // The frame is moved out whole, so clearing the queue during a wait below doesn't touch
        // the records being read.
        const std::string frame = std::move(spectateFrameQueue.front());
        spectateFrameQueue.pop_front();
        queuedBytes -= frame.size();
        isPlaying = true;
        for (std::size_t position = 0; position < frame.size();) {
            const std::string_view rest = std::string_view(frame).substr(position);
            const std::size_t size = rest.size() < SizeLength ? 0 : ReadNumber<std::uint16_t>(rest);
            // Zero is tested first: with fewer than two bytes left, the subtraction would wrap
            // around to a huge number. With 10 bytes left, a size of 8 fits and 9 doesn't.
            if (size == 0 || size > rest.size() - SizeLength) {
                Error("A frame of the match ends within a record");
                shouldSyncGameState = true;
                break;
            }
            position += SizeLength;
            Message record(frame.substr(position, size));
            // Moved on before the record is judged, so that each `continue` below leads to the
            // next record instead of the same one again.
            position += size;

            const bool isSnapshot = record.GetType() == PacketType::GameState;
            if (isSnapshot ? !shouldSyncGameState : record.GetType() != PacketType::Incremental) continue;
            const auto time = TimeOf(record);
            if (!time) {
                Error("{} to {} of {}", position - size, position, frame.size());
                shouldSyncGameState = true;
                continue;
            }
            // A snapshot, or the very first record, is played without a wait and starts the pace
            // anew. Only a snapshot clears `shouldSyncGameState`; an update that comes first
            // leaves the request standing.
            if (isSnapshot || replayTime < 1) {
                shouldSyncGameState = shouldSyncGameState && !isSnapshot;
                pace.Restart();
            } else if (const double wait = pace.Next(std::min(double(*time) - replayTime, LongestWait)); wait > 0) {
                // The distance is capped before the pace sees it: a jump from 5000 to 60000 asks
                // for 10000, not 55000.
                co_await Engine::RealTime(wait, token);
            }
            // Set after the wait, since `Send` reports it as the server's time: on the way from
            // 5000 to 5050 it still says 5000.
            replayTime = *time;
            pendingMessages.Add(std::move(record));
        }
        isPlaying = false;
    }
}

}  // namespace Game

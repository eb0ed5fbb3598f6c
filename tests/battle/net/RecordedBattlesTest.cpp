// Battles that are followed by a stream or played from a file, in their own time.
#include <gmock/gmock.h>

#include "battle/net/ReplayGameClient.h"
#include "battle/net/ServerConnection.h"
#include "battle/net/SpectateGameClient.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/net/SimulatedNetwork.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "peers/battle/Recording.h"
#include "tests/support/TempFolder.h"

namespace Game {
namespace {

using namespace trivanta::game;
using Peers::WithLength;
using testing::ElementsAre;

std::string Snapshot(int time) {
    trivanta::game::GameState state;
    state.set_server_time(time);
    return ConvertToCompressedPacket(PacketType::GameState, state);
}

/// Notes the packets that a client has released: types, and milliseconds since the start.
struct Watcher {
    explicit Watcher(IGameClient& client) : client(client) {}
    // Steps of 10 ms, one frame each, which fits the frameLength of 0.01 in these tests. The queue
    // is emptied after each frame, so a packet's time is that of the frame that released it.
    void Play(double seconds) {
        for (int i = 0; i < int(seconds * 1000); i += 10) {
            Engine::App::Current().RunFrames(1);
            while (auto message = client.pendingMessages.Take()) {
                const double time = (Engine::Clock::Real() - start) * 1000;
                // Rounded to the nearest 10 ms, so that a sum of frame times like 279.99 still
                // reads 280.
                released.emplace_back(int(message->GetType()), int(std::lround(time / 10)) * 10);
                latest = std::move(message);
            }
        }
    }
    IGameClient& client;
    // Taken when the watcher is made, so the time spent on connecting counts too.
    const double start = Engine::Clock::Real();
    std::vector<std::pair<int, int>> released;
    std::optional<Message> latest;
};

struct SpectateTest : testing::Test {
    static inline const Engine::NetAddress address{"10.0.0.1", 50000};
    // A stream has two layers: a frame with a 32-bit length holds records, each with a 16-bit
    // length and one packet.
    static std::string Record(const std::string& packet) { return WithLength<std::uint16_t>(packet); }
    static std::string Frame(const std::string& records) { return WithLength<std::int32_t>(records); }
    static std::string Update(std::initializer_list<int> times) {
        IncrementalUpdate update;
        for (const int time : times) update.add_incremental_frames()->set_server_time(time);
        return Record(ConvertToCompressedPacket(PacketType::Incremental, update));
    }

    Engine::App app{{.frameLength = 0.01}};
    Engine::Log::Capture log;
    Engine::SimulatedNetwork network;
    std::vector<std::unique_ptr<Engine::TcpConnection>> connections;
    std::string heard;
    // Members are made in this order: the callback of the listener fills connections and heard, so
    // both stand above it, and the client comes before the watcher that refers to it.
    std::unique_ptr<Engine::TcpListener> listener = Listen();
    SpectateGameClient client{address};
    Watcher watcher{client};
    // One record written by hand: its length, 4, low byte first, then four bytes. The size 6 is
    // given because the text contains a zero.
    const std::string endOfMatch = Frame({"\x04\x00\xCA\xFE\xBA\xBE", 6});

    std::unique_ptr<Engine::TcpListener> Listen() {
        return Engine::TcpListener::Listen(address, [this](std::unique_ptr<Engine::TcpConnection> connection) {
            // What any connection receives is added to the same string. The newest connection is
            // the last in the list, and that is the one Send uses.
            connection->Start({.received = [this](std::string_view bytes) { heard += bytes; }});
            connections.push_back(std::move(connection));
        });
    }
    /// In pieces that end anywhere.
    void Send(const std::string& stream, std::size_t piece = 7) {
        // With 7 bytes to a piece, the first one holds both lengths (4 + 2) and a single byte of
        // the packet, so the client has to put lengths and records together across arrivals.
        for (std::size_t i = 0; i < stream.size(); i += piece) connections.back()->Send(stream.substr(i, piece));
    }
};

TEST_F(SpectateTest, PlaysInTheMatchsOwnTimeToItsEnd) {
    ASSERT_TRUE(app.Await(client.Connect()));
    client.Send("\x0A");  // a command goes nowhere
    // The wait before an update is the step from the time of the record before it, and its first
    // frame counts: 1250 comes 250 ms after 1000, at 280, and 1290 in the same packet changes
    // nothing. 1500 follows at 530, and 1400 comes with it. 1600 is then 200 ms after 1400, at
    // 730.
    Send(Frame(Record(Snapshot(1000)) + Update({1250, 1290}) + Record("\x09") + Update({1500})) +
         Frame(Record(Snapshot(1500)) + Update({1400}) + Update({1600})) + endOfMatch + Frame(Record(Snapshot(9000))));
    watcher.Play(0.3);
    EXPECT_THAT(watcher.released, ElementsAre(std::pair(1, 30), std::pair(3, 280)));

    SendTime ping;
    ping.set_time(77);
    client.Send(ConvertToPacket(PacketType::Synchronization, ping));
    // No frame runs between Send and Take, so the client answers the ping itself. Taking the reply
    // here also keeps it out of the watcher's list.
    const auto reply = client.pendingMessages.Take();
    ASSERT_TRUE(reply);
    // The time of the last update that was released, neither the 1290 of its second frame nor the
    // time that has passed since.
    EXPECT_EQ(Message(*reply).Read<SendTime>()->server_time(), 1250);
    EXPECT_EQ(Message(*reply).Read<SendTime>()->time(), 77);

    watcher.Play(0.25);
    EXPECT_FALSE(client.MatchHasEnded()) << "the last record hasn't been played";
    watcher.Play(0.5);
    // The second snapshot isn't needed; a record from the past doesn't wait, nor does it turn time back for long.
    EXPECT_THAT(watcher.released, ElementsAre(std::pair(1, 30), std::pair(3, 280), std::pair(3, 530), std::pair(3, 530),
                                              std::pair(3, 730)));
    EXPECT_TRUE(client.MatchHasEnded());
    // Asked twice, as the answer has to stay true and the four bytes expected below must reach the
    // server only once.
    EXPECT_TRUE(client.MatchHasEnded());
    watcher.Play(0.1);
    EXPECT_EQ(heard, "\xDE\xAD\xBE\xEF");
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

TEST_F(SpectateTest, TakesTheNextSnapshotAfterAFault) {
    ASSERT_TRUE(app.Await(client.Connect()));
    // The broken update makes the client want a snapshot again: 1010 is released and 1020 is
    // passed over. The last record claims 80 bytes and has one, which gives the second line in the
    // log.
    Send(Frame(Record(Snapshot(1000)) + Record("\x03!") + Record(Snapshot(1010)) + Record(Snapshot(1020)) +
               std::string("\x50\x00!", 3)));
    watcher.Play(0.1);
    EXPECT_EQ(watcher.released.size(), 2);
    EXPECT_EQ(log.Lines().size(), 2);

    Send(Frame(Update({1100}) + Record(Snapshot(1100)) + Record(Snapshot(1200))));
    // Called before another frame runs, so it holds when the new records are played. Two of the
    // three are released, which makes 4 in all.
    client.OnIncrementalError();
    watcher.Play(0.5);
    EXPECT_EQ(watcher.released.size(), 4);
}

TEST_F(SpectateTest, ConnectsAgainAfterLossAndLies) {
    // Read as 32-bit numbers with the low byte first, the lengths are -1, 0 and 2130706432. The
    // last case leaves 9 bytes of a frame behind, which mustn't be put before the new stream.
    const std::pair<const char*, std::function<void()>> losses[] = {
        {"end", [this] { connections.clear(); }},
        {"negative length", [this] { Send(std::string(4, '\xFF')); }},
        {"no length", [this] { Send(std::string(4, '\0')); }},
        {"huge length", [this] { Send(std::string("\0\0\0\x7F", 4)); }},
        {"within a frame",
         [this] {
             Send(Frame(Record(Snapshot(1))).substr(0, 9));
             // Lets the 9 bytes arrive before the connection closes.
             app.Run(0.1);
             connections.clear();
         }},
    };
    int lost = 0;
    client.ConnectionLoss.Add(&client, [&] { ++lost; });
    ASSERT_TRUE(app.Await(client.Connect()));
    int expected = 0;
    for (const auto& [name, lose] : losses) {
        SCOPED_TRACE(name);
        lose();
        watcher.Play(0.2);
        // Exactly one notice for each loss. As the next round counts on from here, the attempts
        // that fail while nobody listens mustn't give notices of their own.
        EXPECT_EQ(lost, ++expected);
        // With no listener both calls to Reconnect fail at first; the client has to keep trying
        // until Listen opens the address again.
        listener.reset();
        client.Reconnect();
        watcher.Play(0.2);
        client.Reconnect();  // instead of the other
        watcher.Play(2);
        listener = Listen();
        watcher.Play(1.5);
        watcher.released.clear();
        // The updates are due 500 and 900 ms after the snapshot, so only the snapshot may appear
        // within the 0.1 s that follow.
        Send(Frame(Record(Snapshot(expected * 1000)) + Update({expected * 1000 + 500}) +
                   Update({expected * 1000 + 900})));
        watcher.Play(0.1);
        EXPECT_THAT(watcher.released, ElementsAre(testing::Pair(1, testing::_)))
            << "it begins with the new snapshot, and nothing comes from the old connection";
    }
}

TEST(ReplayGameClient, PlaysItsFileOnce) {
    Engine::App app{{.frameLength = 0.01}};
    Engine::Log::Capture log;
    // The file holds single frames with a 32-bit length and no records inside. The client wraps
    // each one in an update, which is checked at the end.
    const auto frame = [](int time, int id) {
        IncrementalFrame frame;
        frame.set_server_time(time);
        frame.set_incremental_id(id);
        return WithLength<std::int32_t>(ConvertToCompressedPacket(PacketType::Incremental, frame));
    };
    const TempFolder temp;
    const std::string path = temp.path + "/match";
    // The four bytes of "head" are what the 4 given to the client makes it skip. The packet that
    // begins with \x02 is neither released nor an error.
    const std::string match = "head" + WithLength<std::int32_t>(Snapshot(0)) + WithLength<std::int32_t>("\x02?") +
                              frame(30, 8) + frame(60, 9) + frame(50, 10) + frame(100, 11);
    struct Case {
        const char* name;
        std::string bytes;
        std::size_t released, errors;
    };
    // A fault costs the record it is in: without its last byte the file loses frame 11, while the
    // faults behind the whole match cost no packet and log one error each.
    const Case cases[] = {
        {"whole", match, 5, 0},
        {"cut", match.substr(0, match.size() - 1), 4, 1},
        {"a lying length", match + std::string("\0\0\0\x7F...", 7), 5, 1},
        {"nothing after the beginning", "head", 0, 0},
        {"broken", match + WithLength<std::int32_t>("\x01!"), 5, 1},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        Engine::Files::Write(path, c.bytes);
        ReplayGameClient client(path, 4);
        Watcher watcher(client);
        EXPECT_TRUE(app.Await(client.Connect()));
        watcher.Play(0.5);
        EXPECT_EQ(watcher.released.size(), c.released);
        EXPECT_EQ(log.Lines(Engine::Log::Level::Error).size(), c.errors);
        log.Clear();
        // The exact times and the last frame fit only the cases that release the whole match.
        if (c.released < 5) continue;
        // Frame 10, with time 50, comes after 60 and is released at once. Time goes on from there:
        // 100 is 50 ms later, at 110.
        EXPECT_THAT(watcher.released, ElementsAre(std::pair(1, 10), std::pair(3, 30), std::pair(3, 60),
                                                  std::pair(3, 60), std::pair(3, 110)));
        const auto* update = watcher.latest->Read<IncrementalUpdate>();
        EXPECT_EQ(update->incremental_id(), 11);
        EXPECT_EQ(update->incremental_frames_size(), 1);
    }
}

}  // namespace
}  // namespace Game

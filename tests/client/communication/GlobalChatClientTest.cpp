/*
 * Checks the global chat from its bytes up to a whole conversation. The first test cuts frames
 * into pieces and feeds them to the reader. The others connect a client over a simulated network
 * to a chat server, or to a bare connection that sends broken frames. They follow it through
 * joining, losing the connection and coming back, where the room is remembered and lines that got
 * lost are said again.
 */
#include "client/communication/GlobalChatClient.h"

#include <gmock/gmock.h>

#include "client/communication/TextChat.pb.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/net/SimulatedNetwork.h"
#include "peers/world/GlobalChatServer.h"

namespace Client {
namespace {

using testing::ElementsAre;
using testing::Pair;

std::string Chat(int userId, const std::string& text) {
    trivanta::client::communication::global_chat::Chat chat;
    chat.set_userid(userId);
    chat.set_chat(text);
    return WriteChatFrame(ChatPacketType::Chat, chat);
}

TEST(ChatFrames, ComeInPiecesOfAnySize) {
    // The first two bytes are the length of the whole frame, low byte first: 2 + 1 for the type +
    // 6 for the message = 9. Sizes are given for such literals because they contain zero bytes.
    EXPECT_EQ(Chat(5, "hi"), std::string("\x09\x00\x01\x08\x05\x12\x02hi", 9));
    const std::string all = Chat(5, "hi") + std::string("\x04\x00\x07?", 4) + Chat(6, std::string(300, 'x'));
    // Pieces of one byte split even the length, while the last size brings three frames in one
    // read. The sizes expected below leave out the three bytes of the header; 300 letters take 2 +
    // 3 + 300 = 305.
    for (const std::size_t size : {std::size_t(1), std::size_t(2), std::size_t(5), all.size()}) {
        ChatFrameReader reader;
        std::vector<std::pair<int, std::size_t>> frames;
        for (std::size_t at = 0; at < all.size(); at += size) {
            EXPECT_TRUE(reader.Read(all.substr(at, size), [&](ChatPacketType type, std::string_view message) {
                frames.emplace_back(int(type), message.size());
            }));
        }
        EXPECT_THAT(frames, ElementsAre(Pair(1, 6), Pair(7, 1), Pair(1, 305))) << size;
    }
    // A length of 2 is less than the header itself, and 0x8000 is beyond what the reader takes.
    // Both are refused as soon as the length is known.
    for (const char* length : {"\x02\x00", "\x00\x80"}) {
        EXPECT_FALSE(ChatFrameReader().Read({length, 2}, {}));
    }
}

struct GlobalChatClientTest : testing::Test {
    bool Connect() { return app.Await(client->Connect("chat.server")); }
    std::vector<std::string> TakeLines() {
        // Lines need some frames to travel to the server and back, so the app runs before they are
        // collected.
        app.RunFrames(5);
        std::vector<std::string> texts;
        for (const auto& [userId, text] : client->TakeLines()) texts.push_back(fmt::format("{}: {}", userId, text));
        return texts;
    }

    Engine::App app;
    Engine::SimulatedNetwork network;
    const Engine::NetAddress address{"chat.server", GlobalChatClient::Port};
    const std::shared_ptr<GlobalChatClient> client = Engine::Make<GlobalChatClient>();
};

TEST_F(GlobalChatClientTest, ShowsWhatAllInTheRoomSay) {
    EXPECT_FALSE(Connect()) << "nobody is there";
    Peers::GlobalChatServer server(address);
    // Said before the client joins, and shown all the same, because the server passes on what was
    // said in the room; room 3 stays out.
    server.Say(0, 12, "before");
    server.Say(3, 12, "elsewhere");
    ASSERT_TRUE(Connect());
    client->JoinRoom(5, 0);
    client->SendText(5, "<b>hi</b>");
    // Nothing is left once the tags are gone, so nothing is sent. In the next line "<3" and ">.<"
    // are no tags and stay.
    client->SendText(5, "<b></b>");
    client->SendText(5, "thanks <3 all >.< come <i>again</i>");
    // The emoji no longer fits and is dropped as a whole rather than cut in the middle of its
    // bytes.
    client->SendText(5, std::string(99, 'x') + "\U0001F600");
    EXPECT_THAT(TakeLines(),
                ElementsAre("12: before", "5: hi", "5: thanks <3 all >.< come again", "5: " + std::string(99, 'x')));
}

TEST_F(GlobalChatClientTest, ComesBackAfterTheConnectionBrokeOff) {
    const Engine::Log::Capture log;
    auto server = std::make_unique<Peers::GlobalChatServer>(address);
    ASSERT_TRUE(Connect());
    client->JoinRoom(5, 2);
    app.RunFrames(5);
    std::vector<DisconnectReason> reasons;
    client->Disconnected.Add(client.get(), [&](DisconnectReason reason) { reasons.push_back(reason); });
    server.reset();
    app.RunFrames(5);
    EXPECT_THAT(reasons, ElementsAre(DisconnectReason::ZeroSizeReceive));
    // Sending without a connection reports a second loss. This line is not kept: it is absent from
    // the room after the return.
    client->SendText(5, "lost");
    EXPECT_THAT(reasons, testing::SizeIs(2));

    server = std::make_unique<Peers::GlobalChatServer>(address);
    ASSERT_TRUE(app.Await(client->Reconnect("chat.server")));
    // Takes no room, since the client remembers room 2 from JoinRoom.
    client->RejoinRoom(5);
    server->Say(2, 12, "welcome");
    app.RunFrames(5);
    client->SendText(5, "back");
    EXPECT_THAT(TakeLines(), ElementsAre("12: welcome", "5: back"));
    EXPECT_THAT(reasons, testing::SizeIs(2)) << "the handlers stay";
}

TEST_F(GlobalChatClientTest, SaysAgainWhatWasLostWithTheConnection) {
    const Engine::Log::Capture log;
    auto server = std::make_unique<Peers::GlobalChatServer>(address);
    ASSERT_TRUE(Connect());
    client->JoinRoom(5, 0);
    client->SendText(5, "hi");
    EXPECT_THAT(TakeLines(), ElementsAre("5: hi"));
    client->SendText(5, "hi");
    client->SendText(5, "who is there?");
    // No frame has run since the two lines were sent, so the client can't know whether they
    // arrived.
    server.reset();
    server = std::make_unique<Peers::GlobalChatServer>(address);
    // The new server's history holds "hi" twice, for the line shown earlier and for the second
    // one. The client must count them, not just look for the text, and so repeats only the
    // question.
    for (const char* text : {"hi", "hi"}) server->Say(0, 5, text);  // the second came through
    ASSERT_TRUE(app.Await(client->Reconnect("chat.server")));
    client->RejoinRoom(5);
    EXPECT_THAT(TakeLines(), ElementsAre("5: hi", "5: hi", "5: who is there?"));
}

TEST_F(GlobalChatClientTest, ABrokenPeerIsLeft) {
    const Engine::Log::Capture log;
    std::unique_ptr<Engine::TcpConnection> peer;
    // The connection is moved out of the handler so that it stays open and the test can write raw
    // bytes to it.
    const auto listener = Engine::TcpListener::Listen(address, [&](auto connection) { peer = std::move(connection); });
    ASSERT_TRUE(Connect());
    std::vector<DisconnectReason> reasons;
    client->Disconnected.Add(client.get(), [&](DisconnectReason reason) { reasons.push_back(reason); });
    app.RunFrames(3);
    // The first frame has a proper length but a message that can't be parsed. It is skipped, and
    // the frame behind it is still read.
    peer->Send(std::string("\x05\x00\x01\xff\xff", 5) + Chat(6, "still here"));
    EXPECT_THAT(TakeLines(), ElementsAre("6: still here"));
    // A length of 1 leaves no way to tell where the next frame starts, so the client gives up the
    // connection.
    peer->Send(std::string("\x01\x00", 2));
    app.RunFrames(5);
    EXPECT_THAT(reasons, ElementsAre(DisconnectReason::SocketException));
    EXPECT_FALSE(client->IsConnected());
}

}  // namespace
}  // namespace Client

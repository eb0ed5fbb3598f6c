// The voice and text chat of parties, rooms and teams, and the controls that show it.
#include <gmock/gmock.h>

#include "client/communication/ChatControls.h"
#include "client/communication/MuteButton.h"
#include "client/communication/VoiceCommunicator.h"
#include "engine/core/App.h"
#include "engine/device/ScriptedDevice.h"
#include "peers/BackEnd.h"
#include "services/clients/Credential.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using Engine::Ref;
using testing::ElementsAre;

// Player 5 uses the communicator, which is a single instance and thus outlives a test. Other
// players log in through a second chat client on the same simulated voice service, so both sides
// can meet in a channel. That client is opened from the phone, which must therefore be declared
// before it.
struct ChatTest : testing::Test {
    ChatTest() { Services::Credential::New(5, 99); }

    // Starts joining and runs the app until the channel is there. Tests that need the moment in
    // between call JoinRoomChannel themselves.
    Ref<Engine::ChatChannel> JoinRoom(int room) {
        voice.JoinRoomChannel(5, "Heron", room);
        return app.Await(voice.JoiningChannel);
    }
    /// Connects another player, at a device of his own.
    Ref<Engine::ChatChannel> Invite(const std::string& name, const std::string& displayName, int room) {
        Engine::ChatLogin& login = others->GetLogin({"", name, "", displayName});
        app.Await(login.LogIn("", ""));
        // The name must be the one the communicator forms for the same room number, or the two
        // players would not meet.
        const Ref<Engine::ChatChannel> channel = &login.GetChannel({"", fmt::format("room{}", room), ""});
        app.Await(channel->Connect({.audio = true}, ""));
        return channel;
    }

    Engine::App app;
    Engine::ScriptedDevice phone;
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
    VoiceCommunicator& voice = VoiceCommunicator::Instance();
    const std::unique_ptr<Engine::ChatClient> others = phone.voiceChat.OpenChat();
};

TEST_F(ChatTest, ThePlayerIsInOneChannel) {
    JoinRoom(7);
    Invite("6", "Crane", 7);
    EXPECT_TRUE(app.Await(voice.GetParticipant(6)));
    // Joining another room leaves the first, so Crane, who stayed in room 7, is no longer found.
    JoinRoom(8);
    EXPECT_FALSE(app.Await(voice.GetParticipant(6)));
    voice.Leave();
    EXPECT_FALSE(app.Await(voice.GetParticipant(5)));

    voice.JoinRoomChannel(5, "Heron", 7);
    voice.Leave();
    // Leaving cancels a join that is under way, and whoever awaits it gets Canceled instead of a
    // channel.
    EXPECT_THROW(app.Await(voice.JoiningChannel), Engine::Canceled) << "he left while he was joining";
    voice.JoinRoomChannel(5, "Heron", 7);
    // The later of two joins wins, even if the first had no frame to get anywhere.
    EXPECT_EQ(JoinRoom(8)->GetTextState(), Engine::ChatLinkState::Connected) << "both in one frame";
    voice.Leave();
    // Without a count the failure lasts. The join still ends with a channel, but its text is not
    // connected.
    backEnd.Fail("GET api/chat/LoginLive", {.status = 500});
    EXPECT_EQ(JoinRoom(7)->GetTextState(), Engine::ChatLinkState::Disconnected) << "no token, no chat";
}

TEST_F(ChatTest, VoiceIsOnWhileThePlayerWantsAndMay) {
    const Ref<Engine::ChatChannel> channel = JoinRoom(7);
    std::vector<bool> changes;
    voice.VoiceEnabledChanged.Add(&voice, [&](bool on) { changes.push_back(on); });
    // An entry of 0 refuses nothing, but the permission still has to be asked for. The first
    // SetVoice does that and leaves the voice off; the second turns it on.
    phone.refusals["android.permission.RECORD_AUDIO"] = 0;
    app.Await(voice.SetVoice(true));
    EXPECT_FALSE(voice.IsVoiceEnabled()) << "the player is asked first";
    app.Await(voice.SetVoice(true));
    app.RunFrames(2);
    EXPECT_EQ(channel->GetAudioState(), Engine::ChatLinkState::Connected);

    app.Pause(true);
    app.RunFrames(2);
    EXPECT_EQ(channel->GetAudioState(), Engine::ChatLinkState::Disconnected);
    app.Pause(false);
    app.RunFrames(2);
    EXPECT_EQ(channel->GetAudioState(), Engine::ChatLinkState::Connected);
    // The request for permission raised no change. Pausing the app counts as off and coming back
    // as on, without another SetVoice.
    EXPECT_THAT(changes, ElementsAre(true, false, true));
}

TEST_F(ChatTest, ThePanelShowsEachLineOnce) {
    auto& chat = *Engine::Instantiate(Engine::BuildPlainTemplate<TextChat>());
    const auto log = [&] { return chat.FindBelow<Engine::ScrollRect>()->FindBelow<Engine::Text>()->GetText(); };
    chat.JoinChannel(JoinRoom(7));
    // The same channel is joined a second time on purpose; a panel that listened twice would show
    // its lines twice.
    chat.JoinChannel(app.Await(voice.JoiningChannel));
    const Ref<Engine::ChatChannel> crane = Invite("6", "<b>Crane", 7);
    chat.SendText("hello");
    // A line of blanks is not sent.
    chat.SendText("  ");
    // Tags are removed from names and lines, a lone "<" is wrapped so that it shows as itself, and
    // the line break becomes a space. Otherwise the second half would look like a line of Heron's.
    app.Await(crane->SendText("<color=red>a <3\nHeron : b"));
    app.RunFrames(3);
    EXPECT_EQ(log(), "Heron : hello\nCrane : a <noparse><</noparse>3 Heron : b");

    JoinRoom(8);
    // The panel still belongs to room 7, which the player has left, so this must not show. Joining
    // the next channel also empties the log.
    app.Await(crane->SendText("unheard"));
    chat.JoinChannel(app.Await(voice.JoiningChannel));
    chat.SendText("next room");
    app.RunFrames(3);
    EXPECT_EQ(log(), "Heron : next room");
}

TEST_F(ChatTest, ALineWaitsUntilTheChatIsThere) {
    auto& chat = *Engine::Instantiate(Engine::BuildPlainTemplate<TextChat>());
    auto& input = *chat.FindBelow<Engine::InputField>();
    // One failed request for a token leaves the joined channel without text for a while.
    backEnd.Fail("GET api/chat/LoginLive", {.status = 500, .times = 1});
    chat.JoinChannel(JoinRoom(7));
    // What the input holds after each try: the first line is kept for the player because the chat
    // is not connected, the second is sent and the field is emptied.
    for (const char* left : {"hello", ""}) {
        input.SetText("hello");
        chat.SendText("hello");
        app.Run(1);
        EXPECT_EQ(input.GetText(), left);
    }
}

TEST_F(ChatTest, APartysPanelShowsTheNewestLine) {
    const DataFolder folder;
    Content::Packer words;
    words.AddWords({{"chat_offline", "Not connected", ""}});
    folder.Ship(words);
    auto& chat = *Engine::Instantiate(Engine::BuildPlainTemplate<LobbyChat>());
    const auto& list = *chat.FindBelow<Engine::ScrollRect>();
    chat.JoinChannel(JoinRoom(7));
    // True if the last line of the text is the given one and the list stands at its lower end,
    // where the position is 0 or less. The frames let the line arrive and the layout settle.
    const auto sees = [&](const char* line) {
        app.RunFrames(3);
        return chat.FindBelow<Engine::Text>()->GetText().ends_with(line) && list.GetVerticalPosition() <= 0;
    };
    for (int i = 0; i < 30; ++i) {
        chat.SendText(fmt::format("line {}", i));
        EXPECT_TRUE(sees(fmt::format("line {}", i).c_str()));
    }
    for (int i = 0; i < 3; ++i) {  // what waited on a bad line comes at once
        chat.SendText("late");
        app.RunFrames(1);
    }
    EXPECT_TRUE(sees("late"));
    // Changing the size of the panel must not scroll the newest line out of sight.
    chat.Get<TextChatControlLobby>()->Maximize();
    EXPECT_TRUE(sees("late"));
    chat.Get<TextChatControlLobby>()->Minimize();
    EXPECT_TRUE(sees("late"));
    voice.Leave();
    chat.SendText("unheard");
    // Without a channel the panel shows the word for "chat_offline" in place of the line.
    EXPECT_TRUE(sees("Not connected"));
}

TEST_F(ChatTest, AFoldedPanelMarksWhatIsNewUntilItIsOpened) {
    auto& chat = *Engine::Instantiate(Engine::BuildPlainTemplate<DraftingChat>());
    const Engine::SceneObject& button = *chat.GetObject().Find("maximizeButton");
    const Engine::SceneObject& mark = *button.Find("messageNotification");
    JoinRoom(7);
    chat.JoinChannel(app.Await(voice.JoiningChannel));
    app.Await(Invite("6", "Crane", 7)->SendText("I play the tank."));
    // The panel starts folded. The argument is needed to find the list while it is inactive.
    EXPECT_FALSE(chat.FindBelow<Engine::ScrollRect>(true)->GetObject().IsActive());
    app.RunFrames(3);
    EXPECT_TRUE(mark.IsActive());
    // Stands for the player's tap; opening the panel also takes the mark away.
    button.Get<Foundation::Button>()->ButtonUp.Raise();
    EXPECT_TRUE(chat.FindBelow<Engine::ScrollRect>(true)->GetObject().IsActive());
    EXPECT_FALSE(mark.IsActive());
}

TEST_F(ChatTest, OthersCanBeMuted) {
    auto& button = *Engine::Instantiate(Engine::BuildPlainTemplate<MuteButton>());
    // The button shows or hides itself as frames pass, so a few are run before looking.
    const auto isShown = [&] {
        app.RunFrames(3);
        return button.GetObject().IsActive();
    };
    button.SetUserId(6);
    app.Await(voice.SetVoice(true));
    JoinRoom(7);
    EXPECT_FALSE(isShown());
    const Ref<Engine::ChatChannel> crane = Invite("6", "Crane", 7);
    EXPECT_TRUE(isShown());
    const auto participant = app.Await(voice.GetParticipant(6));
    button.OnPointerDown({});
    button.OnPointerUp({});
    // The second release has no press before it and must not undo the mute.
    button.OnPointerUp({});
    EXPECT_TRUE(participant->IsMuted());
    // With the voice off there is nobody to hear, so the button goes although Crane is still in
    // the room.
    app.Await(voice.SetVoice(false));
    EXPECT_FALSE(isShown());
    app.Await(voice.SetVoice(true));
    EXPECT_TRUE(isShown());
    button.SetUserId(5);
    EXPECT_FALSE(isShown()) << "nobody mutes himself";
    button.SetUserId(6);
    EXPECT_TRUE(isShown());
    // The login is found by its name alone; when Crane is gone, so is the button.
    others->GetLogin({"", "6", ""}).LogOut();
    EXPECT_FALSE(isShown());
}

}  // namespace
}  // namespace Client

// The chat of all players on the home screen, and the words that it covers.
#include <gmock/gmock.h>

#include "engine/net/SimulatedNetwork.h"
#include "foundation/MenuManager.h"
#include "menu/community/chat/ChatFilter.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Talk.h"

namespace Menu::Community {
namespace {

using testing::HasSubstr, testing::Not;

TEST(ChatFilter, CoversWordsHoweverTheyAreWritten) {
    ChatFilter filter;
    // The list is as untidy as a file may be: a byte order mark, both kinds of line end, an empty
    // line and one with just a space. None of these may become part of a word or a word of its
    // own.
    filter.SetWords("\uFEFFboss\r\nbad luck\n\n \nbête");
    const struct {
        const char *written, *shown;
    } cases[]{
        {"You are a boss", "You are a ****"},
        {"BOSS boss", "**** ****"},
        {"b0$5 here", "**** here"},
        {"b.o-s s here", "***** * here"},
        {"such bad luck today", "such *** **** today"},
        {"badluck", "*******"},
        {"a\u00A0boss\u3000b\u00A0oss", "a\u00A0****\u3000*\u00A0***"},
        {"bête à côté", "**** à côté"},
        {"\xC0\xBC boss", "\xC0\xBC ****"},  // no "<" is made of it
        {"an embossed bossy shield", "an embossed bossy shield"},
        {"Good luck, have fun", "Good luck, have fun"},
        {"", ""},
    };
    // Stars count characters, not bytes: "bête" has five bytes and gets four. Signs inside a word
    // are covered with it, but spaces stay, so "b.o-s s" becomes five stars, a space and one star.
    // A longer word that merely contains a listed one is left alone.
    for (const auto& [written, shown] : cases) EXPECT_EQ(filter.Censor(written), shown);
}

// Each test starts on the home screen with the chat already open. Others speak through
// Peers::Talk, the player through the input field, and both are looked for in the text of
// chatHistory.
struct GlobalChat : testing::Test {
    GlobalChat() {
        Peers::OpenScene("scene/menu");
        stage.Run(1);
        stage.Tap("openButton");
    }
    Peers::Stage stage;
};

TEST_F(GlobalChat, ShowsWhatOthersWriteWithoutTheirMarkup) {
    stage.backEnd.Know<Peers::Talk>().Say("<size=300><color=red>Big</color></size> news, you idiot");
    stage.Run(1);
    EXPECT_THAT(stage.Read("chatHistory"), HasSubstr(" : Big news, you *****"));
    // Looks for this one tag, since the history has markup of its own, such as the colour around
    // names.
    EXPECT_THAT(stage.Read("chatHistory"), Not(HasSubstr("<size")));
}

TEST_F(GlobalChat, SendsWhatThePlayerSays) {
    stage.Type("chatInput", "Salam dari Bandung!");
    stage.touch.Press(Engine::Key::Return);
    stage.Run(1);
    EXPECT_THAT(stage.Read("chatHistory"), HasSubstr("You</color> : Salam dari Bandung!"));
    // An empty field shows its placeholder, which is what is read here.
    EXPECT_EQ(stage.Read("chatInput"), "Chat") << "it is empty again";
    stage.Tap("closeButton");
    stage.Run(0.3);
    EXPECT_TRUE(stage.Find("chatHistory").empty());
    // Opened a second time to show that Back closes the chat just as the button does.
    stage.Tap("openButton");
    stage.Back();
    EXPECT_TRUE(stage.Find("chatHistory").empty());
}

TEST_F(GlobalChat, ShowsWhatWasSaidOnceAfterAReconnection) {
    stage.backEnd.Know<Peers::Talk>().Say("Who plays?");
    stage.Run(1);
    Engine::SimulatedNetwork::Standing()->SetConnected(false);
    // The loss needs time to be noticed before the connection returns; otherwise there might be no
    // reconnection to test.
    stage.Run(1);
    Engine::SimulatedNetwork::Standing()->SetConnected(true);
    stage.Run(3);
    stage.backEnd.Know<Peers::Talk>().Say("I do");
    stage.Run(1);
    const std::string history = stage.Read("chatHistory");
    EXPECT_THAT(history, HasSubstr("I do"));
    // A second copy would put the last position behind the first.
    EXPECT_EQ(history.find("Who plays?"), history.rfind("Who plays?")) << history;
}

TEST_F(GlobalChat, LearnsANameThatCouldNotBeRead) {
    stage.backEnd.Fail("GET api/social/{}/Username", {.status = 500});
    stage.backEnd.Know<Peers::Talk>().Say("Who plays?");
    stage.Run(1);
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 0) << "nobody has asked for it";
    // Nothing stands between the opening link tag and its end, so the name is empty, but the
    // message is shown all the same.
    EXPECT_THAT(stage.Read("chatHistory"), HasSubstr("\"></link></color> : Who plays?"));
    stage.backEnd.Recover();
    // The name has to arrive by itself in this time; the player does nothing for it.
    stage.Run(11);
    EXPECT_THAT(stage.Read("chatHistory"), Not(HasSubstr("\"></link>")));
}

TEST_F(GlobalChat, WaitsForNobody) {
    auto& talk = stage.backEnd.Know<Peers::Talk>();
    // With times = 1 just the first request of each kind hangs, for far longer than the test runs.
    // Later ones are answered, so the second message can be shown although the first still waits.
    stage.backEnd.Fail("GET api/social/{}/Username", {.delay = 1e6, .times = 1});
    stage.backEnd.Fail("GET api/social/Blacklist/{}", {.delay = 1e6, .times = 1});
    talk.Say("Whom may he read?");
    talk.Say("Who plays?");
    // Lets the requests for both messages start before the player writes his own.
    stage.Run(0.1);
    stage.Type("chatInput", "I do");
    stage.touch.Press(Engine::Key::Return);
    stage.Run(1);
    EXPECT_THAT(stage.Read("chatHistory"), HasSubstr("You</color> : I do"));
    stage.Run(5);
    EXPECT_THAT(stage.Read("chatHistory"), HasSubstr("Who plays?"));
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 0);
}

TEST_F(GlobalChat, KeepsWhatCannotBeSent) {
    stage.Type("chatInput", "Salam dari Bandung!");
    Engine::SimulatedNetwork::Standing()->SetConnected(false);
    stage.Run(0.1);
    stage.touch.Press(Engine::Key::Return);
    // The text must still be in the field after Return, so that the player can send it later
    // without typing it again.
    EXPECT_EQ(stage.Read("chatInput"), "Salam dari Bandung!");
}

}  // namespace
}  // namespace Menu::Community

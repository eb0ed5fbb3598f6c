// Pictures of the other players: friends and followers, and finding new ones.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Party.h"

namespace {

// Goes through the social pages, then the home screen and the lobby, in one run. Several pages are
// opened on top of the one before without a `Clear`, so the order of the steps matters.
void ShowCommunity() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("social");
    stage.Run(1);
    stage.TakePicture("friends");
    stage.Tap("dropDownMenu");
    stage.TakePicture("friends, sorting");
    // An entry of the menu that the tap on `dropDownMenu` has opened; it can only be found while
    // that menu is open.
    stage.TapText("Highest win rate");
    stage.Tap("deleteButton");
    stage.TakePicture("friends, unfollow");
    stage.Tap("confirmButton");
    stage.TapText("Followers");
    stage.TakePicture("followers");
    stage.TapText("Blocked");
    stage.TakePicture("blocked");
    stage.TapText("Find");
    stage.TakePicture("finding players");
    stage.Open("leaderboard");
    stage.Run(2);
    stage.TakePicture("leaderboard");
    stage.TapText("Dandelion");
    stage.TakePicture("leaderboard, a player");
    stage.TapText("Victories");
    stage.TapText("World");
    stage.Run(2);
    stage.TapText("Telaga");
    stage.TakePicture("leaderboard, victories");
    // The page takes its arguments by position. The zero is spelled out as 64 bits wide because a
    // plain 0 would be an `int`.
    stage.Open("battlehistory", {990, std::int64_t{0}, Peers::Stage::UserId});
    stage.Run(1);
    stage.TakePicture("a match of the past");
    stage.TapText("Statistics");
    stage.TakePicture("a match of the past, figures");
    stage.Open("watch");
    stage.TapText("Popular C");
    stage.TakePicture("watch");
    stage.TapText("By hero");
    stage.Tap("ksatriyaSelectButton");
    stage.TakePicture("watch, choosing a hero");
    stage.Tap("selectButton");
    stage.TapText("Broadcast");
    stage.Tap("startButton");
    stage.TakePicture("watch, broadcast");
    stage.TapText("Videos");
    stage.TakePicture("watch, videos");
    stage.Clear();
    // `Clear` has closed the pages, so the home screen is what the next picture shows.
    stage.Run(2);
    stage.TakePicture("home, friend panel closed");
    stage.Tap("openButton");
    // Each line needs other glyphs: Latin with emoji, Thai, Chinese, Korean, Devanagari, Burmese,
    // and Arabic, which runs from right to left.
    for (const char* line : {"Salam dari Bandung! 😂👍🏽❤️", "สวัสดีครับ วันนี้เล่นเกมกันไหม ที่นี่มีน้ำ", "你好，今天一起玩吗？",
                             "안녕하세요, 같이 게임해요", "नमस्ते दोस्तों, क्या खेलेंगे?", "မင်္ဂလာပါ ဒီနေ့ ကစားမလား",
                             "مرحبا بالجميع، هل نلعب اليوم؟"}) {
        stage.Type("chatInput", line);
        // Return sends the line, and the second after it gives the chat time to show it before the
        // next is typed.
        stage.touch.Press(Engine::Key::Return);
        stage.Run(1);
    }
    // Not sent, so that the picture also has Arabic and an emoji in the input field itself.
    stage.Type("chatInput", "السلام عليكم 😀");
    stage.TakePicture("home, chat in all letters");
    stage.Tap("closeButton");
    stage.Tap("showButton");
    stage.Run(1);
    stage.TakePicture("home, friend panel");
    auto& party = stage.backEnd.Know<Peers::Party>();
    stage.Tap("hideButton");
    stage.TapText("Play classic");
    stage.Run(4);
    stage.Tap("showButton");
    stage.Run(1.5);
    stage.TakePicture("lobby, friend panel");
    // The player has come into a lobby through the home screen, so the party is left in the back
    // end before the screens are cleared.
    party.Leave();
    stage.Clear();
}
ENGINE_PICTURES(52, ShowCommunity);

}  // namespace

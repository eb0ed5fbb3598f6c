/*
 * Checks the sounds of the client by capturing what is posted to the sound engine, without
 * listening to anything. The names of the events are posted one by one to see that the engine
 * knows them. Music is followed through a change of the active scene, a change of tune and its own
 * end, and buttons built from a plain template are pressed to see which of them sound.
 */
#include "client/SceneSounds.h"

#include <gmock/gmock.h>

#include "client/AudioEvent.h"
#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/core/Format.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/Scene.h"
#include "foundation/Button.h"

namespace Client {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct SceneSoundsTest : testing::Test {
    Engine::App app;
    const Engine::Sound::Capture sounds;
};

TEST_F(SceneSoundsTest, EveryNamedSoundExists) {
    AudioEvent::Load();
    Engine::SceneObject& screen = Engine::SceneObject::Create("screen");
    for (const std::string_view event : AudioEvent::All) {
        // A name may hold a placeholder for the character; it becomes KSA001, because the engine
        // knows events by their full names.
        const std::string name = Engine::Fill(event, {{"[KSATRIYA]", "KSA001"}});
        EXPECT_NE(Engine::Sound::Post(name, screen), 0u) << name;
    }
    for (const auto line : Engine::ValuesOf<Game::QuickChatId>()) {
        const std::string_view voice = AudioEvent::Game::QuickChat::Get(line);
        // Lines numbered below 100 have no voice. For them Get gives an empty name, and posting
        // that must return 0, the id of no sound.
        EXPECT_EQ(voice.empty(), static_cast<int>(line) < 100) << TextOf(line);
        EXPECT_EQ(Engine::Sound::Post(voice, screen) == 0, voice.empty()) << voice;
    }
    using enum Game::QuickChatId;
    EXPECT_EQ(AudioEvent::Game::QuickChat::Get(QC116), "Play_VA_Well_Played");
    EXPECT_EQ(AudioEvent::Game::QuickChat::Get(QC220), "Play_VA_Wait_for_Me");
    EXPECT_EQ(AudioEvent::Game::QuickChat::Get(QC325), "Play_VA_Defend_the_Ancient");
    EXPECT_EQ(AudioEvent::Game::QuickChat::Get(QC652), "Play_VA_Attack_Enemy");
}

TEST_F(SceneSoundsTest, MusicWaitsForItsSceneAndPlaysAlone) {
    Engine::Scenes::Create("loading");
    Engine::Scene& menu = Engine::Scenes::Create("menu");
    const auto speaker = Engine::ReadTemplate("speaker", Engine::Json::Parse(R"({"world": true, "components": [
            {"class": "Client::BGM", "fields": {"bgm": "Play_Home"}}]})"));
    Engine::Ref<BGM> music = Engine::Instantiate(speaker)->Get<BGM>();
    music->GetObject().MoveToScene(menu);
    // The music now belongs to "menu", but "loading" was created first and menu is not active yet,
    // so nothing may be heard.
    app.RunFrames(2);
    EXPECT_THAT(sounds.Events(), IsEmpty());
    Engine::Scenes::SetActive(menu);
    music->ChangeBGM("Play_Comic");
    // An empty name brings back the tune from the template, hence the second Play_Home.
    music->ChangeBGM("");
    EXPECT_THAT(sounds.Events(), ElementsAre("Play_Home", "Play_Comic", "Play_Home"));
    const auto isPlaying = [](const auto& entry) { return Engine::Sound::IsPlaying(entry.id); };
    // The capture also keeps entries that have stopped, so three are listed while one, the last,
    // still plays.
    EXPECT_EQ(std::ranges::count_if(sounds.Entries(), isPlaying), 1);
    EXPECT_TRUE(isPlaying(sounds.Entries().back()));
    Engine::Destroy(music);
    app.RunFrames(1);
    EXPECT_EQ(std::ranges::count_if(sounds.Entries(), isPlaying), 0);
}

struct Remote : Engine::Component {
    void Fields(Engine::FieldList& f) override { f("playButton", play)("backButton", back)("stopButton", stop); }
    Engine::Ref<Foundation::Button> play, back, stop;
};
ENGINE_COMPONENT(Remote);

TEST_F(SceneSoundsTest, PlainButtonsAreHeardUnlessTheirCodeSounds) {
    const auto remote = Engine::BuildPlainTemplate<Remote>();
    ButtonSFX::Silence(*remote->stop);
    // Stop is pressed between the other two, and its silence leaves just two events in the list.
    for (const auto& button : {remote->play, remote->stop, remote->back}) button->Get<ButtonSFX>()->OnPointerDown({});
    EXPECT_THAT(sounds.Events(), ElementsAre(AudioEvent::Common::Select, AudioEvent::Common::Back));
}

}  // namespace
}  // namespace Client

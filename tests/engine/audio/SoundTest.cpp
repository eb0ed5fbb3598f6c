#include "engine/audio/Sound.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/audio/SoundBank.h"
#include "engine/core/App.h"

namespace Engine::SoundTest {

using testing::ElementsAre;

class Sounds : public testing::Test {
protected:
    PlayingId Post(std::string_view event) { return Sound::Post(event, object); }

    App app;
    SceneObject& object = SceneObject::Create("object");
};

TEST_F(Sounds, OnlyEventsOfTheListExist) {
    const Sound::Capture capture;
    EXPECT_NE(Post("Play_Anything"), 0u);
    Sound::SetEvents(Json::Parse(R"({"Play_Back": {}})"));
    const PlayingId id = Post("Play_Back");
    EXPECT_NE(id, 0u);
    EXPECT_EQ(Post("Play_Back_Skin_2"), 0u);
    EXPECT_THAT(capture.Events(), ElementsAre("Play_Anything", "Play_Back"));
    EXPECT_EQ(capture.Entries().back().event, "Play_Back_Skin_2");
    EXPECT_EQ(capture.Entries()[1].object, &object);
}

TEST_F(Sounds, EndByThemselvesOrWhenTheyAreStopped) {
    Sound::SetEvents(Json::Parse(R"({"Play_Click": {"seconds": 0.5}, "Play_Loop": {"loops": true},
                                     "Stop_Loop": {"stops": "Play_Loop"}})"));
    const PlayingId click = Post("Play_Click"), first = Post("Play_Loop"), second = Post("Play_Loop");
    const PlayingId elsewhere = Sound::Post("Play_Loop", SceneObject::Create("elsewhere"));
    app.Run(0.4);
    EXPECT_TRUE(Sound::IsPlaying(click));
    app.Run(0.2);
    EXPECT_FALSE(Sound::IsPlaying(click));
    Sound::Stop(click);
    Sound::Stop(first);
    EXPECT_FALSE(Sound::IsPlaying(first));
    EXPECT_TRUE(Sound::IsPlaying(second));
    Post("Stop_Loop");
    EXPECT_FALSE(Sound::IsPlaying(second));
    EXPECT_TRUE(Sound::IsPlaying(elsewhere));

    auto& bank = object.Add<SoundBank>();
    const PlayingId below = Sound::Post("Play_Loop", SceneObject::Create("below", &object));
    bank.Unload();
    EXPECT_FALSE(Sound::IsPlaying(below));
    const PlayingId last = Post("Play_Loop");
    Destroy(&object);
    app.RunFrames(2);
    EXPECT_FALSE(Sound::IsPlaying(last));
    EXPECT_TRUE(Sound::IsPlaying(elsewhere));
}

TEST_F(Sounds, PlayOnTheMachinesDevice) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(Sound::OpenDevice());
    const PlayingId id = Post("Play_Anything");
    Sound::SetParameter("SFX", 30);
    app.Run(0.1);
    app.Pause(true);
    app.Pause(false);
    EXPECT_TRUE(Sound::IsPlaying(id));
    Sound::Stop(id);
    unsetenv("SDL_AUDIODRIVER");
}

}  // namespace Engine::SoundTest

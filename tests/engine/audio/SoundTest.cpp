/*
 * Follows sound from the name of an event to samples. The first tests look up scores in a table of
 * rows and render them, the next drive the mixer and the song player directly, without a device.
 * The fixture then loads the same table into Sound and posts events on scene objects, to see how
 * long they play and what stops them. Only the last test opens an audio device, through SDL's
 * dummy driver.
 */
#include "engine/audio/Sound.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <cmath>
#include <numeric>

#include "engine/audio/Mixer.h"
#include "engine/audio/Score.h"
#include "engine/audio/SoundBank.h"
#include "engine/core/App.h"

namespace Engine::SoundTest {

using testing::ElementsAre;

// A heading is followed by its rows: the words an event must contain, the loudness in decibels,
// then instruments with their notes. A plus asks for both words, and else takes what the rows
// before it left.
constexpr const char* Rows = R"(VA_:
 Victory -15 gong 5, bell af/100
 else -20 bar k
KSA:
 Skill+OnHit -18 @ #
 else -22 horn 5!6
all others:
 Loop -30 wood f#f#/110
 else -24 wood k)";

// Puts a score into one line of text, so that a failed comparison shows all of its notes at once.
std::string Tell(const Score& score) {
    std::string text;
    for (const auto& [note, at] : score.notes) {
        text += fmt::format("{} {:.0f} Hz at {:.2f}, ", note.instrument->name, note.hertz, at);
    }
    return text + fmt::format("{} dB", score.decibels);
}

TEST(Scores, FollowFromAnEventsName) {
    const ScoreBook book(Rows);
    const struct {
        const char *event, *score;
    } cases[] = {
        {"Play_VA_Victory", "gong 147 Hz at 0.00, bell 294 Hz at 0.00, bell 587 Hz at 0.10, -15 dB"},
        {"Play_VA_Enemy_Victory", "gong 147 Hz at 0.00, horn 147 Hz at 0.00, horn 294 Hz at 0.10, -15 dB"},
        {"Play_KSA007_Skill2_OnHit", "wild 587 Hz at 0.00, -18 dB"},
        {"Play_KSA007_Walk", "horn 147 Hz at 0.00, horn 156 Hz at 0.00, -22 dB"},
        {"Play_Back", "wood 1175 Hz at 0.00, -24 dB"},
    };
    for (const auto& [event, score] : cases) EXPECT_EQ(Tell(book.Find(event)), score) << event;
}

TEST(Scores, SoundAsLoudAsTheirRowSays) {
    const ScoreBook book(Rows);
    const Score victory = book.Find("Play_VA_Victory");
    const Samples samples = victory.Render();
    EXPECT_NEAR(double(samples.size()) / Voice::Rate, victory.GetSeconds(), 0.001);
    double loudest = 0, low = 0;
    std::vector<double> heard;
    for (const std::int16_t sample : samples) {
        // A simple low-pass filter: low moves 5% of the way to each sample. Subtracting it leaves
        // out the deep tones before the power is taken.
        low += 0.05 * (sample / 32768.0 - low);
        heard.push_back(std::pow(sample / 32768.0 - low, 2));
    }
    // The loudness of a score is that of its loudest twentieth of a second, not the average of the
    // whole. The values are squares already, hence 10 and not 20 before the logarithm.
    constexpr std::size_t Window = Voice::Rate / 20;
    for (std::size_t i = 0; i + Window < heard.size(); i += 441) {
        const auto begin = heard.begin() + std::ptrdiff_t(i);
        loudest = std::max(loudest, std::accumulate(begin, begin + Window, 0.0) / Window);
    }
    EXPECT_NEAR(10 * std::log10(loudest), -15, 0.3);
    // The 0.44 seconds are four times the 110 milliseconds in its row.
    EXPECT_EQ(book.Find("Play_Loop").Render().size(), std::size_t(0.44 * Voice::Rate));
}

// Returns the highest absolute sample of the given time. The stream holds two floats for each
// moment, left and right, and is mixed in blocks of 1024 floats, the last one possibly shorter.
// Calls whose result is ignored just let time pass.
float LoudnessOf(Mixer& mixer, double seconds = 0.2) {
    std::vector<float> stream(2 * std::size_t(seconds * Voice::Rate));
    for (std::size_t at = 0; at < stream.size(); at += 1024) {
        mixer.Mix(std::span(stream).subspan(at, std::min<std::size_t>(1024, stream.size() - at)));
    }
    return std::abs(*std::ranges::max_element(stream, {}, [](float sample) { return std::abs(sample); }));
}

TEST(TheMixer, LetsAllElseStepBackForAnAnnouncement) {
    Mixer mixer;
    // A constant 8192 of 32768 is 0.25, so the peak shows the volume directly. The left side plays
    // at full volume and the right at half.
    const auto hum = std::make_shared<const Samples>(100, 8192);
    mixer.Play({1, hum, {1, 0.5f}, true});
    EXPECT_NEAR(LoudnessOf(mixer), 0.25f, 0.01f);
    // The announcement is a second of silence, so only its effect on the hum is heard: half of
    // 0.25. It is over by the time the 1.5 seconds have been mixed.
    mixer.Play({2, std::make_shared<const Samples>(Voice::Rate, 0), {}, false, true});
    LoudnessOf(mixer);
    EXPECT_NEAR(LoudnessOf(mixer), 0.125f, 0.01f);
    LoudnessOf(mixer, 1.5);
    EXPECT_NEAR(LoudnessOf(mixer), 0.25f, 0.01f);
    mixer.Pause(true);
    EXPECT_EQ(LoudnessOf(mixer), 0);
    mixer.Pause(false);
    mixer.Stop(1);
    // A stopped sound may still fade out for this long before silence is demanded.
    LoudnessOf(mixer, 0.05);
    EXPECT_EQ(LoudnessOf(mixer), 0);
}

TEST(Music, ChangesOnTheNextBeat) {
    const SongBook book("Menu bright 60 gb ffffffffffffffff\nBattle dark 120 k aaaaaaaaaaaaaaaa");
    EXPECT_EQ(book.Find("Play_BGM_Battle")->beatsPerMinute, 120);
    const auto menu = std::make_shared<const Song>(*book.Find("Menu")),
               battle = std::make_shared<const Song>(*book.Find("Battle"));
    SongPlayer player;
    std::vector<double> struck;
    // Note positions count from the start of each Advance. The captured from carries the time
    // across calls, so struck holds seconds since the first song began.
    auto listen = [&, from = 0.0](double seconds) mutable {
        struck.clear();
        player.Advance(std::size_t(seconds * Voice::Rate),
                       [&](const auto& note) { struck.push_back(from + double(note.at) / Voice::Rate); });
        from += seconds;
    };
    player.Play(menu);
    listen(1.3);
    ASSERT_FALSE(struck.empty());
    EXPECT_EQ(struck.front(), 0);
    // At 60 beats a minute the next beat after 1.3 is at 2.0. Neither song strikes a note until
    // 1.9, and the new one starts on that beat.
    player.Play(battle);
    listen(0.6);
    EXPECT_TRUE(struck.empty());
    listen(2);
    EXPECT_GT(struck.size(), 8u);
    EXPECT_GE(struck.front(), 1.99);
}

class Sounds : public testing::Test {
protected:
    Sounds() { Sound::SetEvents(Rows, "Menu bright 60 gb ffffffffffffffff"); }
    PlayingId Post(std::string_view event) { return Sound::Post(event, object); }

    App app;
    SceneObject& object = SceneObject::Create("object");
};

TEST_F(Sounds, ExistButThoseOfSkins) {
    const Sound::Capture capture;
    EXPECT_NE(Post("Play_Back"), 0u);
    // An event of a skin gives the id 0. The capture keeps it among its entries but leaves it out
    // of Events.
    EXPECT_EQ(Post("Play_Back_Skin_2"), 0u);
    EXPECT_EQ(Post(""), 0u);
    EXPECT_THAT(capture.Events(), ElementsAre("Play_Back"));
    EXPECT_EQ(capture.Entries()[1].event, "Play_Back_Skin_2");
    EXPECT_EQ(capture.Entries()[0].object, &object);
}

TEST_F(Sounds, EndByThemselvesOrWhenTheyAreStopped) {
    const PlayingId click = Post("Play_Click"), first = Post("Play_Loop"), second = Post("Play_Loop");
    const PlayingId elsewhere = Sound::Post("Play_Loop", SceneObject::Create("elsewhere"));
    app.Run(0.04);
    EXPECT_TRUE(Sound::IsPlaying(click));
    app.Run(0.2);
    EXPECT_FALSE(Sound::IsPlaying(click));
    // Stopping a sound that has already ended must do no harm.
    Sound::Stop(click);
    Sound::Stop(first);
    EXPECT_FALSE(Sound::IsPlaying(first));
    EXPECT_TRUE(Sound::IsPlaying(second));
    // A stop event reaches only the sounds of the object it is posted on, so the loop elsewhere
    // goes on.
    Post("Stop_Loop");
    EXPECT_FALSE(Sound::IsPlaying(second));
    EXPECT_TRUE(Sound::IsPlaying(elsewhere));

    auto& bank = object.Add<SoundBank>();
    const PlayingId below = Sound::Post("Play_Loop", SceneObject::Create("below", &object));
    // Unloading a bank also ends the sounds of objects below its own.
    bank.Unload();
    EXPECT_FALSE(Sound::IsPlaying(below));
    const PlayingId last = Post("Play_Loop");
    Destroy(&object);
    app.RunFrames(2);
    EXPECT_FALSE(Sound::IsPlaying(last));
    EXPECT_TRUE(Sound::IsPlaying(elsewhere));
}

TEST_F(Sounds, PlayOnTheMachinesDevice) {
    // SDL reads this when the audio device is opened, so it must be set before. The dummy driver
    // needs no hardware.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(Sound::OpenDevice());
    const PlayingId id = Post("Play_Loop"), music = Post("Play_BGM_Menu");
    Sound::SetParameter("SFX", 30);
    app.Run(0.1);
    app.Pause(true);
    app.Pause(false);
    EXPECT_TRUE(Sound::IsPlaying(id));
    EXPECT_TRUE(Sound::IsPlaying(music));
    Sound::Stop(id);
    unsetenv("SDL_AUDIODRIVER");
}

}  // namespace Engine::SoundTest

// The machine's sound output: mixes ringing sounds and the music into one stream.
//
// `Mix` runs on the device's thread, all else on the main one.
#pragma once

#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "engine/audio/Song.h"

namespace Engine {

struct Level {
    float left = 1, right = 1;
};

class Mixer {
public:
    /// None when the machine has no sound, with one line in the log.
    static std::unique_ptr<Mixer> Open();
    /// A mixer without a device, which nobody hears.
    Mixer() = default;
    Mixer(const Mixer&) = delete;
    Mixer& operator=(const Mixer&) = delete;
    ~Mixer();

    struct Sound {
        std::uint32_t id;
        std::shared_ptr<const Samples> samples;
        Level level;
        bool isLoop = false;
        /// All other sounds become quieter for it, and the announcement before it ends.
        bool isAnnouncement = false;
    };
    void Play(Sound sound);
    void Stop(std::uint32_t id);
    /// Lets the sound glide to another level.
    void SetLevel(std::uint32_t id, Level level);

    /// Plays a song from the next beat of the present one on. None ends the music there.
    void PlaySong(std::shared_ptr<const Song> song);
    void SetMusicLevel(float level);
    void Pause(bool pause);

    /// Fills the stream: left and right by turns.
    void Mix(std::span<float> stream);

private:
    struct Ringing : Sound {
        Level now{};
        std::size_t position = 0;
        /// Seconds in which a level of 1 fades away.
        float glide = 0.03f;
        bool isEnding = false, isMusic = false;
    };
    void End(Ringing& sound, float seconds);
    /// Adds the sound; false when it has ended.
    bool Add(Ringing& sound, std::span<float> stream, float gain) const;

    std::mutex mutex;
    std::vector<Ringing> sounds;
    SongPlayer music;
    float musicLevel = 1, musicNow = 1;
    /// How loud other sounds are beside an announcement, and for how many more samples it keeps them quiet.
    float besides = 1;
    std::size_t besidesLeft = 0;
    bool isPaused = false;
    std::uint32_t device = 0;
};

}  // namespace Engine

// Sounds: named events start and stop them; states and parameters shape them.
//
//     const PlayingId id = Sound::Post("Play_Countdown_Time", GetObject());   // 0 when there is no such event
//     Sound::Stop(id);                                                        // harmless for one that has ended
//     Sound::SetParameter("BGM", 70);                                         // the music's volume, of 100
//
// An event's name is enough: it finds a row of notes, and one voice makes them (Score.h, Song.h). Every name that
// begins with "Play_" is an event, except those with "_Skin_"; "Stop_X" ends "Play_X" on the same object. "Play_BGM" is
// music: the one begun last is heard, and when it ends, the one before. A looped sound ends with its object. Nothing is
// heard until `OpenDevice`; all else is the same without one. A test hears with a capture:
//
//     Sound::Capture sounds;
//     touch.Tap(backButton);
//     EXPECT_THAT(sounds.Events(), ElementsAre("Play_Back"));
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Placed.h"

namespace Engine {

/// Tells one sound that was started from all others; 0 is none.
using PlayingId = std::uint32_t;

namespace Sound {

/// Takes the rows of sounds and songs: see `ScoreBook` and `SongBook`.
void SetEvents(std::string_view sounds, std::string_view songs);
/// Lets the player hear. False when the machine has no sound, with one line in the log.
bool OpenDevice();

PlayingId Post(std::string_view event, const Placed& at);
void Stop(PlayingId id);
bool IsPlaying(PlayingId id);

/// Empty when nobody set it.
const std::string& GetState(std::string_view group);
void SetState(std::string_view group, std::string_view state);
/// 100 when nobody set it.
float GetParameter(std::string_view name);
void SetParameter(std::string_view name, float value);

/// Notes all events that are posted while it stands.
class Capture {
public:
    struct Entry {
        std::string event;
        Ref<SceneObject> object;
        PlayingId id;
    };
    Capture();
    Capture(const Capture&) = delete;
    Capture& operator=(const Capture&) = delete;
    ~Capture();

    const std::vector<Entry>& Entries() const { return entries; }
    /// The events that exist.
    std::vector<std::string> Events() const;
    void Clear() { entries.clear(); }

private:
    friend PlayingId Post(std::string_view event, const Placed& at);
    std::vector<Entry> entries;
};

}  // namespace Sound
}  // namespace Engine

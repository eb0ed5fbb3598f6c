// Sounds: named events start and stop them; states and parameters shape them.
//
//     const PlayingId id = Sound::Post("Play_Countdown_Time", GetObject());   // 0 when there is no such event
//     Sound::Stop(id);                                                        // harmless for one that has ended
//     Sound::SetParameter("BGM", 70);                                         // the music's volume, of 100
//
// Which events exist is content: see `SetEvents`. Without a list all do. A sound that goes round and round ends with
// its object. Nothing is heard until `OpenDevice`; all else is the same without one. A test hears with a capture:
//
//     Sound::Capture sounds;
//     touch.Tap(backButton);
//     EXPECT_THAT(sounds.Events(), ElementsAre("Play_Back"));
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Json.h"
#include "engine/scene/Placed.h"

namespace Engine {

/// Tells one sound that was started from all others; 0 is none.
using PlayingId = std::uint32_t;

namespace Sound {

/// Takes the list of events in place of what was known:
///
///     {"Play_Back": {},                                                      // short, with notes of its own
///      "Play_Home": {"loops": true, "seconds": 8, "notes": [220, 330, 440], "volume": "BGM"},
///      "Stop_Home": {"stops": "Play_Home"}}                                  // on the object that it is posted on
///
/// `volume` is the parameter that it follows, "SFX" when not given. Notes are in hertz.
void SetEvents(const Json& list);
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

/// Keeps what is posted for as long as it stands.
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
    /// Those that exist.
    std::vector<std::string> Events() const;
    void Clear() { entries.clear(); }

private:
    friend PlayingId Post(std::string_view event, const Placed& at);
    std::vector<Entry> entries;
};

}  // namespace Sound
}  // namespace Engine

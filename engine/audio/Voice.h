// The voice that makes every sound and all music: a bell-like tone, made by one tone that modulates another, with some
// noise. An instrument is a row of numbers for it.
//
//     const Note note{FindInstrument("bell"), HertzOf(15, Scale::Bright)};
//     std::vector<float> samples(note.CountSamples());
//     Play(note, samples);
#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <string_view>

namespace Engine::Voice {

/// Samples a second.
inline constexpr int Rate = 44100;

struct Instrument {
    std::string_view name;
    /// The modulating tone: its pitch as a multiple of the other's, and how strongly it bends that one.
    float ratio, index;
    /// Seconds until it is loudest, and until a middle note has died away.
    float attack, ring;
    /// The tone begins so many half-tones away and glides to its pitch in about this time.
    float slide, time;
    /// How much of the sound is noise, and how broad the noise is.
    float hiss, width;
    /// A second tone so many hertz higher.
    float beat;
};

/// Throws when there is none of that name.
const Instrument& FindInstrument(std::string_view name);

/// Both have five tones to the octave, and share root and fifth.
enum class Scale : std::uint8_t { Bright, Dark };
float HertzOf(int degree, Scale scale);

struct Note {
    const Instrument* instrument;
    float hertz;
    /// The pitch of the modulated tone, as a multiple of the note's.
    float carrier = 1;
    /// How many times longer it rings than the instrument's other notes.
    float longer = 1;

    float GetSeconds() const;
    std::size_t CountSamples() const { return static_cast<std::size_t>(GetSeconds() * Rate); }
};

/// Adds the note to the samples. What goes beyond their end is left out.
void Play(const Note& note, std::span<float> samples);

}  // namespace Engine::Voice

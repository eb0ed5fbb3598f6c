/*
 * Turns a note into samples by frequency modulation: one sine bends the phase of another, and
 * filtered noise is mixed in. `FindInstrument` and `HertzOf` supply what a `Note` needs, and
 * `CountSamples` tells how much room it takes. `Play` then goes sample by sample, working out the
 * pitch once per short stretch and the loudness every time. Phases are counted in turns, not
 * radians, and nothing is kept between calls.
 */
#include "engine/audio/Voice.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

namespace Engine::Voice {

namespace {

constexpr Instrument Instruments[] = {
    // name   ratio  index attack ring  slide time  hiss  width beat
    {"bar", 2.8f, 0.9f, 0.002f, 0.8f, 0, 0.02f, 0.02f, 0.5f, 4},
    {"bell", 3.53f, 1.3f, 0.002f, 1.5f, 0, 0.02f, 0, 0.5f, 6},
    {"gong", 2.42f, 1.8f, 0.006f, 2.4f, 0.4f, 0.15f, 0.03f, 0.5f, 1.6f},
    {"pluck", 1, 2.4f, 0.002f, 0.5f, 0.3f, 0.02f, 0.04f, 0.5f, 0},
    {"flute", 1, 0.35f, 0.06f, 0.7f, -1, 0.05f, 0.1f, 0.3f, 0},
    {"horn", 1, 1.9f, 0.03f, 0.6f, -2, 0.03f, 0.03f, 0.3f, 3},
    {"drum", 1.5f, 0.8f, 0.001f, 0.3f, 12, 0.025f, 0.12f, 0.8f, 0},
    {"wood", 2.41f, 1.1f, 0.001f, 0.07f, 3, 0.01f, 0.1f, 0.5f, 0},
    {"slap", 1, 0, 0.001f, 0.09f, 7, 0.02f, 1, 0.9f, 0},
    {"wind", 1, 0, 0.09f, 0.35f, -14, 0.16f, 1, 0.45f, 0},
    {"boom", 0.5f, 1.6f, 0.002f, 0.8f, 14, 0.05f, 0.45f, 1, 0},
    {"call", 1, 1.1f, 0.02f, 0.22f, -2, 0.05f, 0.05f, 0.4f, 0},
    {"fire", 0.37f, 3.2f, 0.004f, 0.4f, 9, 0.06f, 0.45f, 0.5f, 0},
    {"light", 4.1f, 0.8f, 0.002f, 0.9f, 0, 0.02f, 0, 0.5f, 9},
    {"wild", 1.5f, 2.6f, 0.001f, 0.16f, 5, 0.02f, 0.2f, 0.6f, 0},
    {"earth", 0.71f, 1.8f, 0.001f, 0.3f, 10, 0.03f, 0.45f, 0.9f, 0},
    {"water", 1, 0.3f, 0.003f, 0.22f, -15, 0.05f, 0.06f, 0.4f, 0},
    {"storm", 3.3f, 1.5f, 0.001f, 0.25f, 14, 0.04f, 0.25f, 0.9f, 0},
    {"dark", 0.51f, 3, 0.01f, 0.5f, 5, 0.12f, 0.08f, 0.5f, 2},
    {"steel", 1.73f, 2.6f, 0.001f, 0.45f, 1, 0.01f, 0.1f, 0.9f, 11},
};

constexpr float FadeSeconds = 0.005f;

/// Takes off whole turns: what is left lies between -0.5 and 0.5.
float Wrap(float turns) { return turns - static_cast<float>(static_cast<int>(turns + (turns < 0 ? -0.5f : 0.5f))); }

/// The sine of that many turns, close enough for the ear.
float Sine(float turns) {
    // The parabola is 0 at 0 and at half a turn, and 1 at a quarter; the next line pulls it
    // towards a sine. For 1/12 turn, y is 0.556 and the result 0.5.
    const float x = Wrap(turns), y = 8 * x - 16 * x * std::abs(x);
    return y * (0.775f + 0.225f * std::abs(y));
}

float GetRing(const Note& note) {
    constexpr float Middle = 587;
    return note.instrument->ring * std::pow(Middle / note.hertz, 0.4f) * note.longer;  // low notes ring longer
}

}  // namespace

const Instrument& FindInstrument(std::string_view name) {
    const auto* found = std::ranges::find(Instruments, name, &Instrument::name);
    if (found == std::end(Instruments)) throw std::invalid_argument("There is no instrument " + std::string(name));
    return *found;
}

float HertzOf(int degree, Scale scale) {
    constexpr float Root = 73.42f;
    constexpr int Steps[2][5] = {{0, 2, 4, 7, 9}, {0, 1, 3, 7, 8}};
    // Division rounds towards zero, so negative degrees take off 4 first to round down, which
    // keeps the index within 0 to 4: degree -1 gives octave -1 and index 4.
    const int octave = degree >= 0 ? degree / 5 : (degree - 4) / 5;
    const int step = Steps[static_cast<int>(scale)][degree - octave * 5];
    return Root * std::exp2(static_cast<float>(octave) + static_cast<float>(step) / 12);
}

float Note::GetSeconds() const { return instrument->attack + GetRing(*this); }

void Play(const Note& note, std::span<float> samples) {
    constexpr std::size_t Stretch = 16;  // for so many samples the pitch stays
    constexpr float HighestNoise = 6300;
    const Instrument& voice = *note.instrument;
    const std::size_t count = note.CountSamples(), end = std::min(count, samples.size());
    const auto attack = static_cast<std::size_t>(voice.attack * Rate);
    const auto fade = static_cast<std::size_t>(FadeSeconds * Rate);
    // Over the ring time this factor brings the loudness down to a thousandth, which is where
    // `CountSamples` ends the note.
    const float fading = std::pow(10.0f, -3 / (GetRing(note) * Rate));
    // The index is in radians, but `Sine` takes turns.
    const float bend = voice.index / (2 * std::numbers::pi_v<float>);

    // Phases are summed up rather than worked out from the time, so a gliding pitch makes no jump
    // in the wave.
    struct Tone {
        float carrier = 0, modulator = 0;
        void Advance(float turns, const Note& note) {
            carrier = Wrap(carrier + turns * note.carrier);
            modulator = Wrap(modulator + turns * note.instrument->ratio);
        }
        float Sound(float bend) const { return Sine(carrier + bend * Sine(modulator)); }
    } first, second;
    float loudness = 1, low = 0, band = 0, turns = 0, beatTurns = 0, noiseStep = 0;
    std::uint32_t chance = 0x9E3779B9;

    for (std::size_t i = 0; i < end; ++i) {
        if (i % Stretch == 0) {
            const float time = static_cast<float>(i) / Rate;
            // The glide shrinks exponentially: a drum starts 12 half-tones high and is still about
            // 4.4 high after its 0.025 seconds.
            const float pitch = note.hertz * std::exp2(voice.slide * std::exp(-time / voice.time) / 12);
            turns = pitch / Rate;
            beatTurns = (pitch + voice.beat) / Rate;
            // The cap keeps the step below 0.87; with too large a step the noise filter below
            // would swing ever wider.
            noiseStep = 2 * std::sin(std::numbers::pi_v<float> * std::min(pitch, HighestNoise) / Rate);
        }
        if (i > attack) loudness *= fading;
        // Strength scales the bend too, so the tone grows plainer as it dies away. With an attack
        // of 0 samples the division isn't reached.
        const float strength = i < attack ? static_cast<float>(i) / static_cast<float>(attack) : loudness;
        first.Advance(turns, note);
        float tone = first.Sound(bend * strength);
        if (voice.beat > 0) {
            second.Advance(beatTurns, note);
            tone = (tone + second.Sound(bend * strength)) / 2;
        }
        float sample = (1 - voice.hiss) * tone;
        if (voice.hiss > 0) {
            // Unsigned overflow is wanted here: the wrapped value, read as signed and scaled, is
            // noise between -1 and 1.
            chance = chance * 1664525 + 1013904223;
            const float noise = static_cast<float>(static_cast<std::int32_t>(chance)) * 0x1p-31f;
            low += noiseStep * band;
            band += noiseStep * (noise - low - voice.width * band);
            sample += 1.5f * voice.hiss * band;
        }
        const std::size_t left = count - i;
        // The fade counts back from the note's own end: the last 220 samples sink evenly to 1/220,
        // which avoids a click.
        samples[i] += sample * strength * (left < fade ? static_cast<float>(left) / static_cast<float>(fade) : 1);
    }
}

}  // namespace Engine::Voice

#include "engine/audio/Mixer.h"

#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>

#include <numbers>

#include "engine/core/Log.h"

namespace Engine {

namespace {

constexpr int Rate = 44100, Channels = 32;

/// One note after the other, each dying away, the same on both sides.
std::vector<std::int16_t> Synthesize(const Tune& tune) {
    const auto length = static_cast<std::size_t>(std::max(tune.seconds, 0.01f) * Rate);
    const std::size_t noteLength = length / std::max(tune.notes.size(), std::size_t{1}) + 1;
    std::vector<std::int16_t> samples;
    samples.reserve(length * 2);
    for (std::size_t i = 0; i < length && !tune.notes.empty(); ++i) {
        const float part = static_cast<float>(i % noteLength) / static_cast<float>(noteLength);
        const float angle =
            tune.notes[i / noteLength] * static_cast<float>(i % noteLength) / Rate * 2 * std::numbers::pi_v<float>;
        const float loudness = std::min(part * 50, 1.0f) * std::exp(-4 * part) * (1 - part);
        const float wave = std::sin(angle) + 0.3f * std::sin(2 * angle) + 0.1f * std::sin(3 * angle);
        const auto sample = static_cast<std::int16_t>(wave * loudness * 9000);
        samples.insert(samples.end(), {sample, sample});
    }
    return samples;
}

}  // namespace

struct Mixer::Chunk {
    explicit Chunk(const Tune& tune) : samples(Synthesize(tune)) {
        sound.reset(Mix_QuickLoad_RAW(reinterpret_cast<Uint8*>(samples.data()),
                                      static_cast<Uint32>(samples.size() * sizeof(std::int16_t))));
    }
    struct Free {
        void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
    };
    std::vector<std::int16_t> samples;
    std::unique_ptr<Mix_Chunk, Free> sound;
};

std::unique_ptr<Mixer> Mixer::Open() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
        if (Mix_OpenAudioDevice(Rate, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0) {
            Mix_AllocateChannels(Channels);
            return std::unique_ptr<Mixer>(new Mixer);
        }
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    Log::Warning("There is no sound: {}", SDL_GetError());
    return nullptr;
}

Mixer::~Mixer() {
    Mix_HaltChannel(-1);
    chunks.clear();
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

int Mixer::Play(const Tune& tune) {
    std::unique_ptr<Chunk>& chunk = chunks[&tune];
    if (!chunk) chunk = std::make_unique<Chunk>(tune);
    return Mix_PlayChannel(-1, chunk->sound.get(), tune.loops ? -1 : 0);
}

void Mixer::Stop(int channel) { Mix_HaltChannel(channel); }

void Mixer::SetVolume(int channel, float volume, float side) {
    Mix_Volume(channel, static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
    const auto part = [side](float towards) {
        return static_cast<Uint8>(std::clamp(1 + side * towards, 0.0f, 1.0f) * 255);
    };
    Mix_SetPanning(channel, part(-1), part(1));
}

void Mixer::Pause(bool paused) { paused ? Mix_Pause(-1) : Mix_Resume(-1); }

}  // namespace Engine

/*
 * Mixes ringing sounds and the song's notes into one stream of floats, left and right by turns.
 * The main thread's calls change the list of sounds, their goal levels or the music under a mutex,
 * which Mix also takes on the device's thread. Mix glides the present levels towards their goals,
 * adds the samples and drops what is over. A sound that is stopped therefore stays in the list
 * while it fades.
 */
#include "engine/audio/Mixer.h"

#include <SDL2/SDL.h>

#include <algorithm>

#include "engine/core/Log.h"

namespace Engine {

using Voice::Rate;

namespace {

constexpr std::size_t MostAtOnce = 32;

/// Moves a level towards its goal, at a speed that takes `seconds` from 0 to 1.
float Glide(float from, float to, std::size_t samples, float seconds) {
    // For example, a block of Rate / 100 samples with 0.1 seconds can move the level by at most
    // 0.1, so 0.35 on its way to 1 becomes 0.45.
    const float most = static_cast<float>(samples) / (seconds * Rate);
    return from + std::clamp(to - from, -most, most);
}

}  // namespace

std::unique_ptr<Mixer> Mixer::Open() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
        auto mixer = std::make_unique<Mixer>();
        SDL_AudioSpec wish{};
        wish.freq = Rate;
        wish.format = AUDIO_F32SYS;
        wish.channels = 2;
        wish.samples = 512;
        wish.userdata = mixer.get();
        wish.callback = [](void* own, Uint8* bytes, int count) {
            static_cast<Mixer*>(own)->Mix(
                {reinterpret_cast<float*>(bytes), static_cast<std::size_t>(count) / sizeof(float)});
        };
        mixer->device = SDL_OpenAudioDevice(nullptr, 0, &wish, nullptr, 0);
        if (mixer->device != 0) {
            SDL_PauseAudioDevice(mixer->device, 0);
            return mixer;
        }
        // The mixer's device is still 0 here, so its destructor doesn't quit the subsystem a
        // second time.
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    Log::Warning("There is no sound: {}", SDL_GetError());
    return nullptr;
}

Mixer::~Mixer() {
    if (device == 0) return;
    // Closing waits for a running callback, so Mix can't touch the members while they are
    // destroyed.
    SDL_CloseAudioDevice(device);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void Mixer::End(Ringing& sound, float seconds) {
    sound.isEnding = true;
    sound.level = {0, 0};
    sound.glide = seconds;
}

void Mixer::Play(Sound sound) {
    const std::lock_guard lock(mutex);
    if (sound.isAnnouncement) {
        for (Ringing& other : sounds) {
            if (other.isAnnouncement && !other.isEnding) End(other, 0.15f);
        }
        besidesLeft = Rate;
    }
    const auto isCounted = [](const Ringing& one) { return !one.isMusic && !one.isEnding; };
    if (std::ranges::count_if(sounds, isCounted) >= static_cast<std::ptrdiff_t>(MostAtOnce)) {
        const auto loudness = [&](const Ringing& one) {
            // Sounds that don't count get the highest value, so the faintest counted one gives
            // way. It stays in the list while it fades, which is why the list can be longer than
            // MostAtOnce.
            return isCounted(one) ? one.level.left + one.level.right : std::numeric_limits<float>::max();
        };
        End(*std::ranges::min_element(sounds, {}, loudness), 0.03f);
    }
    Ringing& ringing = sounds.emplace_back(Ringing{std::move(sound)});
    // Begins at its own level; otherwise it would glide there from the default of 1.
    ringing.now = ringing.level;
}

void Mixer::Stop(std::uint32_t id) {
    const std::lock_guard lock(mutex);
    const auto sound = std::ranges::find(sounds, id, &Ringing::id);
    if (sound != sounds.end() && !sound->isEnding) End(*sound, 0.03f);
}

void Mixer::SetLevel(std::uint32_t id, Level level) {
    const std::lock_guard lock(mutex);
    const auto sound = std::ranges::find(sounds, id, &Ringing::id);
    // A sound that is ending keeps its goal of 0, since a new goal would bring it back.
    if (sound != sounds.end() && !sound->isEnding) sound->level = level;
}

void Mixer::PlaySong(std::shared_ptr<const Song> song) {
    const std::lock_guard lock(mutex);
    music.Play(std::move(song));
}

void Mixer::SetMusicLevel(float level) {
    const std::lock_guard lock(mutex);
    musicLevel = level;
}

void Mixer::Pause(bool pause) {
    const std::lock_guard lock(mutex);
    isPaused = pause;
}

bool Mixer::Add(Ringing& sound, std::span<float> stream, float gain) const {
    const std::size_t count = stream.size() / 2;
    const Level from = sound.now;
    const float glide = sound.glide;
    sound.now = {Glide(from.left, sound.level.left, count, glide), Glide(from.right, sound.level.right, count, glide)};
    gain /= 32768;  // samples are whole numbers
    // The level moves in small even steps from sample to sample, since a jump at the start of a
    // block would click.
    const float stepLeft = gain * (sound.now.left - from.left) / static_cast<float>(count);
    const float stepRight = gain * (sound.now.right - from.right) / static_cast<float>(count);
    Level level{from.left * gain, from.right * gain};
    const Samples& samples = *sound.samples;
    for (std::size_t i = 0; i < count;) {
        const std::size_t end = std::min(count, i + samples.size() - sound.position);
        for (; i < end; ++i) {
            const auto sample = static_cast<float>(samples[sound.position++]);
            stream[2 * i] += sample * level.left;
            stream[2 * i + 1] += sample * level.right;
            level.left += stepLeft;
            level.right += stepRight;
        }
        if (sound.position < samples.size()) break;
        // An empty loop has to end here, because going round would never fill the block.
        if (!sound.isLoop || samples.empty()) return false;
        sound.position = 0;
    }
    return !sound.isEnding || sound.now.left > 0 || sound.now.right > 0;
}

void Mixer::Mix(std::span<float> stream) {
    const std::lock_guard lock(mutex);
    std::ranges::fill(stream, 0.0f);
    // Positions and levels stand still during a pause, so sounds go on where they were.
    if (isPaused) return;
    const std::size_t count = stream.size() / 2;

    // In the first second of an announcement all other sounds are half as loud.
    besides = besidesLeft > 0 ? Glide(besides, 0.5f, count, 0.1f) : Glide(besides, 1, count, 1);
    besidesLeft -= std::min(besidesLeft, count);
    musicNow = Glide(musicNow, musicLevel, count, 0.1f);

    std::erase_if(sounds, [&](Ringing& sound) {
        return !Add(sound, stream, (sound.isAnnouncement ? 1 : besides) * (sound.isMusic ? musicNow : 1));
    });
    music.Advance(count, [this, stream](const SongPlayer::Struck& struck) {
        Ringing note{Sound{0, struck.note, {struck.left, struck.right}}};
        note.now = note.level;
        note.isMusic = true;
        // A note that begins 100 samples into the block is added from float 200 on. It is mixed at
        // once and joins the list only if it rings beyond the block.
        if (Add(note, stream.subspan(2 * struck.at), besides * musicNow)) sounds.push_back(std::move(note));
    });
    for (float& sample : stream) sample = std::clamp(sample, -1.0f, 1.0f);
}

}  // namespace Engine

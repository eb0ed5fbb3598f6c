/*
 * Keeps a list of the events that are playing and makes the mixer follow it. Post adds an event to
 * the list, and Ring hands its samples to the mixer once a worker has made them. RunSounds ends
 * what is over, refreshes the levels and chooses the music. The list is kept without a device too,
 * so ids and captures work the same on a silent machine. After a wait the coroutines look at the
 * shared state again, because sounds may have been stopped or replaced meanwhile.
 */
#include "engine/audio/Sound.h"

#include <map>
#include <memory>

#include "engine/audio/Mixer.h"
#include "engine/audio/Score.h"
#include "engine/audio/SoundBank.h"
#include "engine/audio/SoundListener.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Worker.h"

namespace Engine {

namespace {

enum class Kind : std::uint8_t { Effect, Voice, Music };

struct Playing {
    PlayingId id;
    std::string event;
    Ref<SceneObject> object;
    Kind kind;
    bool isLoop;
    // Seconds of Clock::Real; the end of a loop is infinite.
    double begin, end;
    /// How loud it is: see `GetShare`.
    float share;

    /// Was the object destroyed meanwhile?
    bool HasLost() const { return object.GetLife().IsSet() && !object; }
};

/// The samples made for an event, kept until other sounds need the memory.
struct Made {
    // Kept as a task, so that an event posted again while its samples are being made waits for the
    // same ones.
    Task<std::shared_ptr<const Samples>> samples;
    double heard;
    // In bytes; 0 until the samples are ready.
    std::size_t size = 0;
};

struct Sounds {
    ScoreBook scores;
    SongBook songs;
    std::vector<Playing> playing;
    PlayingId lastId = 0;
    std::map<std::string, std::string, std::less<>> states;
    std::map<std::string, float, std::less<>> parameters;
    std::vector<Sound::Capture*> captures;
    std::unique_ptr<Mixer> mixer;
    std::map<std::string, Made, std::less<>> made;
    // Points into `songs`, so it has to be cleared before they are replaced.
    const SongRow* song = nullptr;
} sounds;

Kind KindOf(std::string_view event) {
    if (event.starts_with("Play_BGM")) return Kind::Music;
    return Has(event, "VA_") || Has(event, "VK_") ? Kind::Voice : Kind::Effect;
}

/// Drops the sounds that haven't been heard for longest when all of them take too much memory.
void DropOldSounds() {
    constexpr std::size_t Most = 16 << 20;
    std::size_t size = 0;
    for (const auto& [event, one] : sounds.made) size += one.size;
    while (size > Most) {
        const auto oldest = std::ranges::min_element(sounds.made, {}, [](const auto& row) { return row.second.heard; });
        size -= oldest->second.size;
        // The mixer shares ownership of the samples it plays, so a sound dropped here rings on.
        sounds.made.erase(oldest);
    }
}

Task<std::shared_ptr<const Samples>> Make(std::string event, Score score) {
    auto known = sounds.made.find(event);
    if (known == sounds.made.end()) {
        // Comes before the new entry is added, so that this one can't be dropped at once.
        DropOldSounds();
        auto render = [score = std::move(score)] { return std::make_shared<const Samples>(score.Render()); };
        known = sounds.made.emplace(event, Made{OnWorker(std::move(render)), 0}).first;
    }
    known->second.heard = Clock::Real();
    const auto samples = co_await Task(known->second.samples);
    // Searched anew, since the entry may have been dropped during the wait, and the old iterator
    // with it.
    known = sounds.made.find(event);
    if (known != sounds.made.end()) known->second.size = samples->size() * sizeof(std::int16_t);
    co_return samples;
}

template <class P>
void StopWhere(const P& matches) {
    std::erase_if(sounds.playing, [&](const Playing& sound) {
        if (!matches(sound)) return false;
        // The mixer doesn't know a sound whose samples are still being made; Ring later finds its
        // id gone from the list and doesn't play it.
        if (sounds.mixer) sounds.mixer->Stop(sound.id);
        return true;
    });
}

/// How loud a sound is on each side: sounds of the world are fainter, and come from one side.
Level GetLevel(const Playing& sound) {
    constexpr float Far = 24, Fading = 14;
    float level = sound.share * Sound::GetParameter(sound.kind == Kind::Voice ? "VO" : "SFX") / 100, side = 0;
    const SoundListener* listener = SoundListener::GetCurrent();
    if (listener && sound.object && !sound.object->GetRect()) {
        const Vec3 way = sound.object->GetTransform().GetPosition() - listener->GetTransform().GetPosition();
        // Full up to a distance of 10 and silent from 24 on; at 17, `near` is 0.5 and the level a
        // quarter.
        const float near = std::clamp((Far - Length(way)) / Fading, 0.0f, 1.0f);
        level *= near * near;
        // Directly to the right this is 0.7, which leaves 0.3 of the level on the left and all of
        // it on the right.
        side = Dot(Normalize(way), listener->GetTransform().GetRight()) * 0.7f;
    }
    return {level * std::min(1.0f, 1 - side), level * std::min(1.0f, 1 + side)};
}

/// Plays a sound as soon as its samples are made, unless it is too late for it by then.
Task<void> Ring(Playing sound, Score score) {
    const std::shared_ptr<const Samples> samples = co_await Make(sound.event, std::move(score));
    constexpr double Late = 0.1;
    if (!sounds.mixer || !Sound::IsPlaying(sound.id) || sound.HasLost()) co_return;
    // A short sound that comes too late would no longer fit what is seen, while a loop can still
    // join in.
    if (!sound.isLoop && Clock::Real() - sound.begin > Late) co_return;
    sounds.mixer->Play({sound.id, samples, GetLevel(sound), sound.isLoop, Has(sound.event, "VA_")});
}

/// The song for the present mood of the battle, or the event itself if it is other music.
std::string_view GetMood(std::string_view event) {
    if (event != "Play_BGM_InGame") return event;
    const std::string& mood = Sound::GetState("BGM_InGame");
    // This state and the default one below hold the name of a further state, which chooses the
    // song.
    if (mood == "Ancient") return Sound::GetState("BGM_Ancient");
    return mood == "Default" || mood.empty() ? Sound::GetState("BGM_InGame_Default") : mood;
}

/// Plays the song that is due.
Task<void> ChangeSong() {
    const SongRow* row = sounds.song;
    std::shared_ptr<const Song> song;
    // The row is copied, since SetEvents can replace the book while the worker reads.
    if (row) song = co_await OnWorker([row = *row] { return std::make_shared<const Song>(row); });
    // If another song became due during the wait, this one is passed over. Without a row the empty
    // song ends the music.
    if (sounds.mixer && sounds.song == row) sounds.mixer->PlaySong(std::move(song));
}

/// Only the music that was begun last is heard.
void RunMusic() {
    constexpr float Behind = 0.25f;
    // Searched from the back, so when a banner's music is over, the music posted before it is due
    // again.
    const auto last = std::find_if(sounds.playing.rbegin(), sounds.playing.rend(),
                                   [](const Playing& one) { return one.kind == Kind::Music; });
    const SongRow* row = last == sounds.playing.rend() ? nullptr : sounds.songs.Find(GetMood(last->event));
    // The new row is stored before ChangeSong reads it. Events that find the same row go on
    // without a break in the song.
    if (std::exchange(sounds.song, row) != row) Forget(ChangeSong());
    sounds.mixer->SetMusicLevel(Behind * Sound::GetParameter("BGM") / 100);
}

void RunSounds() {
    const double now = Clock::Real();
    // A loop that lost its object has no end of its own, so it is stopped here; a short sound may
    // ring out.
    StopWhere([now](const Playing& sound) { return now >= sound.end || (sound.isLoop && sound.HasLost()); });
    if (!sounds.mixer) return;
    for (const Playing& sound : sounds.playing) {
        // Without its object GetLevel would take the sound for one that has no place and play it
        // without fading, so it keeps its last level.
        if (sound.kind != Kind::Music && !sound.HasLost()) sounds.mixer->SetLevel(sound.id, GetLevel(sound));
    }
    RunMusic();
}
ENGINE_PHASE(Phase::Animate, RunSounds, 10);

/// The loudness of a hero's sounds. The state with the hero's name tells whose hero it is.
float GetShare(std::string_view event) {
    constexpr std::size_t Length = 6;  // of "KSA007"
    const std::size_t hero = event.find("KSA");
    const std::string& whose = Sound::GetState(hero == event.npos ? "" : event.substr(hero, Length));
    // Post reads this once for each sound; a later change of the state doesn't alter sounds that
    // are playing.
    return whose == "KSA_Enemy" ? 0.6f : whose == "KSA_Ally" ? 0.4f : 1;
}

void SetUp() {
    App::Current().Paused.Add([](bool paused) {
        if (sounds.mixer) sounds.mixer->Pause(paused);
    });
}
ENGINE_PHASE(Phase::Setup, SetUp);

/// Forgets everything that was set, so that the next `App` begins without it.
void Close() { sounds = {.lastId = sounds.lastId, .captures = std::move(sounds.captures)}; }
// The last id is kept so that an old id can't name a new sound. Captures are kept because they
// remove themselves when they are destroyed.
ENGINE_PHASE(Phase::Teardown, Close);

}  // namespace

void Sound::SetEvents(std::string_view rows, std::string_view songs) {
    StopWhere([](const Playing&) { return true; });
    // Samples are kept by the event's name, and the new rows may give that name other notes.
    sounds.made.clear();
    sounds.song = nullptr;
    sounds.scores = ScoreBook(rows);
    sounds.songs = SongBook(songs);
}

bool Sound::OpenDevice() {
    if (!sounds.mixer) sounds.mixer = Mixer::Open();
    return sounds.mixer != nullptr;
}

PlayingId Sound::Post(std::string_view event, const Placed& at) {
    const Ref<SceneObject> object = at.transform ? &at.transform->GetObject() : nullptr;
    const bool stops = event.starts_with("Stop_");
    const bool exists = stops || (event.starts_with("Play_") && !Has(event, "_Skin_"));
    const PlayingId id = exists ? ++sounds.lastId : 0;
    // Captures also get events that don't exist, with id 0, which is how Events leaves them out.
    for (Capture* capture : sounds.captures) capture->entries.push_back({std::string(event), object, id});
    if (id == 0) return 0;
    if (stops) {
        const std::string ended = fmt::format("Play_{}", event.substr(5));
        // "Stop_X" ends "Play_X" on the same object only; posted without an object, it ends those
        // that had none.
        StopWhere([&](const Playing& other) { return other.event == ended && other.object == object; });
        return id;
    }

    constexpr double Banner = 9, Double = 0.04;
    const Kind kind = KindOf(event);
    Score score = sounds.scores.Find(event);
    const bool isLoop = kind == Kind::Music ? !event.ends_with("_Banner") : score.loop > 0;
    // An event that finds no row has an empty score and lasts 0 seconds, so the next RunSounds
    // takes it off the list.
    const double now = Clock::Real(), seconds = kind == Kind::Music ? Banner : score.GetSeconds();
    const double end = isLoop ? std::numeric_limits<double>::infinity() : now + seconds;
    const Playing sound{id, std::string(event), object, kind, isLoop, now, end, GetShare(event)};
    const auto loudness = [](const Playing& one) { return std::max(GetLevel(one).left, GetLevel(one).right); };
    // The same event twice within 0.04 seconds would only add up to a louder one. The second is
    // listed and has its id, but is heard only if it is louder than the first. This has to come
    // before push_back, or the sound would find itself.
    const bool isDouble = !isLoop && std::ranges::any_of(sounds.playing, [&](const Playing& other) {
        return other.event == event && now - other.begin < Double && loudness(other) >= loudness(sound);
    });
    sounds.playing.push_back(sound);
    // Ring takes a copy, as the list can move or lose the entry while the samples are made. Music
    // is left to RunMusic.
    if (sounds.mixer && kind != Kind::Music && !isDouble) Forget(Ring(sounds.playing.back(), std::move(score)));
    return id;
}

void Sound::Stop(PlayingId id) {
    StopWhere([id](const Playing& sound) { return sound.id == id; });
}

bool Sound::IsPlaying(PlayingId id) {
    return std::ranges::any_of(sounds.playing, [id](const Playing& sound) { return sound.id == id; });
}

const std::string& Sound::GetState(std::string_view group) {
    // The result is a reference, so a group that was never set needs a string that outlives the
    // call.
    static const std::string none;
    const auto found = sounds.states.find(group);
    return found == sounds.states.end() ? none : found->second;
}

void Sound::SetState(std::string_view group, std::string_view state) { sounds.states[std::string(group)] = state; }

float Sound::GetParameter(std::string_view name) {
    const auto found = sounds.parameters.find(name);
    // Parameters are percentages where levels are worked out, so one that was never set means full
    // loudness.
    return found == sounds.parameters.end() ? 100 : found->second;
}

void Sound::SetParameter(std::string_view name, float value) { sounds.parameters[std::string(name)] = value; }

Sound::Capture::Capture() { sounds.captures.push_back(this); }
Sound::Capture::~Capture() { std::erase(sounds.captures, this); }

std::vector<std::string> Sound::Capture::Events() const {
    std::vector<std::string> events;
    for (const Entry& entry : entries) {
        if (entry.id != 0) events.push_back(entry.event);
    }
    return events;
}

ENGINE_COMPONENT(SoundBank);

void SoundBank::Unload() {
    StopWhere([this](const Playing& sound) {
        // A destroyed object isn't looked at, and a sound without an object belongs to no bank, so
        // both ring on.
        const SceneObject* at = sound.object.IsGone() ? nullptr : sound.object.Peek();
        return at && at->IsWithin(GetObject());
    });
}

}  // namespace Engine

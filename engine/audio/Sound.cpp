#include "engine/audio/Sound.h"

#include <map>
#include <memory>

#include "engine/audio/Mixer.h"
#include "engine/audio/SoundBank.h"
#include "engine/audio/SoundListener.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/NameHash.h"

namespace Engine {

namespace {

struct SoundEvent {
    Tune tune;
    std::string volume = "SFX";
    std::string stops;  // the event whose sounds it ends
};

struct Playing {
    PlayingId id;
    const std::string* event;
    const SoundEvent* sound;
    Ref<SceneObject> object;
    double end;
    int channel;

    /// Was the object destroyed meanwhile?
    bool HasLost() const { return object.GetLife().IsSet() && !object; }
};

struct Sounds {
    std::map<std::string, SoundEvent, std::less<>> events;
    bool hasList = false;
    std::vector<Playing> playing;
    PlayingId lastId = 0;
    std::map<std::string, std::string, std::less<>> states;
    std::map<std::string, float, std::less<>> parameters;
    std::vector<Sound::Capture*> captures;
    std::unique_ptr<Mixer> mixer;
} sounds;

/// Notes of its own for each name, so that a player learns to tell them apart.
std::vector<float> MakeNotes(std::string_view name, std::size_t count) {
    constexpr int Scale[] = {0, 2, 4, 7, 9, 12, 14, 16};
    std::uint32_t chance = NameHash(name).value;
    std::vector<float> notes;
    while (notes.size() < count) {
        notes.push_back(262 * std::exp2(static_cast<float>(Scale[chance >> 29]) / 12));
        chance = chance * 1664525 + 1013904223;
    }
    return notes;
}

SoundEvent ReadEvent(const std::string& name, const Json& document) {
    SoundEvent event;
    event.tune.loops = document["loops"].ToBool();
    event.tune.seconds = document["seconds"].Exists() ? std::clamp(document["seconds"].ToFloat(), 0.01f, 60.0f)
                         : event.tune.loops           ? 4
                                                      : 0.3f;
    for (const Json& note : document["notes"].Items()) event.tune.notes.push_back(note.ToFloat());
    if (event.tune.notes.empty()) event.tune.notes = MakeNotes(name, event.tune.loops ? 16 : 2);
    if (document["volume"].Exists()) event.volume = document["volume"].ToText();
    event.stops = document["stops"].ToText();
    return event;
}

void End(const Playing& sound) {
    if (sounds.mixer && sound.channel >= 0) sounds.mixer->Stop(sound.channel);
}

template <class P>
void StopWhere(const P& matches) {
    std::erase_if(sounds.playing, [&](const Playing& sound) {
        if (!matches(sound)) return false;
        End(sound);
        return true;
    });
}

/// Fainter and to one side, for what sounds in the world.
void Place(const Playing& sound) {
    constexpr float Near = 12, Far = 45;
    if (!sounds.mixer || sound.channel < 0 || sound.HasLost()) return;
    float volume = Sound::GetParameter(sound.sound->volume) / 100, side = 0;
    const SoundListener* listener = SoundListener::GetCurrent();
    if (listener && sound.object && !sound.object->GetRect()) {
        const Vec3 way = sound.object->GetTransform().GetPosition() - listener->GetTransform().GetPosition();
        volume *= std::clamp((Far - Length(way)) / (Far - Near), 0.0f, 1.0f);
        side = Dot(Normalize(way), listener->GetTransform().GetRight()) * 0.7f;
    }
    sounds.mixer->SetVolume(sound.channel, volume, side);
}

void RunSounds() {
    const double now = Clock::Real();
    StopWhere([now](const Playing& sound) { return now >= sound.end || (sound.sound->tune.loops && sound.HasLost()); });
    for (const Playing& sound : sounds.playing) Place(sound);
}
ENGINE_PHASE(Phase::Animate, RunSounds, 10);

void SetUp() {
    App::Current().Paused.Add([](bool paused) {
        if (sounds.mixer) sounds.mixer->Pause(paused);
    });
}
ENGINE_PHASE(Phase::Setup, SetUp);

/// What one program's run set is nothing to the next.
void Close() { sounds = {.lastId = sounds.lastId, .captures = std::move(sounds.captures)}; }
ENGINE_PHASE(Phase::Teardown, Close);

}  // namespace

void Sound::SetEvents(const Json& list) {
    StopWhere([](const Playing&) { return true; });
    sounds.events.clear();
    sounds.hasList = true;
    for (const auto& [name, event] : list.Members()) sounds.events[name] = ReadEvent(name, event);
}

bool Sound::OpenDevice() {
    if (!sounds.mixer) sounds.mixer = Mixer::Open();
    return sounds.mixer != nullptr;
}

PlayingId Sound::Post(std::string_view event, const Placed& at) {
    const Ref<SceneObject> object = at.transform ? &at.transform->GetObject() : nullptr;
    auto known = sounds.events.find(event);
    if (known == sounds.events.end() && !sounds.hasList) {
        known = sounds.events.emplace(event, ReadEvent(std::string(event), {})).first;
    }
    const PlayingId id = known == sounds.events.end() ? 0 : ++sounds.lastId;
    for (Capture* capture : sounds.captures) capture->entries.push_back({std::string(event), object, id});
    if (id == 0) return 0;

    const auto& [name, sound] = *known;
    if (!sound.stops.empty()) {
        StopWhere([&](const Playing& other) { return *other.event == sound.stops && other.object == object; });
        return id;
    }
    const double end = sound.tune.loops ? std::numeric_limits<double>::infinity() : Clock::Real() + sound.tune.seconds;
    const int channel = sounds.mixer ? sounds.mixer->Play(sound.tune) : -1;
    sounds.playing.push_back({id, &name, &sound, object, end, channel});
    Place(sounds.playing.back());
    return id;
}

void Sound::Stop(PlayingId id) {
    StopWhere([id](const Playing& sound) { return sound.id == id; });
}

bool Sound::IsPlaying(PlayingId id) {
    return std::ranges::any_of(sounds.playing, [id](const Playing& sound) { return sound.id == id; });
}

const std::string& Sound::GetState(std::string_view group) {
    static const std::string none;
    const auto found = sounds.states.find(group);
    return found == sounds.states.end() ? none : found->second;
}

void Sound::SetState(std::string_view group, std::string_view state) { sounds.states[std::string(group)] = state; }

float Sound::GetParameter(std::string_view name) {
    const auto found = sounds.parameters.find(name);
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
        const SceneObject* at = sound.object.IsGone() ? nullptr : sound.object.Peek();
        while (at && at != &GetObject()) at = at->GetParent();
        return at != nullptr;
    });
}

}  // namespace Engine

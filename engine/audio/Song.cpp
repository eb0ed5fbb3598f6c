/*
 * Makes the notes of a song beforehand and then strikes them live in steps of a quarter beat. A
 * Song walks once through the whole cycle and makes one sound for each part and degree that
 * occurs, so that the mixer's thread doesn't have to make them. SongPlayer counts samples from
 * step to step and hands the notes to its caller, who mixes them; chance leaves out some and
 * varies their loudness.
 */
#include "engine/audio/Song.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

namespace Engine {

namespace {

constexpr int StepsPerBeat = 4, Tones = 16, Rounds = 4;

// Songs hold pointers to these entries and use them as keys for their notes.
constexpr std::pair<char, Song::Part> Parts[] = {
    // voice every notes lift loudness side chance
    {'g', {"gong", 32, "58", 0, 0.3f, 0, 1}},
    {'b', {"bar", 4, "n", 0, 0.5f, -0.2f, 0.85f}},
    {'p', {"pluck", 2, "nt", 0, 0.45f, 0.4f, 0.7f}},
    {'k', {"pluck", 1, "nutv", 0, 0.3f, 0.5f, 0.9f}},
    {'f', {"flute", 8, "n", 0, 0.5f, -0.3f, 0.8f}},
    {'h', {"horn", 16, "n", -5, 0.45f, 0.3f, 1}},
    {'d', {"drum", 1, "5..9..5.5..9.59.", 0, 0.45f, 0, 0.95f}},
    {'e', {"drum", 1, "5.......9.......", 0, 0.3f, 0, 0.8f}},
};

int DegreeOf(char sign) { return sign <= '9' ? sign - '0' : sign - 'a' + 10; }

Samples MakeNote(const Song::Part& part, int degree, Voice::Scale scale) {
    const float longer = part.instrument == "flute" ? 2 : 1;
    const Voice::Note note{&Voice::FindInstrument(part.instrument), Voice::HertzOf(degree, scale), 1, longer};
    std::vector<float> sound(note.CountSamples());
    Voice::Play(note, sound);
    Samples samples(sound.size());
    std::ranges::transform(sound, samples.begin(), [](float sample) {
        return static_cast<std::int16_t>(std::clamp(sample, -1.0f, 1.0f) * 32767);
    });
    return samples;
}

}  // namespace

SongBook::SongBook(std::string_view text) {
    std::istringstream lines{std::string(text)};
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        SongRow row;
        std::string word;
        while (words >> word && word != "bright" && word != "dark") row.words.push_back(word);
        row.scale = word == "dark" ? Voice::Scale::Dark : Voice::Scale::Bright;
        // Without a scale the loop above eats the whole line, and reading fails here. GetDegree
        // relies on there being exactly 16 tones.
        if (!(words >> row.beatsPerMinute >> row.parts >> row.tones) || row.tones.size() != Tones) {
            throw std::invalid_argument("This is no song: " + line);
        }
        rows.push_back(row);
    }
}

const SongRow* SongBook::Find(std::string_view name) const {
    const auto found = std::ranges::find_if(rows, [name](const SongRow& row) {
        return std::ranges::any_of(row.words, [name](const std::string& word) { return name.find(word) != name.npos; });
    });
    return found != rows.end() ? &*found : rows.empty() ? nullptr : &rows.front();
}

Song::Song(const SongRow& row) : tones(row.tones) {
    samplesPerStep = Voice::Rate * 60 / row.beatsPerMinute / StepsPerBeat;
    for (const char letter : row.parts) {
        const auto* part = std::ranges::find(Parts, letter, &std::pair<char, Part>::first);
        if (part == std::end(Parts)) throw std::invalid_argument("There is no part " + std::string(1, letter));
        parts.push_back(&part->second);
    }
    for (const Part* part : parts) {
        // Covers the same 256 steps as the player, so that GetNote finds each note it asks for.
        for (int step = 0; step < StepsPerBeat * Tones * Rounds; step += part->every) {
            const int degree = GetDegree(*part, step);
            // The horn's lift of -5 can make low tones negative; they are left out like pauses.
            if (degree < 0) continue;
            std::shared_ptr<const Samples>& note = notes[{part, degree}];
            if (!note) note = std::make_shared<const Samples>(MakeNote(*part, degree, row.scale));
        }
    }
}

int Song::GetDegree(const Part& part, int step) const {
    const char sign = part.notes[static_cast<std::size_t>(step / part.every) % part.notes.size()];
    if (sign == '.') return -1;
    // Written degrees stay the same in each round; only signs from `n` on follow the tones.
    if (sign < 'n') return DegreeOf(sign) + part.lift;
    const int beat = step / StepsPerBeat;
    const bool isNext = sign == 't' || sign == 'v', isHigher = sign == 'u' || sign == 'v';
    const bool isLifted = beat / Tones % Rounds == 2;  // the third of four rounds is played higher
    const char tone = tones[static_cast<std::size_t>(beat + isNext) % Tones];
    // Tone `f` is 15, so `u` in the third round gives 15 + 1 + 2 = 18, before the part's lift.
    return DegreeOf(tone) + isHigher + 2 * isLifted + part.lift;
}

const std::shared_ptr<const Samples>& Song::GetNote(const Part& part, int degree) const {
    return notes.at({&part, degree});
}

void SongPlayer::Play(std::shared_ptr<const Song> song) {
    next = std::move(song);
    if (current) return;
    current = next;
    step = 0;
    left = 0;
}

void SongPlayer::Advance(std::size_t samples, const std::function<void(const Struck&)>& strike) {
    while (left < static_cast<double>(samples)) {
        if (next != current && step % StepsPerBeat == 0) {
            current = next;
            step = 0;
        }
        if (!current) return;
        PlayStep(static_cast<std::size_t>(std::max(left, 0.0)), strike);
        // The fraction is kept, so the beat doesn't drift. With 1000.5 samples a step and blocks
        // of 512, steps fall at 0 in the first block and at 488 in the second.
        left += current->GetSamplesPerStep();
        step = (step + 1) % (StepsPerBeat * Tones * Rounds);
    }
    left -= static_cast<double>(samples);
}

void SongPlayer::PlayStep(std::size_t at, const std::function<void(const Struck&)>& strike) {
    const auto& parts = current->GetParts();
    const bool isLastRound = step / StepsPerBeat / Tones == Rounds - 1;
    for (std::size_t i = 0; i < parts.size(); ++i) {
        const Song::Part& part = *parts[i];
        const bool rests = isLastRound && i == 1 && parts.size() > 2;
        const int degree = step % part.every == 0 && !rests ? current->GetDegree(part, step) : -1;
        // A chance is drawn only for a note that is due; a part with chance 1 isn't left out,
        // since the draw stays below 1.
        if (degree < 0 || NextChance() >= part.chance) continue;
        const float accent = step % StepsPerBeat == 0 ? 1 : 0.75f;
        const float loudness = part.loudness * accent * (0.85f + 0.3f * NextChance());
        // Struck notes change sides by turns, whatever their part. A side of 0.4 gives 0.6 on the
        // left and 1 on the right.
        const float side = std::exchange(isMirrored, !isMirrored) ? -part.side : part.side;
        strike({current->GetNote(part, degree), at, loudness * std::min(1.0f, 1 - side),
                loudness * std::min(1.0f, 1 + side)});
    }
}

float SongPlayer::NextChance() {
    // The product wraps at 32 bits. The upper 24 fit a float exactly, so the result is from 0 to
    // just below 1.
    chance = chance * 1664525 + 1013904223;
    return static_cast<float>(chance >> 8) * 0x1p-24f;
}

}  // namespace Engine

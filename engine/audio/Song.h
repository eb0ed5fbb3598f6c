// Music as notes: a `Song` is a row of a `SongBook` with all its notes made, a `SongPlayer` plays it live, never quite
// the same again.
//
//     const SongBook book("Main_Menu bright 60 gpf fhihfedcdfhjihgf");  // words, scale, beats a minute, parts, tones
//     player.Play(std::make_shared<Song>(*book.Find("Play_BGM_Main_Menu")));
//
// There is a tone for each of 16 beats. Each part plays its next sign every so many quarters of a beat.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/audio/Voice.h"

namespace Engine {

/// A sound with one channel of 16 bits.
using Samples = std::vector<std::int16_t>;

struct SongRow {
    std::vector<std::string> words;
    Voice::Scale scale;
    float beatsPerMinute;
    std::string parts, tones;
};

class SongBook {
public:
    SongBook() = default;
    /// Throws when a row can't be read.
    explicit SongBook(std::string_view rows);

    /// The first row of which the name contains a word; else the first of all, or none when there are no songs.
    const SongRow* Find(std::string_view name) const;

private:
    std::vector<SongRow> rows;
};

class Song {
public:
    struct Part {
        std::string_view instrument;
        /// Steps from note to note.
        int every;
        /// Degrees; or `n`, this beat's tone, `t`, the next beat's, and `u v`, each one higher. `.` is a pause.
        std::string_view notes;
        int lift;
        float loudness, side, chance;
    };

    explicit Song(const SongRow& row);

    float GetSamplesPerStep() const { return samplesPerStep; }
    const std::vector<const Part*>& GetParts() const { return parts; }
    /// The degree of a part's note, or -1 for a pause.
    int GetDegree(const Part& part, int step) const;
    const std::shared_ptr<const Samples>& GetNote(const Part& part, int degree) const;

private:
    std::string tones;
    float samplesPerStep;
    std::vector<const Part*> parts;
    std::map<std::pair<const Part*, int>, std::shared_ptr<const Samples>> notes;
};

class SongPlayer {
public:
    struct Struck {
        std::shared_ptr<const Samples> note;
        /// The sample at which the note begins, counted from the first one of this `Advance`.
        std::size_t at;
        float left, right;
    };

    /// The song begins on the next beat of what is played now; none ends the music there.
    void Play(std::shared_ptr<const Song> song);
    /// Plays on for so many samples, and tells which notes begin in them.
    void Advance(std::size_t samples, const std::function<void(const Struck&)>& strike);

private:
    void PlayStep(std::size_t at, const std::function<void(const Struck&)>& strike);
    float NextChance();

    std::shared_ptr<const Song> current, next;
    int step = 0;
    /// Samples until the next step.
    double left = 0;
    std::uint32_t chance = 1;
    bool isMirrored = false;
};

}  // namespace Engine

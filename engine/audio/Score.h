// `Score`: the notes of a sound event. Its name finds a row of a `ScoreBook`, and the row has a few notes for it.
//
//     const ScoreBook book("VA_:\n Victory -15 gong 5, bar adfi/110\n else -20 wood k\nall others:\n else -24 wood k");
//     const Score score = book.Find("Play_VA_Victory");
//     const std::vector<std::int16_t> samples = score.Render();
//
// A row has words, a loudness in decibels, and voices with their notes; all voices begin together. An event's name
// finds the first group, and in it the first row, of which it contains a word ("a+b" needs both, "else" is all). Notes
// are `0` to `9`, then `a` to `z`; `/80`: ms from note to note; `.` is a pause; after `!` the scale is dark; `#` is the
// name's own note, and the instrument `@` that of the hero whose number the name has.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/audio/Voice.h"

namespace Engine {

/// Whether the name of an event has `part`.
inline bool Has(std::string_view name, std::string_view part) { return name.find(part) != name.npos; }

struct Score {
    struct Note {
        Voice::Note note;
        float at;  // in seconds
    };
    std::vector<Note> notes;
    float decibels = -24;
    bool echoes = false;
    /// The seconds after which it begins anew; 0 for a sound that ends.
    float loop = 0;

    /// How long a sound without a loop is heard.
    float GetSeconds() const;
    std::vector<std::int16_t> Render() const;
};

class ScoreBook {
public:
    ScoreBook() = default;
    /// Throws when a row can't be read.
    explicit ScoreBook(std::string_view rows);

    Score Find(std::string_view event) const;

private:
    struct Part {
        std::string instrument, notes;
        float distance;  // in seconds
    };
    struct Row {
        std::vector<std::string> words;
        float decibels = 0;
        std::vector<Part> parts;
    };
    struct Group {
        std::vector<std::string> words;
        std::vector<Row> rows;
    };
    static Row ReadRow(std::string_view line);

    std::vector<Group> groups;
};

}  // namespace Engine

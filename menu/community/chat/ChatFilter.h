// `ChatFilter`: replaces bad words by stars. It also finds them when letters are replaced by similar signs, or
// separated by blanks, dots and hyphens: "b 0 $ $" for "boss".
//
//     ChatFilter filter;
//     co_await filter.Load(url);                                // a word or phrase in each line
//     line = filter.Censor(line);                               // as it is, where the list couldn't be had
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Task.h"

namespace Menu::Community {

class ChatFilter : public Engine::Owner {
public:
    static constexpr char ReplacementChar = '*';

    ~ChatFilter() override { EndTasks(); }

    /// Ends when the filter is ready, with the list or without.
    Engine::Task<> Load(std::string url);
    bool IsReady() const { return isReady; }

    void SetWords(std::string_view list);
    /// Only whole words: "embossed" has no "boss" in it.
    std::string Censor(std::string line) const;

private:
    /// What may stand in one place of a text.
    struct Place {
        std::u32string characters;  // empty: only signs that may be between letters
        bool maySpread = false;     // blanks, dots and hyphens may follow
    };
    using Word = std::vector<Place>;
    /// The end of a word that begins at `start`, or `start` when the word isn't there.
    static std::size_t FindEnd(const Word& word, std::u32string_view text, std::size_t start);

    std::vector<Word> words;
    bool isReady = false;
};

}  // namespace Menu::Community

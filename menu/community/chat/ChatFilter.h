// `ChatFilter`: puts stars in the place of words that nobody should have to read. It also finds them behind signs that
// look like letters, and with blanks, dots and hyphens between their letters: "b 0 $ $" for "boss".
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
    std::string Censor(std::string text) const;

private:
    /// What may stand in one place of a text.
    struct Place {
        std::string characters;  // none: only what may stand between letters
        bool maySpread = false;  // blanks, dots and hyphens may follow
    };
    using Word = std::vector<Place>;
    /// Behind a word that begins at `start`; `start` itself when it doesn't stand there.
    static std::size_t FindEnd(const Word& word, std::string_view text, std::size_t start);

    std::vector<Word> words;
    bool isReady = false;
};

}  // namespace Menu::Community

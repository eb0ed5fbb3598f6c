/*
 * Downloads a list of words and replaces their occurrences in chat lines by stars. SetWords turns
 * each line of the list into a row of places, each with the characters that may stand there;
 * Censor tries these rows wherever a word of the text begins, and FindEnd follows one row through
 * the text. Matching works on whole characters, while the result is put together from the bytes of
 * the original line.
 */
#include "menu/community/chat/ChatFilter.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/LowerCase.h"
#include "engine/core/Utf8.h"
#include "engine/net/Http.h"

namespace Menu::Community {

namespace {

std::u32string ToCharacters(std::string_view text) {
    std::u32string characters;
    while (!text.empty()) characters += Engine::NextCharacter(text);
    return characters;
}

/// All of Unicode's white space.
bool IsSpace(char32_t c) {
    constexpr std::u32string_view Others = U" \u0085\u00A0\u1680\u2028\u2029\u202F\u205F\u3000";
    return (c >= '\t' && c <= '\r') || (c >= 0x2000 && c <= 0x200A) || Others.find(c) != Others.npos;
}
// These signs may separate the letters of a word without hiding it.
bool IsBetweenLetters(char32_t c) { return IsSpace(c) || c == '.' || c == '-'; }

/// The letter in upper and lower case, and the signs that look like it.
std::u32string LookAlikes(char32_t letter) {
    std::u32string all{letter, letter - 'a' + 'A'};
    switch (letter) {
        case 'a':
            return all + U"@4";
        case 'e':
            return all + U"3";
        case 'i':
            return all + U"l1";
        case 'l':
            return all + U"I";
        case 'o':
            return all + U"0";
        case 's':
            return all + U"$5";
        default:
            return all;
    }
}

}  // namespace

Engine::Task<> ChatFilter::Load(std::string url) {
    constexpr std::size_t LargestList = 1 << 20;
    constexpr double Patience = 20;  // seconds in which nobody reads anything
    try {
        const auto answer = co_await Engine::Download(url, {.timeout = Patience, .limit = LargestList}).response;
        if (answer.IsSuccess()) {
            SetWords(answer.body);
        } else {
            Engine::Log::Warning("No list of words for the chat: {}", answer.status);
        }
    } catch (const Engine::NetError& error) {
        Engine::Log::Warning("No list of words for the chat: {}", error.what());
    }
    // Set after a failed download, too: GlobalChat shows no lines before the filter is ready.
    isReady = true;
}

void ChatFilter::SetWords(std::string_view list) {
    constexpr std::string_view ByteOrderMark = "\uFEFF";
    if (list.starts_with(ByteOrderMark)) list.remove_prefix(ByteOrderMark.size());
    words.clear();
    while (!list.empty()) {
        // The last line may lack a line feed; find then gives npos, and the length of the list
        // takes its place.
        const std::size_t end = std::min(list.find('\n'), list.size());
        Word word;
        for (const char32_t c : ToCharacters(Engine::LowerCase(list.substr(0, end)))) {
            // Lists with Windows line ends leave a carriage return at the end of each line, which
            // would otherwise become part of the word.
            if (c == '\r') continue;
            if (c >= 'a' && c <= 'z') {
                word.push_back({LookAlikes(c), true});
            } else if (c == ' ') {
                // A blank takes no character itself but lets separators follow, so the phrase "ab
                // cd" is also found in "abcd" and "ab - cd".
                word.push_back({U"", true});
            } else {
                // Other characters must match exactly, and no separators may follow them.
                word.push_back({std::u32string(1, c), false});
            }
        }
        // Drops empty lines and those of blanks alone, which would otherwise match mere
        // separators.
        const bool hasLetters = std::ranges::any_of(word, [](const Place& place) { return !place.characters.empty(); });
        if (hasLetters) words.push_back(std::move(word));
        list.remove_prefix(std::min(end + 1, list.size()));
    }
}

// Follows all ways through the text at once, as a separator may be skipped or not. For "boss" in
// "b 0 $ $", the b leads to 1 and 2, the 0 to 3 and 4, the first $ to 5 and 6, and the last to 7,
// the end.
std::size_t ChatFilter::FindEnd(const Word& word, std::u32string_view text, std::size_t start) {
    std::vector<std::size_t> reached{start};  // where the next letter may stand
    for (const Place& place : word) {
        std::vector<std::size_t> next;
        for (std::size_t at : reached) {
            if (!place.characters.empty()) {
                if (at == text.size() || place.characters.find(text[at]) == place.characters.npos) continue;
                ++at;
            }
            // Another way through the text may have reached this place already.
            while (next.empty() || next.back() < at) {
                // Positions are added in rising order and without duplicates, which keeps the work
                // small and lets the search below start from the farthest.
                next.push_back(at);
                if (!place.maySpread || at == text.size() || !IsBetweenLetters(text[at])) break;
                ++at;
            }
        }
        if (next.empty()) return start;
        reached = std::move(next);
    }
    const auto isEnd = [text](std::size_t at) { return at == text.size() || IsSpace(text[at]); };
    // The farthest end that closes a word wins. In "bossy" the only one is 4, before the y, so
    // nothing is found.
    const auto last = std::find_if(reached.rbegin(), reached.rend(), isEnd);
    return last == reached.rend() ? start : *last;
}

std::string ChatFilter::Censor(std::string line) const {
    std::u32string text = ToCharacters(line);
    for (std::size_t at = 0; at < text.size();) {
        std::size_t end = at;
        // A word can begin only at the start of the line or after white space.
        if (at == 0 || IsSpace(text[at - 1])) {
            for (auto word = words.begin(); word != words.end() && end == at; ++word) end = FindEnd(*word, text, at);
        }
        for (std::size_t i = at; i < end; ++i) {
            // Each character is replaced by exactly one star and blanks stay, so the text keeps
            // its length and the loop below can walk it alongside the line.
            if (!IsSpace(text[i])) text[i] = ReplacementChar;
        }
        at = std::max(end, at + 1);
    }
    // The other characters keep their bytes: written anew, bad UTF-8 could turn into markup.
    std::string censored;
    std::string_view rest = line;
    for (const char32_t character : text) {
        const char* const begin = rest.data();
        Engine::NextCharacter(rest);
        censored += character == ReplacementChar ? std::string(1, ReplacementChar) : std::string(begin, rest.data());
    }
    return censored;
}

}  // namespace Menu::Community

/*
 * Turns text with markup into letters that each point to a style. `ParseMarkup` cuts the text at
 * opening brackets, hands the plain stretches to `MarkupParser::Add` and what stands in brackets,
 * split up by `Tag`, to `Take`. Each tag that changes the style appends a new one to the list, and
 * later letters take the index of the last. What `Take` refuses goes in as text. `WithoutMarkup`
 * works the other way: it wraps foreign text so that the parser gives it back unchanged.
 */
#include "engine/ui/Markup.h"

#include <charconv>

#include "engine/core/LowerCase.h"
#include "engine/core/Utf8.h"

namespace Engine {

namespace {

/// "font" of `font="Russo One" material=Glow`, and its attributes. The first may follow without a name of its own.
struct Tag {
    // The name and the attributes are views into the parsed text and must not outlive it.
    std::string_view name;
    bool closes = false;
    std::vector<std::pair<std::string_view, std::string_view>> attributes;

    explicit Tag(std::string_view text) {
        if (text.starts_with('/')) {
            closes = true;
            text.remove_prefix(1);
        }
        name = text.substr(0, text.find_first_of(" ="));
        // The tag's name is the first key, so "size=20" becomes the attribute "size" with the
        // value 20, and the sample above gives "font" with Russo One and "material" with Glow.
        std::string_view key = name;
        text.remove_prefix(name.size());
        while (!text.empty()) {
            if (text.front() == '=') {
                text.remove_prefix(1);
                const bool quoted = text.starts_with('"');
                if (quoted) text.remove_prefix(1);
                const std::string_view value = text.substr(0, text.find(quoted ? '"' : ' '));
                attributes.emplace_back(key, value);
                // The 1 more drops the closing quote or the blank. The limit is for a value that
                // runs to the end of the text, also one whose closing quote is missing.
                text.remove_prefix(std::min(text.size(), value.size() + 1));
            } else {
                // A word without "=" leaves no attribute: the next key simply takes its place.
                text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
                key = text.substr(0, text.find_first_of(" ="));
                text.remove_prefix(key.size());
            }
        }
    }

    std::string_view Get(std::string_view wanted) const {
        for (const auto& [key, value] : attributes) {
            if (IsSameWord(key, wanted)) return value;
        }
        return {};
    }
};

// `std::from_chars` takes no leading plus, hence its removal. What follows the number is ignored,
// so "120%" gives 120 and "2]" gives 2. Infinity and NaN count as unreadable.
std::optional<float> ReadNumber(std::string_view text) {
    if (text.starts_with('+')) text.remove_prefix(1);
    float number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && std::isfinite(number) ? std::optional(number) : std::nullopt;
}

// With a base of 30, "20" gives 20, "+4" gives 34, "-4" gives 26 and "120%" gives 36. Relative
// sizes start from the base and not from the tag around them, so nested ones don't add up.
// Unreadable text keeps the current size.
float ReadSize(std::string_view text, float current, float base) {
    const std::optional<float> number = ReadNumber(text);
    if (!number) return current;
    const bool isRelative = text.starts_with('+') || text.starts_with('-');
    const float size = text.ends_with('%') ? base * *number / 100 : isRelative ? base + *number : *number;
    return std::clamp(size, 1.0f, 1000.0f);
}

int ReadSprite(const Tag& tag) {
    std::string_view index = tag.Get("index");
    if (index.empty()) index = tag.Get("sprite");
    if (index.starts_with('[')) index.remove_prefix(1);
    // Limited before the cast, since a float beyond the range of int has no defined result.
    // Unreadable text gives sprite 0.
    return static_cast<int>(std::clamp(ReadNumber(index).value_or(0), 0.0f, 1e6f));
}

struct MarkupParser {
    using Set = void (*)(TextStyle& style, const Tag& tag, const TextStyle& base);
    using Restore = void (*)(TextStyle& style, const TextStyle& before);
    // Both functions touch just the fields of their own tag. So tags may be closed in any order:
    // when b is closed before an i that was opened inside it, what follows stays italic.
    struct Kind {
        std::string_view name;
        Set set;
        Restore restore;
    };
    static constexpr Kind Kinds[] = {
        {"b", [](auto& s, auto&, auto&) { s.bold = true; }, [](auto& s, auto& before) { s.bold = before.bold; }},
        {"i", [](auto& s, auto&, auto&) { s.italic = true; }, [](auto& s, auto& before) { s.italic = before.italic; }},
        {"u", [](auto& s, auto&, auto&) { s.underlined = true; },
         [](auto& s, auto& before) { s.underlined = before.underlined; }},
        {"color",
         [](auto& s, auto& tag, auto&) {
             // A colour that can't be read leaves the style's colour, but the tag still counts as
             // opened and needs its closing one.
             if (const auto color = ParseColor(tag.Get("color"))) s.color = color;
         },
         [](auto& s, auto& before) { s.color = before.color; }},
        {"size", [](auto& s, auto& tag, auto& base) { s.size = ReadSize(tag.Get("size"), s.size, base.size); },
         [](auto& s, auto& before) { s.size = before.size; }},
        {"link", [](auto& s, auto& tag, auto&) { s.link = tag.Get("link"); },
         [](auto& s, auto& before) { s.link = before.link; }},
        {"font",
         [](auto& s, auto& tag, auto&) {
             s.font = tag.Get("font");
             // Without such an attribute the material becomes empty, so a new font doesn't inherit
             // that of the font around it.
             s.material = tag.Get("material");
         },
         [](auto& s, auto& before) {
             s.font = before.font;
             s.material = before.material;
         }},
    };

    // The first style goes in at once, because `Add` and `Take` rely on there being a last one.
    explicit MarkupParser(const TextStyle& style) : base(style) { text.styles.push_back(style); }

    void Add(std::string_view part) {
        const auto style = static_cast<std::uint32_t>(text.styles.size() - 1);
        while (!part.empty()) text.letters.push_back({NextCharacter(part), -1, style});
    }

    /// False when texts have no such tag.
    bool Take(const Tag& tag) {
        if (IsSameWord(tag.name, "noparse")) {
            isPlain = !tag.closes;
            return true;
        }
        if (IsSameWord(tag.name, "sprite")) {
            text.letters.push_back({0, ReadSprite(tag), static_cast<std::uint32_t>(text.styles.size() - 1)});
            return true;
        }
        const auto kind = std::ranges::find_if(Kinds, [&tag](const Kind& k) { return IsSameWord(k.name, tag.name); });
        if (kind == std::end(Kinds)) return false;
        TextStyle style = text.styles.back();
        if (tag.closes) {
            const auto last =
                std::find_if(open.rbegin(), open.rend(), [kind](const auto& o) { return o.first == kind; });
            // A closing tag that nothing opened vanishes from the text without effect.
            if (last == open.rend()) return true;
            kind->restore(style, last->second);
            // Turns the reverse iterator into a forward one to the same element, as `base()` alone
            // points one behind it.
            open.erase(std::next(last).base());
        } else {
            // Saved before `set` changes it, so that closing finds the state from before the tag.
            open.emplace_back(kind, style);
            kind->set(style, tag, base);
        }
        text.styles.push_back(std::move(style));
        return true;
    }

    TextStyle base;
    StyledText text;
    std::vector<std::pair<const Kind*, TextStyle>> open;
    bool isPlain = false;
};

}  // namespace

StyledText ParseMarkup(std::string_view text, const TextStyle& style) {
    MarkupParser parser(style);
    // Enough for all letters, since each takes at least one byte of the text.
    parser.text.letters.reserve(text.size());
    while (!text.empty()) {
        const std::size_t start = text.find('<');
        parser.Add(text.substr(0, start));
        if (start == std::string_view::npos) break;
        text.remove_prefix(start);
        const std::size_t end = text.find('>');
        // Without a closing bracket this stays empty, and the opening one is shown as text.
        const std::string_view inside = end == std::string_view::npos ? "" : text.substr(1, end - 1);
        const bool isTag =
            parser.isPlain ? IsSameWord(inside, "/noparse") : !inside.empty() && parser.Take(Tag(inside));
        if (isTag) {
            // Only the closing tag ends plain text: the opening one has just set `isPlain` and
            // comes by here too.
            if (parser.isPlain && IsSameWord(inside, "/noparse")) parser.isPlain = false;
            text.remove_prefix(end + 1);
        } else {
            parser.Add("<");
            // Just the bracket is passed over, so a real tag soon after a lone bracket is still
            // found.
            text.remove_prefix(1);
        }
    }
    return std::move(parser.text);
}

// Each opening bracket gets a noparse pair of its own. The parser then finds no closing tag at
// that bracket, shows it, and meets the real closing tag one character later.
std::string WithoutMarkup(std::string_view text) {
    std::string plain;
    for (const char c : text) {
        if (c == '<') {
            plain += "<noparse><</noparse>";
        } else {
            plain += c;
        }
    }
    // Hebrew and Arabic run from right to left, and what stands around them doesn't.
    const bool runsBack = std::ranges::any_of(text, [](unsigned char c) { return c >= 0xD6 && c <= 0xDF; });
    // The bytes looked for begin the UTF-8 characters U+0580 to U+07FF, where the Hebrew and basic
    // Arabic letters are. U+2068 and U+2069 isolate the text, so its direction doesn't reorder its
    // neighbours.
    return runsBack ? "\u2068" + plain + "\u2069" : plain;
}

}  // namespace Engine

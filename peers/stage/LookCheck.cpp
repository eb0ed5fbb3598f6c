/*
 * Judges the screen from the widgets that `CollectWidgets` lists at the moment of the call, so a
 * check speaks for one frame and must be repeated after each change. Widgets with an alpha of 0
 * are passed over everywhere. `FindLookFaults` measures texts and buttons, `HasContent` climbs
 * from a widget to its screen, and `FindEnglishTexts` compares words with two dictionaries. The
 * dictionaries are read once, at the first question for an English word, and kept until the
 * program ends.
 */
#include "peers/stage/LookCheck.h"

#include <regex>
#include <set>

#include "client/texts/DictionaryLoader.h"
#include "engine/core/Trim.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"

namespace Peers {

using namespace Engine;

namespace {

// In units of the screen.
constexpr float SmallestLetters = 23.5f, SmallestButton = 76;

/// From its screen on, the same for all things of a list.
std::string NameOf(const SceneObject& object) {
    // The first pattern is greedy and cuts up to the last ": ". The second cuts digits at the end
    // of each name in the path: "a: Shop/Row12/Title3" becomes "Shop/Row/Title", so the same fault
    // in two rows reads the same.
    static const std::regex Bundle("^.*: "), Number("[0-9]+(?=/|$)");
    return std::regex_replace(std::regex_replace(object.GetPath(), Bundle, ""), Number, "");
}

/// "messageText", "shop_title", "Buy()".
bool IsFromCode(std::string_view text) {
    // A blank or a line break means a sentence, which is never taken for a name from the code.
    if (text.find_first_of(" \n") != text.npos) return false;
    bool hasHump = false;
    for (std::size_t i = 1; i < text.size(); ++i) {
        const auto isLower = [&](std::size_t at) { return std::islower(static_cast<unsigned char>(text[at])); };
        // A capital after a small letter counts only if the text begins small: "messageText" is
        // caught at its "T", while "BuyNow" passes. The underscore below needs no small beginning,
        // just a small letter before it.
        hasHump |= isLower(0) && isLower(i - 1) && std::isupper(static_cast<unsigned char>(text[i]));
        hasHump |= isLower(i - 1) && text[i] == '_';
    }
    return hasHump || text.ends_with("()");
}

// A component must hear the finger go up and be deaf to dragging. One that hears both, as a
// scrolled list would, is no button and may have any size.
bool IsButton(const SceneObject& object) {
    return std::ranges::any_of(object.GetComponents(), [](const Component* component) {
        const ClassInfo& type = component->GetClassInfo();
        return type.Has(Hook::PointerUp) && !type.Has(Hook::Dragged);
    });
}

// Words in small letters, without repetition, from three letters on. Whatever isn't a letter ends
// a word: "Buy 2x now!" gives "buy" and "now", and the "x" is too short.
std::set<std::string> WordsOf(std::string_view text) {
    constexpr std::size_t Shortest = 3;
    std::set<std::string> words;
    std::string word;
    // The added blank ends the last word; without it a text that closes with a letter would lose
    // that word.
    for (const char c : std::string(text) + ' ') {
        if (std::isalpha(static_cast<unsigned char>(c))) {
            word += static_cast<char>(std::tolower(c));
        } else if (!word.empty()) {
            if (word.size() >= Shortest) words.insert(word);
            word.clear();
        }
    }
    return words;
}

// English words that the Indonesian texts use too are left out, since they prove nothing about the
// language of a line.
std::set<std::string> FindEnglishWords() {
    const auto wordsOf = [](Client::LanguageId language) {
        std::string all;
        // The blank keeps the last word of one text from growing together with the first of the
        // next.
        for (const auto& [key, text] : Client::DictionaryLoader::LoadFile(language)) all += text + ' ';
        return WordsOf(all);
    };
    std::set<std::string> english;
    // `set_difference` needs both ranges sorted, which a `std::set` is.
    std::ranges::set_difference(wordsOf(Client::LanguageId::English), wordsOf(Client::LanguageId::Indonesia),
                                std::inserter(english, english.end()));
    return english;
}

bool HasEnglishWord(std::string_view text) {
    static const std::set<std::string> English = FindEnglishWords();
    return std::ranges::any_of(WordsOf(text), [](const std::string& word) { return English.contains(word); });
}

/// A sentence without the names in it.
std::string CutOut(std::string sentence, const std::set<std::string>& names) {
    // Shorter names stay in, because their few letters could be found in the middle of ordinary
    // words and tear them apart.
    constexpr std::size_t Shortest = 4;
    for (const std::string& name : names) {
        const std::size_t at = name.size() < Shortest ? sentence.npos : sentence.find(name);
        if (at != sentence.npos) sentence.erase(at, name.size());
    }
    return sentence;
}

/// A document or a message: a short line must be one of its texts, and no part of one.
bool Says(const std::string& document, const std::string& line) {
    // A line of more than 16 characters counts wherever it is found. A shorter one needs a
    // quotation mark before it, or a byte with its own length: "now" isn't said by a document with
    // "Buy now", as a blank stands before it. Such short lengths always fit in one byte.
    constexpr std::size_t Short = 16;
    for (std::size_t at = 0; (at = document.find(line, at)) != document.npos; ++at) {
        const char before = at == 0 ? '"' : document[at - 1];  // messages put the length there
        if (line.size() > Short || before == '"' || before == static_cast<char>(line.size())) return true;
    }
    return false;
}

}  // namespace

/// Grounds and frames, which are stretched, don't count.
bool HasContent(const std::string& route) {
    // "Shop/items" asks for the page "items" of the screen "Shop". Without a slash the page is
    // empty, and anything on the screen will do.
    const std::size_t slash = route.find('/');
    const std::string screen = route.substr(0, slash);
    const std::string page = slash == route.npos ? "" : route.substr(slash + 1);
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    return std::ranges::any_of(widgets, [&](const SeenWidget& widget) {
        const auto* text = As<const Text>(widget.graphic);
        const auto* image = As<const Image>(widget.graphic);
        // A sprite with a border is one that gets stretched, so it counts as ground or frame; an
        // image without a sprite doesn't count either.
        const bool isSeen =
            (text && !text->GetText().empty()) || (image && image->GetSprite() && image->GetSprite()->border == 0);
        if (!isSeen || widget.appearance.alpha <= 0) return false;
        bool isOnPage = page.empty();
        for (const SceneObject* above = widget.object->GetParent(); above; above = above->GetParent()) {
            const std::string& name = above->GetName();
            // Noted before the test for the screen, so the page may be any object above the
            // widget, up to the screen's root itself. The climb ends there; a widget that never
            // meets the root belongs to another screen.
            isOnPage |= name == page;
            if (name.ends_with(screen + "Canvas") || name.ends_with(screen + "Popup")) return isOnPage;
        }
        return false;
    });
}

// Each run of a text is judged alone. The set drops repeated lines and returns the rest in
// alphabetical order.
std::vector<std::string> FindEnglishTexts(const std::set<std::string>& others) {
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    std::set<std::string> texts;
    for (const SeenWidget& widget : widgets) {
        const auto* text = As<const Text>(widget.graphic);
        if (!text || widget.appearance.alpha <= 0) continue;
        for (const TextRun& run : text->GetRuns()) {
            const std::string line(Trim(run.text));
            const auto isThere = [&line](const std::string& other) { return Says(other, line); };
            // A line is reported if it has an English word, isn't itself somebody else's text, and
            // still has an English word when the names are cut out. A player called "Hunter" in an
            // Indonesian sentence is thus no fault. The first test also keeps empty lines away
            // from `Says`.
            if (HasEnglishWord(line) && std::ranges::none_of(others, isThere) && HasEnglishWord(CutOut(line, others))) {
                texts.insert('"' + line + '"');
            }
        }
    }
    return {texts.begin(), texts.end()};
}

// One widget can have several faults, and each becomes a line of its own that begins with
// `NameOf`.
std::vector<std::string> FindLookFaults() {
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    // Together with the widget's own scale this turns its lengths into units of the screen, in
    // which the limits above are given: letters of 20 at a total scale of 1.5 count as 30 and
    // pass.
    const float unit = Canvas::GetScreenView().scale * Canvas::GetUnitsPerPixel();
    std::vector<std::string> faults;
    for (const SeenWidget& widget : widgets) {
        if (widget.appearance.alpha <= 0 || !widget.object->GetRect()) continue;
        const auto tell = [&](const std::string& fault) { faults.push_back(NameOf(*widget.object) + " " + fault); };
        const float scale = Length(widget.place.right) * unit;
        if (const auto* text = As<const Text>(widget.graphic); text && !text->GetRuns().empty()) {
            const auto size = [](const TextRun& run) { return run.style.size; };
            // The smallest run decides for the whole text. `min` must not get an empty range,
            // which the condition above rules out.
            const float smallest = size(std::ranges::min(text->GetRuns(), {}, size)) * scale;
            constexpr float Unseen = 3;  // so much of a line is blank
            // Both heights are in the widget's own units, so no scale is needed. In a height of
            // 40, a text that wants 43 still fits and one that wants 44 doesn't.
            const bool isCut = text->GetPreferredHeight() > widget.object->GetRect()->GetHeight() + Unseen;
            if (isCut && text->IsOverflowing()) tell("has no room for \"" + text->GetText() + "\"");
            if (IsFromCode(text->GetText())) tell("says \"" + text->GetText() + "\"");
            if (smallest < SmallestLetters) tell(fmt::format("has letters of {:.0f}", smallest));
        }
        // The shorter side decides: 200 x 60 is too small for a finger, as 60 is below 76.
        const Vec2 size = widget.object->GetRect()->GetRect().Size() * scale;
        if (IsButton(*widget.object) && std::min(size.x, size.y) < SmallestButton) {
            tell(fmt::format("is a button of {:.0f} x {:.0f}", size.x, size.y));
        }
    }
    return faults;
}

}  // namespace Peers

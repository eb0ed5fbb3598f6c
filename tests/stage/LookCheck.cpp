/*
 * Walks the widgets that CollectWidgets gathers from the current screen and returns what is wrong
 * with them as lines of text; an empty list means that nothing was found. One search looks for
 * English words left in the texts, by comparing them with words that the English dictionary has
 * and the Indonesian one lacks. The other converts sizes to units of the screen and compares
 * letters and buttons with the smallest allowed. Both skip widgets that are fully transparent.
 */
#include "tests/stage/LookCheck.h"

#include <set>

#include "client/texts/DictionaryLoader.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"

namespace Peers {

using namespace Engine;

namespace {

// In units of the screen.
constexpr float SmallestLetters = 23.5f, SmallestButton = 80;

// An object counts as a button if one of its components handles the release of a pointer but not
// dragging. Something that can be dragged is therefore not held to the size of a button.
bool IsButton(const SceneObject& object) {
    return std::ranges::any_of(object.GetComponents(), [](const Component* component) {
        const ClassInfo& type = component->GetClassInfo();
        return type.Has(Hook::PointerUp) && !type.Has(Hook::Dragged);
    });
}

// Splits at everything that isn't a letter, puts words in lower case and drops those under three
// letters: "Go to Shop 2" gives just "shop".
std::set<std::string> WordsOf(std::string_view text) {
    constexpr std::size_t Shortest = 3;
    std::set<std::string> words;
    std::string word;
    // The added space ends the last word, which would otherwise be lost. The cast below is needed
    // because isalpha is undefined for negative values, which bytes beyond ASCII can have.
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

std::set<std::string> FindEnglishWords() {
    const auto wordsOf = [](Client::LanguageId language) {
        std::string all;
        for (const auto& [key, text] : Client::DictionaryLoader::LoadFile(language)) all += text + ' ';
        return WordsOf(all);
    };
    std::set<std::string> english;
    // Both inputs must be sorted, which std::set ensures. A word that occurs in both languages
    // drops out, so it isn't reported as English.
    std::ranges::set_difference(wordsOf(Client::LanguageId::English), wordsOf(Client::LanguageId::Indonesia),
                                std::inserter(english, english.end()));
    return english;
}

}  // namespace

std::vector<std::string> FindEnglishTexts() {
    // The dictionaries are read on the first call and kept for later ones.
    static const std::set<std::string> English = FindEnglishWords();
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    std::set<std::string> texts;
    for (const SeenWidget& widget : widgets) {
        const auto* text = As<const Text>(widget.graphic);
        if (!text || widget.appearance.alpha <= 0) continue;
        std::string shown;
        for (const TextRun& run : text->GetRuns()) shown += run.text + ' ';
        const std::set<std::string> words = WordsOf(shown);
        if (std::ranges::any_of(words, [](const std::string& word) { return English.contains(word); })) {
            // Leaves out the space that was added after the last run. The set makes a text that is
            // shown several times appear once.
            texts.insert('"' + shown.substr(0, shown.size() - 1) + '"');
        }
    }
    return {texts.begin(), texts.end()};
}

std::vector<std::string> FindLookFaults() {
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    const float unit = Canvas::GetScreenView().scale * Canvas::GetUnitsPerPixel();
    std::vector<std::string> faults;
    for (const SeenWidget& widget : widgets) {
        if (widget.appearance.alpha <= 0 || !widget.object->GetRect()) continue;
        const std::string name = widget.object->GetPath();
        // Turns lengths of the widget into units of the screen. Letters of size 20 at a scale of
        // 1.2 count as 24 and pass; at 1.1 they count as 22 and are reported.
        const float scale = Length(widget.place.right) * unit;
        if (const auto* text = As<const Text>(widget.graphic); text && !text->GetRuns().empty()) {
            const auto size = [](const TextRun& run) { return run.style.size; };
            const float smallest = size(std::ranges::min(text->GetRuns(), {}, size)) * scale;
            constexpr float Unseen = 3;  // so much of a line is blank
            // Both heights are in the widget's own units, so no scale is applied. A text is
            // reported if it is too high and also overflows.
            const bool isCut = text->GetPreferredHeight() > widget.object->GetRect()->GetHeight() + Unseen;
            if (isCut && text->IsOverflowing()) faults.push_back(name + " has no room for \"" + text->GetText() + "\"");
            if (smallest < SmallestLetters) faults.push_back(fmt::format("{} has letters of {:.0f}", name, smallest));
        }
        const Vec2 size = widget.object->GetRect()->GetRect().Size() * scale;
        // The shorter side decides: 200 x 60 is too small although it is wide.
        if (IsButton(*widget.object) && std::min(size.x, size.y) < SmallestButton) {
            faults.push_back(fmt::format("{} is a button of {:.0f} x {:.0f}", name, size.x, size.y));
        }
    }
    return faults;
}

}  // namespace Peers

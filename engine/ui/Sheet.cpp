/*
 * Keeps the layout text of each class and turns it into a tree of nodes when it is first asked
 * for. Registrations put the raw text into one map by class name; FindSheet parses an entry once
 * and keeps the result, while AllSheets reads just the region from the raw text. The parser
 * descends from columns to lines, stacks and single things, and comes back to columns inside
 * brackets. All its steps move one shared position forward, and an error is thrown with the text
 * at that position.
 */
#include "engine/ui/Sheet.h"

#include <charconv>
#include <map>
#include <stdexcept>

namespace Engine {

namespace {

using Kind = SheetNode::Kind;

constexpr std::string_view Blanks = " \t\n";
constexpr float FirstLength = 20;  // numbers below it are shares

bool IsIn(std::string_view signs, char c) { return signs.find(c) != std::string_view::npos; }
// The cast matters: a negative char passed to isalnum is undefined behaviour.
bool IsNameSign(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }

// Reads one text, once. Past the end Peek gives a zero character, which matches no sign, so loops
// and checks need no test for the end.
class SheetParser {
public:
    explicit SheetParser(std::string_view text) : text(text) {}

    Sheet Parse() {
        Sheet sheet;
        SkipBlanks();
        if (Take('@')) sheet.region = TakeName("a region");
        SkipBlanks();
        sheet.size = TakeSize();
        sheet.root.kind = Kind::Column;
        SkipBlanks();
        if (at < text.size()) sheet.root = ParseColumn();
        // ParseColumn stops at a closing bracket without taking it. Inside brackets Close takes
        // it; here nothing opened it.
        if (at < text.size()) Fail("nothing that begins so can stand there");
        // A region alone, as in "@none", is enough, but a size alone isn't. The kind is checked
        // too because a single widget also has no parts.
        if (sheet.root.parts.empty() && sheet.root.kind == Kind::Column && sheet.region.empty()) Fail("it is empty");
        return sheet;
    }

private:
    [[noreturn]] void Fail(const std::string& why) const {
        throw std::invalid_argument(fmt::format("{}, at \"{}\"", why, text.substr(std::min(at, text.size()), 24)));
    }
    char Peek(std::size_t ahead = 0) const { return at + ahead < text.size() ? text[at + ahead] : '\0'; }
    bool Take(char c) {
        if (Peek() != c) return false;
        ++at;
        return true;
    }
    // At the end the search gives npos, which is brought back to the text's size so that later
    // sums can't overflow.
    void SkipBlanks() { at = std::min(text.find_first_not_of(Blanks, at), text.size()); }

    std::string TakeName(const char* what) {
        const std::size_t begin = at;
        while (IsNameSign(Peek())) ++at;
        if (at == begin) Fail(fmt::format("{} is missing", what));
        return std::string(text.substr(begin, at - begin));
    }
    // Leaves the position alone when there is no number, so the caller can report the place.
    // Exponents aren't read: of "2e3" it takes the 2.
    std::optional<float> TakeNumber() {
        float number = 0;
        const char* begin = text.data() + at;
        const auto [end, error] = std::from_chars(begin, text.data() + text.size(), number, std::chars_format::fixed);
        if (error != std::errc() || number < 0) return {};
        at += static_cast<std::size_t>(end - begin);
        return number;
    }
    /// "210x270": widgets' names begin with a letter.
    std::optional<Vec2> TakeSize() {
        if (!std::isdigit(static_cast<unsigned char>(Peek()))) return {};
        const auto width = TakeNumber();
        const auto height = width && Take('x') ? TakeNumber() : std::nullopt;
        if (!height) Fail("a size is written like 210x270");
        return Vec2{*width, *height};
    }

    /// A single part needs no group. What it says of its length concerns the group around it.
    static SheetNode Join(Kind kind, std::vector<SheetNode> parts) {
        if (parts.size() == 1) return std::move(parts.front());
        SheetNode node;
        node.kind = kind;
        node.parts = std::move(parts);
        return node;
    }

    SheetNode ParseColumn() {
        std::vector<SheetNode> lines;
        do {
            lines.push_back(ParseLine());
        } while (Take('/'));
        return Join(Kind::Column, std::move(lines));
    }
    SheetNode ParseLine() {
        std::vector<SheetNode> things;
        // The closing signs stay in the text: "/" is for ParseColumn, the brackets for whoever
        // opened them.
        for (SkipBlanks(); Peek() && !IsIn("/)]}", Peek()); SkipBlanks()) {
            std::vector<SheetNode> stack{ParseThing()};
            while (Take('+')) stack.push_back(ParseThing());
            things.push_back(Join(Kind::Stack, std::move(stack)));
        }
        // Also catches a "/" with nothing before or behind it.
        if (things.empty()) Fail("a line is empty");
        return Join(Kind::Line, std::move(things));
    }

    SheetNode ParseThing() {
        const bool isHeading = Take('#');
        SheetNode node = ParseCore();
        // Free room counts as a group here, so "#_" is refused.
        const bool isGroup = node.kind != Kind::Widget && node.kind != Kind::Words;
        if (isHeading && isGroup) Fail("only a text can be a heading");
        node.isHeading = isHeading;
        // Empty quotes give words that are present but empty, which differs from a widget without
        // quotes.
        if (Peek() == '\'' && node.kind == Kind::Widget) node.words = TakeWords();
        if (Take('!')) {
            if (node.kind != Kind::Widget) Fail("only a button can be the next thing to do");
            node.isNext = true;
        }
        if (Take(':')) {
            const auto number = TakeNumber();
            if (!number || *number == 0) Fail("a length or a share is missing");
            // One of the two is set and the other stays 0: "a:2" is a share of 2, "a:20" a length
            // of 20. As 0 means that nothing was said, a written 0 is refused above.
            node.length = *number < FirstLength ? 0 : *number;
            node.share = *number < FirstLength ? *number : 0;
        }
        // Signs in the wrong order end up here, as in "a:40!", and so do things that touch, as in
        // "a(b)".
        if (Peek() && !IsIn(Blanks, Peek()) && !IsIn("+/)]}", Peek())) {
            Fail("this can't follow here");
        }
        return node;
    }

    SheetNode ParseCore() {
        SheetNode node;
        if (Peek() == '\'') {
            node.kind = Kind::Words;
            node.words = TakeWords();
        } else if (Take('(')) {
            node = Wrap(ParseColumn());
            Close(')');
        } else if (Take('[')) {
            node = Wrap(ParseColumn());
            // Set after wrapping, so that in "[a]" the panel is the group and not the widget.
            node.isPanel = true;
            Close(']');
        } else if (Take('{')) {
            node.kind = Kind::Flow;
            for (SkipBlanks(); IsNameSign(Peek()); SkipBlanks()) {
                node.parts.emplace_back();
                node.parts.back().name = TakeName("a name");
            }
            Close('}');
            if (node.parts.empty()) Fail("a line is empty");
        } else {
            node.name = TakeName("a widget's name");
            if (node.name == "_") node.kind = Kind::Space;
        }
        return node;
    }
    /// Puts what stands in brackets into a group, so that signs behind the brackets don't replace its own.
    static SheetNode Wrap(SheetNode inner) {
        // In "(a:40):2" the widget keeps its length of 40 and the new group around it gets the
        // share of 2. Without the group the second sign would overwrite the first.
        if (inner.kind == Kind::Line || inner.kind == Kind::Column) return inner;
        SheetNode node;
        node.kind = Kind::Column;
        node.parts.push_back(std::move(inner));
        return node;
    }
    void Close(char bracket) {
        SkipBlanks();
        if (!Take(bracket)) Fail(fmt::format("a \"{}\" is missing", bracket));
    }
    std::string TakeWords() {
        // The position is on the opening quote. There is no escape, so words can't contain a
        // quote.
        const std::size_t end = text.find('\'', at + 1);
        if (end == std::string_view::npos) Fail("words don't end");
        const std::size_t begin = at + 1;
        at = end + 1;
        return std::string(text.substr(begin, end - begin));
    }

    std::string_view text;
    std::size_t at = 0;
};

// The text is kept as a pointer and must outlive the map, as a literal does. The sheet stays empty
// until FindSheet has parsed it.
struct ClassSheet {
    const char* text;
    std::optional<Sheet> sheet;
};

/// All sheets, by the names of their classes.
std::map<std::string_view, std::pair<const ClassInfo*, ClassSheet>>& Sheets() {
    // Created on first use, because registrations in different source files run before main in no
    // fixed order. A map doesn't move its entries, so pointers to parsed sheets stay valid when
    // others are added.
    static std::map<std::string_view, std::pair<const ClassInfo*, ClassSheet>> sheets;
    return sheets;
}

}  // namespace

Sheet ParseSheet(std::string_view text) { return SheetParser(text).Parse(); }

Detail::SheetRegistration::SheetRegistration(const ClassInfo& type, const char* text) {
    if (Sheets().emplace(type.name, std::pair(&type, ClassSheet{text, {}})).second) return;
    std::fprintf(stderr, "%.*s has two sheets\n", static_cast<int>(type.name.size()), type.name.data());
    // Registrations are static objects, and an exception from one couldn't be caught.
    std::abort();
}

const Sheet* FindSheet(const ClassInfo& type) {
    const auto found = Sheets().find(type.name);
    if (found == Sheets().end()) return nullptr;
    ClassSheet& entry = found->second.second;
    // When parsing throws, the entry stays empty, so the next call tries again and throws the same
    // error.
    if (!entry.sheet) {
        try {
            entry.sheet = ParseSheet(entry.text);
        } catch (const std::invalid_argument& error) {
            throw std::invalid_argument(fmt::format("The sheet of {} can't be read: {}", type.name, error.what()));
        }
    }
    return &*entry.sheet;
}

std::vector<SheetEntry> AllSheets() {
    std::vector<SheetEntry> all;
    // The map's order makes the result sorted by class name.
    for (const auto& [name, sheet] : Sheets()) {
        std::string_view text = sheet.second.text;
        text.remove_prefix(std::min(text.find_first_not_of(Blanks), text.size()));
        std::string_view region;
        if (text.starts_with('@')) {
            text.remove_prefix(1);
            // "@middle [a / b]" gives "middle". Without a blank the whole rest is the region. The
            // remainder isn't checked, so a sheet with errors is listed too.
            region = text.substr(0, text.find_first_of(Blanks));
        }
        all.push_back({sheet.first, std::string(region)});
    }
    return all;
}

}  // namespace Engine

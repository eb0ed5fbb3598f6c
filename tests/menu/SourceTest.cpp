// The rules for the sources of all areas: who may include whom, and that no two classes have one name by mistake.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <map>
#include <set>

#include "engine/core/Files.h"

namespace {

using testing::IsEmpty;
using Lines = std::vector<std::string>;

// The folders are looked up from the working directory, and those that aren't there are skipped.
// The keys are paths such as menu/shop/ItemShop.cpp, whose first folders tell layer, area and
// room.
std::map<std::string, std::string> ReadSources() {
    std::map<std::string, std::string> sources;
    for (const char* folder :
         {"app", "battle", "client", "content", "engine", "foundation", "game", "menu", "peers", "services", "tests"}) {
        if (!std::filesystem::exists(folder)) continue;
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
            const std::string path = file.path().string();
            if (path.ends_with(".h") || path.ends_with(".cpp")) sources[path] = *Engine::Files::Read(path, 1 << 20);
        }
    }
    return sources;
}

/// The first folders of a path: "menu/shop" of "menu/shop/ItemShop.cpp".
std::string FoldersOf(const std::string& path, int count) {
    std::size_t end = 0;
    // From the second turn on the search starts behind the slash found before: in the example with
    // count 2 it finds 4 and then 9. If the path has fewer folders, `end` is npos and the whole
    // path is returned.
    for (int i = 0; i < count && end != path.npos; ++i) end = path.find('/', end + (i > 0));
    return path.substr(0, end);
}

TEST(Sources, IncludeOnlyWhatTheyMayUse) {
    // Tests alone may use what is theirs.
    const Lines everything = {"app",    "peers", "content",  "menu",       "battle",
                              "client", "game",  "services", "foundation", "engine"};
    const std::map<std::string, Lines> below = {
        {"engine", {}},
        {"foundation", {"engine"}},
        {"game", {"foundation", "engine"}},
        {"services", {"game/protocol", "engine"}},
        {"client", {"services", "game", "foundation", "engine"}},
        {"battle", {"client", "services", "game", "foundation", "engine"}},
        // Its areas open each other by route only.
        {"menu", {"menu/widgets", "client", "services", "game", "foundation", "engine"}},
        {"peers", {"content", "client", "services", "game", "foundation", "engine"}},
        {"content", everything},
        {"app", everything},
    };
    Lines wrong;
    for (const auto& [path, text] : ReadSources()) {
        const auto layer = below.find(FoldersOf(path, 1));
        if (layer == below.end()) continue;
        Lines allowed = layer->second;
        // Its own folder is allowed too, which in the menu is the area: menu/shop may use
        // menu/shop and menu/widgets, but no other area.
        allowed.push_back(FoldersOf(path, layer->first == "menu" ? 2 : 1));
        constexpr std::string_view Include = "#include \"";
        for (std::size_t at = text.find(Include); at != text.npos; at = text.find(Include, at + 1)) {
            const std::size_t begin = at + Include.size();
            const std::string other = text.substr(begin, text.find('"', begin) - begin);
            const bool isRight =
                std::ranges::any_of(allowed, [&](const auto& folder) { return other.starts_with(folder + "/"); });
            if (!isRight) wrong.push_back(path + " includes " + other);
        }
    }
    EXPECT_THAT(wrong, IsEmpty());
}

/// Rooms are the folders of an area. Of two in one area, one may know the other, but not both.
TEST(Sources, KeepRoomsApart) {
    std::map<std::string, std::set<std::string>> known;  // by a room, which others its sources include
    for (const auto& [path, text] : ReadSources()) {
        const std::string room = FoldersOf(path, 3), area = FoldersOf(path, 2) + "/";
        if (!path.starts_with("menu/")) continue;
        constexpr std::string_view Include = "#include \"";
        for (std::size_t at = text.find(Include); at != text.npos; at = text.find(Include, at + 1)) {
            const std::size_t begin = at + Include.size();
            const std::string other = FoldersOf(text.substr(begin, text.find('"', begin) - begin), 3);
            // A header right in the area comes out as a whole path ending in .h. It belongs to no
            // room, and all rooms of the area may use it.
            if (other.starts_with(area) && other != room && !other.ends_with(".h")) known[room].insert(other);
        }
    }
    Lines wrong;
    for (const auto& [room, others] : known) {
        for (const std::string& other : others) {
            // Asking for an unknown room adds an empty one to the map. That is allowed within the
            // loop, since the iterators of a std::map stay valid. Two rooms that include each
            // other are reported from both sides.
            if (known[other].contains(room)) wrong.push_back(room + " and " + other + " include each other");
        }
    }
    EXPECT_THAT(wrong, IsEmpty());
}

/// Finds the classes that a source defines in named namespaces. It knows as much of the language as our sources use.
class ClassFinder {
public:
    explicit ClassFinder(std::string_view text) : text(text) {
        while (at < text.size()) Step();
    }
    Lines classes;  // with their namespaces

private:
    // Goes on from `at`, over a comment, a directive or a literal as a whole, or else by one sign.
    // So braces and words within those don't reach Take.
    void Step() {
        const std::string_view rest = text.substr(at);
        if (rest.starts_with("//") || (rest[0] == '#' && IsLineStart())) {
            SkipLine();
        } else if (rest.starts_with("/*")) {
            // If the comment has no end, find gives npos, the smaller number counts, and `at`
            // becomes the size of the text.
            at = std::min(text.find("*/", at), text.size() - 2) + 2;
        } else if (rest.starts_with("R\"")) {
            const std::string end = ")" + std::string(rest.substr(2, rest.find('(') - 2)) + "\"";
            at = text.find(end, at) + end.size();
        } else if (rest[0] == '"' || (rest[0] == '\'' && (rest[1] == '\\' || rest[2] == '\''))) {  // not 50'000
            // A backslash is passed together with the sign after it, so an escaped quote doesn't
            // end the literal.
            for (++at; text[at] != rest[0]; ++at) at += text[at] == '\\';
            ++at;
        } else {
            Take(rest[0]);
            ++at;
        }
    }
    // Collects a statement until a brace or a semicolon ends it. At an opening brace Open reads it
    // as the head of the block, and then it starts anew.
    void Take(char sign) {
        if (sign == '{') {
            Open();
        } else if (sign == '}') {
            if (!scopes.empty()) scopes.pop_back();
        } else if (sign != ';') {
            statement += std::isspace(static_cast<unsigned char>(sign)) ? ' ' : sign;
            return;
        }
        statement.clear();
    }
    // Pushes exactly one scope on each way out, because each closing brace takes one off. A
    // namespace pushes its name; a class, a function or another block pushes an empty one, and
    // under that no class is noted.
    void Open() {
        std::string_view head = statement;
        const auto next = [&head] {  // a word, or one other sign
            head.remove_prefix(std::min(head.find_first_not_of(' '), head.size()));
            // A colon counts as part of a word so that A::B stays whole. Where no word begins, one
            // sign is returned, and at the end an empty word.
            std::size_t end = 0;
            while (end < head.size() && (IsWord(head[end]) || head[end] == ':')) ++end;
            const std::string_view word = head.substr(0, std::max<std::size_t>(end, 1));
            head.remove_prefix(std::min(word.size(), head.size()));
            return word;
        };
        std::string_view word = next();
        while (word == "template") {
            int depth = 0;
            // For <class T, class U = C<T>> the depth goes 1, 2, 1, 0, and then the declaration
            // itself begins.
            do {
                const std::string_view sign = next();
                depth += (sign == "<") - (sign == ">");
            } while (depth > 0 && !head.empty());
            word = next();
        }
        if (word == "inline") word = next();
        if (word == "namespace") {
            scopes.push_back(std::string(next()));  // none for an unnamed one, whose classes are the file's own
            return;
        }
        const bool isClass = word == "class" || word == "struct" || word == "enum" || word == "union";
        word = next();
        if (word == "class") word = next();  // of an enum
        const std::string_view after = next();
        // After the name only the end, `final` or a colon may follow. In K<int> it is "<", so a
        // specialization isn't taken for a second class K.
        const bool isNamed = isClass && (after.empty() || after == "final" || after == ":");
        if (isNamed && std::ranges::none_of(scopes, &std::string::empty)) {
            std::string name;
            for (const std::string& scope : scopes) name += scope + "::";
            classes.push_back(name + std::string(word));
        }
        scopes.emplace_back();
    }
    bool IsLineStart() const {
        const std::size_t before = at == 0 ? text.npos : text.find_last_not_of(" \t", at - 1);
        return before == text.npos || text[before] == '\n';
    }
    void SkipLine() {
        do {
            // Goes on while the line ends in a backslash, so a macro of several lines is skipped
            // whole.
            at = std::min(text.find('\n', at), text.size() - 1) + 1;
        } while (at >= 2 && at < text.size() && text[at - 2] == '\\');
    }
    static bool IsWord(char sign) { return std::isalnum(static_cast<unsigned char>(sign)) || sign == '_'; }

    // A view: the caller's text must live until the constructor has run. `classes` holds copies.
    const std::string_view text;
    std::size_t at = 0;
    std::string statement;
    Lines scopes;
};

TEST(Sources, GiveEachClassANameOfItsOwn) {
    // Three classes remain. The others are in a macro or a comment, nested, only declared, in an
    // unnamed namespace, a specialization or a parameter; the brace in a character literal must
    // not open a block.
    ASSERT_THAT(ClassFinder(R"(
        #define X class No {
        namespace A::B { template <class T, class U = C<T>> class D final : public E { class F {}; }; class G;
        namespace { class H {}; }  // class I {
        enum class J : int { a }; template <> struct K<int> {}; struct L { char m = '{'; }; void N(struct O* p) {} })")
                    .classes,
                testing::ElementsAre("A::B::D", "A::B::J", "A::B::L"));

    // Tests of two layers are never in one program.
    const auto programOf = [](const std::string& path) {
        const std::string folder = FoldersOf(path, 2);
        return path.starts_with("tests/") && folder != "tests/support" ? folder : std::string();
    };
    std::multimap<std::string, std::string> definitions;
    Lines doubled;
    for (const auto& [path, text] : ReadSources()) {
        // The loop refers to a member of the temporary finder, which keeps the finder alive until
        // the loop ends.
        for (const std::string& name : ClassFinder(text).classes) {
            const auto [begin, end] = definitions.equal_range(name);
            for (auto other = begin; other != end; ++other) {
                const std::string mine = programOf(path), theirs = programOf(other->second);
                // Classes of tests/game and tests/menu can't meet, but one of menu can meet those
                // of both.
                const bool canMeet = mine == theirs || mine.empty() || theirs.empty();
                if (canMeet && path != other->second) doubled.push_back(name + ": " + other->second + ", " + path);
            }
            definitions.emplace(name, path);
        }
    }
    EXPECT_THAT(doubled, IsEmpty());
}

}  // namespace

/*
 * Checks the parser of sheets by a round trip: the tree that ParseSheet returns is written out
 * again by Write with its grouping made visible, and compared with the text expected. The second
 * test feeds malformed sheets and looks for a telling part of the exception's message. The cases
 * are tables, so a new rule of the notation needs just a new row.
 */
#include "engine/ui/Sheet.h"

#include <gtest/gtest.h>

#include <stdexcept>

namespace Engine {

namespace {

/// A sheet as it was understood, with every bracket that it could have.
std::string Write(const SheetNode& node) {
    // The kind's number is the index here, so the enum's order and this table must change
    // together. The first three kinds have no bracket.
    constexpr const char* Brackets[] = {"", "", "", "()", "<>", "{}", "||"};
    std::string text = node.isHeading ? "#" : "";
    text += node.isPanel ? "[" : "";
    const char* bracket = Brackets[static_cast<int>(node.kind)];
    if (*bracket) text += bracket[0];
    text += node.name;
    for (const SheetNode& part : node.parts) text += (&part == &node.parts.front() ? "" : " ") + Write(part);
    if (*bracket) text += bracket[1];
    if (node.words) text += "'" + *node.words + "'";
    text += node.isNext ? "!" : "";
    if (node.length > 0) text += fmt::format(":{}", node.length);
    if (node.share > 0) text += fmt::format("*{}", node.share);
    return text + (node.isPanel ? "]" : "");
}

TEST(Sheet, IsRead) {
    const std::pair<const char*, const char*> cases[] = {
        {"icon (name / sender) date", "(icon <name sender> date)"},
        {"170x200 icon / count", "<icon count>"},
        {"@middle [time / buy left]", "[<time (buy left)>]"},
        {"search:420 sort _ / list:1 [portrait:1 / #name / buy!]:560",
         "<(search:420 sort _) (list*1 [<portrait*1 #name buy!>:560])>"},
        {"_ / _ #'Match found' _:40 / {a b} / x+#y", "<_ (_ #'Match found' _:40) {a b} |x #y|>"},
        {"#name'@key'!:400", "#name'@key'!:400"},
        {"[a:2]:300 b''", "([<a*2>:300] b'')"},
    };
    for (const auto& [text, understood] : cases) EXPECT_EQ(Write(ParseSheet(text).root), understood) << text;
    EXPECT_EQ(ParseSheet("@none").region, "none");
    // The leading "0x" is a width of 0 and the sign between two sides, not the start of a
    // hexadecimal number.
    EXPECT_EQ(ParseSheet("0x72 icon").size, (Vec2{0, 72}));
}

TEST(Sheet, SaysWhatIsWrong) {
    const std::pair<const char*, const char*> cases[] = {
        {"", "it is empty"},
        {"a / / b", "a line is empty, at \"/ b\""},
        {"(a b", "a \")\" is missing"},
        {"a b)", "nothing that begins so"},
        {"'Sound", "words don't end"},
        {"a:x", "a length or a share is missing"},
        {"170 icon", "a size is written like"},
        {"a'x'#b", "this can't follow here, at \"#b\""},
        {"{a (b)}", "a \"}\" is missing"},
        {"a +b", "a widget's name is missing, at \"+b\""},
    };
    for (const auto& [text, wrong] : cases) {
        try {
            ParseSheet(text);
            // Reached only when nothing was thrown. It notes the failure without leaving the loop,
            // so the other cases still run.
            ADD_FAILURE() << text;
        } catch (const std::invalid_argument& error) {
            EXPECT_NE(std::string(error.what()).find(wrong), std::string::npos) << text << ": " << error.what();
        }
    }
}

}  // namespace
}  // namespace Engine

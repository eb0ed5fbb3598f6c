/*
 * Lays out texts in a real scene and inspects the runs that GetRuns returns: the pieces of a line
 * that share one style, each with its area. Shown writes runs with their styles, for the tests of
 * markup and of overflow into a next text; DrawnLetters writes them letter by letter, for the
 * tests of scripts and line breaks. Each test creates an App before it makes a text, because
 * MakeText puts objects into the scene.
 */
#include "engine/ui/Text.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Utf8.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Shaping.h"

namespace Engine {

namespace {

// Each call makes a canvas of its own, so two texts in one test don't share a parent. The size is
// the box that lines are broken and aligned in.
Text& MakeText(const Vec2& size) {
    SceneObject& canvas = SceneObject::Create("canvas");
    canvas.Add<Canvas>();
    SceneObject& object = SceneObject::Create("text", &canvas);
    object.GetRect()->SetSizeDelta(size);
    return object.Add<Text>();
}

// Writes a run as its text, then a mark for each thing in its style that differs from the default,
// then a bar. For example, a bold "b" of size 20 becomes "b/b/20|".
std::string Shown(const Text& text) {
    std::string all;
    for (const TextRun& run : text.GetRuns()) {
        const TextStyle& style = run.style;
        all += run.sprite >= 0 ? fmt::format("(sprite {})", run.sprite) : run.text;
        if (style.bold) all += "/b";
        if (style.italic) all += "/i";
        if (style.underlined) all += "/u";
        // 28 is the size of a text without markup here. Relative sizes count from it: "+4" gives
        // 32 and "50%" gives 14.
        if (style.size != 28) all += fmt::format("/{}", style.size);
        if (style.color) all += fmt::format("/{}", fmt::join(style.color->ToBytes(), ","));
        for (const std::string& name : {style.link, style.font, style.material}) {
            if (!name.empty()) all += "/" + name;
        }
        all += "|";
    }
    return all;
}

}  // namespace

TEST(Text, Markup) {
    App app;
    Text& text = MakeText({5000, 100});
    const std::pair<const char*, const char*> cases[] = {
        {"a<b>b<i>c</i></b>d", "a|b/b|c/b/i|d|"},
        {"<color=#FF000080>x</color><color=red>y", "x/255,0,0,128|y/255,0,0,255|"},
        {"<size=20>s</size><size=+4>m</size><size=50%>l", "s/20|m/32|l/14|"},
        {"<sprite index=3>5<sprite index=[1]><sprite=0>", "(sprite 3)|5|(sprite 1)|(sprite 0)|"},
        {"<SIZE=26>AS</SIZE> <FONT=\"ONE TWO\" MATERIAL=\"GLOW\">N", "AS/26| |N/ONE TWO/GLOW|"},
        {"<link=\"user42\"><u>Ann</u></link>!", "Ann/u/user42|!|"},
        {"<color=a><size=20>x</color>y</size>z", "x/20|y/20|z|"},
        {"1 < 2 > 0 <unknown> </b><", "1 < 2 > 0 <unknown> <|"},
        {"<size=nan>a<size=1e9>b<sprite index=-5>", "a|b/1000|(sprite 0)/1000|"},
        {"", ""},
    };
    // One Text serves for all rows, so a style left open in one row, such as the red of the
    // second, must not reach the next.
    for (const auto& [markup, shown] : cases) {
        text.SetText(markup);
        EXPECT_EQ(Shown(text), shown) << markup;
        EXPECT_EQ(text.GetText(), markup);
    }
    // Plain must make a name harmless whatever tags it holds, even an unfinished one. The runs are
    // joined because only the letters matter, not how they are divided.
    for (const std::string name : {"<b>Bob</b>", "</noparse><color=red>x", "<", "a<size=900>"}) {
        text.SetText("<i>" + Text::Plain(name) + "</i>");
        std::string joined;
        for (const TextRun& run : text.GetRuns()) joined += run.text;
        EXPECT_EQ(joined, name);
    }
}

TEST(Text, BreaksAlignsAndMeasures) {
    App app;
    Text& text = MakeText({160, 300});
    text.SetText("mmmm mmmm");  // two words of about 95 units
    const float width = text.GetPreferredWidth(), height = text.GetPreferredHeight();
    // Eight letters of 0.8306 and one blank of 0.249, in parts of the size 28, come to about 193
    // units. That is more than the 160 of the box, so the text takes two lines.
    EXPECT_NEAR(width, 28 * (8 * 0.8306f + 0.249f), 0.5f);
    ASSERT_EQ(text.GetRuns().size(), 2u);
    const Rect first = text.GetRuns()[0].area, second = text.GetRuns()[1].area;
    // Areas are measured from the middle of the box: 300 units of height reach from -150 to 150.
    EXPECT_FLOAT_EQ(first.Max().y, 150);
    EXPECT_FLOAT_EQ(second.Max().y, first.y);
    EXPECT_FLOAT_EQ(first.height * 2, height);

    text.SetAlignment(Alignment::LowerRight);
    EXPECT_FLOAT_EQ(text.GetRuns()[1].area.y, -150);
    // A blank at the line's end hangs over its edge.
    EXPECT_NEAR(text.GetRuns()[1].area.Max().x, 80, 0.01f);
    text.SetWraps(false);
    EXPECT_EQ(text.GetRuns().size(), 1u);

    text.SetWraps(true);
    text.SetSmallestSize(5);
    // Half the height has room for one line of size 28, so the two words fit only when the text
    // shrinks.
    text.GetObject().GetRect()->SetSizeDelta({160, height / 2});
    EXPECT_FALSE(text.IsOverflowing());
    EXPECT_LT(text.GetRuns()[0].style.size, 28);
}

TEST(Text, BreaksNoWordThatNearlyFits) {
    App app;
    Text& text = MakeText({160, 100});
    text.SetText("a mmmmmmm");  // about 163 units
    // Forbids the usual shrinking, so what happens to the long word is due to the rule for words
    // that nearly fit.
    text.SetSmallestSize(28);
    ASSERT_EQ(text.GetRuns().size(), 2u);
    EXPECT_EQ(text.GetRuns()[1].text, "mmmmmmm");
    EXPECT_NEAR(text.GetRuns()[1].area.width, 160, 0.5f);  // a little smaller
    text.GetObject().GetRect()->SetWidth(136);
    EXPECT_EQ(text.GetRuns()[1].text, "mmmmmmm");
    EXPECT_GT(text.GetRuns()[1].area.width, 140);  // over its margins
    // Thirty letters take about 698 units, more than five times the width of 136. Such a word
    // can't be kept whole and is broken.
    text.SetText(std::string(30, 'm'));
    EXPECT_GT(text.GetRuns().size(), 4u);
}

/// A text's lines as they are read, with a bar between what is drawn as one letter.
std::string DrawnLetters(const Text& text) {
    std::string all;
    for (const TextRun& run : text.GetRuns()) {
        // The loop has no step of its own: NextCharacter takes what it has read off the front of
        // rest, and that is what ends it.
        for (std::string_view rest = run.text; !rest.empty();) {
            const char32_t letter = NextCharacter(rest);
            // Values from FirstGroup on aren't characters but stand for several that are drawn as
            // one. GetGroup gives their text back.
            if (letter >= FirstGroup) {
                all += GetGroup(letter).text;
            } else {
                AppendCharacter(all, letter);
            }
            all += rest.empty() ? "/" : "|";
        }
    }
    return all;
}

TEST(Text, LettersThatBelongTogetherAreOne) {
    App app;
    Text& text = MakeText({2000, 100});
    const std::pair<std::string, const char*> cases[] = {
        {"กี่ปั้น", "กี่|ปั้|น/"},
        {"क्षमा", "क्ष|मा/"},
        {"မြန်မာ", "မြန်|မာ/"},
        {"你好，한국", "你|好|，|한|국/"},
        {"a👍🏽👨‍👩‍👧🇮🇩❤️", "a|👍🏽|👨‍👩‍👧|🇮🇩|❤️/"},
        {"(نعم) 12", "1|2| |(|نعم|)/"},  // from right to left, but for the number
        {Text::Plain("نعم!") + " : ok!", "!|نعم| |:| |o|k|!/"},
        {"a\u202Eb\u2066c", "a|b|c/"},  // says that it runs from right to left
        {"e\u0301…", "e|\u0301|…/"},
    };
    // The expected letters stand in the order in which they are drawn, from left to right. This is
    // why the number, written last, comes first in the row with the brackets, with its own digits
    // in their usual order.
    for (const auto& [written, drawn] : cases) {
        text.SetText(written);
        EXPECT_EQ(DrawnLetters(text), drawn);
    }
}

TEST(Text, BreaksLinesWithoutBlanks) {
    App app;
    Text& text = MakeText({2000, 300});
    const std::tuple<const char*, float, const char*> cases[] = {
        {"我们一，去玩", 0.5f, "我|们/一|，|去/玩/"},         // no comma begins a line
        {"ไปมาไปมาไปมา", 0.42f, "ไ|ป|ม|า/ไ|ป|ม|า/ไ|ป|ม|า/"},  // a vowel and its consonant stay together
        {"မာမာမာမာမာ", 0.65f, "မာ|မာ|မာ/မာ|မာ/"},
    };
    for (const auto& [written, part, drawn] : cases) {
        text.SetText(written);
        // The width is a part of what the text would like to have, so the breaks don't hang on the
        // font's exact measures. With 0.42, about five of the twelve Thai letters would fit, yet
        // the line ends after four, since the fifth is a vowel that goes with the sixth.
        text.GetObject().GetRect()->SetWidth(text.GetPreferredWidth() * part);
        EXPECT_EQ(DrawnLetters(text), drawn);
    }
}

TEST(Text, TakesWhateverPlayersWrite) {
    App app;
    Text& text = MakeText({400, 300});
    text.SetText("สวัสดี");
    const std::string greeting = DrawnLetters(text);
    std::string marks = "ก", joined, many;
    // Thousands of marks on a single consonant, and thousands of letters that join their
    // neighbors, make groups far longer than any real word has.
    for (int i = 0; i < 5000; ++i) marks += "\u0E49", joined += "ب";
    for (char32_t letter = 0x4E00; letter < 0x4E00 + 25'000; ++letter) AppendCharacter(many, letter);
    Text& other = MakeText({400, 300});
    // The odd bytes are surrogates written as UTF-8, values beyond the last code point, and 5000
    // beginnings of sequences that never go on. The text must come out with a finite, sensible
    // width instead of failing.
    for (const std::string& odd :
         {marks, joined, many, std::string("\xED\xA0\xBD\xED\xB8\x80 \xF4\x90\x80\x80 \xF7\xBF\xBF\xBF"),
          std::string("\u200D\n\uFE0F<sprite=0>\uFE0F\u200D"), std::string(5000, '\xE0')}) {
        other.SetText(odd);
        EXPECT_LT(other.GetPreferredWidth(), 1e6f);
        other.GetRuns();
    }
    // The first text is read again after 25,000 different letters went through the other one, and
    // must still give the same groups.
    EXPECT_EQ(DrawnLetters(text), greeting) << "though its letters were forgotten";
}

TEST(Text, GoesOnInTheNextOne) {
    App app;
    Text& first = MakeText({1000, 70});  // two lines
    Text& second = MakeText({1000, 70});
    first.SetText("a\nb\nc\nd\ne");
    EXPECT_TRUE(first.IsOverflowing());
    // Five lines meet a box for two, so "c", "d" and "e" go on in the second text. With twice the
    // height four lines fit, and only "e" is left over.
    first.SetNextText(&second);
    EXPECT_EQ(Shown(second), "c|d|e|");  // the last one lets it show
    EXPECT_TRUE(second.IsOverflowing());
    first.GetObject().GetRect()->SetHeight(140);
    EXPECT_EQ(Shown(second), "e|");
    EXPECT_FALSE(second.IsOverflowing());
}

TEST(Text, TellsTheLinkUnderAPoint) {
    App app;
    Text& text = MakeText({400, 100});
    text.SetText("Hello <link=user42>Ann</link>");
    const Rect name = text.GetRuns()[1].area;
    const RectTransform& rect = *text.GetObject().GetRect();
    EXPECT_EQ(text.GetLinkAt(RectToScreen(rect, name.Center())), "user42");
    // Five units to the left of the name lies the blank after "Hello", which belongs to no link,
    // so the answer is empty.
    EXPECT_EQ(text.GetLinkAt(RectToScreen(rect, name.Min() - Vec2{5, 0})), "");
}

}  // namespace Engine

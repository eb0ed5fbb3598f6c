// Letters that the game's own fonts lack, or that change beside each other: Thai, Chinese, Hindi, Arabic, emoji. They are
// looked for in the system's fonts.
//
//     ShapeLetters(text);                                       // once, when its markup was read
//     if (letter >= FirstGroup) GetGroup(letter).advance ...    // measured and drawn as a whole
//
// What belongs together (a consonant with its marks, the joined part of a word, a family of emoji) becomes one letter
// beyond Unicode's range. What the game's own fonts have in Latin, Greek and Cyrillic stays as it is, and so do signs.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/ui/Markup.h"

namespace Engine {

constexpr char32_t FirstGroup = 0x110000;

struct LetterGroup {
    std::string text;
    /// The file with its font. One with colours has pictures of one size.
    std::string path;
    bool hasColors = false, isRightToLeft = false;
    /// As ISO 15924 names it: "Thai".
    std::string script;
    // Parts of the font's size: to the next letter; how far it reaches to the left of the pen, and above the base line.
    float advance = 0, left = 0, top = 0;
};

void ShapeLetters(StyledText& text);
/// Groups are forgotten when there are very many: then a text that has some is to be shaped anew.
bool HasForgottenGroups(const StyledText& text);
const LetterGroup& GetGroup(char32_t letter);

/// A line's letters from left to right.
std::vector<Letter> OrderForEyes(std::span<const Letter> line);

/// Where a text can be parted without parting what a player sees as one letter: places in bytes, from 0 to its end.
std::vector<std::size_t> FindSeams(std::string_view text);

}  // namespace Engine

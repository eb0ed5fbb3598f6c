// The markup of texts:
//
//     <b> <i> <u>   <color=#RRGGBB> <color=red>   <size=20> <size=+4> <size=120%>   <link=id>
//     <font="Name" material="Name">   <sprite index=2> <sprite index=[2]> <sprite=2>   <noparse>
//
// in any letter case, each closed by </name> except sprites. What isn't one of these is text.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"

namespace Engine {

struct TextStyle {
    float size = 0;
    /// None for the text's own colour.
    std::optional<Color> color;
    bool bold = false, italic = false, underlined = false;
    std::string link, font, material;
};

struct Letter {
    char32_t character = 0;
    int sprite = -1;  // when it is a sprite in place of a character
    std::uint32_t style = 0;
    /// A line may end behind it, though it is no blank.
    bool endsWord = false;
    /// Odd where letters run from right to left, higher for what stands within the text around it.
    std::uint8_t level = 0;
};

struct StyledText {
    std::vector<Letter> letters;
    std::vector<TextStyle> styles;
    /// The first group of letters that there was when it was shaped (see Shaping.h); 0 when it has none.
    char32_t firstGroup = 0;
};

StyledText ParseMarkup(std::string_view text, const TextStyle& style);

/// Text from outside (a player's name, a chat line), so that it is shown as it stands.
std::string WithoutMarkup(std::string_view text);

}  // namespace Engine

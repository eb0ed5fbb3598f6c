// The icons: white, by a round pen, from paths on a sheet of 24 by 24.
#include "engine/assets/PaintPicture.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Look.h"
#include "engine/ui/PenPath.h"

namespace Engine {

namespace {

// Length of an icon's edge in pixels. The scale in Draw and the area of the sprite both follow
// from it.
constexpr int Side = 96;
// The pen's width in units of the sheet, not in pixels.
constexpr float Pen = 2.5f;

// One drawing and the names it stands for. Rows stay constant but for the sprite, which FindIcon
// fills in.
struct IconRow {
    /// Words of names; the first row that has a word of a name is its icon.
    std::string_view words;
    // What IconSpeaksAlone answers for the names of this row; it has no part in the drawing.
    bool speaksAlone;
    std::string_view path;  // see PenPath.h
    // None until the icon is first asked for, then shared by all names that lead to this row. It
    // is mutable because the table itself is constant.
    mutable SpriteRef sprite = nullptr;
};

// Two rows share this path. They can't be one: "report" has to stand above "player", while a name
// like "PlayerGuild" still gets the player's icon.
constexpr std::string_view Flag = "5 21,5 3.5;5 4,19 4,15.5 8.5,19 13,5 13";

// The order matters, since FindRow stops at the first row that fits. A longer word must stand
// above a shorter one that it begins with: "MicDisabled" has both "micdisabled" and "mic",
// "StarEmpty" both "starempty" and "star", and "Battery25" both "battery25" and "battery". A new
// row can therefore take names away from those below it. Words are in lower case, with a single
// space between them.
const IconRow IconRows[] = {
    {"back", true, "14 5,7 12,14 19;7 12,20 12"},
    {"previous prev before", true, "15 4,7 12,15 20"},
    {"next after", true, "9 4,17 12,9 20"},
    {"down", true, "5 9,12 16,19 9"},
    {"close exit", true, "5 5,19 19;19 5,5 19"},
    {"add plus", true, "12 4,12 20;4 12,20 12"},
    {"substract subtract minus remove", true, "4 12,20 12"},
    {"swap", true, "7 3.5,3 7.5,7 11.5;3.5 7.5,19 7.5;17 12.5,21 16.5,17 20.5;20.5 16.5,5 16.5"},
    {"info", true, "o 12 12 9.5;12 11,12 17;12 7,12 7.1"},
    {"help guide", true, "o 12 12 9.5;9 9.5,10 7.5,12 6.8,14.2 7.6,14.8 9.5,13.8 11.3,12 12.5,12 14;12 17.4,12 17.5"},
    {"settings setting", true, "o 12 12 6.2;o 12 12 2.4;* 12 12 7 10 8"},
    {"search", true, "o 10.5 10.5 6.5;15.5 15.5,21 21"},
    {"edit rename", true, "4 20,5 15,16 4,20 8,9 19,4 20;13.5 6.5,17.5 10.5"},
    {"copy", true, "8 8,20 8,20 21,8 21,8 8;4 16,4 3,16 3"},
    {"share", true, "o 6 12 2.5;o 18 5 2.5;o 18 19 2.5;8.5 10.7,15.5 6.4;8.5 13.3,15.5 17.6"},
    {"refresh reload", true,
     "19.5 9,17 5.8,12.5 4.2,8 5.2,5 8.4,4.2 12.5,5.8 16.9,9.6 19.5,14 19.5,17.8 17.2,19.4 14;20 3.5,19.7 9.2,14 8.8"},
    {"chat", false, "4 5,20 5,20 16,11 16,6 20.5,6 16,4 16,4 5;8 10.5,8 10.6;12 10.5,12 10.6;16 10.5,16 10.6"},
    {"read", false, "3 9,12 3,21 9,21 20,3 20,3 9;3.5 9.5,12 15.5,20.5 9.5"},
    {"mail inbox", false, "3 5.5,21 5.5,21 18.5,3 18.5,3 5.5;3.5 6.5,12 13,20.5 6.5"},
    {"friend friends social", false,
     "o 9 8 3.8;2.5 20,3.5 15.8,6.5 14,11.5 14,14.5 15.8,15.5 20;15.5 4.6,17.6 6,17.8 9,16 11.2;17.5 14.3,20.3 16,21.5 "
     "20"},
    {"report", false, Flag},  // before the player who is reported
    {"profile player", false, "o 12 8 4.2;4 20.5,5.2 16.4,8.4 14.6,15.6 14.6,18.8 16.4,20 20.5"},
    {"shop store", false, "2.5 4,5.5 4,8 15.5,18.5 15.5,21 7,6.3 7;o 9.5 19.6 1.1;o 17 19.6 1.1"},
    {"trophy rank ranked ranking leaderboard achievement", false,
     "7 3.5,17 3.5,17 10,15.2 13.2,12 14.5,8.8 13.2,7 10,7 3.5;7 5.5,3.5 5.5,4.2 9.3,7.2 10.8;17 5.5,20.5 5.5,19.8 "
     "9.3,16.8 10.8;12 14.5,12 19;8 20,16 20"},
    {"home", false, "3 12,12 4,21 12;6 10,6 20,18 20,18 10;12 20,12 15"},
    {"play start battle", false, "f7 4,20 12,7 20,7 4"},
    {"attack fight sword preparation", false,
     "20.5 3.5,9 15;20.5 3.5,20 8,10.5 17;20.5 3.5,16 4,7 13.5;5.5 11.5,12.5 18.5;8.5 15.5,4 20"},
    {"defense", false, "12 2.5,20 5.5,19 14,12 21.5,5 14,4 5.5,12 2.5;12 7,12 16.5"},
    {"recall teleport", false, "12 3,12 14;7.5 9.5,12 14,16.5 9.5;4 14,4.5 18,8 20.5,16 20.5,19.5 18,20 14"},
    {"lock", false,
     "5.5 11,18.5 11,18.5 20.5,5.5 20.5,5.5 11;8 10.5,8 7,9.3 4.4,12 3.5,14.7 4.4,16 7,16 10.5;12 15,12 16.5"},
    {"check accept ready", false, "4 12.5,9.5 18,20 6.5"},
    {"starempty", false, "12 2.8,14.8 9,21.4 9.6,16.4 14,17.9 20.6,12 17.1,6.1 20.6,7.6 14,2.6 9.6,9.2 9,12 2.8"},
    {"star favorite favourite", false,
     "f12 2.8,14.8 9,21.4 9.6,16.4 14,17.9 20.6,12 17.1,6.1 20.6,7.6 14,2.6 9.6,9.2 9,12 2.8"},
    {"clock time timer applied", false, "o 12 12 9.5;12 6.5,12 12,16 14.2"},
    {"hero heroes ksatriya", false, "4 3.5,12 5.5,20 3.5,20 12,17.5 17,12 21,6.5 17,4 12,4 3.5;9 11,10 11;14 11,15 11"},
    {"bag inventory items", false, "5 8,19 8,20.5 20.5,3.5 20.5,5 8;8.5 11,8.5 6,10 3.8,14 3.8,15.5 6,15.5 11"},
    {"gift reward event", false,
     "4 11,20 11,20 20.5,4 20.5,4 11;2.8 7.5,21.2 7.5,21.2 11,2.8 11,2.8 7.5;12 7.5,12 20.5;12 7,8 3,6.5 5.5,12 7,17.5 "
     "5.5,16 3,12 7"},
    {"mission quest task", false,
     "5 3.5,19 3.5,19 20.5,5 20.5,5 3.5;8 9,9.3 10.3,11.5 7.8;14 9,16 9;8 15,9.3 16.3,11.5 13.8;14 15,16 15"},
    {"like", false, "12 20.5,4 12.4,3 8.6,4.6 5.2,8 4,12 7,16 4,19.4 5.2,21 8.6,20 12.4,12 20.5"},
    {"guild clan", false, Flag},
    {"news", false, "3.5 9,8 9,17 4,17 19,8 14,3.5 14,3.5 9;8 14,9.5 20,12 20,11 15.5;20 9,20 14"},
    {"map", false, "3 6,9 3.5,15 6,21 3.5,21 18,15 20.5,9 18,3 20.5,3 6;9 3.5,9 18;15 6,15 20.5"},
    {"mute voicedisabled", false, "3.5 9,8 9,13 4.5,13 19.5,8 15,3.5 15,3.5 9;16.5 9.2,21.5 14.8;21.5 9.2,16.5 14.8"},
    {"enlarge", true, "14 4,20 4,20 10;20 4,13.5 10.5;10 20,4 20,4 14;4 20,10.5 13.5"},
    {"reduce", true, "13.5 5,13.5 10.5,19 10.5;13.5 10.5,20.5 3.5;10.5 19,10.5 13.5,5 13.5;10.5 13.5,3.5 20.5"},
    {"sound volume voice unmute", false,
     "3.5 9,8 9,13 4.5,13 19.5,8 15,3.5 15,3.5 9;16 8.5,17.5 12,16 15.5;18.8 5.5,21 12,18.8 18.5"},
    {"micdisabled micnotactive", false,
     "9 5.5,10 3.5,12 2.8,14 3.5,15 5.5,15 11,14 13,12 13.7,10 13,9 11,9 5.5;5.5 11,6.6 15,9.2 17,12 17.5,14.8 17,17.4 "
     "15,18.5 11;12 17.5,12 21;4 3,20 21"},
    {"mic", false,
     "9 5.5,10 3.5,12 2.8,14 3.5,15 5.5,15 11,14 13,12 13.7,10 13,9 11,9 5.5;5.5 11,6.6 15,9.2 17,12 17.5,14.8 17,17.4 "
     "15,18.5 11;12 17.5,12 21"},
    {"battery25", true,
     "2.5 7,19.5 7,19.5 17,2.5 17,2.5 7;22.2 10.8,22.2 13.2;f6 10.5,6.6 10.5,6.6 13.5,6 13.5,6 10.5"},
    {"battery50", true,
     "2.5 7,19.5 7,19.5 17,2.5 17,2.5 7;22.2 10.8,22.2 13.2;f6 10.5,9.8 10.5,9.8 13.5,6 13.5,6 10.5"},
    {"battery75", true,
     "2.5 7,19.5 7,19.5 17,2.5 17,2.5 7;22.2 10.8,22.2 13.2;f6 10.5,12.9 10.5,12.9 13.5,6 13.5,6 10.5"},
    {"battery100", true, "2.5 7,19.5 7,19.5 17,2.5 17,2.5 7;22.2 10.8,22.2 13.2;f6 10.5,16 10.5,16 13.5,6 13.5,6 10.5"},
    {"chargeicon", true, "f14 2.5,5.5 13.5,11 13.5,10 21.5,18.5 10.5,13 10.5,14 2.5"},
    {"data0", true, ""},
    {"data1", true, "4 20,4 17.5"},
    {"data2", true, "4 20,4 17.5;9.3 20,9.3 13.5"},
    {"data3", true, "4 20,4 17.5;9.3 20,9.3 13.5;14.6 20,14.6 9.5"},
    {"data4", true, "4 20,4 17.5;9.3 20,9.3 13.5;14.6 20,14.6 9.5;20 20,20 5"},
    {"wifi0", true, ""},
    {"wifi1", true, "12 19,12 19.1"},
    {"wifi2", true, "12 19,12 19.1;8.5 16,10.1 14.9,12 14.5,13.9 14.9,15.5 16"},
    {"wifi3", true,
     "12 19,12 19.1;8.5 16,10.1 14.9,12 14.5,13.9 14.9,15.5 16;5.3 12.8,8.4 10.7,12 10,15.6 10.7,18.7 12.8"},
    {"wifi4", true,
     "12 19,12 19.1;8.5 16,10.1 14.9,12 14.5,13.9 14.9,15.5 16;5.3 12.8,8.4 10.7,12 10,15.6 10.7,18.7 12.8;2.1 9.6,6.6 "
     "6.6,12 5.5,17.4 6.6,21.9 9.6"},
    {"greenvote", true, "4 12.5,9.5 18,20 6.5"},
    {"redvote", true, "5 5,19 19;19 5,5 19"},
    {"golputvote", true, "o 12 12 4"},
    {"rune yantra", false, "12 2.5,20 12,12 21.5,4 12,12 2.5;12 7.5,15.8 12,12 16.5,8.2 12,12 7.5"},
    {"watch", false, "2.5 12,6.5 7.2,12 5.5,17.5 7.2,21.5 12,17.5 16.8,12 18.5,6.5 16.8,2.5 12;o 12 12 2.8"},
    {"book bibliotheca", false,
     "12 6,8.5 4.2,3 4,3 18.5,8.5 18.7,12 20.5,15.5 18.7,21 18.5,21 4,15.5 4.2,12 6,12 20.5"},
    {"battery", false, "3 7.5,18.5 7.5,18.5 16.5,3 16.5,3 7.5;21.3 10.5,21.3 13.5;f6 10.5,15.5 10.5,15.5 13.5,6 13.5"},
    {"signal", false, "4 20,4 16.5;9.3 20,9.3 12.5;14.7 20,14.7 8.5;20 20,20 4"},
    {"turret", true,
     "5 9,5 4,8.5 4,8.5 6.5,10.5 6.5,10.5 4,13.5 4,13.5 6.5,15.5 6.5,15.5 4,19 4,19 9,5 9;7 9,7 20.5;17 9,17 20.5;4 "
     "20.5,20 20.5;10 20.5,10 16.5,12 14.5,14 16.5,14 20.5"},
    {"soldier", true, "d 12 6.5 3;8 11.8,16 11.8;f10.5 11.8,13.5 11.8,16.5 20,7.5 20,10.5 11.8;5.5 20.5,18.5 20.5"},
    {"loading", false, "12 2.8,16.5 3.9,19.8 7,21.2 11.5,20.2 16,17 19.6,12.5 21.2,8 20.3"},
};

// ---- Words ----

bool IsLower(char c) { return c >= 'a' && c <= 'z'; }

// Whether the word stands in the name as a part of its own, for names written like "CloseButton".
// Each place in the name is tried in turn: the part must begin there, must not go on after the
// word, and must have the same letters. A word longer than the name is never found.
bool HasWord(std::string_view name, std::string_view word) {
    for (std::size_t at = 0; at + word.size() <= name.size(); ++at) {
        // A part begins at the start of the name or with a capital. So "back" is found in
        // "IconBack", but not in "icon_back", where the b is neither.
        if (at > 0 && LowerCase(name[at]) == name[at]) continue;
        const std::size_t end = at + word.size();
        // A small letter after the word means that the part goes on: "Backpack" doesn't have
        // "back". A digit or a capital ends it, so "Wifi10" does have "wifi1".
        if (end < name.size() && IsLower(name[end])) continue;
        // Only the name's letter is lowered, so a word with a capital in the table would never
        // fit. Capitals inside the name don't hinder: "micdisabled" fits "MicDisabled".
        const auto same = [](char a, char b) { return LowerCase(a) == b; };
        if (std::equal(word.begin(), word.end(), name.begin() + static_cast<std::ptrdiff_t>(at),
                       [&](char b, char a) { return same(a, b); })) {
            return true;
        }
    }
    return false;
}

// Goes by the order of the rows, not by that of the parts in the name: "ShopClose" gets the icon
// of "close", whose row stands above that of "shop". Returns null when no row fits.
const IconRow* FindRow(std::string_view name) {
    for (const IconRow& row : IconRows) {
        for (std::string_view rest = row.words; !rest.empty();) {
            // At the last word there is no space to find, and substr then takes all that is left.
            const std::string_view word = rest.substr(0, rest.find(' '));
            if (HasWord(name, word)) return &row;
            // Drops the word and the space after it. The last word has no such space, so the
            // length is capped: remove_prefix must not go past the end.
            rest.remove_prefix(std::min(word.size() + 1, rest.size()));
        }
    }
    return nullptr;
}

// Paints the row's path into a new picture and makes a sprite of the whole of it. Nothing is kept
// here: each call paints again, and FindIcon is what remembers the result.
SpriteRef Draw(const IconRow& row) {
    const PenPath path(row.path);
    // The first word names both the picture and the sprite, whichever name was asked for:
    // "previous" for the whole row "previous prev before".
    const std::string name(row.words.substr(0, row.words.find(' ')));
    // Pixels to one unit of the sheet: 96 / 24 = 4.
    constexpr float Unit = Side / PenPath::Sheet;
    auto picture = std::make_shared<Picture>(PaintPicture(Side, Side, [&path](Vec2 pixel) {
        // How many pixels this one lies inside the edge of the line, negative when outside. The
        // distance is taken in units of the sheet and then scaled: 1 unit from the path gives
        // (1.25 - 1) * 4 = 1 pixel.
        const float depth = (Pen / 2 - path.DistanceTo(pixel / Unit)) * Unit;
        // The edge is smoothed over the width of one pixel: alpha is 0.5 on the edge itself, 1 at
        // half a pixel inside and 0 at half a pixel outside. Further away the value leaves the
        // range from 0 to 1; it isn't clamped here.
        return Color{1, 1, 1, depth + 0.5f};
    }));
    picture->name = name;
    return std::make_shared<Sprite>(Sprite{name, picture, {0, 0, Side, Side}});
}

}  // namespace

// Draws an icon at the first request and hands out the same sprite from then on, so "PrevButton"
// and "BeforeButton" share one. A name that fits no row gives none, which callers have to expect.
SpriteRef FindIcon(std::string_view name) {
    const IconRow* row = FindRow(name);
    if (row && !row->sprite) row->sprite = Draw(*row);
    return row ? row->sprite : nullptr;
}

// Looks up the row without drawing its icon. A name that fits no row gives false too, so the
// answer doesn't tell whether there is an icon.
bool IconSpeaksAlone(std::string_view name) {
    const IconRow* row = FindRow(name);
    return row && row->speaksAlone;
}

}  // namespace Engine

// The pictures that tutorials explain the game with: portraits and signs on a coloured ground, a line for each.
#include <algorithm>

#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Portrait.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Color;
using Engine::Palette::FromHex;

// Builds each lesson's picture from a short list of things on a ground of one colour. Hero, Sign
// and Rune turn a few numbers into a Thing, Paint lays the things on the ground in the order of
// the list, and PackLessonPictures files the results by name. Positions are pixels in a picture of
// 760 by 300, so a change of size means going through the numbers in the lists too.
constexpr Color Own = FromHex(0x2E4A8E), Other = FromHex(0x8E2E3A), Night = FromHex(0x2C2760), Gold = FromHex(0xB07A2E);
constexpr Color Red = FromHex(0xC8404A), Green = FromHex(0x3C9E62), Blue = FromHex(0x3A72C8),
                Yellow = FromHex(0xC89A1E);

/// Either a hero of that number, or a sign; so far from the left and the upper edge.
struct Thing {
    int x, y;
    // Decides which of the two it is: Paint draws a portrait whenever this is null, and then the
    // colour goes unused.
    const char* sign = nullptr;
    Color color = {};
    int hero = 0;
};

// SignSide isn't passed to DrawEmblem. It serves to centre signs, so it has to agree with the size
// in which emblems are drawn.
constexpr int Width = 760, Height = 300, SignSide = 128, HeroSide = 190;

// By default a portrait stands on the lower edge, at 300 - 190 = 110, while a sign is centred at
// (300 - 128) / 2 = 86.
constexpr Thing Hero(int number, int x, int y = Height - HeroSide) { return {x, y, nullptr, {}, number}; }
constexpr Thing Sign(const char* sign, const Color& color, int x, int y = (Height - SignSide) / 2) {
    return {x, y, sign, color};
}
constexpr Thing Rune(const Color& color, int x, int y = (Height - SignSide) / 2) { return Sign("gem", color, x, y); }

Engine::Picture Paint(const Color& ground, std::initializer_list<Thing> things) {
    Engine::Picture picture = Draw({{Shape::Box, ground}}, Width, Height);
    // Later things cover earlier ones, so the order in a list matters where they overlap.
    for (const Thing& thing : things) {
        if (thing.sign) {
            Place(picture, DrawEmblem({thing.sign, thing.color}), thing.x, thing.y);
        } else {
            Place(picture, DrawHero(thing.hero, HeroSide, HeroSide), thing.x, thing.y);
        }
    }
    return picture;
}

void PackLessonPictures(Packer& out) {
    const auto add = [&out](const char* name, const Color& ground, std::initializer_list<Thing> things) {
        out.AddPicture("asset/ui/tutorial", name, Paint(ground, things));
    };
    // Portraits 130 apart overlap by 60 pixels, and the last one ends at 570 + 190 = 760, the
    // right edge. The sword at 316 is in the middle, as (760 - 128) / 2 is 316.
    add("basic.teams", Night, {Hero(1, 0), Hero(4, 130), Hero(3, 440), Hero(8, 570), Sign("sword", Gold, 316, 60)});
    add("basic.move", Own,
        {Sign("speed", Blue, 90), Hero(3, 285), Sign("sword", Red, 470, 30), Sign("bolt", Gold, 580, 130)});
    add("basic.towers", Night,
        {Sign("shield", Own, 60), Sign("paw", Own, 220), Hero(6, 330), Sign("hammer", Gold, 470, 30),
         Sign("gate", Other, 600)});
    add("basic.items", Gold,
        {Sign("gem", Yellow, 60), Sign("sword", Red, 230), Sign("armor", Blue, 400), Sign("boot", Green, 570)});
    add("basic.win", Other, {Sign("gate", Red, 90), Hero(1, 285), Sign("crown", Gold, 540)});
    add("rune.what", Night, {Rune(Red, 60), Rune(Blue, 230), Rune(Green, 400), Rune(Yellow, 570)});
    add("rune.red", Red, {Rune(Red, 130), Sign("sword", Red, 316), Sign("flame", Red, 500)});
    add("rune.blue", Blue, {Rune(Blue, 130), Sign("shield", Blue, 316), Sign("drop", Blue, 500)});
    add("rune.green", Green, {Rune(Green, 130), Sign("heart", Green, 316), Sign("feather", Green, 500)});
    add("rune.yellow", Yellow, {Rune(Yellow, 130), Sign("bolt", Yellow, 316), Sign("star", Yellow, 500)});
    // Two rows of runes, at 20 and 150, leave 2 pixels between them. The lower one is shifted by
    // 75, half the distance between two runes.
    add("rune.page", Night,
        {Hero(3, 80), Rune(Red, 330, 20), Rune(Blue, 480, 20), Rune(Green, 405, 150), Rune(Yellow, 555, 150)});
    add("rune.forge", Gold, {Rune(Blue, 60), Rune(Blue, 200), Sign("hammer", Gold, 370), Sign("gem", Blue, 560)});
    add("rune.level", Night, {Rune(Green, 130), Sign("hammer", Gold, 316), Sign("star", Yellow, 500)});
    // The green rune comes after the whirl and covers its lower left corner.
    add("rune.merge", Night, {Rune(Red, 90), Sign("whirl", Gold, 316), Rune(Green, 230, 140), Rune(Blue, 540)});
}
CONTENT(PackLessonPictures);

}  // namespace
}  // namespace Content

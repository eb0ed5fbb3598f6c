// Pictures of the library: its shelves, and what stands in its books.
#include <random>

#include "content/Packer.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PenPath.h"

namespace Content {

namespace {

using Engine::Color, Engine::Lerp, Engine::Picture, Engine::Vec2;
using Engine::Palette::FromHex;

/// Calls `paint` with each pixel's place and its present colour.
template <class Paint>
void Repaint(Picture& picture, int left, int top, int right, int bottom, Paint&& paint) {
    // Clips the rectangle to the picture, so callers may let it hang over an edge. Right and
    // bottom are exclusive, and an empty or reversed rectangle paints nothing.
    for (int y = std::max(top, 0); y < std::min(bottom, picture.height); ++y) {
        for (int x = std::max(left, 0); x < std::min(right, picture.width); ++x) {
            std::uint8_t* const pixel =
                &picture.pixels[(std::size_t(y) * std::size_t(picture.width) + std::size_t(x)) * 4];
            // The new colour replaces the old one at once, without blending. A painter that wants
            // to keep something of what was there has to mix it in from the colour it is given.
            const auto bytes = paint(x, y, Color::FromBytes(pixel[0], pixel[1], pixel[2], pixel[3])).ToBytes();
            std::ranges::copy(bytes, pixel);
        }
    }
}

// Light above 1 brightens, and the cap keeps a channel from passing 1. Alpha stays as it is.
Color Shade(const Color& color, float light) {
    return {std::min(color.r * light, 1.0f), std::min(color.g * light, 1.0f), std::min(color.b * light, 1.0f), color.a};
}

// ---- The shelves ----

/// Round, with two golden bands.
void PaintSpine(Picture& picture, int left, int top, int right, int bottom, const Color& leather) {
    const int height = bottom - top;
    Repaint(picture, left, top, right, bottom, [&](int x, int y, const Color&) {
        // Runs from nearly -1 at the left edge to nearly 1 at the right. Squared below, it gives a
        // light of 1.15 in the middle and about 0.4 at the edges, which makes the spine look
        // round.
        const float side = 2 * (float(x - left) + 0.5f) / float(right - left) - 1;
        const int fromEnd = std::min(y - top, bottom - 1 - y);
        // Counts from whichever end is nearer, so one test draws both bands. A spine 120 high gets
        // them on rows 19, 20 and 21 from each end.
        const bool isBand = std::abs(fromEnd - height / 6) < 2;
        return Shade(isBand ? FromHex(0xE0B565) : leather, 1.15f - 0.75f * side * side);
    });
}

Picture DrawShelves() {
    constexpr int Width = 640, Height = 680, Shelves = 4, Board = 14, Frame = 22;
    constexpr Color Wood = FromHex(0x6E4327), Back = FromHex(0x24140F);
    constexpr Color Leathers[] = {FromHex(0x8C3B2E), FromHex(0x2F5D62), FromHex(0x6A4C93), FromHex(0x3E6B3A),
                                  FromHex(0xA9713A), FromHex(0x34507C), FromHex(0x7A2F4C)};
    Picture picture{"", Width, Height, std::vector<std::uint8_t>(std::size_t(Width) * Height * 4, 255)};
    Repaint(picture, 0, 0, Width, Height, [&](int, int, const Color&) { return Wood; });
    // The draws come from one sequence, so an added, dropped or moved call to pick changes every
    // book after it.
    std::minstd_rand chance(7);  // the same shelves each time
    const auto pick = [&chance](int lowest, int highest) {
        return lowest + int(chance() % std::uint_fast32_t(highest - lowest + 1));
    };
    // Whole pixels: (680 - 44 - 42) / 4 is 148, and the 2 left over make the bottom frame a little
    // thicker.
    constexpr int Room = (Height - 2 * Frame - (Shelves - 1) * Board) / Shelves;
    for (int shelf = 0; shelf < Shelves; ++shelf) {
        const int top = Frame + shelf * (Room + Board), bottom = top + Room;
        Repaint(picture, Frame, top, Width - Frame, bottom, [&](int, int, const Color&) { return Back; });
        // The last book may start at 593 and is cut off at 614, so even that one is at least 20
        // wide.
        for (int x = Frame + 4; x < Width - Frame - 24;) {
            const int width = pick(20, 46), height = Room * pick(62, 92) / 100;
            const bool isTaken = pick(0, 11) == 0;  // a gap, as if somebody were reading the book
            const int right = std::min(x + width, Width - Frame - 4);
            const Color& leather = Leathers[pick(0, int(std::size(Leathers)) - 1)];
            if (!isTaken) PaintSpine(picture, x, bottom - height, right, bottom, leather);
            x += width + 1;
        }
    }
    // A lamp shines on them from above; the corners are round.
    Repaint(picture, 0, 0, Width, Height, [&](int x, int y, const Color& color) {
        constexpr float Round = 22;
        const Vec2 p{float(x) + 0.5f, float(y) + 0.5f}, middle{Width / 2.0f, Height / 2.0f};
        const float away = Engine::Distance(p, {middle.x, Height * 0.3f}) / Height;
        // How far the pixel lies outside a rectangle set in by Round on each side; zero along the
        // straight edges. The top left pixel gives 21.5 both ways, about 30 in all, which is more
        // than 22 and so fully clear.
        const Vec2 out{std::max(std::abs(p.x - middle.x) - middle.x + Round, 0.0f),
                       std::max(std::abs(p.y - middle.y) - middle.y + Round, 0.0f)};
        // Falls from 1.35 under the lamp to about 0.03 in the lower corners, so it stays above
        // zero over the whole picture.
        Color lit = Shade(color, 1.35f - 1.5f * away * away - 0.3f * away);
        lit.a = std::clamp(Round - Engine::Length(out) + 0.5f, 0.0f, 1.0f);
        return lit;
    });
    return picture;
}

// ---- The moon in the lake ----

Picture DrawMoonLake() {
    constexpr int Width = 960, Height = 310, Shore = 168;
    constexpr Color Night = FromHex(0x141A3C), Dusk = FromHex(0x6B5A8E), Hills = FromHex(0x1C2142);
    constexpr Color Moon = FromHex(0xFFF1CF), Boat = FromHex(0x0C0E22);
    constexpr Vec2 MoonPlace{640, 66};
    constexpr float MoonRadius = 34;
    Picture picture{"", Width, Height, std::vector<std::uint8_t>(std::size_t(Width) * Height * 4, 255)};
    const auto sky = [&](float x, float y) {
        // Both waves together move the ridge by at most 25, between 117 and 167, so the hills meet
        // the shore at 168 everywhere.
        const float ridge = Shore - 26 - 16 * std::sin(x * 0.011f) - 9 * std::sin(x * 0.027f + 2);
        if (y > ridge) return Hills;
        const float away = Engine::Distance(Vec2{x, y}, MoonPlace) - MoonRadius;
        const Color air = Lerp(Night, Dusk, y / Shore);
        const float light = away < 0 ? 1 : 0.5f * std::exp(-away / 40);
        return Lerp(air, Moon, std::clamp(std::max(light, 0.5f - away), 0.0f, 1.0f));
    };
    Repaint(picture, 0, 0, Width, Height, [&](int column, int row, const Color&) {
        const float x = float(column), y = float(row);
        if (y < Shore) return sky(x, y);
        // The lake shows the sky upside down. Its waves grow towards us.
        const float depth = y - Shore;
        // No shift at the shore, up to about 17 pixels at the bottom row.
        const float wave = std::sin(depth * 0.9f + std::sin(x * 0.02f) * 2) * depth * 0.12f;
        // Works the sky out afresh instead of reading painted pixels. The bottom row, 141 below
        // the shore, mirrors height 168 - 162.15, about 6, so the reflection doesn't run past the
        // top of the sky.
        return Shade(sky(x + wave, Shore - depth * 1.15f), 0.78f);
    });
    // Two people in a boat, one of them with a bow.
    constexpr int Side = 150, Left = 300, Top = 118;
    static const Engine::PenPath people(
        "f1.5 17,22.5 17,19.5 20.5,4.5 20.5;d 6.5 10.6 1.3;f5.4 12.2,7.8 12.2,8.6 17.4,4.8 17.4;d 14.5 6.4 1.3;"
        "f13.4 8,15.8 8,16.2 17.4,13.2 17.4;15 9.2,19 8.6");
    static const Engine::PenPath bow("18 4.4,19.5 6.4,20 8.8,19.4 11.2,17.6 13.2");
    Repaint(picture, Left, Top, Left + Side, Top + Side, [&](int x, int y, const Color& color) {
        const float unit = Engine::PenPath::Sheet / Side;
        const Vec2 p{(float(x - Left) + 0.5f) * unit, (float(y - Top) + 0.5f) * unit};
        // Distances are measured on the pen's sheet; dividing by unit turns them into pixels, so
        // the edge is about one pixel soft at any Side. The bow gets the thinner line.
        const float ink = std::max(0.35f - people.DistanceTo(p), 0.18f - bow.DistanceTo(p)) / unit;
        return Lerp(color, Boat, std::clamp(ink + 0.5f, 0.0f, 1.0f));
    });
    return picture;
}

void PackLibraryPictures(Packer& out) {
    out.AddPicture("asset/ui/bibliotheca", "shelves", DrawShelves());
    // Heron's second chapter asks for this picture by the same name.
    out.AddPicture("asset/ui/bibliotheca", "moonlake", DrawMoonLake());
}
CONTENT(PackLibraryPictures);

}  // namespace
}  // namespace Content

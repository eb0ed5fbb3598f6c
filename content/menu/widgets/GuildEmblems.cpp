// The layers of guilds' emblems, in greys that are tinted: seven bases, three figures cut to each of them, seven signs.
#include <algorithm>
#include <string>

#include "client/ids/GuildIds.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "engine/ui/PenPath.h"

namespace Content {

namespace {

using Engine::PenPath;
using Engine::Vec2;

constexpr int Side = 192;
// The length of one pixel in units of the pen's sheet. On a sheet of 24, which the corners below
// fit, it is 24 / 192 = 0.125.
constexpr float Pixel = PenPath::Sheet / Side;

/// A closed shape that tells how deep a point is inside it.
class Outline {
public:
    // Repeats the first corner at the end so that the line closes: "12 1,23 12,1 12" gets another
    // ",12 1". Without it, the last side would be missing from the distances. The corners must be
    // separated by commas without spaces.
    explicit Outline(const std::string& corners)
        : line(corners + "," + corners.substr(0, corners.find(','))), area("f" + corners) {}
    // Positive inside, negative outside and 0 on the edge. The line gives the distance, the filled
    // area only the sign.
    float GetDepth(Vec2 point) const {
        const float distance = line.DistanceTo(point);
        return area.DistanceTo(point) <= 0 ? distance : -distance;
    }

private:
    PenPath line, area;
};

// The order is part of the ids: the last two digits, counted from 1, choose the row, and the same
// number ends the names of the cut figures. Moving a row changes emblems that use it.
constexpr const char* Bases[] = {
    "3.5 2.5,20.5 2.5,20.5 12,18 17.5,12 22,6 17.5,3.5 12",  // a shield
    "12 1.5,17.25 2.9,21.1 6.75,22.5 12,21.1 17.25,17.25 21.1,12 22.5,6.75 21.1,2.9 17.25,1.5 12,2.9 6.75,6.75 2.9",
    "12 1,21.5 6.5,21.5 17.5,12 23,2.5 17.5,2.5 6.5",
    "3 2,12 4.5,21 2,21.5 9,19.5 16,12 22.5,4.5 16,2.5 9",  // with horns
    "4 2,20 2,20 22,12 17.5,4 22",                          // a banner
    "12 1,23 12,12 23,1 12",
    "7 2,17 2,22 7,22 17,17 22,7 22,2 17,2 7",
};

// These run to the edges of the sheet, since DrawFigure cuts them to a base.
constexpr const char* Figures[] = {
    "8 0,16 0,16 24,8 24",               // a pale
    "0 13,12 4,24 13,24 21,12 12,0 21",  // a chevron
    "0 0,24 0,24 4,4 24,0 24",           // one half of two
};

constexpr const char* Signs[] = {"star", "lotus", "crown", "flame", "paw", "sword", "moon"};

// Turns a depth into a soft edge 1.6 pixels wide: 0.5 on the edge itself, 1 from 0.8 pixels
// inside, 0 from 0.8 pixels outside.
float Cover(float depth) { return std::clamp(depth / (1.6f * Pixel) + 0.5f, 0.0f, 1.0f); }

struct Ink {
    float light, alpha;
};
/// Calls `ink` for each point of the sheet.
template <class F>
Engine::Picture PaintInk(F ink) {
    return Engine::PaintPicture(Side, Side, [&ink](Vec2 pixel) {
        const Ink at = ink(pixel * Pixel);
        return Engine::Color{at.light, at.light, at.light, at.alpha};
    });
}

/// Brighter at the top.
float LightAt(Vec2 point) { return 1 - 0.28f * point.y / PenPath::Sheet; }

Engine::Picture DrawBase(const Outline& base) {
    return PaintInk([&](Vec2 point) {
        constexpr float Edge = 0.45f, Rim = 1.7f;
        const float depth = base.GetDepth(point);
        // Is 1 along the middle of a thin line at depth Rim and fades to 0 on both sides, which
        // draws a dark groove between rim and face.
        const float groove = 1 - Cover(std::abs(depth - Rim) - 0.2f);
        const float face = depth < Rim ? 1 : 0.86f * LightAt(point);
        return Ink{depth < Edge ? 0.35f : face - 0.45f * groove, Cover(depth)};
    });
}

Engine::Picture DrawFigure(const Outline& figure, const Outline* base) {
    return PaintInk([&](Vec2 point) {
        constexpr float Rim = 2;
        // The smaller depth is the overlap of both shapes. The base counts as 2 units smaller, so
        // the figure stays clear of the rim and its groove, which end at about 1.9. Without a
        // base, 12 is half a sheet of 24 and limits nothing.
        const float depth = std::min(figure.GetDepth(point), base ? base->GetDepth(point) - Rim : 12.0f);
        return Ink{LightAt(point) - 0.35f * (1 - Cover(depth - 0.35f)), Cover(depth)};
    });
}

Engine::Picture DrawSign(const char* sign) {
    const PenPath path(GetSignPath(sign));
    return PaintInk([&](Vec2 point) {
        constexpr float Scale = 0.58f, Pen = 1.3f, Edge = 0.55f;
        const Vec2 middle{PenPath::Sheet / 2, PenPath::Sheet / 2 - 0.3f};
        // Maps the point back to the sign's full-size sheet, so the sign appears at 0.58 of its
        // size. The distance found there is multiplied by Scale again to be in units of this
        // sheet.
        const Vec2 onSheet = (point - middle) * (1 / Scale) + Vec2{PenPath::Sheet / 2, PenPath::Sheet / 2};
        const float depth = (Pen / 2 - path.DistanceTo(onSheet)) * Scale;
        // The alpha reaches Edge further out than the light does, which leaves a dark border
        // around the sign.
        return Ink{LightAt(point) * (0.15f + 0.85f * Cover(depth)), Cover(depth + Edge)};
    });
}

void PackGuildEmblems(Packer& out) {
    for (const Client::GuildEmblemId id : Engine::ValuesOf<Client::GuildEmblemId>()) {
        const std::string name = TextOf(id);
        // Ids must count from 1 within their hundred and not pass the end of their table. A
        // remainder of 0 would wrap around to a huge index, as the type is unsigned.
        const std::size_t kind = std::size_t(id) % 100 - 1;
        const auto add = [&](const std::string& asset, const Engine::Picture& picture) {
            out.AddPicture("guild/emblem", asset, picture);
        };
        switch (int(id) / 100) {
            case 1:
                add(name, DrawBase(Outline(Bases[kind])));
                break;
            case 2: {
                const Outline figure(Figures[kind]);
                add(name, DrawFigure(figure, nullptr));
                // Counts from 1 like the ids, so a name ending in _3 fits the base with id 103.
                // Each figure thus gives one uncut picture and one for each base.
                int number = 0;
                for (const char* corners : Bases) {
                    const Outline base(corners);
                    add(name + "_" + std::to_string(++number), DrawFigure(figure, &base));
                }
                break;
            }
            default:
                add(name, DrawSign(Signs[kind]));
        }
    }
}
CONTENT(PackGuildEmblems);

}  // namespace
}  // namespace Content

// Pictures of profiles: the signs of the ranks, victory and defeat, genders, vouchers, and the skins of seasons.
#include "client/ids/RankId.h"
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "content/client/Portrait.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PenPath.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Content {

namespace {

using Engine::Color;
using Engine::PenPath;
using Engine::Vec2;

// ---- Ranks: a crest whose wings and rays grow with the rank ----

constexpr int CrestSide = 256;

// What makes one rank's crest differ from another's. DrawCrest mixes the metal with white and with
// a dark blue to get its shades, so one colour is enough for the wings, the rim, the face and the
// sign.
struct Crest {
    Color metal;
    /// The wings beside the shield, and the sign on it.
    const char *wings, *sign;
};
constexpr const char *NoWings = "", *Small = "f3.5 8,6.5 10,6.5 16;f20.5 8,17.5 10,17.5 16",
                     *Large =
                         "f1 6,6.5 9,6.5 12.5;f2 11,6.5 12.5,6.5 16;f23 6,17.5 9,17.5 12.5;f22 11,17.5 12.5,17.5 16",
                     *Full =
                         "f0.5 3.5,6.5 7.5,6.5 11;f1 8.5,6.5 10.5,6.5 14;f2.5 13,6.5 13.5,7 17;f23.5 3.5,17.5 7.5,17.5 "
                         "11;f23 8.5,17.5 10.5,17.5 14;f21.5 13,17.5 13.5,17 17",
                     *Crowned =
                         "f0.5 3.5,6.5 7.5,6.5 11;f1 8.5,6.5 10.5,6.5 14;f2.5 13,6.5 13.5,7 17;f23.5 3.5,17.5 "
                         "7.5,17.5 11;f23 8.5,17.5 10.5,17.5 14;f21.5 13,17.5 13.5,17 17;f7.5 5,7 0.8,10 3,12 "
                         "0,14 3,17 0.8,16.5 5";
// In the order of the ranks, from the lowest. PackRanks numbers the pictures by this order.
constexpr Crest Crests[] = {
    {{0.80f, 0.42f, 0.36f, 1}, NoWings, "sword"}, {{0.72f, 0.74f, 0.86f, 1}, NoWings, "blades"},
    {{0.93f, 0.62f, 0.30f, 1}, Small, "star"},    {{0.45f, 0.84f, 0.50f, 1}, Small, "flame"},
    {{0.95f, 0.78f, 0.42f, 1}, Large, "sun"},     {{0.38f, 0.62f, 0.98f, 1}, Full, "lotus"},
    {{0.76f, 0.46f, 1.00f, 1}, Crowned, "lotus"},
};

// Paints the crest pixel by pixel from distances to outlines, without drawing any lines. Each
// layer is mixed over the ones before it, so the order of the steps decides what hides what.
Engine::Picture DrawCrest(const Crest& crest) {
    // The size of one pixel in units of the sheet. It turns pixels into places on the sheet, and
    // is the width over which edges are smoothed.
    constexpr float Pixel = PenPath::Sheet / CrestSide;
    constexpr const char* Corners = "5.5 4.5,12 3,18.5 4.5,18.5 13,16 18,12 21.5,8 18,5.5 13";
    // The same corners twice: filled, to tell inside from outside, and as a line that returns to
    // its first corner, to measure how far away the edge is. Without the repeated corner the upper
    // left side would stay open.
    const PenPath shield(std::string("f") + Corners), rim(std::string(Corners) + ",5.5 4.5");
    const PenPath sign(GetSignPath(crest.sign));
    const bool hasWings = *crest.wings;
    // A path is built even for a crest without wings, from a single point. It is never measured
    // then, since hasWings is asked first.
    const PenPath wings(hasWings ? crest.wings : "0 0,0 0");
    constexpr Color Night{0.07f, 0.06f, 0.17f, 1}, White{1, 1, 1, 1};
    // Turns a depth into how much of the pixel is covered: 0.5 right on the edge, 1 from half a
    // pixel inside, 0 from half a pixel outside. This keeps edges smooth.
    const auto cover = [](float depth) { return std::clamp(depth / Pixel + 0.5f, 0.0f, 1.0f); };
    return Engine::PaintPicture(CrestSide, CrestSide, [&](Vec2 pixel) {
        const Vec2 p = pixel * Pixel;
        // Runs from 1 at y = 0 down to 0 at the other end of the sheet, and brightens the metal
        // and the face towards the top.
        const float light = 1 - p.y / PenPath::Sheet;
        // From behind: wings, the shield's rim, its face in two halves, the sign.
        const float wing = hasWings ? -wings.DistanceTo(p) : -9;
        // Positive inside the shield and negative outside, like the depth of the wings. Adding to
        // it makes a shape larger, and subtracting makes it smaller.
        const float edge = rim.DistanceTo(p), inside = shield.DistanceTo(p) <= 0 ? edge : -edge;
        // The crest is visible wherever the wings or the shield reach, with their dark outlines:
        // 0.55 beyond the wings and 0.75 beyond the shield.
        const float alpha = std::max(cover(wing + 0.55f), cover(inside + 0.75f));
        // The metal of the wings ends 0.2 outside their path, so 0.35 of the dark colour remains
        // around them.
        Color color = Lerp(Night, Lerp(crest.metal, White, 0.35f * light), cover(wing + 0.2f));
        // Darkens everything under the shield first, so that the wings end behind it and don't
        // shine through.
        color = Lerp(color, Night, cover(inside + 0.75f));
        // The metal reaches from 0.4 outside the edge to 0.75 inside it, where the face takes
        // over: a rim 1.15 wide.
        color = Lerp(color, Lerp(crest.metal, White, 0.75f * light - 0.1f), cover(inside + 0.4f));
        // The left half is lighter than the right one, which makes the shield look folded along
        // its middle.
        const Color face = Lerp(Night, crest.metal, (p.x < 12 ? 0.52f : 0.34f) + 0.25f * light);
        color = Lerp(color, face, cover(inside - 0.75f));
        constexpr float Scale = 0.5f, Pen = 1.2f;
        // Finds the place on the sign's own sheet that belongs to p. The sign is drawn at half
        // size around (12, 11): the point (15, 11) of the crest reads the sign at (18, 12).
        const Vec2 onSheet{(p.x - 12) / Scale + 12, (p.y - 11) / Scale + 12};
        const float ink = (Pen / 2 - sign.DistanceTo(onSheet)) * Scale;
        // A dark border, 0.35 wide, that keeps the light sign readable on a light face. It must
        // come before the sign itself.
        color = Lerp(color, Night, 0.7f * cover(ink + 0.35f));
        color = Lerp(color, Lerp(White, crest.metal, 0.15f + 0.3f * (1 - light)), cover(ink));
        return Faded(color, alpha);
    });
}

// Draws each crest once and packs it under two names, for the rank and for what a guild asks for.
// Numbers begin at 1, so the names run from RANK01 to RANK07. The zero is written out, so a tenth
// rank would need another way to format them.
void PackRanks(Packer& out) {
    int rank = 0;
    for (const Crest& crest : Crests) {
        const std::string number = std::to_string(++rank);
        const Engine::Picture picture = DrawCrest(crest);
        out.AddPicture("common/rankicon", "RANK0" + number, picture);
        // The rank that a guild asks for. The lowest one means that it asks for none.
        out.AddPicture("guild/rankrequirement", "popup.rank0" + number + "_icon",
                       rank > 1 ? picture : Draw({{Shape::Ring, Engine::Palette::Line}}, CrestSide, CrestSide));
    }
}
CONTENT(PackRanks);

// ---- Others ----

void PackProfilePictures(Packer& out) {
    const auto add = [&out](const char* name, const Engine::Picture& picture) {
        out.AddPicture("asset/ui/profile", name, picture);
    };
    using namespace Engine::Palette;
    add("victory", DrawEmblem({"crown", Good, Plate::Disc, Edge::Gold}));
    add("defeat", DrawEmblem({"skull", Bad, Plate::Disc, Edge::Silver}));
    add("voucher", DrawEmblem({"gift", Accent, Plate::Box, Edge::Gold}));
    add("gender.none_icon", Draw({{Shape::Disc, Off, "?"}}));
    add("gender.secret_icon", Draw({{Shape::Disc, Off, "⚥"}}));
    add("gender.male_icon", Draw({{Shape::Disc, OwnTeam, "♂"}}));
    add("gender.female_icon", Draw({{Shape::Disc, Tiers[4], "♀"}}));
    // A place on the profile without a badge.
    out.AddPicture("common/achievementicon", "ACV00", Draw({{Shape::Ring, Line}}, 128, 128));
    // These are the same words that PackAchievements gives to the id for no badge, so a change
    // here has to be made there too.
    out.AddTexts("achievement", "ACV00",
                 {{"Name", "No badge", "Tanpa lencana"},
                  {"Description", "Nothing is shown in this place.", "Tidak ada yang ditampilkan di sini."}});
    // The large picture of a skin that a season gives.
    constexpr int Width = 240, Height = 300;
    // An id is the hero's number times 100 plus the skin's: 1203 is skin 3 of hero 12. Skin 0 is
    // left out, and every other skin gets a picture; the loop doesn't ask whether a season gives
    // it.
    for (const auto id : Engine::ValuesOf<Game::KsatriyaSkinId>()) {
        const int hero = int(id) / 100, skin = int(id) % 100;
        if (skin == 0) continue;
        out.AddPicture(
            "common/rankskin", TextOf(id),
            Cover(Draw({{Shape::Box, ColorOf(int(id))}}, Width, Height), DrawHero(hero, Width, Height, skin)));
    }
}
CONTENT(PackProfilePictures);

}  // namespace
}  // namespace Content

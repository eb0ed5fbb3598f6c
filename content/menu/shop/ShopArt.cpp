// The large pictures of the shop: what it recommends, and its boxes of runes.
#include "content/Drawing.h"
#include "content/Inks.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "content/client/Currencies.h"
#include "content/client/Goods.h"
#include "content/client/Portrait.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

/// Rays of light from the middle, behind whatever stands there.
Picture DrawStage(const Color& color, int width, int height) {
    // Round is the radius of the corners in pixels, the same for every size. Rays has to be a
    // whole number, or one ray would come out uneven at the left, where the angle jumps from pi to
    // minus pi.
    constexpr float Round = 18, Rays = 14;
    constexpr Color Night = FromHex(0x15132E);
    const Vec2 half{static_cast<float>(width) / 2, static_cast<float>(height) / 2};
    return Engine::PaintPicture(width, height, [&](Vec2 pixel) {
        const Vec2 p = pixel - half;
        // Distance is counted in half heights, so the glow stays round in a wide picture. It is
        // full up to about 0.16 and would reach zero at about 1.77.
        const float way = Engine::Length(p) / half.y, glow = std::clamp(1.1f - 0.62f * way, 0.0f, 1.0f);
        // The factor grows with the distance: in the very middle the wave is 0.5 all round, and
        // further out the rays get harder edges.
        const float wave = std::cos(std::atan2(p.y, p.x) * Rays) * way * 4 + 0.5f;
        // Even between two rays 0.62 of the glow remains, and on a ray it is 0.92, so the ground
        // never falls into plain stripes of light and dark.
        const float light = glow * (0.62f + 0.3f * std::clamp(wave, 0.0f, 1.0f));
        // Zero except near the edges, where it measures from the centre of the corner's circle.
        const Vec2 out{std::max(std::abs(p.x) - half.x + Round, 0.0f), std::max(std::abs(p.y) - half.y + Round, 0.0f)};
        // The half pixel makes the edge soft: right on it the cover is 0.5, and half a pixel
        // further in it is 1.
        return Faded(Lerp(Night, color, light), std::clamp(Round - Engine::Length(out) + 0.5f, 0.0f, 1.0f));
    });
}

constexpr Color Wood = FromHex(0x8A4B2A), Dark = FromHex(0x4A2417), Gold = FromHex(0xFAC75C), Steel = FromHex(0xCCD6EB);

Picture DrawChest(int side) {
    // The inks lie on each other in this order, so the dark outline comes first and the lock last.
    // The list is static because its colours never change, and later calls use it again.
    static const std::vector<Ink> inks{
        {Engine::PenPath("f3 11.5,3.6 7.5,6.8 4.4,17.2 4.4,20.4 7.5,21 11.5,20.2 20.6,3.8 20.6"), 1.2f, Dark},
        {Engine::PenPath("f3.6 11,4.2 7.8,7 5,17 5,19.8 7.8,20.4 11"), 0, Wood},
        {Engine::PenPath("f3.7 12.2,20.3 12.2,19.7 20,4.3 20"), 0, Wood},
        {Engine::PenPath("7 5,6.6 7.5,6.6 20;17 5,17.4 7.5,17.4 20;3.6 11.6,20.4 11.6"), 1.3f, Gold},
        {Engine::PenPath("f10 10,14 10,14 14,12 15.6,10 14"), 0.8f, Gold},
        {Engine::PenPath("d 12 12 0.9"), 0, Dark},
    };
    return DrawInks(inks, side);
}

/// A chest full of gold.
Picture DrawOpenChest(int side) {
    // From back to front: the lid, the dark inside, the gold, and then the front wall with its
    // bands. The wall has to follow the gold, or the coins would lie on the chest instead of in
    // it.
    static const std::vector<Ink> inks{
        {Engine::PenPath("f4.4 2.4,19.6 2.4,21.4 9.6,2.6 9.6"), 1.2f, Dark},
        {Engine::PenPath("f5 3,19 3,20.5 9,3.5 9"), 0, Wood},
        {Engine::PenPath("7.4 2.6,6.4 9.4;16.6 2.6,17.6 9.4;4.6 2.6,19.4 2.6"), 1.2f, Gold},
        {Engine::PenPath("f3 9.5,21 9.5,20.2 20.6,3.8 20.6"), 1.2f, Dark},
        {Engine::PenPath("f4.2 12.5,5.5 9.6,8.5 8.4,12 7.2,15.5 8.4,18.5 9.6,19.8 12.5"), 0.6f, FromHex(0xFFE08A)},
        {Engine::PenPath("o 8 10.6 1.3;o 12 9.6 1.4;o 16 10.6 1.3;o 10 12 1.2;o 14.2 12 1.2"), 0.5f, FromHex(0xC98A2B)},
        {Engine::PenPath("f3.7 13,20.3 13,19.7 20,4.3 20"), 0, Wood},
        {Engine::PenPath("6.6 13,6.6 20;17.4 13,17.4 20;3.6 12.8,20.4 12.8"), 1.3f, Gold},
        {Engine::PenPath("f10 13,14 13,14 16,12 17.6,10 16"), 0.8f, Gold},
    };
    return DrawInks(inks, side);
}

/// A ball of two halves.
Picture DrawCapsule(const Color& color, int side) {
    // Each channel goes 0.55 of the way to white, so 0.4 becomes 0.73. The lower half takes 0.78
    // of it instead, about 0.31.
    const Color pale{Lerp(color.r, 1, 0.55f), Lerp(color.g, 1, 0.55f), Lerp(color.b, 1, 0.55f), 1};
    const Color deep{color.r * 0.78f, color.g * 0.78f, color.b * 0.78f, 1};
    // Not static like the lists of the other drawings: the colours depend on the argument, and a
    // static list would give every later capsule the colours of the first.
    const std::vector<Ink> inks{
        {Engine::PenPath("d 12 12 10.8"), 1, FromHex(0x1B1838)},
        {Engine::PenPath("d 12 12 10.2"), 0, pale},
        {Engine::PenPath("f1.9 12.6,22.1 12.6,20.8 17.2,17.6 20.6,12 22.2,6.4 20.6,3.2 17.2"), 0, deep},
        {Engine::PenPath("1.8 12,22.2 12"), 1.4f, FromHex(0x1B1838)},
        {Engine::PenPath("7 7.4,9.4 5.2,12.4 4.4"), 1.5f, {1, 1, 1, 0.9f}},
    };
    return DrawInks(inks, side);
}

Picture DrawClaw(int side) {
    // The rope and the fingers are each drawn twice along the same path, first wide and dark, then
    // narrower in steel, which leaves a dark rim on both sides. Whoever moves a finger has to
    // change both paths.
    static const std::vector<Ink> inks{
        {Engine::PenPath("12 0,12 8"), 2.6f, FromHex(0x1B1838)},
        {Engine::PenPath("12 0,12 8"), 1.4f, Steel},
        {Engine::PenPath("9 10,4.5 14,5 19,8.4 21.4;15 10,19.5 14,19 19,15.6 21.4;12 11,12 18"), 2.8f,
         FromHex(0x1B1838)},
        {Engine::PenPath("9 10,4.5 14,5 19,8.4 21.4;15 10,19.5 14,19 19,15.6 21.4;12 11,12 18"), 1.6f, Steel},
        {Engine::PenPath("d 12 9 4.4"), 0.8f, FromHex(0x1B1838)},
        {Engine::PenPath("d 12 9 4"), 0, Gold},
        {Engine::PenPath("d 10.4 8.6 0.8;d 13.6 8.6 0.8"), 0, FromHex(0x1B1838)},
    };
    return DrawInks(inks, side);
}

/// A lamp that hangs from the machine's edge.
Picture DrawLamp(int side) {
    // Three shapes, each inside the one before and brighter, make the lamp look lit from within.
    // The golden cap comes after them and covers their upper edge.
    static const std::vector<Ink> inks{
        {Engine::PenPath("f6.4 8,17.6 8,18.6 13,16.4 17.6,12 19.6,7.6 17.6,5.4 13"), 1.2f, Dark},
        {Engine::PenPath("f6.8 8,17.2 8,18 13,16 17.2,12 19,8 17.2,6 13"), 0, FromHex(0xFFB347)},
        {Engine::PenPath("f9 9,15 9,15.4 13,14 16,12 17,10 16,8.6 13"), 0, FromHex(0xFFF0B8)},
        {Engine::PenPath("8.2 9.6,7.6 12.6,8.8 15.4"), 0.9f, {1, 1, 1, 0.9f}},
        {Engine::PenPath("f5 3,19 3,19 8,5 8"), 1.2f, Dark},
        {Engine::PenPath("f5.4 3.4,18.6 3.4,18.6 7.6,5.4 7.6"), 0, Gold},
        {Engine::PenPath("5.4 5.5,18.6 5.5"), 0.5f, Dark},
    };
    return DrawInks(inks, side);
}

/// The machine's glass, in a golden frame.
Picture DrawMachine(int width, int height) {
    constexpr float Round = 60, Rim = 16;
    constexpr Color Top = FromHex(0x2B3C86), Bottom = FromHex(0x171536);
    const Vec2 half{static_cast<float>(width) / 2, static_cast<float>(height) / 2};
    return Engine::PaintPicture(width, height, [&](Vec2 pixel) {
        // Unlike in DrawStage, these aren't cut off at zero, because the depth has to go on
        // growing towards the middle for the rim to end.
        const Vec2 p = pixel - half, out{std::abs(p.x) - half.x + Round, std::abs(p.y) - half.y + Round};
        // How many pixels a point lies inside the edge: by the circle in a corner, and by the
        // nearer straight side elsewhere. With a width of 1030, the point 16 pixels from the right
        // edge at half height has out.x = 44, which gives 60 - 44 = 16.
        const float depth = out.x > 0 && out.y > 0 ? Round - Engine::Length(out) : Round - std::max(out.x, out.y);
        // Runs from 0 at the top to 1 at the bottom, and the gold darkens with it from 1.05 to
        // 0.6.
        const float way = (p.y / half.y + 1) / 2, shade = 1.05f - 0.45f * way;
        const float across = p.x + 0.6f * p.y;  // where the glass shines
        // Two slanting stripes, 80 and 25 pixels wide, that move 60 pixels to the left for every
        // 100 further down. The bounds are pixels from the middle and don't grow with the picture.
        const bool shines = (across > -330 && across < -250) || (across > -225 && across < -200);
        const float light = shines ? 0.1f : 0;
        const Color glass = Lerp(Top, Bottom, way), lit{glass.r + light, glass.g + light, glass.b + light, 1};
        const Color rim{Gold.r * shade, Gold.g * shade, Gold.b * shade, 1};
        // The rim is blended in where the depth is under 16, and the outer edge is softened over
        // one pixel.
        return Faded(Lerp(lit, rim, std::clamp(Rim - depth + 0.5f, 0.0f, 1.0f)), std::clamp(depth + 0.5f, 0.0f, 1.0f));
    });
}

Picture DrawGlow(const Color& color, int side) {
    return Paint(side, side, [&color](const Vec2& p) {
        // Falls to zero at the middle of each side, so the corners are empty and no square shows.
        const float light = std::max(0.0f, 1 - 2 * Engine::Distance(p, {0.5f, 0.5f}));
        // The square lets the light run out gently: halfway to the edge it is 0.25, not 0.5.
        return Faded(color, light * light);
    });
}

/// A hero with the other things of his bundle.
Picture DrawBundle(int hero, int width, int height) {
    Picture picture = DrawStage(ColorOf(hero + 3), width, height);
    // Both follow the height, so that the large and the small picture look alike: 666 and 296 for
    // a height of 740, 216 and 96 for 240. Multiplying before dividing keeps the whole numbers
    // exact.
    const int side = height * 9 / 10, chest = height * 2 / 5;
    Place(picture, DrawHero(hero, side, side), (width - side) / 2, height - side);
    // Placed after the hero, so the chest stands in front of him.
    Place(picture, DrawChest(chest), width / 2 + side / 5, height - chest);
    return picture;
}

/// A chest from which stones rise.
Picture DrawRuneBox(int stones) {
    constexpr int Width = 640, Height = 520, Chest = 280;
    constexpr Color Colors[] = {FromHex(0xF45F5F), FromHex(0x4FA6FF), FromHex(0x5FD68A), FromHex(0xFFCB00)};
    // There are eleven signs and each stone takes its own, so stones must not be more than 11. The
    // four colours repeat.
    constexpr const char* Signs[] = {"✦", "☀", "☾", "⚡", "❄", "✿", "☘", "⚓", "☯", "♛", "★"};
    Picture picture = DrawStage(FromHex(stones > 3 ? 0xB06CF0 : 0x5A7CF0), Width, Height);
    for (int i = 0; i < stones; ++i) {
        // The stones fan out by up to 1.25 radians on either side of upright. A single stone gets
        // 0.5, which is straight up, and so avoids a division by zero.
        const float angle = Engine::Lerp(-1.25f, 1.25f, stones > 1 ? float(i) / float(stones - 1) : 0.5f);
        // Three stones share one arc. More of them alternate between an outer and an inner arc, so
        // that neighbours have room.
        const float radius = stones == 3 ? 225 : i % 2 == 0 ? 275 : 205;
        const int side = stones > 3 ? 84 : 104;
        // Y grows downwards, so the cosine is taken away. The middle one of three stones has angle
        // 0 and lands at 320, 185.
        const Vec2 at{Width / 2 + radius * std::sin(angle), Height - 110 - radius * std::cos(angle)};
        Place(picture, Draw({{Shape::Diamond, Colors[i % 4], Signs[i]}}, side, side), int(at.x) - side / 2,
              int(at.y) - side / 2);
    }
    // Comes last, so that a stone reaching down to the chest is behind it.
    Place(picture, DrawChest(Chest), (Width - Chest) / 2, Height - Chest - 12);
    return picture;
}

/// Cut stones, in heaps of five sizes.
Picture DrawCitrine(int heap) {
    constexpr int Side = 260, Stone = 110;
    // Drawn once and then placed for every stone of every heap.
    static const Picture stone = DrawCitrineStone(Stone);
    // Where the stones lie, as parts of the picture, the rearmost first.
    constexpr Vec2 Places[] = {{0.5f, 0.05f},  {0.24f, 0.18f}, {0.76f, 0.18f}, {0.5f, 0.34f}, {0.02f, 0.55f},
                               {0.98f, 0.55f}, {0.28f, 0.66f}, {0.72f, 0.66f}, {0.5f, 0.95f}};
    // For each of the five heaps: its first place in `Places`, and how far it is moved up to be in the middle.
    constexpr struct {
        std::size_t place;
        float rise;
    } First[] = {{8, 0.45f}, {6, 0.3f}, {4, 0.25f}, {2, 0.07f}, {0, 0}};
    // A heap outside 1 to 5 counts as the nearest one. Starting at places 8, 6, 4, 2 and 0, the
    // heaps have 1, 3, 5, 7 and 9 stones.
    const auto& [first, rise] = First[std::clamp(heap, 1, 5) - 1];
    Picture picture = DrawGlow(FromHex(0xF7B955), Side);
    for (std::size_t i = first; i < std::size(Places); ++i) {
        // The parts are of the room left beside a stone, 260 - 110 = 150 pixels, so 0 to 1 keeps
        // it inside. The only stone of heap 1 has (0.95 - 0.45) * 150 = 75 as its upper edge,
        // which is the exact middle.
        Place(picture, stone, int(Places[i].x * (Side - Stone)), int((Places[i].y - rise) * (Side - Stone)));
    }
    return picture;
}

// Draws every picture above once and files it under a bundle and a name. Both are plain text, so
// whoever changes one here has to change it wherever the picture is asked for.
void PackShopArt(Packer& out) {
    for (int heap = 1; heap <= 5; ++heap) {
        out.AddPicture("common/citrineshopicon", "IAP00" + std::to_string(heap), DrawCitrine(heap));
    }
    for (const Bundle& bundle : Bundles()) {
        const std::string number = std::to_string(int(bundle.id));
        // The first thing of a bundle has to be its hero, and the list must not be empty, as
        // front() on an empty one is undefined.
        const int hero = bundle.things.front().itemId;
        out.AddPicture("common/featuredicon", number + ".big", DrawBundle(hero, 920, 740));
        out.AddPicture("common/featuredicon", number + ".small", DrawBundle(hero, 300, 240));
    }
    // The number in the name is not the number of stones: runebox.1 shows three, and only
    // runebox.11 shows as many as it says.
    out.AddPicture("asset/ui/generalshop", "runebox.1", DrawRuneBox(3));
    out.AddPicture("asset/ui/generalshop", "runebox.11", DrawRuneBox(11));
    out.AddPicture("asset/ui/generalshop", "chest", DrawChest(400));
    out.AddPicture("asset/ui/generalshop", "chest.open", DrawOpenChest(400));
    out.AddPicture("asset/ui/generalshop", "glow", DrawGlow(FromHex(0xFFE08A), 256));
    out.AddPicture("asset/ui/generalshop", "machine", DrawMachine(1030, 800));
    out.AddPicture("asset/ui/generalshop", "claw", DrawClaw(190));
    out.AddPicture("asset/ui/generalshop", "lamp", DrawLamp(160));
    // One capsule for each colour in the palette's list. The names count from 1, so index 0
    // becomes capsule1.
    for (std::size_t tier = 0; tier < Engine::Palette::Tiers.size(); ++tier) {
        out.AddPicture("asset/ui/generalshop", "capsule" + std::to_string(tier + 1),
                       DrawCapsule(Engine::Palette::Tiers[tier], 192));
    }
}
CONTENT(PackShopArt);

}  // namespace
}  // namespace Content

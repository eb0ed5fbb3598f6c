// The mascot's parts, and its lines.
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

namespace {

// Paints the mascot, an owl, as separate pictures that can be put together and moved: a body
// without eyes and wings, four pairs of eyes, a wing, a clipboard and a sign for sleep. Each is a
// function that gives the colour of one point, with x and y from 0 to 1 and y growing upwards. It
// starts from None, which is clear, and lays shapes on each other from back to front. A shape is a
// number that is positive inside and negative outside. PackMascot turns the functions into
// pictures and adds the lines the mascot speaks.
constexpr char Bundle[] = "menu/mascot";
constexpr Color Feathers = FromHex(0xC0793C), Dark = FromHex(0x8A4E28), Light = FromHex(0xF7E3BC),
                Gold = FromHex(0xF0AE50), Ink = FromHex(0x2B1A16), Scarf = FromHex(0xC8413C), None{0, 0, 0, 0};

/// How far a point lies inside an ellipse; negative outside.
float InRound(const Vec2& p, const Vec2& middle, const Vec2& radius) {
    // The length is 0 in the middle and 1 on the edge. Times the smaller radius, it becomes
    // roughly a distance in parts of the picture, so that ellipses of different sizes get similar
    // edges. With radii 0.4 and 0.37 the middle gives 0.37. Neither radius may be 0.
    return (1 - Engine::Length(Vec2{(p.x - middle.x) / radius.x, (p.y - middle.y) / radius.y})) *
           std::min(radius.x, radius.y);
}
// Gives all shapes the same last argument. The outer function needs its full name, because this
// one hides it.
void Lay(Color& below, const Color& color, float inside) { Content::Lay(below, color, inside, 0.006f); }

/// An owl with a scarf, without eyes and wings.
Color Body(const Vec2& p) {
    Color color = None;
    // The feet and ears come first, so that the body and the head cover where they join.
    for (const float side : {-1.0f, 1.0f}) {
        Lay(color, Gold, InRound(p, {0.5f + side * 0.11f, 0.045f}, {0.08f, 0.04f}));
        // Ears stand up and out.
        const Vec2 ear{(p.x - 0.5f) * side, p.y};
        const float up = (ear.y - 0.78f) / 0.2f;
        // The ear gets narrower and leans outwards as it rises. At half its height, y = 0.88, its
        // middle is 0.255 from the centre and it reaches 0.05 to each side. Without the lower
        // bound it would go on widening down to the feet.
        if (up > 0 && up < 1) Lay(color, Dark, 0.1f * (1 - up) - std::abs(ear.x - 0.21f - 0.09f * up));
    }
    // A dark ellipse under a slightly smaller one leaves an outline, here 0.025 wide at the sides.
    // The head does the same.
    Lay(color, Dark, InRound(p, {0.5f, 0.4f}, {0.4f, 0.37f}));
    Lay(color, Feathers, InRound(p, {0.5f, 0.41f}, {0.375f, 0.35f}));
    Lay(color, Light, InRound(p, {0.5f, 0.32f}, {0.25f, 0.25f}));
    // Rows of feathers as zigzag lines: fifteen to the height, with nine teeth to the width. At x
    // = 0.5 the tooth adds nothing, so y = 0.34 gives 0.1 and is marked, while y = 0.36 gives 0.4
    // and is not.
    const float row = std::fmod(p.y * 15 + std::abs(std::fmod(p.x * 9, 1.0f) - 0.5f), 1.0f);
    // The smaller ellipse keeps the marks away from the edge of the breast.
    if (InRound(p, {0.5f, 0.32f}, {0.2f, 0.2f}) > 0 && row < 0.22f) color = Lerp(color, Feathers, 0.55f);
    Lay(color, Dark, InRound(p, {0.5f, 0.7f}, {0.38f, 0.245f}));
    Lay(color, Feathers, InRound(p, {0.5f, 0.705f}, {0.355f, 0.225f}));
    for (const float side : {-1.0f, 1.0f}) Lay(color, Light, InRound(p, {0.5f + side * 0.15f, 0.7f}, {0.17f, 0.165f}));
    // The smaller of two insides is what both shapes share: the ellipse is cut off flat at 0.555,
    // just under the tip of the beak.
    Lay(color, Scarf, std::min(InRound(p, {0.5f, 0.53f}, {0.33f, 0.085f}), 0.555f - p.y));
    const float beak = (0.68f - p.y) / 0.11f;
    // A triangle that points down, from 0.055 to each side at y = 0.68 to nothing at 0.57.
    if (beak > 0 && beak < 1) Lay(color, Gold, 0.055f * (1 - beak) - std::abs(p.x - 0.5f));
    return color;
}

enum class Look : std::uint8_t { Open, Closed, Happy, Angry };
// The picture is twice as wide as it is high, so the radii differ to look nearly round: 0.14 of
// 160 pixels is about 22, and 0.3 of 80 is 24.
Color Eyes(const Vec2& p, Look look) {
    Color color = None;
    for (const float side : {-1.0f, 1.0f}) {
        const Vec2 eye{0.5f + side * 0.27f, 0.45f};
        if (look == Look::Open || look == Look::Angry) {
            Lay(color, Ink, InRound(p, eye, {0.14f, 0.3f}));
            // The shine isn't mirrored: it is up and to the right in both eyes, as from one light.
            Lay(color, {1, 1, 1, 1}, InRound(p, eye + Vec2{0.04f, 0.12f}, {0.045f, 0.1f}));
        } else {
            // The closed eye, as an arc: bent down when it sleeps, and up when it is happy.
            const float bow =
                (look == Look::Happy ? 1.0f : -1.0f) * (0.2f - std::pow((p.x - eye.x) / 0.13f, 2.0f) * 0.25f);
            // A happy eye runs from 0.65 in its middle down to about 0.4 at its ends, a closed one
            // from 0.25 up to about 0.5. The bound on x ends the arc, which would otherwise go on
            // across the picture.
            if (std::abs(p.x - eye.x) < 0.14f) Lay(color, Ink, 0.055f - std::abs(p.y - eye.y - bow));
        }
        if (look == Look::Angry) {
            // Side makes the brow fall towards the beak on both eyes: 0.1 inwards it is at 0.69,
            // and 0.1 outwards at 0.87. It is laid after the eye and so covers part of it.
            const float brow = 0.78f + (p.x - eye.x) * side * 0.9f;
            if (std::abs(p.x - eye.x) < 0.18f) Lay(color, Dark, 0.08f - std::abs(p.y - brow));
        }
    }
    return color;
}

void PackMascot(Packer& out) {
    out.AddPicture(Bundle, "Body", Paint(220, 260, Body));
    // Paint wants a function of the point alone, so each look gets a small one that fixes the
    // second argument.
    out.AddPicture(Bundle, "Open", Paint(160, 80, [](const Vec2& p) { return Eyes(p, Look::Open); }));
    out.AddPicture(Bundle, "Closed", Paint(160, 80, [](const Vec2& p) { return Eyes(p, Look::Closed); }));
    out.AddPicture(Bundle, "Happy", Paint(160, 80, [](const Vec2& p) { return Eyes(p, Look::Happy); }));
    out.AddPicture(Bundle, "Angry", Paint(160, 80, [](const Vec2& p) { return Eyes(p, Look::Angry); }));
    // A wing hangs from the middle of its picture, so that it turns about its shoulder.
    out.AddPicture(Bundle, "Wing", Paint(200, 200, [](const Vec2& p) {
                       Color color = None;
                       // Reaches from 0.01 to 0.55, so nearly all of the wing is below the middle
                       // and the upper part of the picture stays clear.
                       Lay(color, Dark, InRound(p, {0.5f, 0.28f}, {0.13f, 0.27f}));
                       Lay(color, Feathers, InRound(p, {0.5f, 0.3f}, {0.1f, 0.23f}));
                       return color;
                   }));
    out.AddPicture(Bundle, "Clipboard", Paint(120, 140, [](const Vec2& p) {
                       Color color = None;
                       const auto box = [&p](float left, float bottom, float right, float top) {
                           // The distance to the nearest of the four sides, which turns negative
                           // as soon as the point is beyond one of them.
                           return std::min({p.x - left, right - p.x, p.y - bottom, top - p.y});
                       };
                       Lay(color, Dark, box(0.04f, 0.03f, 0.96f, 0.92f));
                       Lay(color, {1, 1, 1, 1}, box(0.13f, 0.1f, 0.87f, 0.82f));
                       for (const float line : {0.66f, 0.5f, 0.34f})
                           Lay(color, Gold, box(0.24f, line - 0.03f, 0.76f, line + 0.03f));
                       // The clip comes last, as it overlaps the upper edge of the board.
                       Lay(color, Gold, box(0.32f, 0.84f, 0.68f, 0.98f));
                       return color;
                   }));
    out.AddPicture(Bundle, "Sleep", Paint(64, 64, [](const Vec2& p) {
                       Color color = None;
                       // Where the smaller value cuts shapes, the larger one joins them: these are
                       // the upper and the lower bar of a Z.
                       const float bars = std::max(0.09f - std::abs(p.y - 0.82f), 0.09f - std::abs(p.y - 0.18f));
                       if (p.x > 0.15f && p.x < 0.85f) Lay(color, Light, bars);
                       // The slanting stroke follows x = y. The factor 0.7 is about one over the
                       // root of two and turns the difference into the distance from that line.
                       if (p.y > 0.12f && p.y < 0.88f) Lay(color, Light, 0.085f - std::abs(p.x - p.y) * 0.7f);
                       return color;
                   }));

    // The questions among these lines are worded so that mascot_yes and mascot_later can answer
    // them, and a new question should keep to that.
    out.AddWords({
        {"mascot_angry", "Hey, stop poking me!", "Hei, jangan colek aku terus!"},
        {"mascot_badkarma", "Your karma is low. Play fair and help your team, and it will rise.",
         "Karmamu rendah. Bermainlah dengan adil dan bantu timmu, nanti pasti naik."},
        {"mascot_goodkarma", "What good karma! Everybody likes to play with you.",
         "Karmamu bagus sekali! Semua senang bermain denganmu."},
        {"mascot_gretings", "Hello! Good to see you. Ready for a match?", "Halo! Senang melihatmu. Siap bertanding?"},
        {"mascot_idle", "A fine day for a match, don't you think?", "Hari yang bagus untuk bertanding, ya?"},
        {"mascot_later", "Later", "Nanti"},
        {"mascot_mediumkarma", "Your karma is all right. Play fair, and it will be great!",
         "Karmamu lumayan. Bermainlah dengan adil, pasti makin bagus!"},
        {"mascot_newfollower", "Somebody new follows you! Do you want to see who it is?",
         "Ada yang baru mengikutimu! Mau lihat siapa?"},
        {"mascot_nomorenotification", "Nothing new right now.", "Belum ada kabar baru."},
        {"mascot_patchnotes", "There is news in your mail. Do you want to read it?",
         "Ada kabar baru di suratmu. Mau membacanya?"},
        {"mascot_shopdiscount", "There is a sale in the shop! Shall we have a look?",
         "Ada diskon di toko! Mau lihat-lihat?"},
        {"mascot_unclaimeddaily", "You haven't picked up today's login reward yet. Shall we get it?",
         "Hadiah masuk hari ini belum kamu ambil. Mau ambil sekarang?"},
        {"mascot_unclaimedmail", "A reward is waiting in your mail. Shall we get it?",
         "Ada hadiah menunggu di suratmu. Mau ambil sekarang?"},
        {"mascot_yes", "Yes!", "Ya!"},
    });
}
CONTENT(PackMascot);

}  // namespace
}  // namespace Content

/*
 * Draws the mascot from eight sprites. CreatePlainly loads them and registers each animation's
 * name and length; Draw turns the current name and progress into a Stance and paints the parts
 * from back to front. The names must be the same in both methods and in the callers that start
 * them. A name that Draw doesn't know gives the resting pose, which breathes and blinks.
 */
#include "menu/tutorial/mascot/MascotFigure.h"

#include <numbers>

#include "client/ClientResourceManager.h"
#include "engine/animation/Beat.h"
#include "engine/scene/RectTransform.h"

namespace Menu::Tutorial {

using namespace Engine;

ENGINE_COMPONENT(MascotFigure);

namespace {

/// The positions of the parts at one moment of an animation. Lengths are for a figure that is 300 high, and turns are
/// in degrees.
struct Stance {
    Vec2 shift;
    float lean = 0, squash = 0;
    float leftWing = -18, rightWing = 18;
    SpriteRef eyes;
    /// The height at which it holds the clipboard; far below when it doesn't.
    float clipboardHeight = -1000;
    bool isAsleep = false;
};

// A sine with `times` full swings while part goes from 0 to 1. With whole numbers it starts and
// ends at 0, so a loop has no jump: Wave(0.125, 2) is at its peak of 1.
float Wave(float part, float times) { return std::sin(part * times * 2 * std::numbers::pi_v<float>); }

}  // namespace

void MascotFigure::Fields(FieldList& f) {
    SkeletonGraphic::Fields(f);
    f.Optional("body", body).Optional("wing", wing).Optional("open", open).Optional("closed", closed);
    f.Optional("happy", happy).Optional("angry", angry).Optional("clipboard", clipboard).Optional("sleep", sleep);
}

void MascotFigure::CreatePlainly() {
    const auto load = [](const char* part) { return Client::ClientResourceManager::LoadSprite("menu/mascot", part); };
    body = load("Body");
    wing = load("Wing");
    open = load("Open");
    closed = load("Closed");
    happy = load("Happy");
    angry = load("Angry");
    clipboard = load("Clipboard");
    sleep = load("Sleep");
    SetAnimations({{"Idle", 3},
                   {"Wave", 2},
                   {"Clipboard_in", 0.9f},
                   {"Notification", 1.6f},
                   {"Tap_angry", 1.6f},
                   {"Sleep", 4},
                   {"Good_karma", 3},
                   {"Bad_karma", 3}});
}

void MascotFigure::Draw(Brush& brush) const {
    constexpr float Height = 300, BlinkPause = 3.7f, BlinkLength = 0.13f, SecondsOfSnore = 4;
    // The body is the one part that Draw can't do without; the others are skipped singly when
    // their sprite is absent.
    if (!body) return;
    const std::string animation = GetAnimation();
    const double now = GetBeat();
    // One breath takes 3. The remainder is taken in double before the conversion to float, so the
    // movement stays smooth when the time gets large.
    const float part = GetPart(), breath = Wave(static_cast<float>(std::fmod(now / 3, 1)), 1);
    Stance stance{.squash = 0.015f * breath, .eyes = open};
    // Closes the eyes for the first 0.13 of every 3.7: at 7.45 the remainder is 0.05, so they are
    // closed. It stands before the animations, so that their own eyes win.
    if (std::fmod(now, BlinkPause) < BlinkLength) stance.eyes = closed;
    if (animation == "Wave") {
        stance.rightWing = 140 + 22 * Wave(part, 4);
        stance.lean = -4;
        stance.eyes = happy;
    } else if (animation == "Clipboard_in") {
        // Ends at height -50 with the wing at 40, which is where "Notification" begins.
        stance.clipboardHeight = -150 + 100 * part;
        stance.rightWing = 40 * part;
    } else if (animation == "Notification") {
        stance.clipboardHeight = -50 + 7 * std::abs(Wave(part, 1));
        stance.rightWing = 40;
        stance.leftWing = -100 - 20 * Wave(part, 2);
    } else if (animation == "Tap_angry") {
        // Nine shakes that fade out, as the last factor falls to 0.
        stance.shift.x = 7 * Wave(part, 9) * (1 - part);
        stance.leftWing = -70;
        stance.rightWing = 70;
        stance.eyes = angry;
    } else if (animation == "Sleep") {
        stance.eyes = closed;
        stance.lean = 7;
        stance.squash = -0.04f + 0.03f * breath;
        stance.isAsleep = true;
    } else if (animation == "Good_karma") {
        // The absolute value turns two swings into four hops and keeps the figure from sinking
        // below its place.
        stance.shift.y = 26 * std::abs(Wave(part, 2));
        stance.leftWing = -140 + 20 * Wave(part, 4);
        stance.rightWing = 140 + 20 * Wave(part, 4);
        stance.eyes = happy;
    } else if (animation == "Bad_karma") {
        stance.lean = 5 * Wave(part, 1);
        stance.shift.y = -6;
        stance.eyes = closed;
    }

    const RectTransform& rect = *GetObject().GetRect();
    const Rect area = rect.GetRect();
    // On the left of the screen it is mirrored: its parts lean the other way.
    const float side = rect.GetWorldScale().x < 0 ? -1.0f : 1.0f;
    // Positions get the world scale from ToWorld, but sizes don't, so they need the scale here. It
    // is taken without its sign, since mirroring is left to `side`.
    const float unit = area.height / Height, scale = unit * std::abs(rect.GetWorldScale().x);
    const float lean = stance.lean * std::numbers::pi_v<float> / 180;
    const auto draw = [&](const SpriteRef& sprite, Vec2 place, Vec2 size, float turn) {
        if (!sprite) return;
        // The figure turns around its feet.
        const Vec2 up = place + Vec2{0, Height / 2};
        // Places are measured from the middle, so half the height is added to measure from the
        // feet, and taken off after the turn. With a lean of 7 the middle moves about 18 to the
        // left and 1 down.
        place = Vec2{up.x * std::cos(lean) - up.y * std::sin(lean), up.x * std::sin(lean) + up.y * std::cos(lean)} -
                Vec2{0, Height / 2} + stance.shift;
        const Vec2 at = area.Center() + place * unit;
        brush.Sprite(rect.ToWorld({at.x, at.y, 0}), size * scale, GetColor(), sprite->picture,
                     side * (turn + stance.lean));
    };
    const float tall = 1 + stance.squash, wide = 1 - stance.squash;
    // The shift of 130 per unit of squash is half the body's height of 260, so the lower edge
    // stays at -150 while the body breathes.
    draw(body, {0, -20 + 130 * stance.squash}, {220 * wide, 260 * tall}, 0);
    draw(stance.eyes, {0, 34 + 230 * stance.squash}, {104, 52}, 0);
    draw(wing, {-78, -18}, {200, 200}, stance.leftWing);
    // Drawn between the wings, so that the right one lies over the clipboard and seems to hold it.
    if (stance.clipboardHeight > -Height) draw(clipboard, {58, stance.clipboardHeight}, {90, 105}, -6);
    draw(wing, {78, -18}, {200, 200}, stance.rightWing);
    if (!stance.isAsleep) return;
    for (int i = 0; i < 3; ++i) {
        // The three marks are a third of a cycle apart. At 2 the first is halfway with size 27,
        // the second at 0.83, and the third has started again at 0.17.
        const float way = static_cast<float>(std::fmod(now / SecondsOfSnore + i / 3.0, 1));
        const float size = 16 + 22 * way;
        draw(sleep, {70 + 34 * way, 70 + 80 * way}, {size, size}, 8 * Wave(way, 1));
    }
}

}  // namespace Menu::Tutorial

/*
 * Works out where the joints of a body are at one moment of a movement. Postures are short texts
 * that `Change` reads on top of the standing one, so a text names just what differs. `GetPosture`
 * blends such postures by the time, or computes the walk, and `GetJoints` makes poses of the
 * result, the body first because head and hands hang on it. The last functions cut a movement into
 * a fixed number of pictures. Nothing is kept between calls.
 */
#include "client/figures/Movement.h"

#include <charconv>
#include <numbers>

namespace Client {

using Engine::Quat;
using Engine::Smooth;
using Engine::Vec3;

namespace {

struct Hand {
    Vec3 place;
    /// Where it points, in degrees.
    float up = 0, right = 0;
};

// The values here hold where even the standing posture names nothing. `feetUp` has no word in the
// texts and `Mix` leaves it at zero: only `Walk` lifts a foot.
struct Posture {
    // Of the body: turns in degrees, ways in units.
    float twist = 0, lean = 0, roll = 0, up = 0, ahead = 0;
    Hand right{{0.52f, 0.95f, 0.16f}, 35}, left{{-0.52f, 0.95f, 0.16f}};
    std::array<float, 2> feet{0, 0}, feetUp{0, 0};  // the right one first
};

// Postures. Joints that one doesn't name stay as they are when the body stands. R and L are the hands: their place, and
// how many degrees they point up and to the right. `feet` are ahead, the right one first.
constexpr std::string_view Stand[] = {
    "R .55 .85 .2 40 20",             // Fighter
    "R .6 .9 .2 55 L -.42 1.05 .42",  // Tank
    "R .56 1 .22 88 L -.5 1 .2",      // Mage
    "R .5 .9 .1 L -.45 1.05 .35 0 15",
    "lean 10 R .55 .85 .2 5 -15 L -.55 .85 .2 5 15",
    "R .56 1 .22 88 L -.5 1 .2",
};
constexpr std::string_view SwordBack = "twist -38 lean -8 R .6 1.55 -.25 120 feet -.25 .2",
                           SwordHits = "twist 34 lean 24 ahead .22 R .3 .95 .6 8 -25 feet .35 -.3",
                           StaffBack = "twist -20 lean -8 R .55 1.35 -.05 105",
                           StaffHits = "twist 18 lean 14 R .35 1.2 .55 35 L -.55 1.2 -.1";
// Like `Stand` and `Hits`, indexed by the number of the bearing, so the rows must keep the order
// of the enum.
constexpr std::string_view DrawnBack[] = {
    SwordBack,
    SwordBack,
    StaffBack,
    "twist 32 R .3 1.35 .1 L -.3 1.3 .65 0 -30 feet -.2 .25",
    "twist -40 R .62 1.2 -.3 L -.5 1 .4",
    StaffBack,
};
constexpr std::string_view Hits[] = {
    SwordHits,
    SwordHits,
    StaffHits,
    "twist 32 lean -6 R .55 1.35 -.25 L -.3 1.3 .65 0 -30 feet -.2 .25",
    "twist 40 lean 26 ahead .4 R .2 1.1 .75 L -.6 1.1 -.2 5 -40 feet .45 -.35",
    StaffHits,
};
constexpr std::string_view Casts = "up .06 lean -10 R .5 1.75 .25 80 L -.5 1.75 .25 60",
                           Hurts = "lean 28 roll -8 ahead -.2 up -.1 R .36 1 .36 70 L -.34 1.1 .34 feet .1 -.25",
                           Lies = "lean -80 up -.52 R .75 1.25 .1 L -.75 1.25 .1 feet .65 .75";

std::string_view TakeWord(std::string_view& text) {
    const std::size_t end = std::min(text.find(' '), text.size());
    const std::string_view word = text.substr(0, end);
    // The last word has no space behind it; the limit keeps the cut within the text.
    text.remove_prefix(std::min(end + 1, text.size()));
    return word;
}

/// Fills as many numbers as stand there.
void TakeNumbers(std::string_view& text, std::initializer_list<float*> to) {
    for (float* number : to) {
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), *number);
        // A word in place of a number ends the list and stays in the text for `Change`. In `R .6
        // 1.55 -.25 120 feet` the fifth try meets `feet`, so the hand keeps its angle to the
        // right.
        if (error != std::errc()) return;
        text.remove_prefix(std::min(static_cast<std::size_t>(end - text.data()) + 1, text.size()));
    }
}

Posture Change(Posture posture, std::string_view how) {
    const auto take = [&how](Hand& hand) {
        TakeNumbers(how, {&hand.place.x, &hand.place.y, &hand.place.z, &hand.up, &hand.right});
    };
    while (!how.empty()) {
        const std::string_view word = TakeWord(how);
        if (word == "R") take(posture.right);
        if (word == "L") take(posture.left);
        if (word == "feet") TakeNumbers(how, {&posture.feet[0], &posture.feet[1]});
        if (word == "twist") TakeNumbers(how, {&posture.twist});
        if (word == "lean") TakeNumbers(how, {&posture.lean});
        if (word == "roll") TakeNumbers(how, {&posture.roll});
        if (word == "up") TakeNumbers(how, {&posture.up});
        if (word == "ahead") TakeNumbers(how, {&posture.ahead});
    }
    return posture;
}

Hand Mix(const Hand& a, const Hand& b, float t) {
    return {Lerp(a.place, b.place, t), std::lerp(a.up, b.up, t), std::lerp(a.right, b.right, t)};
}

Posture Mix(const Posture& a, const Posture& b, float t) {
    Posture mixed;
    for (const auto part : {&Posture::twist, &Posture::lean, &Posture::roll, &Posture::up, &Posture::ahead}) {
        mixed.*part = std::lerp(a.*part, b.*part, t);
    }
    mixed.right = Mix(a.right, b.right, t);
    mixed.left = Mix(a.left, b.left, t);
    for (std::size_t i = 0; i < 2; ++i) mixed.feet[i] = std::lerp(a.feet[i], b.feet[i], t);
    return mixed;
}

// At time 0 the feet pass each other, the right one lifted by 0.22 and the body at its highest. At
// 0.25 both are down, the right one 0.4 ahead, while the right hand has swung back against it.
// Sine and cosine repeat, so times beyond 1 simply walk on.
Posture Walk(Posture posture, float time) {
    const float angle = time * 2 * std::numbers::pi_v<float>, wave = std::sin(angle), step = std::cos(angle);
    posture.feet = {0.4f * wave, -0.4f * wave};
    posture.feetUp = {0.22f * std::max(0.0f, step), 0.22f * std::max(0.0f, -step)};
    posture.up += 0.07f * std::abs(step);
    posture.lean += 9;
    posture.twist -= 9 * wave;
    posture.right.place.z -= 0.22f * wave;
    posture.left.place.z += 0.22f * wave;
    return posture;
}

Posture GetPosture(Bearing bearing, Movement movement, float time) {
    const auto own = static_cast<std::size_t>(bearing);
    const Posture rest = Change({}, Stand[own]);
    switch (movement) {
        case Movement::Stand:
            return rest;
        case Movement::Walk:
            return Walk(rest, time);
        case Movement::Strike: {
            constexpr float Drawn = 0.35f, Hit = 0.5f, Return = 0.65f;
            const Posture back = Change(rest, DrawnBack[own]), hit = Change(rest, Hits[own]);
            if (time < Drawn) return Mix(rest, back, Smooth(0, Drawn, time));
            // The way to the hit ends at 0.5 but this branch lasts until 0.65, so the blow is held
            // for a moment. That relies on `Smooth` staying at 1 beyond its range.
            if (time < Return) return Mix(back, hit, Smooth(Drawn, Hit, time));
            return Mix(hit, rest, Smooth(Return, 1, time));
        }
        case Movement::Cast: {
            constexpr float Raised = 0.3f, Lowered = 0.7f;
            // The first term raises the arms until 0.3, the second takes them down again from 0.7,
            // so the cast ends in the posture it began with.
            return Mix(rest, Change(rest, Casts), Smooth(0, Raised, time) - Smooth(Lowered, 1, time));
        }
        case Movement::Hurt:
            return Change(rest, Hurts);
        case Movement::Fall: {
            constexpr float Down = 0.8f;
            return Mix(rest, Change(rest, Lies), Smooth(0, Down, time));
        }
    }
    return rest;
}

}  // namespace

Joints GetJoints(Bearing bearing, Movement movement, float time, float width) {
    constexpr Vec3 Waist{0, 0.75f, 0}, Neck{0, 1.5f, 0};
    constexpr float Foot = 0.18f;
    const Posture posture = GetPosture(bearing, movement, time);

    Joints joints;
    JointPose& body = joints[Joint::Body];
    body = {Waist, Engine::FromEuler({posture.lean, posture.twist, posture.roll}),
            Waist + Vec3{0, posture.up, posture.ahead}, width};
    // The head looks where it did, more or less.
    joints[Joint::Head] = {Neck, Engine::FromEuler({0.45f * posture.lean, 0.3f * posture.twist, 0}), body.Find(Neck)};
    // A hand turns with the body and then by its own angles. Its pivot is zero, so places on it
    // count from the hand itself.
    const auto place = [&](Joint joint, const Hand& hand) {
        joints[joint] = {{}, body.turn * Engine::FromEuler({-hand.up, hand.right, 0}), body.Find(hand.place)};
    };
    place(Joint::RightHand, posture.right);
    place(Joint::LeftHand, posture.left);
    // Feet ignore the turn of the body and stay on the ground while it leans. The two cross joints
    // stand on one side but move with the foot of the other.
    const auto step = [&](Joint joint, float side, std::size_t which) {
        joints[joint] = {{}, Quat::Identity(), {side * Foot * width, posture.feetUp[which], posture.feet[which]}};
    };
    step(Joint::RightFoot, 1, 0);
    step(Joint::LeftFoot, -1, 1);
    step(Joint::RightCross, 1, 1);
    step(Joint::LeftCross, -1, 0);
    return joints;
}

int CountMoments(Movement movement) {
    constexpr int Counts[] = {1, 8, 6, 4, 1, 4};
    return Counts[static_cast<std::size_t>(movement)];
}

int FindMoment(Movement movement, float time) {
    const int count = CountMoments(movement);
    // A walk goes round: 1.3 becomes 0.3 and gives picture 2 of 8. Other movements stop at their
    // last picture, so a strike at time 1 gives 5, not 6.
    if (movement == Movement::Walk) time -= std::floor(time);
    return std::clamp(static_cast<int>(time * static_cast<float>(count)), 0, count - 1);
}

float GetTimeOf(Movement movement, int moment) {
    // A picture shows the start of its share: number 3 of the strike's six is at 0.5, just when
    // the blow lands.
    const auto part = static_cast<float>(moment) / static_cast<float>(CountMoments(movement));
    switch (movement) {
        case Movement::Cast:  // the first picture raises the arms already
            return part + 0.125f;
        case Movement::Fall:  // and the last one lies
            return part + 0.2f;
        default:
            return part;
    }
}

}  // namespace Client

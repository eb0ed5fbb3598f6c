// Vectors, turns, rectangles, colours and curves, in single precision.
//
// The world is left-handed: x to the right, y up, z ahead. Angles are in degrees; yaw 0 looks along z, 90 along x. The
// battle's map lies on the ground: its (x, y) is (x, 0, y) in the world.
//
//     transform.SetPosition(FromGround(unit.position));
//     transform.SetRotation(FromYaw(YawOf(target - unit.position)));
//     position = MoveTowards(position, target, speed * Clock::Delta());   // lands exactly on the target
//     text.SetColor(ParseColor("#FAdf9f").value_or(Color{}));
#pragma once

#include <algorithm>
#include <array>
#include <cmath>
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Engine {

class Json;

inline constexpr float DegreesPerRadian = 57.29578f;
inline constexpr float RadiansPerDegree = 0.017453292f;

// ---- Vectors ----

struct Vec2 {
    float x = 0, y = 0;

    friend constexpr bool operator==(const Vec2&, const Vec2&) = default;
    friend constexpr Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
    friend constexpr Vec2 operator*(Vec2 a, float b) { return {a.x * b, a.y * b}; }
    friend constexpr Vec2 operator*(float a, Vec2 b) { return b * a; }
    friend constexpr Vec2 operator/(Vec2 a, float b) { return {a.x / b, a.y / b}; }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;

    friend constexpr bool operator==(const Vec3&, const Vec3&) = default;
    friend constexpr Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend constexpr Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend constexpr Vec3 operator*(Vec3 a, Vec3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
    friend constexpr Vec3 operator*(Vec3 a, float b) { return {a.x * b, a.y * b, a.z * b}; }
    friend constexpr Vec3 operator*(float a, Vec3 b) { return b * a; }
    friend constexpr Vec3 operator/(Vec3 a, float b) { return {a.x / b, a.y / b, a.z / b}; }
};

template <class T>
concept Vector = std::same_as<T, Vec2> || std::same_as<T, Vec3>;

constexpr Vec3 FromGround(Vec2 place, float height = 0) { return {place.x, height, place.y}; }
constexpr Vec2 ToGround(Vec3 place) { return {place.x, place.z}; }

constexpr float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
constexpr Vec3 Cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }

template <Vector V>
constexpr V operator-(V a) {
    return a * -1.0f;
}
template <Vector V>
constexpr V& operator+=(V& a, std::type_identity_t<V> b) {
    return a = a + b;
}
template <Vector V>
constexpr V& operator-=(V& a, std::type_identity_t<V> b) {
    return a = a - b;
}
template <Vector V>
constexpr V& operator*=(V& a, float b) {
    return a = a * b;
}

template <Vector V>
constexpr float LengthSquared(V a) {
    return Dot(a, a);
}
template <Vector V>
float Length(V a) {
    return std::sqrt(Dot(a, a));
}
template <Vector V>
constexpr float DistanceSquared(V a, std::type_identity_t<V> b) {
    return LengthSquared(a - b);
}
template <Vector V>
float Distance(V a, std::type_identity_t<V> b) {
    return Length(a - b);
}
/// The direction with length 1. No direction stays none.
template <Vector V>
V Normalize(V a) {
    const float length = Length(a);
    return length > 1e-5f ? a / length : V{};
}
/// Between two directions, 0 to 180.
template <Vector V>
float Angle(V a, std::type_identity_t<V> b) {
    const float lengths = std::sqrt(LengthSquared(a) * LengthSquared(b));
    return lengths > 1e-15f ? std::acos(std::clamp(Dot(a, b) / lengths, -1.0f, 1.0f)) * DegreesPerRadian : 0;
}
/// From one direction to the other, -180 to 180: positive where the turn goes from x towards y.
inline float SignedAngle(Vec2 from, Vec2 to) {
    return std::atan2(from.x * to.y - from.y * to.x, Dot(from, to)) * DegreesPerRadian;
}
/// The angle about an axis, for directions at right angles to it: positive like a yaw about the axis y.
inline float SignedAngle(Vec3 from, Vec3 to, Vec3 axis) {
    return std::atan2(Dot(Cross(from, to), Normalize(axis)), Dot(from, to)) * DegreesPerRadian;
}

// ---- Steps and in-betweens ----

/// `t` counts as 0 below 0 and as 1 above 1.
constexpr float Lerp(float a, float b, float t) { return t >= 1 ? b : t > 0 ? a + (b - a) * t : a; }
constexpr Vec2 Lerp(Vec2 a, Vec2 b, float t) { return {Lerp(a.x, b.x, t), Lerp(a.y, b.y, t)}; }
constexpr Vec3 Lerp(Vec3 a, Vec3 b, float t) { return {Lerp(a.x, b.x, t), Lerp(a.y, b.y, t), Lerp(a.z, b.z, t)}; }
/// Grows from 0 at `from` to 1 at `to`, slowly at both ends.
constexpr float Smooth(float from, float to, float x) {
    const float t = std::clamp((x - from) / (to - from), 0.0f, 1.0f);
    return t * t * (3 - 2 * t);
}

/// At most `step` nearer to the target, never beyond it.
constexpr float MoveTowards(float from, float target, float step) {
    const float way = target - from;
    return way > step ? from + step : way < -step ? from - step : target;
}
template <Vector V>
V MoveTowards(V from, std::type_identity_t<V> target, float step) {
    const V way = target - from;
    const float distance = Length(way);
    return distance <= step || distance == 0 ? target : from + way / distance * step;
}

/// An angle in [0, 360).
inline float WrapAngle(float angle) {
    const float rest = std::fmod(angle, 360.0f);
    const float wrapped = rest < 0 ? rest + 360 : rest;
    return wrapped < 360 ? wrapped : 0;
}
/// The shorter turn from one angle to the other, -180 to 180.
inline float DeltaAngle(float from, float to) {
    const float turn = WrapAngle(to - from);
    return turn > 180 ? turn - 360 : turn;
}
/// At most `step` nearer to the target, by the shorter turn.
inline float MoveTowardsAngle(float from, float target, float step) {
    const float turn = DeltaAngle(from, target);
    return std::abs(turn) <= step ? target : from + (turn < 0 ? -step : step);
}

// ---- Turns ----

struct Quat {
    float x = 0, y = 0, z = 0, w = 1;

    static constexpr Quat Identity() { return {}; }
    friend constexpr bool operator==(const Quat&, const Quat&) = default;
    /// The right one's turn first, then the left one's.
    friend constexpr Quat operator*(Quat a, Quat b) {
        return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y - a.x * b.z + a.y * b.w + a.z * b.x,
                a.w * b.z + a.x * b.y - a.y * b.x + a.z * b.w, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
    }
    friend constexpr Vec3 operator*(Quat q, Vec3 v) {
        const Vec3 axis{q.x, q.y, q.z};
        const Vec3 aside = Cross(axis, v) * 2;
        return v + aside * q.w + Cross(axis, aside);
    }
};

constexpr Quat Inverse(Quat q) { return {-q.x, -q.y, -q.z, q.w}; }

Quat AngleAxis(float angle, Vec3 axis);
/// Turns about the object's own axes: y (yaw), then x (pitch, positive looks down), then z (roll).
Quat FromEuler(Vec3 angles);
/// The angles of a turn, each in [0, 360). Looking straight up or down, all turning counts as yaw.
Vec3 ToEuler(Quat q);
inline Quat FromYaw(float yaw) { return FromEuler({0, yaw, 0}); }
/// The turn that looks along a direction, upright. No direction, no turn.
Quat LookRotation(Vec3 direction);

/// The yaw that looks along a direction on the ground, -180 to 180; and the other way round.
inline float YawOf(Vec2 direction) { return std::atan2(direction.x, direction.y) * DegreesPerRadian; }
inline Vec2 DirectionOf(float yaw) { return {std::sin(yaw * RadiansPerDegree), std::cos(yaw * RadiansPerDegree)}; }

// ---- Rectangles ----

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    friend constexpr bool operator==(const Rect&, const Rect&) = default;
    constexpr Vec2 Min() const { return {x, y}; }
    constexpr Vec2 Max() const { return {x + width, y + height}; }
    constexpr Vec2 Size() const { return {width, height}; }
    constexpr Vec2 Center() const { return {x + width / 2, y + height / 2}; }
    constexpr bool Contains(Vec2 point) const {
        return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
    }
};

// ---- Colours ----

/// Red, green, blue and alpha, 0 to 1.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    static constexpr Color FromBytes(int r, int g, int b, int a = 255) {
        return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f};
    }
    std::array<std::uint8_t, 4> ToBytes() const;
    friend constexpr bool operator==(const Color&, const Color&) = default;
    /// Both colours multiplied: one as it looks through the other.
    friend constexpr Color operator*(Color a, Color b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }
};

constexpr Color Lerp(Color a, Color b, float t) {
    return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}
/// The colour with that part of its own alpha.
constexpr Color Faded(Color color, float part) { return {color.r, color.g, color.b, color.a * part}; }
/// HTML colours: "#" with 3, 4, 6 or 8 digits, or a common name ("red").
std::optional<Color> ParseColor(std::string_view text);

// ---- Curves ----

struct CurveKey {
    float time = 0, value = 0, inSlope = 0, outSlope = 0;
};

/// Smooth through its keys with their slopes, constant before the first and after the last.
class Curve {
public:
    Curve() = default;
    Curve(std::vector<CurveKey> keys);
    Curve(std::initializer_list<CurveKey> keys) : Curve(std::vector<CurveKey>(keys)) {}

    float Evaluate(float time) const;

private:
    std::vector<CurveKey> keys;
};

// Fields of templates, and values of data tables.
bool ReadField(Vec2& to, const Json& from);  // [1, 2] or {"x": 1, "y": 2}
bool ReadField(Vec3& to, const Json& from);
bool ReadField(Quat& to, const Json& from);   // the angles about x, y and z
bool ReadField(Color& to, const Json& from);  // "#FADF9F"
bool ReadField(Curve& to, const Json& from);  // a list of keys, each [time, value, in-slope, out-slope]

}  // namespace Engine

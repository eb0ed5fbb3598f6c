/*
 * Turns angles, directions, colors and curves into the forms that the engine computes with, and
 * reads them from JSON. Rotations are composed from yaw, pitch and roll by `FromEuler` and taken
 * apart in the same convention by `ToEuler`. The `ReadField` overloads collect their parts in
 * local variables first and assign the target only once all were read, so a failure leaves it
 * unchanged.
 */
#include "engine/core/Maths.h"

#include <span>
#include <utility>

#include "engine/core/Json.h"
#include "engine/core/LowerCase.h"

namespace Engine {

Quat AngleAxis(float angle, Vec3 axis) {
    // `remainder` turns a whole turn into exactly none.
    const float half = std::remainder(angle, 360.0f) * RadiansPerDegree / 2;
    const Vec3 part = Normalize(axis) * std::sin(half);
    return {part.x, part.y, part.z, std::cos(half)};
}

// The roll about z is applied first, then the pitch about x, then the yaw about y. `ToEuler`
// relies on this order.
Quat FromEuler(Vec3 angles) {
    return AngleAxis(angles.y, {0, 1, 0}) * AngleAxis(angles.x, {1, 0, 0}) * AngleAxis(angles.z, {0, 0, 1});
}

// Pitch comes out between -90 and 90, as `level` is never negative. A pitch of 120 therefore
// returns as 60 with half a turn of both yaw and roll, which is the same rotation.
Vec3 ToEuler(Quat q) {
    const float xx = q.x * q.x, yy = q.y * q.y, zz = q.z * q.z, ww = q.w * q.w;
    const Vec3 forward{2 * (q.x * q.z + q.w * q.y), 2 * (q.y * q.z - q.w * q.x), ww + zz - xx - yy};
    const float level = Length(ToGround(forward));
    const auto degrees = [](float y, float x) { return WrapAngle(std::atan2(y, x) * DegreesPerRadian); };
    const float pitch = degrees(-forward.y, level);
    // Looking straight up or down, yaw and roll turn about the same axis, so all of it goes to
    // yaw: pitch 90, yaw 30, roll 10 gives yaw 20, roll 0.
    if (level < 1e-4f) return {pitch, degrees(2 * (q.w * q.y - q.x * q.z), ww + xx - yy - zz), 0};
    return {pitch, degrees(forward.x, forward.z), degrees(2 * (q.x * q.y + q.w * q.z), ww + yy - xx - zz)};
}

Quat LookRotation(Vec3 direction) {
    const Vec2 level = ToGround(direction);
    // The minus is there because a positive pitch looks down.
    return FromEuler({std::atan2(-direction.y, Length(level)) * DegreesPerRadian, YawOf(level), 0});
}

std::array<std::uint8_t, 4> Color::ToBytes() const {
    // Clamped first, since converting a float beyond the byte's range is undefined. Adding 0.5
    // rounds: 0.5 gives 128.
    const auto byte = [](float part) { return std::uint8_t(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); };
    return {byte(r), byte(g), byte(b), byte(a)};
}

namespace {

constexpr std::pair<std::string_view, std::uint32_t> ColorNames[] = {
    {"aqua", 0x00FFFF},    {"black", 0x000000},  {"blue", 0x0000FF},   {"brown", 0xA52A2A}, {"cyan", 0x00FFFF},
    {"fuchsia", 0xFF00FF}, {"gray", 0x808080},   {"green", 0x008000},  {"grey", 0x808080},  {"lime", 0x00FF00},
    {"magenta", 0xFF00FF}, {"maroon", 0x800000}, {"navy", 0x000080},   {"olive", 0x808000}, {"orange", 0xFFA500},
    {"purple", 0x800080},  {"red", 0xFF0000},    {"silver", 0xC0C0C0}, {"teal", 0x008080},  {"white", 0xFFFFFF},
    {"yellow", 0xFFFF00},
};

int HexDigit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    const char letter = LowerCase(c);
    return letter >= 'a' && letter <= 'f' ? letter - 'a' + 10 : -1;
}

}  // namespace

std::optional<Color> ParseColor(std::string_view text) {
    if (!text.starts_with('#')) {
        for (const auto& [name, rgb] : ColorNames) {
            if (!IsSameWord(text, name)) continue;
            return Color::FromBytes(rgb >> 16, (rgb >> 8) & 255, rgb & 255);
        }
        return {};
    }
    text.remove_prefix(1);
    const bool isShort = text.size() == 3 || text.size() == 4;
    if (!isShort && text.size() != 6 && text.size() != 8) return {};
    std::array<int, 4> parts{0, 0, 0, 255};
    for (std::size_t i = 0; i < text.size(); ++i) {
        const int digit = HexDigit(text[i]);
        if (digit < 0) return {};
        if (isShort) {
            // Doubles the digit, as 8 * 17 = 136 = 0x88: "#f80" is 255, 136, 0 with full alpha.
            parts[i] = digit * 17;
        } else {
            // The first digit of a pair sets the part and the second adds to it: "a5" gives 160,
            // then 165.
            parts[i / 2] = i % 2 ? parts[i / 2] + digit : digit * 16;
        }
    }
    return Color::FromBytes(parts[0], parts[1], parts[2], parts[3]);
}

Curve::Curve(std::vector<CurveKey> keys) : keys(std::move(keys)) {
    // Stable, so keys with the same time keep their order, and the curve jumps there from the
    // first one's value to the last one's.
    std::ranges::stable_sort(this->keys, {}, &CurveKey::time);
}

float Curve::Evaluate(float time) const {
    if (keys.empty()) return 0;
    // The first key after `time`, so that a.time <= time < b.time below and `length` is never 0.
    const auto next = std::ranges::upper_bound(keys, time, {}, &CurveKey::time);
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    const CurveKey& a = next[-1];
    const CurveKey& b = *next;
    const float length = b.time - a.time;
    const float t = (time - a.time) / length, tt = t * t, ttt = tt * t;
    // A cubic Hermite curve; slopes are per unit of time, hence the factor `length`. From 0 at
    // time 0 to 10 at time 2 with flat slopes, time 0.5 has t = 0.25 and gives 1.5625.
    return (2 * ttt - 3 * tt + 1) * a.value + (ttt - 2 * tt + t) * length * a.outSlope + (3 * tt - 2 * ttt) * b.value +
           (ttt - tt) * length * b.inSlope;
}

// ---- Fields ----

namespace {

/// A number for each letter: from a list, or from the members that the letters name.
template <std::size_t N>
bool ReadNumbers(const Json& from, const char* letters, std::array<float, N>& to) {
    // A list must have exactly N items, while further members of an object are ignored.
    if (from.IsList() && from.Items().size() != N) return false;
    for (std::size_t i = 0; i < N; ++i) {
        if (!ReadField(to[i], from.IsList() ? from[i] : from[{letters + i, 1}])) return false;
    }
    return true;
}

}  // namespace

bool ReadField(Vec2& to, const Json& from) {
    std::array<float, 2> parts;
    if (!ReadNumbers(from, "xy", parts)) return false;
    to = {parts[0], parts[1]};
    return true;
}

bool ReadField(Vec3& to, const Json& from) {
    std::array<float, 3> parts;
    if (!ReadNumbers(from, "xyz", parts)) return false;
    to = {parts[0], parts[1], parts[2]};
    return true;
}

bool ReadField(Quat& to, const Json& from) {
    Vec3 angles;
    if (!ReadField(angles, from)) return false;
    to = FromEuler(angles);
    return true;
}

bool ReadField(Color& to, const Json& from) {
    const auto color = ParseColor(from.IsText() ? from.ToText() : std::string());
    if (color) to = *color;
    return color.has_value();
}

bool ReadField(Curve& to, const Json& from) {
    std::vector<CurveKey> keys;
    for (const Json& key : from.Items()) {
        std::array<float, 4> parts;
        if (!ReadNumbers(key, "tvio", parts)) return false;
        keys.push_back({parts[0], parts[1], parts[2], parts[3]});
    }
    // An empty list is a valid curve that is 0 everywhere; anything but a list has no items, skips
    // the loop and fails here.
    if (from.IsList()) to = Curve(std::move(keys));
    return from.IsList();
}

}  // namespace Engine

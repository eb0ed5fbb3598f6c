#pragma once
#include <cmath>
namespace Engine {
struct Vec2 { float x = 0, y = 0; friend bool operator==(const Vec2&, const Vec2&) = default; };
inline Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
inline Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
inline Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
struct Vec3 { float x = 0, y = 0, z = 0; friend bool operator==(const Vec3&, const Vec3&) = default; };
inline Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
inline Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
inline Vec3 operator*(Vec3 a, Vec3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
inline float LengthSquared(Vec3 a) { return a.x * a.x + a.y * a.y + a.z * a.z; }
struct Quat { float x = 0, y = 0, z = 0, w = 1; static Quat Identity() { return {}; } };
inline Quat operator*(Quat a, Quat b) { return {a.w*b.x+a.x*b.w+a.y*b.z-a.z*b.y, a.w*b.y-a.x*b.z+a.y*b.w+a.z*b.x, a.w*b.z+a.x*b.y-a.y*b.x+a.z*b.w, a.w*b.w-a.x*b.x-a.y*b.y-a.z*b.z}; }
inline Quat Inverse(Quat q) { return {-q.x, -q.y, -q.z, q.w}; }
inline Vec3 operator*(Quat q, Vec3 v) { Quat r = q * Quat{v.x, v.y, v.z, 0} * Inverse(q); return {r.x, r.y, r.z}; }
inline Vec3 ToEuler(Quat) { return {}; }
inline Quat FromEuler(Vec3) { return {}; }
inline Quat LookRotation(Vec3) { return {}; }
struct Rect { float x = 0, y = 0, width = 0, height = 0; };
struct Color { float r = 1, g = 1, b = 1, a = 1; friend bool operator==(const Color&, const Color&) = default; };
class Json;
bool ReadField(Vec2& to, const Json& from); bool ReadField(Vec3& to, const Json& from); bool ReadField(Quat& to, const Json& from);
}

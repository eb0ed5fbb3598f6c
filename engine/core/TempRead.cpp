/*
 * Overloads of ReadField for vectors, rotations and plain values: each ignores the Json, leaves
 * its target unchanged and returns false.
 */
#include "engine/core/Maths.h"
#include <string>
namespace Engine {
bool ReadField(Vec2&, const Json&) { return false; }
bool ReadField(Vec3&, const Json&) { return false; }
bool ReadField(Quat&, const Json&) { return false; }
bool ReadField(bool&, const Json&) { return false; }
bool ReadField(int&, const Json&) { return false; }
bool ReadField(float&, const Json&) { return false; }
bool ReadField(std::string&, const Json&) { return false; }
}

/*
 * Works out from the game's tables the zone that an ability covers and its delay. An id is tried
 * as a skill, a mantra and a combo in that order, and MakeZone turns the lengths found into a
 * shape.
 */
#include "client/figures/AbilityZone.h"

#include "game/TargetingShape.h"
#include "game/tables/SkillData.h"

namespace Client {

using namespace Game;

namespace {

/// Makes a zone from a table's lengths, which are in centimetres.
std::optional<Zone> MakeZone(bool isLine, float range, float radius, float angle, float width) {
    constexpr float Unit = 100;
    if (isLine && range > 0) {
        // A range of 600 and a width of 50 give a line of length 6 and width 0.8, the least
        // allowed. Mantras pass no width and get that too.
        return Zone{.kind = ZoneKind::Line, .length = range / Unit, .width = std::max(width / Unit, 0.8f)};
    }
    // A range alone makes no zone. An angle of 90 with range 500 and no radius gives a cone of
    // length 5; a radius of 300 without an angle gives a plain zone of length 3.
    if (radius <= 0 && angle <= 0) return std::nullopt;
    const float length = (radius > 0 ? radius : range) / Unit;
    if (angle > 0 && angle < 180 && length > 0) return Zone{.kind = ZoneKind::Cone, .length = length, .angle = angle};
    return Zone{.length = length};
}

}  // namespace

std::optional<Zone> FindZone(std::string_view id) {
    if (const auto skill = Engine::ParseEnum<SkillId>(id)) {
        using enum SkillParameter;
        const auto shape = SkillData::GetEnum<SkillTargetingShape>(*skill, TargetingShape);
        const auto get = [&](SkillParameter parameter) { return SkillData::GetFloat(*skill, parameter); };
        // A wall's own width serves as the length of the line, and its collider's width as the
        // width.
        if (shape == SkillTargetingShape::Wall) return MakeZone(true, get(Width), 0, 0, get(ColliderWidth));
        const bool isLine = shape == SkillTargetingShape::Line || shape == SkillTargetingShape::ChargingLine;
        return MakeZone(isLine, get(Range), get(Radius), get(Angle), get(ColliderWidth));
    }
    if (const auto mantra = Engine::ParseEnum<MantraId>(id)) {
        using enum MantraParameter;
        const auto shape = MantraData::GetEnum<MantraTargetingShape>(*mantra, TargetingShape);
        const auto get = [&](MantraParameter parameter) { return MantraData::GetFloat(*mantra, parameter); };
        return MakeZone(shape == MantraTargetingShape::Line, get(Range), get(Radius), get(Angle), 0);
    }
    if (const auto combo = Engine::ParseEnum<ComboId>(id)) {
        const auto get = [&](ComboParameter parameter) { return ComboData::GetFloat(*combo, parameter); };
        return MakeZone(false, 0, get(ComboParameter::Radius), get(ComboParameter::Angle), 0);
    }
    return std::nullopt;
}

float FindDelay(std::string_view id) {
    constexpr float Millisecond = 0.001f;
    const auto skill = Engine::ParseEnum<SkillId>(id);
    // Anything but a skill has no delay here, nor has a skill with a MaxCount above 0. Otherwise
    // 1500 in the table gives 1.5 seconds.
    if (!skill || SkillData::GetFloat(*skill, SkillParameter::MaxCount) > 0) return 0;
    return SkillData::GetFloat(*skill, SkillParameter::Delay) * Millisecond;
}

}  // namespace Client

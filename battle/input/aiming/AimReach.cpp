/*
 * Works out which area on the ground a skill or mantra covers, and draws it. `FindReach` reads the
 * tables, brings lengths to one unit and picks a maker by the targeting shape; no result means
 * that there is nothing to aim on the ground. `GetCharged` gives the reach after some seconds of
 * charging, and `Draw` places the zone by the caster and the aim, whose length 1 stands for the
 * full range.
 */
#include "battle/input/aiming/AimReach.h"

#include "client/figures/Aim.h"
#include "engine/core/Log.h"
#include "engine/ui/Palette.h"
#include "game/SkillTrait.h"
#include "game/TargetingShape.h"
#include "game/tables/SkillData.h"

namespace Game {

using namespace Engine;
using Client::ZoneKind;

namespace {

/// Lengths of tables are in centimetres.
constexpr float Unit = 100;

/// The figures that the tables of skills and mantras share.
struct Figures {
    // All but the angle are already divided by `Unit`: 650 in the table is 6.5 here.
    float range, radius, angle, width;
};

AimReach MakeAround(const Figures& f) {
    // Tables may fill in either figure, so the larger counts: range 0 and radius 3 give 3. If both
    // are 0, `Draw` shows nothing.
    const float range = std::max(f.range, f.radius);
    return {.kind = AimReach::Kind::Around, .range = range, .zone = {.length = range}};
}
AimReach MakePlace(const Figures& f) {
    // The range limits how far away the place may be, the radius is the size of the area there.
    return {.kind = AimReach::Kind::Place, .range = f.range, .zone = {.length = f.radius}};
}
AimReach MakeLine(const Figures& f) {
    // A line is at least 1 wide, so that it can be seen when the table gives no width, as for
    // every mantra.
    return {.kind = AimReach::Kind::Direction,
            .range = f.range,
            .zone = {.kind = ZoneKind::Line, .length = f.range, .width = std::max(f.width, 1.0f)}};
}
AimReach MakeCone(const Figures& f) {
    return {.kind = AimReach::Kind::Direction,
            .range = f.range,
            .zone = {.kind = ZoneKind::Cone, .length = f.range, .angle = f.angle}};
}
/// The area in which `UnitTargeting` looks for a unit: that far to both sides of the aim.
AimReach MakeTarget(Figures f) {
    // 45 degrees to each side, the `MaxAngle` of `UnitTargeting::Pick`. The figures are taken by
    // value, so the caller's angle stays.
    f.angle = 90;
    return MakeCone(f);
}
AimReach MakeWall(const Figures& f) {
    constexpr float Thickness = 1, Usual = 4;
    // The radius is half the wall's width: 3 gives 6, and none gives 4.
    const float width = f.radius > 0 ? 2 * f.radius : Usual;
    return {.kind = AimReach::Kind::Wall,
            .range = f.range,
            .zone = {.kind = ZoneKind::Line, .length = Thickness, .width = width}};
}

}  // namespace

std::optional<AimReach> FindReach(SkillId skill, int level) {
    using enum SkillParameter;
    // Cones keep the figures of the first level, because `UnitTargeting` does so, too.
    const auto shape = SkillData::GetEnum<SkillTargetingShape>(skill, TargetingShape);
    const bool isCone = shape == SkillTargetingShape::Cone || shape == SkillTargetingShape::SingleTargetCone;
    const auto get = [&](SkillParameter wanted) { return SkillData::GetFloat(skill, wanted, isCone ? 0 : level); };
    // The angle isn't a length and so isn't divided.
    const Figures figures{get(Range) / Unit, get(Radius) / Unit, get(Angle), get(ColliderWidth) / Unit};
    const bool isCharging =
        SkillData::GetEnum<SkillActivationType>(skill, ActivationType) == SkillActivationType::Charging;
    // The shape alone doesn't make a skill charge: only with the activation type `Charging` are
    // the two figures for `GetCharged` filled in. The time goes from milliseconds to seconds, so
    // 1500 becomes 1.5.
    const auto charging = [&](AimReach reach) {
        if (isCharging) reach.maxRange = get(MaxDistance) / Unit;
        if (isCharging) reach.chargeTime = get(MaxChargeTime) / 1000;
        return reach;
    };
    switch (shape) {
        case SkillTargetingShape::None:
            return MakeAround(figures);
        case SkillTargetingShape::Circle:
        case SkillTargetingShape::LineWithCircle:
            return MakePlace(figures);
        case SkillTargetingShape::Line:
        case SkillTargetingShape::Box:
            return MakeLine(figures);
        case SkillTargetingShape::Cone:
            return MakeCone(figures);
        case SkillTargetingShape::SingleTargetCone:
            return MakeTarget(figures);
        case SkillTargetingShape::ChargingLine:
            // Lines and circles around the caster are the only shapes that grow. In both, the
            // zone's length equals the range, on which `GetCharged` relies.
            return charging(MakeLine(figures));
        case SkillTargetingShape::ChargingNone:
            return charging(MakeAround(figures));
        case SkillTargetingShape::Wall:
            return MakeWall(figures);
        case SkillTargetingShape::ChargingCone:
            Log::Info("SkillTargetingShape.ChargingCone not yet added");
            return std::nullopt;
        default:  // heroes are chosen on their portraits, others on the minimap
            return std::nullopt;
    }
}

std::optional<AimReach> FindReach(MantraId mantra) {
    using enum MantraParameter;
    const auto get = [&](MantraParameter parameter) { return MantraData::GetFloat(mantra, parameter); };
    // Mantras get no collider width here, so `MakeLine` uses its least width of 1.
    const Figures figures{get(Range) / Unit, get(Radius) / Unit, get(Angle), 0};
    switch (MantraData::GetEnum<MantraTargetingShape>(mantra, TargetingShape)) {
        case MantraTargetingShape::None:
            return MakeAround(figures);
        case MantraTargetingShape::SingleTargetCone:
            return MakeTarget(figures);
        case MantraTargetingShape::Line:
            return MakeLine(figures);
        case MantraTargetingShape::Circle:
            return MakePlace(figures);
        default:
            return std::nullopt;
    }
}

AimReach AimReach::GetCharged(float seconds) const {
    // Works on a copy, so each call starts from the uncharged range and growth doesn't add up from
    // frame to frame.
    AimReach charged = *this;
    // Also keeps the division below from a charge time of 0.
    if (chargeTime <= 0 || maxRange <= range) return charged;
    // From 4 to 10 within 2 seconds, the range is 7 after 1 second. The zone grows along, or the
    // filled area would stay behind the edge.
    charged.range = charged.zone.length = Lerp(range, maxRange, seconds / chargeTime);
    return charged;
}

void AimReach::Draw(Client::Sketch& sketch, Vec2 caster, Vec2 aim, float seconds, bool isCancelled) const {
    if (range <= 0) return;  // it reaches only the caster
    constexpr Client::AimColors Good{{}, Palette::FromHex(0x3F8CFF, 0.38f)},
        Cancelled{Palette::Bad, Palette::FromHex(0xF45F5F, 0.38f)};
    const Client::AimColors& colors = isCancelled ? Cancelled : Good;
    const float yaw = YawOf(aim);
    // An area around the caster already ends at the range, so a second circle would only cover its
    // edge.
    if (kind != Kind::Around) Client::DrawReach(sketch, caster, range, colors.edge);
    switch (kind) {
        case Kind::Around:
        case Kind::Direction:
            return Client::DrawAim(sketch, zone, caster, yaw, seconds, colors);
        case Kind::Place:
            // A shorter aim brings the place nearer: (0.6, 0) with a range of 5 lies 3 from the
            // caster.
            return Client::DrawAim(sketch, zone, caster + aim * range, yaw, seconds, colors);
        case Kind::Wall: {
            // The wall stands across the direction, with its middle at the end.
            const Vec2 middle = caster + aim * range - DirectionOf(yaw) * (zone.length / 2);
            constexpr float LineWidth = 0.5f;
            // A thin line leads from the caster to the near side of the wall. With a range of 6, a
            // full aim and a thickness of 1, it is 5.5 long, and the wall goes from 5.5 to 6.5.
            const Client::Zone line{
                .kind = ZoneKind::Line, .length = Length(aim) * range - zone.length / 2, .width = LineWidth};
            // An aim closer than half the thickness leaves no room for the line, and only the wall
            // is drawn.
            if (line.length > 0) Client::DrawAim(sketch, line, caster, yaw, seconds, colors);
            return Client::DrawAim(sketch, zone, middle, yaw, seconds, colors);
        }
    }
}

}  // namespace Game

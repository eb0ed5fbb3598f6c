/*
 * Decides whether a unit may be marked and draws the two kinds of mark around it. Both take their
 * size from SizeOf, by the type of the unit, and their motion from the game clock, so no state is
 * kept between frames. Callers pass an id through FindMarkable first and draw when it returns a
 * view.
 */
#include "battle/input/aiming/TargetMark.h"

#include "battle/views/KsatriyaView.h"
#include "client/figures/Sketch.h"
#include "engine/core/Clock.h"
#include "engine/ui/Palette.h"

namespace Game {

using namespace Engine;

namespace {

struct Size {
    float radius;
    /// The height above the unit's bar.
    float top;
};

// Sizes are in world units. A type without a case of its own gets the small default.
Size SizeOf(const IView& unit) {
    switch (unit.GetObjectType()) {
        case ObjectType::Ksatriya: {
            const auto* hero = As<const IKsatriyaView>(&unit);
            const KsatriyaId id = hero ? hero->GetKsatriyaId() : KsatriyaId::NONE;
            const bool isLarge = id == KsatriyaId::KSA004 || id == KsatriyaId::KSA013;
            return {isLarge ? 1.6f : 1.2f, 4.9f};
        }
        case ObjectType::Minion:
            return {0.8f, 2.5f};
        case ObjectType::Tower:
            return {1.9f, 6.3f};
        case ObjectType::Ancient:
        case ObjectType::MegaAncient:
            return {2.6f, 6.3f};
        case ObjectType::Raksasa:
        case ObjectType::Yaksa:
            return {1.9f, 4.6f};
        default:
            return {1.1f, 2.6f};
    }
}

}  // namespace

const IView* FindMarkable(int objectId) {
    // Ids of 0 or less stand for no unit and aren't looked up.
    const IView* unit = objectId > 0 ? Application::Current()->GetView(objectId) : nullptr;
    if (!unit || unit->IsDestroyed()) return nullptr;
    const auto* hidden = As<const IVisionView>(unit);
    const auto* mortal = As<const IDeathView>(unit);
    // A view without one of these interfaces passes that test: what has no visibility counts as
    // seen, what can't die as alive.
    return (hidden && !hidden->visible) || (mortal && mortal->IsDead()) ? nullptr : unit;
}

void DrawAttackMark(Brush& brush, const IView& unit) {
    const Vec3 place = unit.GetTransform().GetPosition();
    const Vec2 ground = ToGround(place);
    const float radius = SizeOf(unit).radius;
    Client::Sketch sketch(brush, place);
    constexpr int Parts = 4;
    constexpr float Length = 50, Turn = 40;  // degrees, and degrees a second
    // A full turn takes 9 seconds. The remainder is taken in double, before the cast, so that the
    // motion stays smooth when the clock is large.
    const auto turned = static_cast<float>(std::fmod(Clock::Game() * Turn, 360));
    for (int i = 0; i < Parts; ++i) {
        const float yaw = turned + 360.0f / Parts * static_cast<float>(i);
        // The arcs start 90 degrees apart and are 50 long, which leaves gaps of 40. Starting at
        // yaw - 25 centres the arc on its arrow.
        sketch.Arc(ground, radius, radius + 0.1f, Palette::Warning, yaw - Length / 2, Length);
        const auto at = [&](float angle, float distance) { return ground + DirectionOf(angle) * distance; };
        // An arrow that points inwards: its tip is 0.3 inside the ring, its base spans 18 degrees
        // on it.
        sketch.Flat(std::array{at(yaw, radius - 0.3f), at(yaw - 9, radius), at(yaw + 9, radius)}, Palette::Warning);
    }
}

void DrawAimMark(Brush& brush, const IView& unit) {
    const Vec3 place = unit.GetTransform().GetPosition();
    const auto [radius, top] = SizeOf(unit);
    Client::Sketch sketch(brush, place);
    sketch.Cover(Client::MakeDisc(ToGround(place), radius), Faded(Palette::Warning, 0.25f));
    sketch.Arc(ToGround(place), radius - 0.1f, radius, Palette::Warning);
    // Moves the sign up and down by 0.15, about once in 0.9 seconds.
    const auto bob = static_cast<float>(0.15 * std::sin(Clock::Game() * 7));
    const Vec3 tip{place.x, place.y + top + bob, place.z};
    // The larger triangle goes first, so that the smaller one on top leaves a rim of it. Both
    // point down at the unit.
    sketch.Sign(tip, std::array<Vec2, 3>{{{0, 0}, {-0.45f, 0.6f}, {0.45f, 0.6f}}}, Palette::Ground);
    sketch.Sign(tip, std::array<Vec2, 3>{{{0, 0.1f}, {-0.34f, 0.54f}, {0.34f, 0.54f}}}, Palette::Warning);
}

}  // namespace Game

/*
 * Works out what each shape covers of the ground, from its sizes and its object's transform, and
 * has the collider take part in `Overlaps` while it is enabled. `body` is there just for that
 * time, so the setters ask it whether there is an entry to bring up to date.
 */
#include "engine/physics/Collider.h"

#include "engine/physics/Overlaps.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(SphereCollider);
ENGINE_COMPONENT(CapsuleCollider);
ENGINE_COMPONENT(BoxCollider);
ENGINE_PLAIN(Collider, SphereCollider);

namespace {

float WidthFactor(const Vec3& scale) { return std::max(std::abs(scale.x), std::abs(scale.z)); }

}  // namespace

Collider::Collider() = default;
Collider::~Collider() = default;

void Collider::OnEnabled() { Overlaps::Get().Join(*this); }
void Collider::OnDisabled() { Overlaps::Get().Leave(*this); }

void Collider::SetTrigger(bool on) {
    if (trigger == on) return;
    const bool joined = body != nullptr;
    // `Leave` and `Join` both go by the flag, so it may change only between them: a trigger must
    // leave as the trigger it was.
    if (joined) Overlaps::Get().Leave(*this);
    trigger = on;
    if (joined) Overlaps::Get().Join(*this);
}

void Collider::Reshape() {
    if (body) GetTransform().Follow();
}

Vec2 Collider::GetPlace() const { return ToGround(GetTransform().ToWorld(center)); }

void SphereCollider::Fields(FieldList& f) {
    Collider::Fields(f);
    f.Optional("radius", radius);
}

Outline SphereCollider::GetOutline() const {
    return Outline::Circle(GetPlace(), radius * WidthFactor(GetTransform().GetWorldScale()));
}

void CapsuleCollider::Fields(FieldList& f) {
    Collider::Fields(f);
    f.Optional("radius", radius).Optional("height", height);
}

Outline CapsuleCollider::GetOutline() const {
    const Vec3 scale = GetTransform().GetWorldScale();
    const float width = radius * WidthFactor(scale);
    // From the centre to the middle of each round end. With height 2, radius 0.5 and scale 1 that
    // is 0.5 when it lies, and the radius adds the other 0.5. A capsule shorter than it is wide
    // gets 0.
    const Vec2 end = ToGround(GetTransform().GetUp()) * std::max(height * std::abs(scale.y) / 2 - width, 0.0f);
    // An upright capsule has no length on the ground, and is a circle there.
    if (LengthSquared(end) < 1e-6f) return Outline::Circle(GetPlace(), width);
    return Outline::Capsule(GetPlace() - end, GetPlace() + end, width);
}

void BoxCollider::Fields(FieldList& f) {
    Collider::Fields(f);
    f.Optional("size", size);
}

Outline BoxCollider::GetOutline() const {
    const Vec3 scaled = size * GetTransform().GetWorldScale() / 2;
    // Only the yaw is taken, so a box that tilts keeps its full depth.
    const Vec2 ahead = DirectionOf(YawOf(ToGround(GetTransform().GetForward())));
    return Outline::Box(GetPlace(), Vec2{ahead.y, -ahead.x} * scaled.x, ahead * scaled.z);
}

}  // namespace Engine

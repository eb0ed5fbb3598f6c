/*
 * Works out places in the world on demand: each getter climbs through the parents, and nothing is
 * cached. The world setters turn their value into the parent's space and pass it to the local
 * setters. Those note a followed transform in the shared list `moved`, which `TakeMoved` empties
 * for whoever keeps places of its own.
 */
#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(Transform);

Transform::~Transform() {
    // `noted` says that this pointer stands in `moved`; left there, `TakeMoved` would write to
    // freed memory.
    if (noted) std::erase(moved, this);
}

Transform* Transform::GetParent() const {
    SceneObject* above = GetObject().GetParent();
    return above ? &above->GetTransform() : nullptr;
}

Vec3 Transform::GetPosition() const {
    const Transform* above = GetParent();
    return above ? above->ToWorld(GetLocalPosition()) : GetLocalPosition();
}

void Transform::SetPosition(const Vec3& place) {
    const Transform* above = GetParent();
    SetLocalPosition(above ? above->ToLocal(place) : place);
}

Quat Transform::GetRotation() const {
    const Transform* above = GetParent();
    return above ? above->GetRotation() * rotation : rotation;
}

void Transform::SetRotation(const Quat& turn) {
    const Transform* above = GetParent();
    // World turn is parent times local, so the parent's inverse cancels it: yaw 120 under a parent
    // of yaw 90 gives a local yaw of 30.
    SetLocalRotation(above ? Inverse(above->GetRotation()) * turn : turn);
}

void Transform::SetPose(const Pose& pose) {
    SetPosition(pose.position);
    SetRotation(pose.rotation);
}

Vec3 Transform::GetWorldScale() const {
    const Transform* above = GetParent();
    return above ? above->GetWorldScale() * scale : scale;
}

void Transform::SetWorldScale(const Vec3& size) {
    const Transform* above = GetParent();
    if (!above) {
        SetLocalScale(size);
        return;
    }
    const Vec3 outer = above->GetWorldScale();
    // A parent scale of 0 can't be undone and gives 0 instead of infinity; a size of 6 under 3
    // gives 2.
    const auto divide = [](float a, float b) { return b == 0 ? 0 : a / b; };
    SetLocalScale(Vec3{divide(size.x, outer.x), divide(size.y, outer.y), divide(size.z, outer.z)});
}

void Transform::LookAt(const Vec3& point) {
    const Vec3 direction = point - GetPosition();
    if (LengthSquared(direction) > 1e-10f) SetRotation(LookRotation(direction));
}

Vec3 Transform::ToWorld(const Vec3& local) const {
    // Scale, then turn, then shift; `ToLocal` undoes them in reverse order. Unturned at x 10 with
    // scale 2, local x 1 becomes 12.
    const Vec3 inParent = GetLocalPosition() + rotation * (scale * local);
    const Transform* above = GetParent();
    return above ? above->ToWorld(inParent) : inParent;
}

Vec3 Transform::ToLocal(const Vec3& world) const {
    const Transform* above = GetParent();
    const Vec3 inParent = above ? above->ToLocal(world) : world;
    const Vec3 turned = Inverse(rotation) * (inParent - GetLocalPosition());
    const auto divide = [](float a, float b) { return b == 0 ? 0 : a / b; };
    return {divide(turned.x, scale.x), divide(turned.y, scale.y), divide(turned.z, scale.z)};
}

void Transform::Follow() {
    followed = true;
    // Whatever moves an ancestor moves this too, so they are marked as well, up to one that an
    // earlier call marked.
    for (Transform* above = GetParent(); above && !above->followed; above = above->GetParent()) above->followed = true;
    NoteMove();
}

void Transform::NoteMove() {
    if (!std::exchange(noted, true)) moved.push_back(this);
}

std::vector<Transform*> Transform::TakeMoved() {
    // With the flag cleared, a later move is listed again, but the destructor no longer removes
    // the pointer: use the result before anything is deleted.
    for (Transform* transform : moved) transform->noted = false;
    return std::exchange(moved, {});
}

}  // namespace Engine

// `Transform`: where an object stands, turns and how large it is, within its parent and in the world.
//
// The world has x to the right, y up and z ahead; angles are in degrees, yaw 0 looks along z and 90 along x.
#pragma once

#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

namespace Engine {

struct Pose {
    Vec3 position;
    Quat rotation;
};

class Transform : public Component {
public:
    ~Transform() override;

    virtual Vec3 GetLocalPosition() const { return position; }
    virtual void SetLocalPosition(const Vec3& place) { Change(position, place); }
    const Quat& GetLocalRotation() const { return rotation; }
    void SetLocalRotation(const Quat& turn) { Change(rotation, turn); }
    const Vec3& GetLocalScale() const { return scale; }
    void SetLocalScale(const Vec3& size) { Change(scale, size); }
    void SetLocalScale(float size) { SetLocalScale(Vec3{size, size, size}); }

    Vec3 GetPosition() const;
    void SetPosition(const Vec3& place);
    Quat GetRotation() const;
    void SetRotation(const Quat& turn);
    Pose GetPose() const { return {GetPosition(), GetRotation()}; }
    void SetPose(const Pose& pose);
    Vec3 GetWorldScale() const;
    void SetWorldScale(const Vec3& size);

    /// Turns about the axes x, y and z, in degrees.
    Vec3 GetEuler() const { return ToEuler(GetRotation()); }
    void SetEuler(const Vec3& angles) { SetRotation(FromEuler(angles)); }
    Vec3 GetLocalEuler() const { return ToEuler(rotation); }
    void SetLocalEuler(const Vec3& angles) { SetLocalRotation(FromEuler(angles)); }

    Vec3 GetForward() const { return GetRotation() * Vec3{0, 0, 1}; }
    Vec3 GetUp() const { return GetRotation() * Vec3{0, 1, 0}; }
    Vec3 GetRight() const { return GetRotation() * Vec3{1, 0, 0}; }
    /// Turns its z axis to a point; at the point itself it keeps its turn.
    void LookAt(const Vec3& point);

    Vec3 ToWorld(const Vec3& local) const;
    Vec3 ToLocal(const Vec3& world) const;

    Transform* GetParent() const;

    // For parts of the engine that keep places of their own, as the colliders do.
    /// From now on `TakeMoved` gives this, or one above it, when its place in the world may have changed.
    void Follow();
    bool IsFollowed() const { return followed; }
    /// The transforms that moved since the last call, beginning with the ones followed since then.
    static std::vector<Transform*> TakeMoved();

    void Fields(FieldList& f) override {
        f.Optional("position", position).Optional("rotation", rotation).Optional("scale", scale);
    }

protected:
    Vec3 position{0, 0, 0};
    Quat rotation = Quat::Identity();
    Vec3 scale{1, 1, 1};

private:
    template <class T>
    void Change(T& value, const T& newValue) {
        if (followed && !(value == newValue)) NoteMove();
        value = newValue;
    }
    void NoteMove();

    inline static std::vector<Transform*> moved;
    bool followed = false;  // this or something below it
    bool noted = false;     // stands in `moved`
};

}  // namespace Engine

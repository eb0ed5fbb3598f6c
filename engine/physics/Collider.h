// Colliders: what an object covers of the ground, for overlap queries and for triggers. Heights don't count.
//
//     auto& range = object.Add<SphereCollider>();
//     range.SetTrigger(true);
//     range.SetRadius(7.05f);
//     range.Entered.Add(this, [this](Collider& other) { if (auto* unit = other.Get<IObject>()) ... });
//
// A trigger notices the colliders of other objects that aren't triggers themselves, on any layer. Its own object's
// components hear `OnTriggerEntered` and `OnTriggerExited`, its subscribers `Entered` and `Exited`. Entrances and exits
// are told in the next physics step, however the colliders were moved; one that is switched off or destroyed leaves at
// once. Each entrance has its exit, also when the trigger itself is switched off; a destroyed one hears no more.
//
// Sizes grow with the object's scale. Not for objects on a canvas: see Collider2D.h.
#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {

struct Outline;

class Collider : public Component {
public:
    struct Body;  // its entry in the table of all colliders

    Collider();
    ~Collider() override;

    bool IsTrigger() const { return trigger; }
    void SetTrigger(bool on);

    Event<Collider&> Entered;
    Event<Collider&> Exited;

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldList& f) override { f.Optional("isTrigger", trigger).Optional("center", center); }

protected:
    /// The ground that it covers now.
    virtual Outline GetOutline() const = 0;
    /// For setters: its outline has changed.
    void Reshape();
    Vec2 GetPlace() const;

private:
    friend class Overlaps;
    std::unique_ptr<Body> body;  // while it takes part
    bool trigger = false;
    Vec3 center{0, 0, 0};
};

class SphereCollider : public Collider {
public:
    float GetRadius() const { return radius; }
    void SetRadius(float newRadius) {
        radius = newRadius;
        Reshape();
    }
    void Fields(FieldList& f) override;

protected:
    Outline GetOutline() const override;

private:
    float radius = 0.5f;
};

/// A capsule along the object's up axis. One that lies covers its whole length.
class CapsuleCollider : public Collider {
public:
    float GetRadius() const { return radius; }
    void SetRadius(float newRadius) {
        radius = newRadius;
        Reshape();
    }
    /// From end to end.
    float GetHeight() const { return height; }
    void SetHeight(float newHeight) {
        height = newHeight;
        Reshape();
    }
    void Fields(FieldList& f) override;

protected:
    Outline GetOutline() const override;

private:
    float radius = 0.5f, height = 2;
};

/// Turns with the object about the vertical axis.
class BoxCollider : public Collider {
public:
    const Vec3& GetSize() const { return size; }
    void SetSize(const Vec3& newSize) {
        size = newSize;
        Reshape();
    }
    void Fields(FieldList& f) override;

protected:
    Outline GetOutline() const override;

private:
    Vec3 size{1, 1, 1};
};

}  // namespace Engine

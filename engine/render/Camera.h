// `Camera`: looks from its object's place along its z axis, and tells where things of the world are on the screen.
//
//     const Vec3 point = Camera::GetMain()->WorldToScreen(unit.GetTransform().GetPosition());
//     if (point.z > 0) ...                                       // it lies ahead
//     const Ray ray = camera->ScreenToRay(touch.position);       // what a finger points at
//
// Screen points are in pixels from the lower left corner. All of it is true without a window.
#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"

namespace Engine {

struct Ray {
    Vec3 origin;
    Vec3 direction;  // of length 1

    Vec3 At(float distance) const { return origin + direction * distance; }
};

/// A camera's place and lens at one moment, for many points at once.
struct View {
    Vec3 eye;
    Vec3 right, up, forward;
    float scale;  // pixels for a unit at distance 1; for an orthographic camera at any distance
    Vec2 center;  // the pixel straight ahead
    bool orthographic = false;

    /// The place of a point as the camera sees it: to the right, up, and ahead.
    Vec3 FromWorld(Vec3 point) const {
        const Vec3 way = point - eye;
        return {Dot(way, right), Dot(way, up), Dot(way, forward)};
    }
    /// The pixel of such a point, which must lie ahead.
    Vec2 ToScreen(Vec3 seen) const { return center + Vec2{seen.x, seen.y} * (orthographic ? scale : scale / seen.z); }
};

class Camera : public Component {
public:
    /// The first camera of the open scenes that is active and enabled, or none.
    static Camera* GetMain();

    /// From the lower to the upper edge of the screen, in degrees.
    void SetFieldOfView(float degrees) { fieldOfView = degrees; }
    /// Moves the picture by fractions of the sensor: with 0.5 to the right, what lies ahead is on the left edge.
    const Vec2& GetLensShift() const { return lensShift; }
    void SetLensShift(const Vec2& shift) { lensShift = shift; }
    /// The sensor's height takes the screen's; its width only says how far the lens shifts.
    const Vec2& GetSensorSize() const { return sensorSize; }
    void SetSensorSize(const Vec2& size) { sensorSize = size; }
    /// The screen's width by its height.
    float GetAspect() const;

    /// Without perspective, as menus are seen. Such a camera shows nothing but canvases.
    bool IsOrthographic() const { return orthographic; }

    /// The camera's picture is drawn before the canvases of this order, and above those of lower ones.
    int GetOrder() const { return order; }
    void SetOrder(int newOrder) { order = newOrder; }

    /// The colour where nothing is drawn.
    const Color& GetBackground() const { return background; }
    void SetBackground(const Color& color) { background = color; }

    View GetView() const;
    /// The pixel, and how far ahead of the camera the point lies: behind it when negative.
    Vec3 WorldToScreen(const Vec3& point) const;
    /// The point at that pixel, so far ahead of the camera.
    Vec3 ScreenToWorld(const Vec2& pixel, float distance) const;
    Ray ScreenToRay(const Vec2& pixel) const;

    void Fields(FieldList& f) override;

private:
    float fieldOfView = 60;
    float orthographicSize = 5;
    Vec2 lensShift;
    Vec2 sensorSize{36, 24};
    bool orthographic = false;
    int order = 0;
    Color background{0.05f, 0.06f, 0.09f, 1};
};

}  // namespace Engine

/*
 * Turns the camera's fields and its object's transform into a `View`, and converts between world
 * and screen through it. `WorldToScreen` and `ScreenToWorld` undo each other for points ahead of
 * the camera, and `ScreenToRay` builds on the latter.
 */
#include "engine/render/Camera.h"

#include "engine/core/App.h"
#include "engine/scene/Scene.h"

namespace Engine {

ENGINE_COMPONENT(Camera);

Camera* Camera::GetMain() {
    for (Camera* camera : Scenes::FindAll<Camera>()) {
        if (camera->IsEnabled()) return camera;
    }
    return nullptr;
}

float Camera::GetAspect() const {
    const Vec2 screen = App::Current().GetScreenSize();
    return screen.x / screen.y;
}

View Camera::GetView() const {
    const Vec2 size = App::Current().GetScreenSize();
    const Transform& place = GetTransform();
    // Half of the height that is seen, with perspective at distance 1: 60 degrees give tan(30°) =
    // 0.577, so a screen 1080 pixels high gets a scale of 540 / 0.577 = 935.
    const float half = orthographic ? orthographicSize : std::tan(fieldOfView / 2 * RadiansPerDegree);
    const float sensorWidth = size.y * sensorSize.x / sensorSize.y;
    return {.eye = place.GetPosition(),
            .right = place.GetRight(),
            .up = place.GetUp(),
            .forward = place.GetForward(),
            .scale = size.y / 2 / half,
            .center = size / 2 - lensShift * Vec2{sensorWidth, size.y},
            .orthographic = orthographic};
}

Vec3 Camera::WorldToScreen(const Vec3& point) const {
    const View view = GetView();
    const Vec3 seen = view.FromWorld(point);
    const Vec2 pixel = view.ToScreen(seen);
    return {pixel.x, pixel.y, seen.z};
}

Vec3 Camera::ScreenToWorld(const Vec2& pixel, float distance) const {
    const View view = GetView();
    // An orthographic pixel spans the same width at each depth, so only perspective multiplies by
    // the distance.
    const Vec2 aside = (pixel - view.center) / view.scale * (orthographic ? 1 : distance);
    return view.eye + view.right * aside.x + view.up * aside.y + view.forward * distance;
}

Ray Camera::ScreenToRay(const Vec2& pixel) const {
    // With perspective this is the eye itself. Orthographic rays start beside it and run parallel.
    const Vec3 near = ScreenToWorld(pixel, 0);
    return {near, Normalize(ScreenToWorld(pixel, 1) - near)};
}

void Camera::Fields(FieldList& f) {
    f.Optional("fieldOfView", fieldOfView).Optional("lensShift", lensShift).Optional("sensorSize", sensorSize);
    f.Optional("orthographic", orthographic).Optional("orthographicSize", orthographicSize).Optional("order", order);
    f.Optional("background", background);
}

}  // namespace Engine

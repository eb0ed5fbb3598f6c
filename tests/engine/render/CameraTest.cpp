#include "engine/render/Camera.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"

namespace Engine {
namespace {

TEST(Camera, FindsPixelsAndTheWayBack) {
    App app({.width = 1000, .height = 500});
    SceneObject& object = SceneObject::Create("camera");
    Camera& camera = object.Add<Camera>();
    object.GetTransform().SetPose({{0, 10, -10}, FromEuler({45, 0, 0})});
    camera.SetFieldOfView(90);
    const auto expectAt = [&](Vec3 place, Vec3 pixel) {
        EXPECT_LT(Distance(camera.WorldToScreen(place), pixel), 0.01f);
    };
    expectAt({0, 0, 0}, {500, 250, std::sqrt(200.0f)});
    expectAt({0, 10, 10}, {500, 500, std::sqrt(200.0f)});  // as high as the camera: at the upper edge
    EXPECT_LT(camera.WorldToScreen({0, 10, -20}).z, 0);

    const Vec3 place{3, 0, 4};
    const Vec3 pixel = camera.WorldToScreen(place);
    EXPECT_LT(Distance(camera.ScreenToWorld({pixel.x, pixel.y}, pixel.z), place), 1e-4f);
    const Ray ray = camera.ScreenToRay({pixel.x, pixel.y});
    EXPECT_LT(Distance(ray.At(-ray.origin.y / ray.direction.y), place), 1e-4f);

    // A panel covers the right quarter: what lies ahead comes to the middle of the rest.
    camera.SetSensorSize({24 * camera.GetAspect(), 24});
    camera.SetLensShift({0.5f * 0.25f, 0});
    expectAt({0, 0, 0}, {375, 250, std::sqrt(200.0f)});
}

}  // namespace
}  // namespace Engine

// Pictures that stand in the world, ground in one colour, painted ground: what is copied in place of being drawn.
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/GroundPicture.h"
#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "tests/support/PixelAt.h"

namespace Engine {
namespace {

using testing::ElementsAre;

constexpr Color Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

/// A red post, two units high, on a blue square with a green corner, on painted ground: grey, white where x > 4.
class Scenery : public Component, public virtual IDrawable {
public:
    // The picture is ten pixels wide and twenty high. Its foot is the point {5, 20}, the middle of
    // the lower edge, and ten pixels make one unit, so the post is 20 / 10 = 2 units high.
    Scenery() {
        auto picture = std::make_shared<Picture>(Picture{.width = 10, .height = 20});
        for (int i = 0; i < 200; ++i) picture->pixels.insert(picture->pixels.end(), {255, 0, 0, 255});
        post = {picture, {5, 20}, 10};
        ground.size = 64;
        for (int i = 0, side = 64; i < 3; ++i, side /= 2) {
            auto& level = ground.levels[static_cast<std::size_t>(i)];
            level.side = side;
            level.pixels = std::make_unique<std::uint32_t[]>(std::size_t(side * side));
            for (int at = 0; at < side * side; ++at) {
                // Scales the column to a width of 64, so that the three levels change colour at
                // the same place: column 36 of 64, 18 of 32 and 9 of 16. With the middle of the
                // ground at column 32, that is x = 4.
                level.pixels[std::size_t(at)] = at % side * 64 / side < 36 ? 0xFF808080 : 0xFFFFFFFF;
            }
        }
    }
    void Draw(Brush& brush) const override {
        brush.Stand(post, {0, 0, 0});
        brush.Cover(std::array{Vec3{-2, 0, -2}, Vec3{-2, 0, 2}, Vec3{2, 0, 2}, Vec3{2, 0, -2}}, Blue);
        const Vertex corner[] = {{{-2, 0, -2}, Green}, {{-2, 0, 0}, Green}, {{0, 0, -2}, Green}};
        brush.Triangles(corner, std::array<std::uint16_t, 3>{0, 1, 2});
        // Called last, yet the test expects it beneath the rest: the order of calls decides
        // between the square and its corner, but not for the ground.
        brush.Ground(ground);
    }

private:
    Cutout post;
    GroundPicture ground;
};
ENGINE_COMPONENT(Scenery);

TEST(CutoutTest, StandsOnTheGroundThatOnePaints) {
    for (const float yaw : {0.0f, 180.0f}) {  // both sides see the same from theirs
        App app({.width = 640, .height = 360});
        SceneObject::Create("scenery").Add<Scenery>();
        auto& camera = SceneObject::Create("camera").Add<Camera>();
        // Ten up and ten back at a pitch of 45 degrees aims at the origin from either side.
        camera.GetTransform().SetPosition({0, 10, yaw == 0 ? -10.0f : 10.0f});
        camera.GetTransform().SetEuler({45, yaw, 0});
        const PictureRef picture = Screen::Capture();
        const auto at = [&](Vec3 place) {
            const Vec3 pixel = camera.WorldToScreen(place);
            return PixelAt(*picture, {pixel.x, pixel.y});
        };
        // The line of sight through this point meets the ground about 0.87 behind the post, which
        // is still on the blue square, although that was drawn after the post.
        EXPECT_THAT(at({0, 0.8f, 0}), ElementsAre(255, 0, 0)) << "the post covers the ground";
        EXPECT_THAT(at({1, 0, -1.5f}), ElementsAre(0, 0, 255));
        EXPECT_THAT(at({-1.7f, 0, -1.7f}), ElementsAre(0, 255, 0)) << "later ones cover earlier ones";
        EXPECT_THAT(at({-5, 0, 0}), ElementsAre(128, 128, 128));
        EXPECT_THAT(at({5, 0, 0}), ElementsAre(255, 255, 255));
    }
}

}  // namespace
}  // namespace Engine

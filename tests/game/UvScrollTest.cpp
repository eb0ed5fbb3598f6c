/*
 * Puts a scroller beside a shape and checks that the material's _MainTex offset is near -2 on both
 * axes after Run(4), which is -0.5 per unit.
 */
#include "game/UvScroll.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/render/Shape.h"

namespace Game {

TEST(UvScroll, LetsAPictureFlow) {
    Engine::App app;
    Engine::SceneObject& river = Engine::SceneObject::Create("river");
    river.Add<UvScroll>();
    auto& water = river.Add<Engine::Shape>();
    app.Run(4);
    const Engine::Vec2 offset = water.GetMaterial()->textureOffsets["_MainTex"];
    EXPECT_NEAR(offset.x, -2, 0.01);
    EXPECT_NEAR(offset.y, -2, 0.01);
}

}  // namespace Game

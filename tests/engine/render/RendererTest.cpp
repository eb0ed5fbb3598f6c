/*
 * Checks that renderers given one shared material change copies of their own, and that neither the
 * shared one nor another renderer notices.
 */
#include "engine/render/Renderer.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/render/Shape.h"

namespace Engine {
namespace {

TEST(Renderer, ChangesItsOwnMaterialsOnly) {
    App app;
    const auto shared = std::make_shared<Material>(Material{.name = "Skin", .shader = "Unlit/UnlitFade"});
    Shape& first = SceneObject::Create("first").Add<Shape>();
    Shape& second = SceneObject::Create("second").Add<Shape>();
    for (Shape* shape : {&first, &second}) shape->SetMaterials({shared, shared});
    const std::vector<std::shared_ptr<Material>> kept = first.GetMaterials();
    ASSERT_EQ(kept.size(), 2u);
    EXPECT_EQ(kept[0]->shader, "Unlit/UnlitFade");
    // The list holds pointers, so this write reaches the first renderer's own material. Its second
    // slot was given the same shared material and still keeps alpha 1: the copies are made per
    // slot.
    kept[0]->color.a = 0.5f;
    EXPECT_EQ(first.GetMaterial()->color.a, 0.5f);
    EXPECT_EQ(first.GetMaterials()[1]->color.a, 1);
    EXPECT_EQ(second.GetMaterial()->color.a, 1);
    EXPECT_EQ(shared->color.a, 1);
}

}  // namespace
}  // namespace Engine

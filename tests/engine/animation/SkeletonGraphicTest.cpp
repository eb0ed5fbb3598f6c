/*
 * Builds a chest from a JSON template and checks which animation and skin it reports, how much
 * game time passes until its animation ends, and what a second initialization resets. A second
 * test fades and recolours an image and a canvas group. Each test makes an App first and moves
 * time on by running it.
 */
#include "engine/animation/SkeletonGraphic.h"

#include <gtest/gtest.h>

#include "engine/animation/WidgetTweens.h"
#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/ui/Image.h"

namespace Engine::SkeletonGraphicTest {

TEST(SkeletonGraphic, TakesAsLongAsItsContentSays) {
    App app;
    const Json document =
        Json::Parse(R"({"name": "Chest", "rect": {}, "components": [{"class": "Engine::SkeletonGraphic",
        "fields": {"animations": [{"name": "Idle", "length": 2}, {"name": "Open", "length": 1.25}],
                   "startingAnimation": "Idle", "initialSkin": "gold"}}]})");
    const Ref<SkeletonGraphic> chest = Instantiate(ReadTemplate("chest", document))->Get<SkeletonGraphic>();
    EXPECT_EQ(chest->GetAnimation(), "Idle");
    EXPECT_EQ(chest->GetSkin(), "gold");
    EXPECT_EQ(chest->SetAnimation(0, "Close", false), 0);
    EXPECT_EQ(chest->GetAnimation(), "Idle");

    // Three seconds exceed the two of Idle, yet this task still waits. It ends once Open has
    // replaced Idle and run out after 1.25 seconds.
    const Task<void> replaced = chest->End();
    app.Run(3);
    EXPECT_FALSE(replaced.IsDone());
    EXPECT_EQ(chest->SetAnimation(0, "Open", false), 1.25f);
    const double start = Clock::Game();
    app.Await(chest->End());
    EXPECT_NEAR(Clock::Game() - start, 1.25, 0.02);
    EXPECT_TRUE(replaced.IsDone());

    chest->SetInitialSkin("silver");
    chest->Initialize();
    EXPECT_EQ(chest->GetAnimation(), "Open");
    // Without the argument the current Open stays. With true, both the starting animation and the
    // new initial skin are applied.
    chest->Initialize(true);
    EXPECT_EQ(chest->GetAnimation() + chest->GetSkin(), "Idlesilver");
    chest->ClearTracks();
    app.Await(chest->End());
    EXPECT_EQ(chest->GetAnimation(), "");
}

TEST(WidgetTweens, ChangeColoursOfAnyWidget) {
    App app;
    SceneObject& object = SceneObject::Create("badge");
    const Ref<Image> image = &object.Add<Image>();
    const Ref<CanvasGroup> group = &object.Add<CanvasGroup>();
    image->SetColor({1, 0, 0, 0});
    // After half the time the default ease has covered 1 - 0.5 * 0.5 = 0.75 of the way, the linear
    // one 0.5.
    TweenAlpha(image, 1, 0.5f);
    TweenAlpha(group, 0, 0.5f).SetEase(Ease::Linear);
    app.Run(0.25);
    EXPECT_EQ(image->GetColor(), (Color{1, 0, 0, 0.75f}));
    EXPECT_NEAR(group->GetAlpha(), 0.5f, 1e-4f);
    TweenColor(image, {0, 0, 1, 0.5f}, 1);
    app.Run(1);
    EXPECT_EQ(image->GetColor(), (Color{0, 0, 1, 0.5f}));
}

}  // namespace Engine::SkeletonGraphicTest

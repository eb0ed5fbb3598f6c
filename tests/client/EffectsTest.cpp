/*
 * Effects are built here from small templates and then watched while the app runs for some frames
 * or seconds. Each template holds a line, one component under test and three places: A at the
 * origin, B at x = 10 and C above the middle. The line components are judged by the points they
 * write into the LineRenderer beside them, the surface one by a number in the material of C's
 * shape.
 */
#include "client/Effects.h"

#include <gmock/gmock.h>

#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/render/LineRenderer.h"
#include "engine/render/Shape.h"

namespace Client {
namespace {

using Engine::Vec3;
using testing::ElementsAre;

struct EffectsTest : testing::Test {
    /// Makes a line between two places, with a component beside it that has these fields.
    Engine::Ref<Engine::SceneObject> Make(const std::string& component, const std::string& fields) {
        // The text passes through fmt, so braces meant for JSON are doubled. The fields arrive
        // without braces of their own and get them here.
        return Engine::Instantiate(Engine::ReadTemplate("effect", Engine::Json::Parse(fmt::format(R"({{
            "world": true, "components": [{{"class": "LineRenderer"}}, {{"class": "Client::{}", "fields": {{{}}}}}],
            "children": [{{"name": "A"}}, {{"name": "B", "place": {{"position": [10, 0, 0]}}}},
                         {{"name": "C", "place": {{"position": [5, 3, 0]}}, "components": [{{"class": "Shape"}}]}}]
        }})",
                                                                                                  component, fields))));
    }
    Engine::App app;
};

TEST_F(EffectsTest, LinesRunThroughTheirPlaces) {
    const auto chain = Make("LineRendererController", R"("start": "A", "intermediaries": ["C"], "end": "B")");
    // Kept as a reference, so that later frames show in it without asking again.
    const auto& points = chain->Get<Engine::LineRenderer>()->GetPoints();
    app.RunFrames(1);
    EXPECT_THAT(points, ElementsAre(Vec3{0, 0, 0}, Vec3{5, 3, 0}, Vec3{10, 0, 0}));
    // With one end gone the line must stop following the other as well: A moves to (1, 1, 1), yet
    // the first point stays at the origin.
    Engine::Destroy(chain->Find("B"));
    chain->Find("A")->GetTransform().SetPosition({1, 1, 1});
    app.RunFrames(2);
    EXPECT_EQ(points.front(), (Vec3{0, 0, 0})) << "as it was when the end went";
}

TEST_F(EffectsTest, ArcsFlickerBetweenTheirEnds) {
    const auto arc = Make("LineRendererElectric", R"("start": "A", "end": "B", "strength": [[0, 1, 0, 0]])");
    const auto& points = arc->Get<Engine::LineRenderer>()->GetPoints();
    // Copies are needed because points changes in place with each frame.
    std::vector<std::vector<Vec3>> seen;
    for (int i = 0; i < 4; ++i) {
        app.RunFrames(1);
        seen.push_back(points);
    }
    ASSERT_EQ(seen[0].size(), 5u);
    EXPECT_EQ(seen[0][4], (Vec3{10, 0, 0}));
    // The third of five points rests at x = 4, not at 5 as even spacing would give. It may stray
    // by the strength of 1, with a little room for rounding.
    EXPECT_LE(Engine::Length(seen[0][2] - Vec3{4, 0, 0}), 1.001f);
    // The first three frames share one shape and the fourth brings a new one.
    EXPECT_EQ(seen[0], seen[2]);
    EXPECT_NE(seen[2], seen[3]) << "every third frame";
}

TEST_F(EffectsTest, SurfacesAppearOnceAfterADelay) {
    const auto effect = Make("ShaderTween", R"("tweenedObject": "C", "delayTime": 1, "transitionTime": 2)");
    auto& numbers = effect->Find("C")->Get<Engine::Shape>()->GetMaterial()->numbers;
    // Two seconds pass while it is disabled and must not count. Otherwise the delay of 1 would be
    // over at the next check.
    effect->Get<ShaderTween>()->SetEnabled(false);
    app.Run(2);
    effect->Get<ShaderTween>()->SetEnabled(true);
    app.Run(0.9);
    EXPECT_EQ(numbers["_Cutout"], 0) << "it begins when it is first enabled";
    app.Run(1);
    // Now 1.9 seconds after enabling, 0.9 of the 2 seconds of transition have passed. At the last
    // check, after 3.4 seconds, the whole 3 are over and the value rests at 1.1.
    EXPECT_GT(numbers["_Cutout"], 0.3f);
    app.Run(1.5);
    EXPECT_FLOAT_EQ(numbers["_Cutout"], 1.1f);
}

}  // namespace
}  // namespace Client

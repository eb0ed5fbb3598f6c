// The transitions that only an artist's template has.
#include <gtest/gtest.h>

#include "engine/animation/SkeletonGraphic.h"
#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/scene/RectTransform.h"
#include "foundation/Transition.h"

namespace Menu::Shell {
namespace {

// Both transitions are driven together through a list of calls, and position, alpha, effects and
// tasks are compared after each step.
TEST(MenuTransitions, GoInAndOutAndTurnBackHalfway) {
    Engine::App app({.frameLength = 0.01});
    const auto part = Engine::Instantiate(Engine::ReadTemplate("part", Engine::Json::Parse(R"({
        "components": [{"class": "Engine::SkeletonGraphic"}, {"class": "Menu::Shell::TransitionSkeletonFade"},
                       {"class": "Menu::Shell::TransitionSlideVFX",
                        "fields": {"startOffset": [100, 0, 0], "vfxList": ["sparks"]}}],
        "children": [{"name": "sparks", "active": false}]})")));
    const auto transitions = part->FindAllBelow<Foundation::ITransition>(true);
    ASSERT_EQ(transitions.size(), 2u);
    enum Call { None, In, Out };
    // x is -100 when hidden and 0 when shown. In 0.25 seconds In covers about 71 % of the way left
    // and Out 29 %: from -29, Out reaches -29 - 0.29 * 71 = -50, while In gets to -29 * 0.29,
    // about -9. On the way in, the alpha keeps its value for the first 0.25 seconds at least.
    const struct {
        Call call;
        double seconds;
        float x, alpha;
        bool hasEffects, isOver;
    } steps[] = {
        {None, 0.1, -100, 0, false, true},
        {In, 0.25, -29, 0, true, false},
        {None, 0.3, 0, 1, true, true},
        {Out, 0.25, -29, 0, true, false},
        {None, 0.3, -100, 0, false, true},
        // Back from halfway in: from where it is, and for the whole time.
        {In, 0.25, -29, 0, true, false},
        {Out, 0.25, -50, 0, true, false},
        {None, 0.3, -100, 0, false, true},
        // Back from halfway out.
        {In, 0.55, 0, 1, true, true},
        {Out, 0.25, -29, 0, true, false},
        {In, 0.25, -9, 0, true, false},
        {None, 0.3, 0, 1, true, true},
        // The fade is half gone much sooner.
        {Out, 0.04, -1, 0.44f, true, false},
        {In, 0.25, 0, 0.44f, true, false},
        {None, 0.3, 0, 1, true, true},
    };
    std::vector<Engine::Task<>> running;
    for (const auto& step : steps) {
        SCOPED_TRACE(&step - steps);
        if (step.call != None) {
            // Only the tasks of the latest call have to match isOver, so those of a movement that
            // was turned back are let go.
            running.clear();
            for (auto* each : transitions) running.push_back(step.call == In ? each->In() : each->Out());
        }
        app.Run(step.seconds);
        // Halfway the value depends on the frames, so it may be off by 3; at rest it has to fit.
        EXPECT_NEAR(part->GetRect()->GetAnchoredPosition().x, step.x, step.isOver ? 0.001 : 3);
        EXPECT_NEAR(part->Get<Engine::SkeletonGraphic>()->GetAlpha(), step.alpha, step.isOver ? 0 : 0.02);
        EXPECT_EQ(part->GetChildren().front()->IsSelfActive(), step.hasEffects);
        for (const auto& task : running) EXPECT_EQ(task.IsDone(), step.isOver);
    }
}

}  // namespace
}  // namespace Menu::Shell

#include "engine/core/App.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "tests/bench/Goal.h"

namespace Engine {

namespace {

/// A frame of a screen with 400 widgets, 20 of which count down, with all that a painter asks for.
void AScreenOf400Widgets(benchmark::State& state) {
    App app;
    SceneObject& list = SceneObject::Create("list");
    list.Add<Canvas>();
    list.Add<GridLayout>().SetCellSize({300, 90});
    std::vector<Text*> texts;
    for (int row = 0; row < 50; ++row) {
        SceneObject& tile = SceneObject::Create("tile", &list);
        tile.Add<Image>();
        for (int i = 0; i < 7; ++i) {
            SceneObject& part = SceneObject::Create("part", &tile);
            part.GetRect()->Stretch();
            if (i % 2 == 0) {
                part.Add<Image>();
            } else {
                texts.push_back(&part.Add<Text>());
                texts.back()->SetText("A <b>label</b>");
            }
        }
    }
    std::vector<SeenWidget> widgets;
    int seconds = 0;
    for (auto _ : state) {
        for (std::size_t i = 0; i < 20; ++i) texts[i]->SetText(std::to_string(++seconds));
        app.RunFrames(1);
        CollectWidgets(false, widgets);
        for (const Text* text : texts) benchmark::DoNotOptimize(text->GetRuns().data());
    }
}
GOAL(AScreenOf400Widgets, 1ms);

}  // namespace
}  // namespace Engine

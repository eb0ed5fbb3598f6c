/*
 * Times the interface when 20 texts change at a time: first the layout alone, then a whole frame
 * with the widgets and text runs gathered for painting. Both build their objects under a canvas
 * before the loop, while an app is alive, and change the texts at the start of each pass so that
 * there is work to do.
 */
#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/PlainFlow.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "tests/bench/Goal.h"

namespace Engine {

namespace UiBench {

class Row : public Component {
public:
    void Fields(FieldList& f) override {
        f("icon", icon)("nameText", nameText)("levelText", levelText)("secondsText", secondsText)("frame", frame);
        f("first", first)("second", second);
    }
    void OnPointerDown(const PointerEvent&) override {}

    Ref<Image> icon, frame, first, second;
    Ref<Text> nameText, levelText, secondsText;
};
ENGINE_COMPONENT(Row);
ENGINE_SHEET(Row, "icon (nameText / levelText) secondsText frame first second");

}  // namespace UiBench

namespace {

/// 50 rows of 8 widgets, of which 20 count down, laid out and not drawn.
void LayoutOf400Widgets(benchmark::State& state) {
    App app;
    SceneObject& list = SceneObject::Create("list");
    list.Add<Canvas>();
    list.Add<PlainFlow>();
    const Ref<UiBench::Row> row = BuildPlainTemplate<UiBench::Row>();
    std::vector<Ref<UiBench::Row>> rows;
    for (int i = 0; i < 50; ++i) {
        rows.push_back(Instantiate(row, &list));
        rows.back()->nameText->SetText("Lakshmana");
        rows.back()->levelText->SetText("Level 27");
    }
    int seconds = 1000;
    for (auto _ : state) {
        // The counter goes on across passes, 1001 to 1020 and then 1021 to 1040, so a text never
        // gets the value it already shows.
        for (std::size_t i = 0; i < 20; ++i) rows[i]->secondsText->SetText(std::to_string(++seconds));
        // Settles the layout directly, without running a frame.
        RectTransform::Settle();
    }
}
GOAL(LayoutOf400Widgets, 100us);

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
        // With the tile's own image this makes 8 widgets a tile: parts 0, 2, 4 and 6 are images,
        // 1, 3 and 5 are texts. Fifty tiles give 400 widgets, 150 of them texts.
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
        // These are the texts of the first seven tiles. The other 130 keep their markup from the
        // setup.
        for (std::size_t i = 0; i < 20; ++i) texts[i]->SetText(std::to_string(++seconds));
        app.RunFrames(1);
        CollectWidgets(false, widgets);
        for (const Text* text : texts) benchmark::DoNotOptimize(text->GetRuns().data());
    }
}
GOAL(AScreenOf400Widgets, 1ms);

}  // namespace
}  // namespace Engine

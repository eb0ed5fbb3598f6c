// Memory stays flat while objects come and go.
#include <malloc.h>

#include "engine/animation/WidgetTweens.h"
#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"
#include "tests/bench/Goal.h"

namespace Engine {
namespace {

// Raised once a frame and alive for the whole program, so it outlasts the notes that subscribe to
// it.
Event<int> scoreChanged;

/// A note on the screen, with all that keeps screens alive: handlers, tasks, tweens.
class PassingNote : public Component {
public:
    void Fields(FieldList& f) override { f("label", label); }
    void OnCreated() override {
        scoreChanged.Add(this, [this](int score) { label->SetText(std::to_string(score)); });
        TweenAlpha(label, 0, 1);
        Forget(CountDown());
    }
    void OnFrame(float) override { ++frames; }

    Ref<Text> label;

private:
    // Waits 100 times 0.05 game seconds, about 5 in all, while a note is destroyed after 0.2. So
    // the object goes while its task is still waiting.
    Task<void> CountDown() {
        for (int i = 0; i < 100; ++i) co_await GameSeconds(0.05);
    }
    int frames = 0;
};
ENGINE_COMPONENT(PassingNote);

void HundredThousandFramesOfObjectsThatComeAndGo(benchmark::State& state) {
    App app;
    SceneObject& source = SceneObject::CreateTemplate("note", true);
    source.Add<PassingNote>().label = &SceneObject::Create("label", &source).Add<Text>();
    source.Add<Image>();
    SceneObject& list = SceneObject::Create("list");
    list.Add<Canvas>();
    list.Add<VerticalLayout>();
    auto scene = std::make_shared<SceneAsset>();
    scene->roots = {&source};

    const auto play = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            Destroy(Instantiate(Ref<SceneObject>(&source), &list).Get(), 0.2f);
            scoreChanged.Raise(i);
            // A scene opens at frame 0 of each hundred and the last open one closes at frame 50.
            // Both calls to `play` run a multiple of 100 frames, so openings and closings pair up
            // before the heap is read.
            if (i % 100 == 0) Forget(Scenes::OpenBeside(scene));
            if (i % 100 == 50) Forget(Scenes::Close(Scenes::GetOpen().back()));
            app.RunFrames(1);
        }
        return static_cast<double>(mallinfo2().uordblks);
    };
    for (auto _ : state) {
        // The first 1,000 frames fill what is loaded once and kept, so the ratio shows growth over
        // the next 100,000 and not the cost of starting.
        const double before = play(1000);
        state.counters["ratio"] = play(100'000) / before;
    }
}
GOAL(HundredThousandFramesOfObjectsThatComeAndGo, 1.01)->Iterations(1);

}  // namespace
}  // namespace Engine

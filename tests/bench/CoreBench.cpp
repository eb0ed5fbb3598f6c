// The basis of everything: events, tasks, frames, copies, bundles.
#include <atomic>
#include <cstdlib>
#include <new>

#include "content/Packer.h"
#include "engine/assets/Bundle.h"
#include "engine/core/App.h"
#include "engine/device/Folders.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "tests/bench/Goal.h"

namespace {

// Atomic, because any thread of the program may allocate.
std::atomic<std::size_t> allocations = 0;

}  // namespace

// Replaces the operator for the whole program, not just for this file, so each benchmark pays for
// the count.
void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
// Has to be replaced together with new: the memory comes from malloc and must go back through
// free.
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace Engine {

namespace {

struct Listener : Owner {
    void OnChanged(int value) { sum += value; }
    int sum = 0;
};

void AnEventReachesTenHandlers(benchmark::State& state) {
    Event<int> changed;
    std::array<Listener, 10> listeners;
    for (Listener& listener : listeners) changed.Add(&listener, &Listener::OnChanged);
    for (auto _ : state) changed.Raise(1);
    benchmark::DoNotOptimize(listeners[0].sum);
}
GOAL(AnEventReachesTenHandlers, 100ns);

Task<std::size_t> AwaitOften(Task<int> done) {
    // Read inside the coroutine, when its own frame has already been allocated, so only what the
    // awaiting allocates is counted.
    const std::size_t before = allocations;
    for (int i = 0; i < 1000; ++i) benchmark::DoNotOptimize(co_await done);
    co_return allocations - before;
}

void AFinishedTaskIsAwaitedAThousandTimes(benchmark::State& state) {
    const Task<int> done = Task<int>::Of(5);
    std::size_t allocated = 0;
    for (auto _ : state) allocated += AwaitOften(done).Get();
    // A single allocation in any pass fails the benchmark, however quick it was.
    if (allocated) state.SkipWithError("it allocates");
}
GOAL(AFinishedTaskIsAwaitedAThousandTimes, 100us);

class Walker : public Component {
public:
    // Does next to nothing, so that the cost of reaching the components dominates.
    void OnFrame(float dt) override { way += dt; }

private:
    float way = 0;
};
ENGINE_COMPONENT(Walker);

void AFrameOf250ObjectsWith5Components(benchmark::State& state) {
    App app;
    for (int i = 0; i < 250; ++i) {
        SceneObject& object = SceneObject::Create("walker");
        for (int k = 0; k < 5; ++k) object.Add<Walker>();
    }
    // The first frames may hold work that happens once, so they run before the measuring.
    app.RunFrames(2);
    for (auto _ : state) app.RunFrames(1);
}
GOAL(AFrameOf250ObjectsWith5Components, 1ms);

void AnObjectComesAndGoes(benchmark::State& state) {
    App app;
    SceneObject& source = SceneObject::CreateTemplate("source");
    // Each part is a child with one component, so a copy makes six objects and five components.
    for (int k = 0; k < 5; ++k) SceneObject::Create("part", &source).Add<Walker>();
    for (auto _ : state) {
        Destroy(Instantiate(Ref<SceneObject>(&source)));
        // The frame belongs to the pass, so its cost is part of the figure.
        app.RunFrames(1);
    }
}
GOAL(AnObjectComesAndGoes, 100us);

void ABundleOf500AssetsIsOpened(benchmark::State& state) {
    App app;
    Content::Packer packer;
    for (int i = 0; i < 500; ++i) packer.AddText("many", fmt::format("asset{}", i), std::string(1000, 'x'));
    const std::string folder = GetFolders().cache + "/bench";
    packer.Write(folder);
    // Opens the bundle anew in each pass and loads one asset of the 500, from the middle.
    for (auto _ : state) benchmark::DoNotOptimize(Bundle::Open(folder + "/many")->Load<TextAsset>("asset250"));
}
GOAL(ABundleOf500AssetsIsOpened, 5ms);

}  // namespace
}  // namespace Engine

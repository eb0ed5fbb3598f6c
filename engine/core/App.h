// The program's frame loop. There is one `App` at a time, and all other parts of the engine join its phases.
//
//     App app;                    // headless, on a stepped clock: what tests use
//     app.Run(2.5);               // plays 2.5 seconds of frames in microseconds
//     auto reply = app.Await(service.Get(5));
//
// A part of the engine (or of the client) joins a phase where it is defined:
//
//     ENGINE_PHASE(Phase::Layout, LayOutCanvases);
#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Maths.h"
#include "engine/core/Task.h"

namespace Engine {

/// The order of a frame. `Setup` and `Teardown` run once, around all frames; `Step` once for each 0.02 s of game time.
enum class Phase : std::uint8_t {
    Setup,
    Deliver,    // results from other threads and from outside
    Step,       // physics steps: step hooks, then trigger notices
    Input,      // touches and keys
    Start,      // first-frame hooks
    Frame,      // frame hooks
    Animate,    // tweens, animations, particles; after the next-frame waits
    LateFrame,  // late hooks
    Layout,
    Draw,
    Destroy,  // destructions; after the end-of-frame waits
    Switch,   // scene switches
    Teardown,
};

struct AppOptions {
    int width = 1920, height = 1080;
    /// Follow the machine's clock, for a player; else time passes only in `Run`.
    bool realTime = false;
    /// Length of a stepped frame.
    double frameLength = 1.0 / 60;
    /// Where a stepped clock begins: 2024-05-15 10:00 UTC.
    std::int64_t utcTicks = 638513640000000000;
    std::int64_t localOffset = 0;
    /// The program's version, which the back end compares with the newest.
    std::string version = "1.0.0";
};

class App {
public:
    explicit App(AppOptions options = {});
    App(const App&) = delete;
    App& operator=(const App&) = delete;
    ~App();

    static App& Current();
    static bool Exists() { return current; }

    /// Plays so many seconds of frames; on the machine's clock it really takes them.
    void Run(double seconds);
    void RunFrames(int count);
    /// Runs until `Quit`.
    void RunUntilQuit();
    /// Runs frames until the task has ended, and gives its value or throws its error. Gives up after `limit` seconds,
    /// and with `Canceled` when the program quits meanwhile.
    template <class T>
    T Await(Task<T> task, double limit = 60) {
        RunUntil([&task] { return task.IsDone(); }, limit);
        if (!task.IsDone()) throw Canceled{};
        return std::move(task).operator co_await().await_resume();
    }
    /// Runs frames until the condition holds; throws when it doesn't within `limit` seconds.
    void RunUntil(const std::function<bool()>& condition, double limit = 60);

    /// Ends the program after this frame. Nothing that awaits the result goes on.
    Task<void> Quit();
    bool IsQuitting() const { return quitting; }

    void Pause(bool paused);
    bool IsPaused() const { return paused; }
    /// Is a frame being played? Frames that are played inside it wake no coroutine.
    bool IsInFrame() const { return inFrame; }

    const AppOptions& GetOptions() const { return options; }
    /// In pixels.
    Vec2 GetScreenSize() const { return {static_cast<float>(options.width), static_cast<float>(options.height)}; }
    void SetScreenSize(int width, int height);
    void SetFrameLength(double seconds) { options.frameLength = seconds; }

    /// The player left for another program, or came back.
    Event<bool> Paused;
    Event<> ScreenResized;

private:
    void Frame(double seconds);

    inline static App* current = nullptr;
    AppOptions options;
    double stepTime = 0;
    bool quitting = false;
    bool paused = false;
    bool inFrame = false;
    TaskSource<> never;
};

namespace Detail {
struct PhaseMember {
    PhaseMember(Phase phase, int order, const char* name, void (*run)());
};
}  // namespace Detail

/// Runs `function` in every frame's `phase`; where it matters within a phase, lower `order` goes first (0 if not
/// given).
#define ENGINE_PHASE(phase, function, ...)                                                                           \
    static const ::Engine::Detail::PhaseMember phaseMember_##function(phase, 0 __VA_OPT__(+) __VA_ARGS__, #function, \
                                                                      [] { function(); })

}  // namespace Engine

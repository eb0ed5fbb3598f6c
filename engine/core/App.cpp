/*
 * Drives the program frame by frame. Static `PhaseMember` objects enter functions into a table by
 * phase, and `Frame` advances the clock, then runs the phases in a fixed order and wakes waiting
 * coroutines between them. The public run methods all go through `RunUntil`, which plays frames of
 * a fixed length or, on the machine's clock, of the time that really passed. The constructor sets
 * the clock before `Setup`; the destructor runs `Teardown` and then cancels what still waits.
 */
#include "engine/core/App.h"

#include <chrono>
#include <stdexcept>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/core/Worker.h"

namespace Engine {

namespace {

struct Member {
    int order;
    const char* name;
    void (*run)();
};
// Holds only while `Teardown` is the last phase.
constexpr std::size_t PhaseCount = static_cast<std::size_t>(Phase::Teardown) + 1;

// Built on first use, because static objects in other files register before `main` and in no fixed
// order between files.
std::array<std::vector<Member>, PhaseCount>& Members() {
    static std::array<std::vector<Member>, PhaseCount> members;
    return members;
}

void RunPhase(Phase phase) {
    for (const Member& member : Members()[static_cast<std::size_t>(phase)]) Loop::Call(member.name, member.run);
}

std::int64_t MachineUtcTicks() {
    constexpr std::int64_t UnixEpoch = 621355968000000000;
    const auto since = std::chrono::system_clock::now().time_since_epoch();
    return UnixEpoch + std::chrono::duration_cast<std::chrono::microseconds>(since).count() * 10;
}

std::int64_t MachineLocalOffset() {
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    tzset();  // asks the system again for its zone
    localtime_r(&now, &local);
    return local.tm_gmtoff * Clock::TicksPerSecond;
}

}  // namespace

Detail::PhaseMember::PhaseMember(Phase phase, int order, const char* name, void (*run)()) {
    auto& members = Members()[static_cast<std::size_t>(phase)];
    const auto after =
        std::find_if(members.begin(), members.end(), [order](const Member& m) { return m.order > order; });
    // Going in before the first higher order keeps equal orders in the order of registration: a
    // new 0 among 0, 0, 5 becomes the third.
    members.insert(after, {order, name, run});
}

App::App(AppOptions options) : options(options) {
    if (current) throw std::logic_error("There is an App already");
    current = this;
    if (options.realTime) {
        Clock::Reset(MachineUtcTicks(), MachineLocalOffset(), true);
    } else {
        Clock::Reset(options.utcTicks, options.localOffset);
    }
    RunPhase(Phase::Setup);
}

// `current` is cleared last, so that teardown functions can still call `Current`.
App::~App() {
    Loop::Detail::ending = true;
    Workers::Drop();
    RunPhase(Phase::Teardown);
    Loop::Call("the program's end", [this] {
        never.TryCancel();
        DropWaiting();
    });
    Workers::Drop();  // the program's end may have started more jobs
    Loop::Deliver();
    Loop::Detail::ending = false;
    current = nullptr;
}

App& App::Current() {
    if (!current) throw std::logic_error("There is no App");
    return *current;
}

void App::Frame(double seconds) {
    // Code inside a frame may play further frames through `RunUntil`; restoring the earlier value
    // keeps the outer frame marked as running.
    const ScopeGuard end([this, before = std::exchange(inFrame, true)] { inFrame = before; });
    Clock::Advance(seconds);
    if (!options.realTime) Workers::Finish();
    Loop::Deliver();
    RunPhase(Phase::Deliver);
    WakeWaiting(Until::RealTime);
    WakeWaiting(Until::GameTime);
    // Time short of a full step is carried over: frames of 1/60 s give no step in the first and
    // one in each of the next five. The small tolerance lets the sixth frame count, though
    // rounding may leave its sum just below 0.02.
    for (stepTime += Clock::Delta(); stepTime >= Clock::StepLength - 1e-9; stepTime -= Clock::StepLength) {
        RunPhase(Phase::Step);
        WakeWaiting(Until::NextStep);
    }
    RunPhase(Phase::Input);
    RunPhase(Phase::Start);
    RunPhase(Phase::Frame);
    WakeWaiting(Until::NextFrame);
    RunPhase(Phase::Animate);
    RunPhase(Phase::LateFrame);
    RunPhase(Phase::Layout);
    RunPhase(Phase::Draw);
    WakeWaiting(Until::EndOfFrame);
    RunPhase(Phase::Destroy);
    RunPhase(Phase::Switch);
}

void App::Run(double seconds) {
    // The microsecond taken off keeps rounding in the summed frame times from costing an extra
    // frame.
    const double end = Clock::Real() + seconds - 1e-6;
    RunUntil([end] { return Clock::Real() >= end; }, seconds + 1);
}

void App::RunFrames(int count) {
    const std::int64_t last = Clock::Frame() + count;
    RunUntil([last] { return Clock::Frame() >= last; }, count + 1.0);
}

void App::RunUntilQuit() {
    RunUntil([] { return false; }, std::numeric_limits<double>::infinity());
}

// The condition is checked before each frame, so one that already holds plays none. Quitting ends
// the loop without an error, which is why `Await` checks its task again.
void App::RunUntil(const std::function<bool()>& condition, double limit) {
    const double start = Clock::Real();
    double last = Clock::Now();
    while (!quitting && !condition()) {
        if (Clock::Real() - start > limit) throw std::runtime_error("What was awaited didn't come in time");
        if (options.realTime) {
            // After a frame that took too long the duration is negative, and the sleep returns at
            // once.
            std::this_thread::sleep_for(std::chrono::duration<double>(last + options.frameLength - Clock::Now()));
            Frame(Clock::Now() - last);
            last = Clock::Real();  // the moment at which this frame began
        } else {
            Frame(options.frameLength);
        }
    }
}

Task<void> App::Quit() {
    quitting = true;
    return never.GetTask();
}

void App::Pause(bool pause) {
    if (paused == pause) return;
    paused = pause;
    if (!pause && options.realTime) {  // the player may have set the clock, or be in another country by now
        Clock::SetUtcTicks(MachineUtcTicks());
        Clock::SetLocalOffset(MachineLocalOffset());
    }
    Loop::Call("pause", [this, pause] { Paused.Raise(pause); });
    if (pause || !options.realTime) return;
    // The next frame adds all the time since this one began, and so the time away.
    const double added = Clock::Now() - Clock::Real();
    // After a minute away, the clock is set a minute behind the machine's, and the next frame's
    // advance makes up for it.
    Clock::SetUtcTicks(Clock::UtcTicks() - static_cast<std::int64_t>(added * Clock::TicksPerSecond));
}

void App::SetScreenSize(int width, int height) {
    options.width = width;
    options.height = height;
    // Raised after both sizes are stored, so handlers read the new ones.
    ScreenResized.Raise();
}

}  // namespace Engine

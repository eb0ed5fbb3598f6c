/*
 * Collects input events and works them off once a frame. Post only queues them; TakeInput clears
 * what held for the last frame, then applies them in order. Each event updates the state that the
 * getters read, and may also go to the fingers, the focused component or the Back key. The state
 * lives from Setup to Teardown, and Post and the getters must not be called outside that time.
 */
#include "engine/ui/Input.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/core/PlayersErrand.h"
#include "engine/ui/BackKey.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Focus.h"

namespace Engine {

namespace {

struct State {
    std::vector<InputEvent> queue;
    Fingers fingers;

    // In order of pressing. The first one is the pointer; when it is lifted, the next takes its
    // place.
    std::vector<Touch> touches;
    Vec2 pointerPosition;
    bool pointerWentDown = false, pointerWentUp = false;
    double lastPress = 0;
    // One bit for each key, so the values of Key must stay below 64.
    std::uint64_t keysDown = 0, keysWentDown = 0, keysWentUp = 0;

    Touch* Find(int finger) {
        const auto found = std::ranges::find(touches, finger, &Touch::finger);
        return found == touches.end() ? nullptr : &*found;
    }
    void BeginFrame() {
        pointerWentDown = pointerWentUp = false;
        keysWentDown = keysWentUp = 0;
        for (Touch& touch : touches) touch.delta = {};
    }
    // Only the first touch counts as the pointer going up. If another moves up into its place,
    // pointerPosition stays as it was until that finger moves.
    void Lift(int finger) {
        if (touches.empty()) return;
        pointerWentUp |= touches.front().finger == finger;
        std::erase_if(touches, [finger](const Touch& touch) { return touch.finger == finger; });
    }
    void Take(const InputEvent& event);
    void TakeKey(Key key);
};

std::unique_ptr<State> state;

constexpr std::uint64_t Bit(Key key) { return std::uint64_t{1} << static_cast<int>(key); }

// The focused component is asked first. A key that it uses is held down for IsDown, but never
// shows in WentDown, nor does Escape then reach the Back key.
void State::TakeKey(Key key) {
    keysDown |= Bit(key);
    ITypedInto* target = Focus::Get();
    bool isUsed = false;
    if (target) Loop::Call("a key", [&] { isUsed = target->OnKey(key); });
    if (isUsed) return;
    keysWentDown |= Bit(key);
    if (key == Key::Escape) Loop::Call("the Back key", &BackKey::Press);
}

void State::Take(const InputEvent& event) {
    if (event.kind == InputEvent::Kind::Press || event.kind == InputEvent::Kind::KeyDown) lastPress = Clock::Real();
    switch (event.kind) {
        case InputEvent::Kind::Press:
            // A finger pressed twice without a release would otherwise stand in the list twice.
            Lift(event.finger);
            touches.push_back({event.finger, event.position, {}});
            if (touches.size() == 1) {
                pointerWentDown = true;
                pointerPosition = event.position;
            }
            fingers.Press(event.finger, event.position);
            break;
        case InputEvent::Kind::Move:
            if (Touch* touch = Find(event.finger)) {
                // Adds up over the frame: moves from 10 to 13 and on to 18 give 8.
                touch->delta += event.position - touch->position;
                touch->position = event.position;
                if (touch == &touches.front()) pointerPosition = event.position;
            } else if (touches.empty()) {
                // A pointer that moves without being pressed, as a mouse does.
                pointerPosition = event.position;
            }
            fingers.Move(event.finger, event.position);
            break;
        case InputEvent::Kind::Release:
            // The touch is gone before the fingers hear of it, so what they call already finds
            // IsPointerDown up to date.
            Lift(event.finger);
            fingers.Release(event.finger, event.position);
            break;
        case InputEvent::Kind::Cancel:
            while (!touches.empty()) Lift(touches.front().finger);
            fingers.Cancel();
            break;
        case InputEvent::Kind::KeyDown:
            TakeKey(event.key);
            break;
        case InputEvent::Kind::KeyUp:
            keysDown &= ~Bit(event.key);
            // Set even if the focused component used the press, so WentUp may come without a
            // WentDown.
            keysWentUp |= Bit(event.key);
            break;
        case InputEvent::Kind::Text:
            if (ITypedInto* target = Focus::Get()) Loop::Call("typing", [&] { target->OnTyped(event.text); });
            break;
    }
}

void SetUp() {
    state = std::make_unique<State>();
    App::Current().Paused.Add([](bool paused) {
        // Goes through the queue like other events, so the touches end at the next TakeInput, not
        // at once.
        if (paused) Input::Post({.kind = InputEvent::Kind::Cancel});
    });
}

void TakeInput() {
    state->BeginFrame();
    // Comes before the events, so that they meet the widgets where these are now.
    state->fingers.Refresh();
    // Taking the queue out first keeps the loop's list unchanged: what is posted meanwhile waits
    // for the next frame.
    const std::vector<InputEvent> events = std::exchange(state->queue, {});
    for (const InputEvent& event : events) {
        const PlayersErrand errand;
        state->Take(event);
    }
}

void TearDown() { state.reset(); }

ENGINE_PHASE(Phase::Setup, SetUp);
ENGINE_PHASE(Phase::Input, TakeInput);
ENGINE_PHASE(Phase::Teardown, TearDown, 100);

}  // namespace

void Input::Post(InputEvent event) { state->queue.push_back(std::move(event)); }

double Input::GetLastPress() { return state->lastPress; }
bool Input::WentDown(Key key) { return state->keysWentDown & Bit(key); }
bool Input::WentUp(Key key) { return state->keysWentUp & Bit(key); }
bool Input::IsDown(Key key) { return state->keysDown & Bit(key); }
Vec2 Input::GetPointerPosition() { return state->pointerPosition; }
bool Input::PointerWentDown() { return state->pointerWentDown; }
bool Input::PointerWentUp() { return state->pointerWentUp; }
bool Input::IsPointerDown() { return !state->touches.empty(); }
std::span<const Touch> Input::GetTouches() { return state->touches; }

}  // namespace Engine

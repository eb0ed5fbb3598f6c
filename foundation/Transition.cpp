/*
 * Plays the animations by which parts of a menu come and go. TransitionState settles at the end of
 * the frame which state is wanted, starts the transitions below it and waits for them. A
 * TimedTransition notes its start in Start, and OnFrame then feeds progress to Move, which the
 * fade turns into alpha and the slide into a position.
 */
#include "foundation/Transition.h"

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/core/Wait.h"
#include "engine/scene/RectTransform.h"

namespace Foundation {

using Engine::Task;
using Engine::Vec3;

ENGINE_COMPONENT(TransitionState);
ENGINE_COMPONENT(TransitionFade);
ENGINE_COMPONENT(TransitionSlide);

Task<bool> TransitionState::Change(bool active) {
    // A repeated request returns false at once, even while the first is still animating, so it
    // can't be used to wait for the end.
    if (shouldActive == active) co_return false;
    shouldActive = active;
    co_await Engine::EndOfFrame();  // by then every request of this frame is known
    // In and Out within one frame leave shouldActive false: the In no longer matches it, and the
    // Out finds currentActive already false, so neither runs. During an animation a request only
    // leaves its wish in shouldActive.
    if (running || currentActive == active || shouldActive != active) co_return false;
    running = true;
    std::vector<Task<void>> parts;
    for (ITransition* transition : FindAllBelow<ITransition>(true)) {
        Engine::Loop::Call("a transition", [&] { parts.push_back(active ? transition->In() : transition->Out()); });
    }
    for (const Task<void>& part : parts) {
        try {
            co_await part;
        } catch (...) {  // a part that fails, or is destroyed, doesn't hold up the others
            Engine::Loop::LogError("a transition");
        }
    }
    currentActive = active;
    running = false;
    // If Out was asked for during an In, shouldActive is false by now. This call then plays the
    // Out as well, and its own caller gets false.
    if (shouldActive == active) co_return true;
    shouldActive = active;  // else an opposite request would find nothing to do
    co_await Change(!active);
    co_return false;
}

// ---- Timed transitions ----

namespace {
constexpr float Length = 0.5f;
}

Task<void> TimedTransition::Start(bool in) {
    OnStart();
    currentlyIn = in;
    startTime = Engine::Clock::Real();
    finished = false;
    co_await Engine::GameSeconds(Length);
}

void TimedTransition::OnFrame(float) {
    if (finished) return;
    // The cap makes the last value exactly 1: after 0.6 seconds, 1.2 becomes 1. So the comparison
    // below is exact and Move is given the end state once.
    const float progress = std::min(1.0f, static_cast<float>(Engine::Clock::Real() - startTime) / Length);
    finished = progress == 1;
    Move(currentlyIn, progress);
}

// ---- Fade ----

Engine::CanvasGroup& TransitionFade::GetGroup() {
    if (!canvasGroup) canvasGroup = Get<Engine::CanvasGroup>();
    return *canvasGroup;
}

void TransitionFade::OnCreated() { GetGroup().SetAlpha(0); }

void TransitionFade::OnStart() { startAlpha = GetGroup().GetAlpha(); }

void TransitionFade::Move(bool in, float t) {
    const float target = in ? 1 : 0;
    float weight = 0;
    // The fade in comes late: at t = 0.5 the weight is about 0.006, at 0.9 about 0.35. The fade
    // out is fast at first, about 0.65 at t = 0.1. The powers miss 0 and 1 by a hair at the ends,
    // hence the two special cases.
    if (in) {
        weight = t == 0 ? 0 : std::exp2(15 * t - 15);
    } else {
        weight = t == 1 ? 1 : 1 - std::exp2(-15 * t);
    }
    GetGroup().SetAlpha(startAlpha + (target - startAlpha) * std::clamp(weight, 0.0f, 1.0f));
}

// ---- Slide ----

Vec3 TransitionSlide::GetPlace() const {
    const Engine::RectTransform* rect = GetObject().GetRect();
    if (!rect) return GetTransform().GetLocalPosition();
    const Engine::Vec2 place = rect->GetAnchoredPosition();
    return {place.x, place.y, rect->GetLocalPosition().z};
}

void TransitionSlide::SetPlace(const Vec3& place) {
    Engine::RectTransform* rect = GetObject().GetRect();
    if (!rect) {
        GetTransform().SetLocalPosition(place);
        return;
    }
    // The local position carries x and y too, so the anchored position is set last and decides
    // them.
    Vec3 local = rect->GetLocalPosition();
    local.z = place.z;
    rect->SetLocalPosition(local);
    rect->SetAnchoredPosition({place.x, place.y});
}

void TransitionSlide::Prepare() {
    // A second pass would take the shifted place for the shown one and shift the part by
    // startOffset again.
    if (prepared) return;
    prepared = true;
    shownPlace = GetPlace();
    SetPlace(shownPlace - startOffset);
}

void TransitionSlide::OnStart() {
    Prepare();
    startPlace = GetPlace();
}

void TransitionSlide::Move(bool in, float t) {
    const float angle = t * 3.14159265f * 0.5f;
    const Vec3 target = in ? shownPlace : shownPlace - startOffset;
    // The way in slows down towards its end and the way out gathers speed: at t = 0.5 the weights
    // are about 0.71 and 0.29.
    const float weight = in ? std::sin(angle) : 1 - std::cos(angle);
    SetPlace(startPlace + (target - startPlace) * Vec3{weight, weight, weight});
}

}  // namespace Foundation

/*
 * Keeps a list of the enabled animators and moves each one on once per frame, in the Animate
 * phase. Every change of state, whether called for from outside or caused by a state's end or a
 * parameter, goes through CrossFade, which overwrites the layer's entry. Layers run independently
 * but share the parameters, and only layer 0 moves the body. Time is counted in multiples of the
 * state's length, so 1 is the end of a round.
 */
#include "engine/animation/Animator.h"

#include <numbers>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(Animator);

namespace {

constexpr int MostLayers = 8;

std::vector<Animator*> animators;  // all enabled animators

void RunAnimators() {
    // Nothing called from here may enable or disable an animator, since that changes the list
    // while the loop walks it.
    for (Animator* animator : animators) animator->Advance(Clock::Delta());
}
ENGINE_PHASE(Phase::Animate, RunAnimators);

}  // namespace

void AnimatorState::Fields(FieldList& f) {
    f("name", name).Optional("length", length).Optional("loops", loops);
    f.Optional("next", next).Optional("whileTrue", whileTrue).Optional("untilTrue", untilTrue);
    f.Optional("speed", speed).Optional("motion", motion);
}

void Animator::Fields(FieldList& f) {
    f.Optional("states", states).Optional("body", body).Optional("keepsState", keepsState);
}

void Animator::OnEnabled() {
    animators.push_back(this);
    if (layers.empty() && !states.empty()) Play(states.front().name);
    // The resting place is read only while no motion has shifted the body. Read in the middle of a
    // lunge, it would take in the shift, and the body would drift.
    if (body && bodyMove == Vec3{0, 0, 0}) bodyPlace = body->GetTransform().GetLocalPosition();
}

void Animator::OnDisabled() {
    std::erase(animators, this);
    // Switching off only the component keeps the layers, so it resumes where it was. When the
    // object is inactive they are cleared, and OnEnabled starts the first state again.
    if (!keepsState && !GetObject().IsActive()) layers.clear();
}

void Animator::CrossFade(NameHash state, float blend, int layer, float start) {
    const auto known =
        std::find_if(states.begin(), states.end(), [&](const AnimatorState& s) { return state == s.name; });
    if ((known == states.end() && !states.empty()) || layer < 0 || layer >= MostLayers) return;
    if (layers.size() <= static_cast<std::size_t>(layer)) layers.resize(static_cast<std::size_t>(layer) + 1);
    // Points into `states`, so that list must not change while a layer plays. Calling the state
    // that is already playing starts it anew.
    layers[static_cast<std::size_t>(layer)] = {state, states.empty() ? nullptr : &*known, start, blend};
}

const Animator::Layer& Animator::GetLayer(int layer) const {
    static const Layer none;
    return layer >= 0 && static_cast<std::size_t>(layer) < layers.size() ? layers[static_cast<std::size_t>(layer)]
                                                                         : none;
}

NameHash Animator::GetState(int layer) const { return GetLayer(layer).state; }
std::string_view Animator::GetStateName(int layer) const {
    const AnimatorState* known = GetLayer(layer).known;
    return known ? std::string_view(known->name) : std::string_view();
}
float Animator::GetStateTime(int layer) const { return GetLayer(layer).time; }
float Animator::GetBlend(int layer) const { return GetLayer(layer).blend; }

float Animator::GetStateLength(int layer) const {
    const AnimatorState* known = GetLayer(layer).known;
    return known ? known->length : 1;
}

float Animator::GetFloat(NameHash parameter, float unset) const {
    const auto found = parameters.find(parameter.value);
    return found == parameters.end() ? unset : found->second;
}

// ---- Frames ----

void Animator::Advance(float dt) {
    for (std::size_t i = 0; i < layers.size(); ++i) {
        Layer& layer = layers[i];
        const AnimatorState* state = layer.known;
        // A speed parameter that was never set counts as 1; the usual 0 would freeze the state.
        const float speed = state && !state->speed.empty() ? GetFloat(state->speed, 1) : 1;
        // With a length of 2 seconds, a speed of 0.5 and a frame of 0.1 seconds, this adds 0.025.
        // The lower limit prevents a division by zero.
        layer.time += dt * speed / std::max(state ? state->length : 1, 1e-3f);
        if (!state || state->next.empty()) continue;
        const bool ended = !state->loops && layer.time >= 1;
        // A `whileTrue` parameter that was never set reads as false, so the state is left on its
        // first frame.
        const bool isOver = (!state->whileTrue.empty() && !GetBool(state->whileTrue)) ||
                            (!state->untilTrue.empty() && GetBool(state->untilTrue));
        if (ended || isOver) {
            CrossFade(state->next, 0.1f, static_cast<int>(i));
        }
    }
    if (body) MoveBody(dt);
}

void Animator::MoveBody(float dt) {
    const Layer& layer = GetLayer(0);
    const float wave = std::sin(layer.time * 2 * std::numbers::pi_v<float>);
    // Held at the end of the first round, where the arc is back to about 0, so a lunge doesn't
    // repeat.
    const float arc = std::sin(std::min(layer.time, 1.0f) * std::numbers::pi_v<float>);
    Vec3 move{0, 0, 0}, turn{0, 0, 0};
    switch (layer.known ? layer.known->motion : BodyMotion::Still) {
        case BodyMotion::Still:
            break;
        case BodyMotion::Bob:
            move.y = std::abs(wave) * 0.15f;
            turn.z = wave * 4;
            break;
        case BodyMotion::Lunge:
            move.z = arc * 0.5f;
            turn.x = arc * 20;
            break;
        case BodyMotion::Fall:
            turn.x = -90;
            break;
    }
    // A frame of 1/60 second covers a fifth of the remaining way; from 1/12 second on, the body
    // arrives at once.
    const float part = std::min(dt * 12, 1.0f);  // no state begins with a jump
    bodyMove = Lerp(bodyMove, move, part);
    bodyTurn = Lerp(bodyTurn, turn, part);
    body->GetTransform().SetLocalPosition(bodyPlace + bodyMove);
    body->GetTransform().SetLocalEuler(bodyTurn);
}

}  // namespace Engine

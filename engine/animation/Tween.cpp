/*
 * Advances the running tweens once per frame and lets sequences play others as their children.
 * `running` shares ownership of the nodes, so a tween goes on when its handle is dropped; Run adds
 * the frame's time and calls Seek, which turns it into a pass and a moment and hands these to
 * Play. A sequence's Play seeks its steps in turn, so nesting works to any depth. Once a node has
 * a parent, it leaves the list and only the parent moves it. The functions for places at the end
 * merely choose what is read and written.
 */
#include "engine/animation/Tween.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/scene/RectTransform.h"

namespace Engine {

namespace {

/// Frames add up to a little less than the second that they make.
constexpr double Tolerance = 1e-5;

std::vector<std::shared_ptr<Detail::TweenNode>> running;

// Wakes those who wait, but doesn't raise `ended`; that is left to Seek, for tweens that reach
// their end.
void Finish(Detail::TweenNode& node) {
    node.killed = true;
    if (node.end) node.end->TrySet();
}

void Run(Detail::TweenNode& node) {
    int all = 0, living = 0;
    node.CountTargets(all, living);
    node.time += Clock::Delta();
    // Ends early when no target lives. A finite tween without targets, such as a pause, still runs
    // its time, but an endless one would never end by itself.
    bool ends = living == 0 && (all > 0 || node.passes == Tween::Endless);
    if (!ends) {
        ends = true;  // also when it fails
        Loop::Call("a tween", [&] {
            node.Seek(node.time);
            ends = node.IsOver();
        });
    }
    if (ends) Finish(node);
}

void RunTweens() {
    const std::size_t count = running.size();  // tweens that begin now have their turn in the next frame
    for (std::size_t i = 0; i < count; ++i) {
        // A copy of the pointer, because a handler may start a tween, which can move the list's
        // storage during the call.
        const std::shared_ptr<Detail::TweenNode> node = running[i];
        if (!node->killed && !node->parent) Run(*node);
    }
    std::erase_if(running, [](const auto& node) { return node->killed || node->parent; });
}
ENGINE_PHASE(Phase::Animate, RunTweens);

void DropTweens() {
    // The list is emptied first, so a tween started by someone who is woken here doesn't change
    // the list being walked.
    for (const auto& node : std::exchange(running, {})) {
        if (node->end) node->end->TryCancel();
    }
}
ENGINE_PHASE(Phase::Teardown, DropTweens);

}  // namespace

namespace Detail {

void Start(std::shared_ptr<TweenNode> node) { running.push_back(std::move(node)); }

double TweenNode::GetLength() const {
    return passes == Tween::Endless ? std::numeric_limits<double>::infinity() : delay + passes * GetPassLength();
}

void TweenNode::MakeFinite() {
    if (passes == Tween::Endless) passes = 1;
}

// Shows the state at a time that still includes the delay. Before the delay is over it rewinds;
// past the last pass it stays at the end.
void TweenNode::Seek(double at) {
    const double length = GetPassLength();
    const double since = at - delay;
    if (since < -Tolerance) return Rewind();
    begun = true;
    const bool ends = length <= 0 || (passes != Tween::Endless && since >= passes * length - Tolerance);
    // At the end the last pass counts, not the one after it: 3 passes give 2. An endless tween of
    // length 0 gives 0.
    const std::int64_t nowPass = ends ? std::max(passes, 1) - 1 : static_cast<std::int64_t>(since / length);
    double now = ends ? length : std::max(since, 0.0);
    // The first pass is left out because its length may be infinite, and 0 times infinity isn't a
    // number.
    if (!ends && nowPass > 0) now -= static_cast<double>(nowPass) * length;  // endless with an endless tween in it
    // Odd passes run backwards: with a length of 2, second 2.5 is pass 1 at 0.5 and shows 1.5. Two
    // passes therefore end at the starting value.
    if (loops == Loops::Yoyo && nowPass % 2 == 1) now = length - now;
    // A new pass first plays the rest of the old one, so that steps near its end aren't skipped,
    // and then goes back to 0, which rewinds a sequence's steps for another round. Passes skipped
    // entirely within one frame aren't played one by one.
    if (loops == Loops::Restart && nowPass != pass) {
        if (nowPass > pass) Play(moment, length);
        Play(length, 0);
        moment = 0;
    }
    pass = nowPass;
    Play(std::exchange(moment, now), now);
    // `over` is set before the handlers run, so they already see the tween as ended, and it is
    // raised once until a rewind or a seek back resets it. A kill from within Play suppresses it.
    // Those who wait on `end` are woken only after the handlers.
    if (ends && !std::exchange(over, ends) && !IsKilled()) Loop::Call("a tween's end", [this] { ended.Raise(); });
    over = ends;
    if (over && end) end->TrySet();
}

void TweenNode::Rewind() {
    if (!begun) return;
    Play(moment, 0);
    begun = over = false;
    pass = 0;
    moment = 0;
}

}  // namespace Detail

// ---- Handles ----

Tween& Tween::SetEase(Ease ease) {
    if (node) node->ease = ease;
    return *this;
}

Tween& Tween::SetDelay(float seconds) {
    if (node) node->delay = seconds;
    return *this;
}

Tween& Tween::SetLoops(int count, Loops kind) {
    if (node) {
        node->passes = count;
        node->loops = kind;
    }
    return *this;
}

void Tween::Kill() {
    if (IsRunning()) Finish(*node);
}

void Tween::Complete() {
    if (!IsRunning()) return;
    // Holds the node, since a handler at the end may assign a new tween to this very handle.
    const std::shared_ptr<Detail::TweenNode> held = node;
    // Must come before GetLength, which is infinite for an endless tween.
    held->MakeFinite();
    Loop::Call("a tween", [&] { held->Seek(held->GetLength()); });
    Finish(*held);
}

Task<void> Tween::End() const {
    if (!IsRunning()) return Task<void>::Of();
    if (!node->end) node->end.emplace();
    return node->end->GetTask();
}

// ---- Sequences ----

class Sequence::Node final : public Detail::TweenNode {
public:
    // Handles elsewhere may outlive the sequence. Their nodes lose the pointer to it before it
    // dangles, and are finished, as nobody plays them any more.
    ~Node() override {
        for (const Step& step : steps) {
            step.node->parent = nullptr;
            Finish(*step.node);
        }
    }
    void Add(double start, const std::shared_ptr<TweenNode>& child) {
        if (!child) return;
        child->parent = this;
        last = start;
        // Keeps the steps sorted by start, which lets Play stop at the first later one. Equal
        // starts stay in the order of adding: with 0, 1 and 2 there, a new 1 goes before the 2.
        const auto after =
            std::find_if(steps.begin(), steps.end(), [&](const Step& step) { return step.start > start; });
        steps.insert(after, {start, child});
    }
    double GetPassLength() const override {
        double length = 0;
        for (const Step& step : steps) length = std::max(length, step.start + step.node->GetLength());
        return length;
    }
    void MakeFinite() override {
        TweenNode::MakeFinite();
        for (const Step& step : steps) step.node->MakeFinite();
    }
    void CountTargets(int& all, int& living) const override {
        for (const Step& step : steps) step.node->CountTargets(all, living);
    }

    double last = 0;  // where the one added last begins

private:
    struct Step {
        double start;
        std::shared_ptr<TweenNode> node;
    };
    /// A handler at a step's end may kill the sequence or add to it.
    void Play(double from, double to) override {
        if (to >= from) {
            // Uses indices and a copy of the step, because a handler that adds a step can move the
            // storage. Steps that are over are skipped, so their ends aren't handled again.
            for (std::size_t i = 0; i < steps.size() && steps[i].start <= to + Tolerance && !IsKilled(); ++i) {
                const Step step = steps[i];
                if (!step.node->IsOver() && !step.node->killed) step.node->Seek(to - step.start);
            }
        } else {
            // Goes backwards from the last step, so where several steps change the same value, the
            // earliest one restores it last.
            for (std::size_t i = steps.size(); i-- > 0;) {
                const Step step = steps[i];
                if (to <= step.start) {
                    step.node->Rewind();
                } else if (!step.node->killed) {
                    step.node->Seek(to - step.start);
                }
            }
        }
    }

    std::vector<Step> steps;
};

// The first use creates the node and starts it; an empty Sequence has none.
Sequence::Node& Sequence::GetNode() {
    if (!node) {
        node = std::make_shared<Node>();
        Detail::Start(node);
    }
    return static_cast<Node&>(*node);
}

Sequence& Sequence::Append(const Tween& tween) { return Insert(GetNode().GetPassLength(), tween); }
// `last` is set by Insert and Append alike, so this joins whatever was added most recently.
Sequence& Sequence::Join(const Tween& tween) { return Insert(GetNode().last, tween); }

Sequence& Sequence::Insert(double time, const Tween& tween) {
    GetNode().Add(time, NodeOf(tween));
    return *this;
}

Sequence& Sequence::AppendPause(float seconds) { return Append(Pause(seconds)); }

Tween Sequence::Pause(float seconds) {
    class PauseNode final : public Detail::TweenNode {
    public:
        explicit PauseNode(double seconds) : seconds(seconds) {}
        double GetPassLength() const override { return seconds; }
        void CountTargets(int& all, int& living) const override {
            // A pause with a handler counts as a living target, so a sequence whose objects are
            // gone still runs on to that call. One without handlers doesn't keep it going.
            if (!ended.HasHandlers()) return;
            ++all;
            ++living;
        }

    private:
        void Play(double, double) override {}
        double seconds;
    };
    auto node = std::make_shared<PauseNode>(seconds);
    Detail::Start(node);
    return Tween(std::move(node));
}

// ---- Places ----

namespace {

float& Along(Vec3& place, Axis axis) { return axis == Axis::X ? place.x : axis == Axis::Y ? place.y : place.z; }
float& Along(Vec2& place, Axis axis) { return axis == Axis::X ? place.x : place.y; }

/// Changes one coordinate of a place that `get` reads and `set` writes as a whole.
template <class Target, class Get, class Set>
Tween TweenAxis(const Ref<Target>& target, Get get, Set set, Axis axis, float to, float seconds) {
    // Answers a copy, even where `get` returns a reference, so that a coordinate can be changed
    // before the whole is written.
    const auto read = [get](Target& at) {
        return std::decay_t<std::invoke_result_t<Get, Target&>>(std::invoke(get, at));
    };
    return TweenValue(
        target,
        [read, axis](Target& at) {
            auto place = read(at);
            return Along(place, axis);
        },
        [read, set, axis](Target& at, float value) {
            // Reads the place anew at each step, so two tweens can move X and Y of one target at
            // the same time.
            auto place = read(at);
            Along(place, axis) = value;
            std::invoke(set, at, place);
        },
        to, seconds);
}

// Without a transform or a rect the target is empty, and the tween ends in its first frame without
// writing.
Ref<RectTransform> RectOf(const Placed& at) { return at.transform ? at.transform->GetObject().GetRect() : nullptr; }

}  // namespace

Tween TweenScale(const Placed& at, const Vec3& to, float seconds) {
    return TweenValue(
        at.transform, &Transform::GetLocalScale, [](Transform& at, const Vec3& scale) { at.SetLocalScale(scale); }, to,
        seconds);
}

Tween TweenPosition(const Placed& at, const Vec3& to, float seconds) {
    return TweenValue(at.transform, &Transform::GetPosition, &Transform::SetPosition, to, seconds);
}
Tween TweenPosition(const Placed& at, Axis axis, float to, float seconds) {
    return TweenAxis(at.transform, &Transform::GetPosition, &Transform::SetPosition, axis, to, seconds);
}

Tween TweenLocalPosition(const Placed& at, const Vec3& to, float seconds) {
    return TweenValue(at.transform, &Transform::GetLocalPosition, &Transform::SetLocalPosition, to, seconds);
}
Tween TweenLocalPosition(const Placed& at, Axis axis, float to, float seconds) {
    return TweenAxis(at.transform, &Transform::GetLocalPosition, &Transform::SetLocalPosition, axis, to, seconds);
}

Tween TweenAnchoredPosition(const Placed& at, const Vec2& to, float seconds) {
    return TweenValue(RectOf(at), &RectTransform::GetAnchoredPosition, &RectTransform::SetAnchoredPosition, to,
                      seconds);
}
Tween TweenAnchoredPosition(const Placed& at, Axis axis, float to, float seconds) {
    return TweenAxis(RectOf(at), &RectTransform::GetAnchoredPosition, &RectTransform::SetAnchoredPosition, axis, to,
                     seconds);
}

Tween TweenRotation(const Placed& at, float angle, float seconds) {
    return TweenValue(
        at.transform, [](Transform& at) { return at.GetLocalEuler().z; },
        [](Transform& at, float z) {
            // Only the angle written is wrapped, not the one that is interpolated, so 720 from 0
            // passes through both turns. The other two angles keep their current values.
            const Vec3 angles = at.GetLocalEuler();
            at.SetLocalEuler({angles.x, angles.y, WrapAngle(z)});
        },
        angle, seconds);
}

}  // namespace Engine

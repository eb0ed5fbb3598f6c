// Tweens: values that go from where they are to where they should be, in some seconds of game time.
//
//     slide = TweenAnchoredPosition(panel, Axis::X, 0, 0.5f);          // runs by itself; the handle may be dropped
//     slide.Kill();                                                     // harmless when it has ended or never was
//     co_await TweenScale(title, 1.2f, 1).SetEase(Ease::OutBack);       // goes on at its end, however it ends
//     TweenNumber(this, 0, 100, 2, [this](float value) { ... });
//
//     sequence.Kill();
//     sequence = Sequence();
//     sequence.Append(TweenScale(star, 1.8f, 0.3f)).Join(TweenRotation(star, 360, 60).SetLoops(Tween::Endless));
//     sequence.Insert(1.5f, TweenAlpha(group, 0, 0.5f).OnEnd(this, &Page::OnFaded));
//
// A tween begins at the value that it finds when its turn comes, so code sets the first value before. It goes on while
// its object is inactive, and ends quietly with it. WidgetTweens.h has those for colours.
#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "engine/animation/Ease.h"
#include "engine/core/Event.h"
#include "engine/core/Maths.h"
#include "engine/core/Ref.h"
#include "engine/core/Task.h"
#include "engine/scene/Placed.h"

namespace Engine {

enum class Loops : std::uint8_t { Restart, Yoyo };

namespace Detail {

/// A tween as the engine plays it: something with a length that can show any moment of itself.
class TweenNode {
public:
    virtual ~TweenNode() = default;

    /// The length of one pass, without delay.
    virtual double GetPassLength() const = 0;
    double GetLength() const;
    /// Shows the moment that lies `time` seconds after its beginning, before or after the one shown now.
    void Seek(double time);
    /// Restores what was there before it began, if it did.
    void Rewind();
    /// Before it is completed: makes an endless tween end after one pass.
    virtual void MakeFinite();
    /// Adds how many targets it has, and how many of them live.
    virtual void CountTargets(int& all, int& living) const = 0;

    bool IsKilled() const { return killed || (parent && parent->IsKilled()); }
    bool IsOver() const { return over; }

    Ease ease = DefaultEase;
    bool whole = false;
    Loops loops = Loops::Restart;
    int passes = 1;
    double delay = 0;
    Event<> ended;

    TweenNode* parent = nullptr;  // the sequence that plays it
    bool killed = false;
    double time = 0;                  // since it began to run
    std::optional<TaskSource<>> end;  // once somebody waits for it

protected:
    /// Goes from one moment of a pass to another.
    virtual void Play(double from, double to) = 0;

private:
    bool begun = false, over = false;
    std::int64_t pass = 0;
    double moment = 0;
};

/// Lets a tween run by itself, until a sequence takes it.
void Start(std::shared_ptr<TweenNode> node);

constexpr float Between(float a, float b, float part) { return a + (b - a) * part; }
template <Vector V>
constexpr V Between(V a, V b, float part) {
    return a + (b - a) * part;
}
constexpr Color Between(Color a, Color b, float part) {
    return {Between(a.r, b.r, part), Between(a.g, b.g, part), Between(a.b, b.b, part), Between(a.a, b.a, part)};
}
inline float ToWhole(float a) { return std::round(a); }
inline Vec2 ToWhole(Vec2 a) { return {std::round(a.x), std::round(a.y)}; }
inline Vec3 ToWhole(Vec3 a) { return {std::round(a.x), std::round(a.y), std::round(a.z)}; }
inline Color ToWhole(Color a) { return a; }

template <class Target, class T, class Get, class Set>
class ValueTween final : public TweenNode {
public:
    ValueTween(Ref<Target> target, Get get, Set set, T to, double seconds)
        : target(std::move(target)), get(std::move(get)), set(std::move(set)), to(to), seconds(seconds) {}
    double GetPassLength() const override { return seconds; }
    void CountTargets(int& all, int& living) const override {
        ++all;
        if (target) ++living;
    }

private:
    void Play(double, double moment) override {
        if (!target) return;
        if (!from) from = std::invoke(get, *target);
        const float part = seconds > 0 ? static_cast<float>(moment / seconds) : 1;
        const T value = part >= 1 ? to : Between(*from, to, Evaluate(ease, part));
        std::invoke(set, *target, whole ? ToWhole(value) : value);
    }

    Ref<Target> target;
    Get get;
    Set set;
    std::optional<T> from;
    T to;
    double seconds;
};

}  // namespace Detail

/// A handle: copies mean the same tween, and an empty one is as harmless as one that has ended.
class Tween {
public:
    static constexpr int Endless = -1;

    Tween() = default;
    explicit Tween(std::shared_ptr<Detail::TweenNode> node) : node(std::move(node)) {}

    Tween& SetEase(Ease ease);
    Tween& SetDelay(float seconds);
    Tween& SetLoops(int count, Loops kind = Loops::Restart);
    /// Calls a handler when it has reached its end, not when it is killed before: the arguments are those of
    /// `Event::Add`.
    template <class... Handler>
    Tween& OnEnd(Handler&&... handler) {
        if (node) node->ended.Add(std::forward<Handler>(handler)...);
        return *this;
    }

    bool IsRunning() const { return node && !node->IsKilled() && !node->IsOver(); }
    /// Stops the tween where it is.
    void Kill();
    /// Jumps to the end now. An endless one takes the pose at the end of a pass.
    void Complete();
    /// Ends with the tween, however that ends.
    Task<void> End() const;
    auto operator co_await() const { return End().operator co_await(); }

protected:
    static const std::shared_ptr<Detail::TweenNode>& NodeOf(const Tween& tween) { return tween.node; }

    std::shared_ptr<Detail::TweenNode> node;
};

/// Several tweens on one time line. It starts with the frame in which it is built.
class Sequence : public Tween {
public:
    /// Adds a tween after all that it holds.
    Sequence& Append(const Tween& tween);
    /// Adds a tween that begins together with the one appended last.
    Sequence& Join(const Tween& tween);
    /// Adds a tween that begins so many seconds after the sequence.
    Sequence& Insert(double time, const Tween& tween);
    Sequence& AppendPause(float seconds);
    /// Calls a handler after all that it holds: the arguments are those of `Event::Add`.
    template <class... Handler>
    Sequence& AppendCall(Handler&&... handler) {
        return Append(Pause(0).OnEnd(std::forward<Handler>(handler)...));
    }
    void SetEase(Ease) = delete;  // its tweens have their own

    /// A tween that changes nothing for some seconds: for a handler that is called at its end.
    static Tween Pause(float seconds);

private:
    class Node;
    Node& GetNode();
};

// ---- Anything ----

/// Changes what `get` reads and `set` writes on a target: methods, or functions that take the target.
template <class Target, class Get, class Set>
Tween TweenValue(const Ref<Target>& target, Get get, Set set,
                 std::type_identity_t<std::decay_t<std::invoke_result_t<Get, Target&>>> to, float seconds) {
    using Node = Detail::ValueTween<Target, decltype(to), Get, Set>;
    auto node = std::make_shared<Node>(target, std::move(get), std::move(set), to, seconds);
    Detail::Start(node);
    return Tween(std::move(node));
}
/// Feeds a number to a function for as long as its owner lives.
template <class C, class Set>
Tween TweenNumber(C* owner, float from, float to, float seconds, Set set) {
    return TweenValue(
        Ref<C>(owner), [from](C&) { return from; },
        [set = std::move(set)](C& owner, float value) {
            if constexpr (std::is_member_pointer_v<Set>) {
                std::invoke(set, owner, value);
            } else {
                set(value);
            }
        },
        to, seconds);
}

// ---- Places ----

enum class Axis : std::uint8_t { X, Y, Z };

Tween TweenScale(const Placed& at, const Vec3& to, float seconds);
inline Tween TweenScale(const Placed& at, float to, float seconds) { return TweenScale(at, Vec3{to, to, to}, seconds); }
Tween TweenPosition(const Placed& at, const Vec3& to, float seconds);
Tween TweenPosition(const Placed& at, Axis axis, float to, float seconds);
Tween TweenLocalPosition(const Placed& at, const Vec3& to, float seconds);
Tween TweenLocalPosition(const Placed& at, Axis axis, float to, float seconds);
Tween TweenAnchoredPosition(const Placed& at, const Vec2& to, float seconds);
Tween TweenAnchoredPosition(const Placed& at, Axis axis, float to, float seconds);
/// Turns within the parent about the axis z to an angle, by the whole difference: 720 from 0 are two turns.
Tween TweenRotation(const Placed& at, float angle, float seconds);

}  // namespace Engine

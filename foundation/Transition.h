// Menus appear and disappear through short animations of their parts, all started together by a `TransitionState`.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/CanvasGroup.h"

namespace Foundation {

/// A part that comes and goes by an animation of its own.
class ITransition {
public:
    virtual ~ITransition() = default;
    /// Completes when the part has reached its shown place.
    virtual Engine::Task<void> In() = 0;
    virtual Engine::Task<void> Out() = 0;
};

/// Knows the state that was last asked for and the one last reached, so that a request against a running animation is
/// carried out after it, and opposite requests of one frame cancel out.
class TransitionState : public Engine::Component {
public:
    /// True when this call ran the animation to its end and nothing else was asked for meanwhile.
    Engine::Task<bool> In() { return Change(true); }
    Engine::Task<bool> Out() { return Change(false); }

    bool ShouldActive() const { return shouldActive; }
    void SetShouldActive(bool active) { shouldActive = active; }
    /// Whether the part is shown, and nothing else is asked for.
    bool HasArrived() const { return shouldActive && currentActive && !running; }
    /// Whether the parts are on their way out.
    bool IsLeaving() const { return running && currentActive; }

private:
    Engine::Task<bool> Change(bool active);

    bool shouldActive = false;
    bool currentActive = false;
    bool running = false;
};

/// Half a second on the wall clock, whatever the game's speed; the task it returns waits half a second of game time.
class TimedTransition : public Engine::Component, public ITransition {
public:
    Engine::Task<void> In() override { return Start(true); }
    Engine::Task<void> Out() override { return Start(false); }
    void OnFrame(float dt) override;

protected:
    /// The animation begins from the place where the part is now.
    virtual void OnStart() = 0;
    /// `progress` goes from 0 to 1.
    virtual void Move(bool in, float progress) = 0;

private:
    Engine::Task<void> Start(bool in);

    bool currentlyIn = false;
    bool finished = true;
    double startTime = 0;
};

class TransitionFade : public TimedTransition {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::CanvasGroup>(); }

protected:
    void OnStart() override;
    void Move(bool in, float progress) override;

private:
    /// An inactive part is animated too, before its created hook ever ran.
    Engine::CanvasGroup& GetGroup();
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    float startAlpha = 0;
};

class TransitionSlide : public TimedTransition {
public:
    void OnCreated() override { Prepare(); }
    void Fields(Engine::FieldList& f) override { f.Optional("startOffset", startOffset); }

protected:
    void OnStart() override;
    void Move(bool in, float progress) override;

private:
    void Prepare();
    Engine::Vec3 GetPlace() const;
    void SetPlace(const Engine::Vec3& place);

    Engine::Vec3 startOffset;
    Engine::Vec3 shownPlace, startPlace;
    bool prepared = false;
};

}  // namespace Foundation

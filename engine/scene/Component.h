// `Component`: what gives a scene object its looks and its behaviour. Screens, units and widgets all derive from it.
//
//     class Counter : public Component {
//     protected:
//         void Fields(FieldList& f) override { f("label", label); }   // what a template fills
//         void OnCreated() override { game.ScoreChanged.Add(this, &Counter::OnScoreChanged); }
//     private:
//         Ref<Text> label;
//     };
//     ENGINE_COMPONENT(Counter);                                      // in the .cpp
//
// Hooks, in order: `OnCreated` (once, synchronously, when the object is first active: before the next line after
// `Instantiate` or `SetActive(true)`), `OnEnabled`, `OnStarted` (before its first frame), `OnFrame`, `OnLateFrame`,
// `OnStep`, `OnDisabled`, `OnDestroyed` (at the end of the frame, while its own widgets still answer). An inactive
// object gets no frames and no touches; its event handlers, tasks, waits and tweens go on. A component that overrides
// a hook of a class between it and `Component` calls that class's own.
#pragma once

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"
#include "engine/scene/ClassRegistry.h"
#include "engine/scene/FieldList.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class Collider;
struct PointerEvent;

class Component : public Owner {
public:
    Component() = default;

    SceneObject& GetObject() const { return *object; }
    Transform& GetTransform() const { return object->GetTransform(); }
    const ClassInfo& GetClassInfo() const { return *info; }

    /// One of four separate switches: object active, component enabled, canvas enabled, button takes input.
    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool enable);
    bool IsActiveAndEnabled() const { return enabled && object->IsActive(); }

    // Look-ups on the own object, by class or interface: see SceneObject.
    template <class T>
    T* Get() const {
        return object->Get<T>();
    }
    template <class T>
    T* FindBelow(bool alsoInactive = false) const {
        return object->FindBelow<T>(alsoInactive);
    }
    template <class T>
    std::vector<T*> FindAllBelow(bool alsoInactive = false) const {
        return object->FindAllBelow<T>(alsoInactive);
    }
    template <class T>
    T* FindAbove() const {
        return object->FindAbove<T>();
    }

    // Hooks. They are public only for the engine's sake.
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnStarted() {}
    virtual void OnFrame(float dt) {}
    virtual void OnLateFrame() {}
    virtual void OnStep() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    /// The player left for another program (true) or came back.
    virtual void OnPaused(bool paused) {}

    virtual void OnTriggerEntered(Collider& other) {}
    virtual void OnTriggerExited(Collider& other) {}

    virtual void OnPointerDown(const PointerEvent& event) {}
    virtual void OnPointerUp(const PointerEvent& event) {}
    virtual void OnPointerEntered(const PointerEvent& event) {}
    virtual void OnPointerExited(const PointerEvent& event) {}
    virtual void OnDragBegan(const PointerEvent& event) {}
    virtual void OnDragged(const PointerEvent& event) {}
    virtual void OnDragEnded(const PointerEvent& event) {}

    /// Lists what a template fills in. A derived class lists its base's fields first.
    virtual void Fields(FieldList& fields) {}

private:
    friend SceneObject;
    friend class World;

    SceneObject* object = nullptr;
    const ClassInfo* info = nullptr;
    bool enabled = true;
    bool created = false;  // OnCreated has run
    bool running = false;  // between OnEnabled and OnDisabled
    bool started = false;  // OnStarted has run
    bool ended = false;    // OnDestroyed has run
    bool listed = false;   // stands in the lists of those that get frames
};

}  // namespace Engine

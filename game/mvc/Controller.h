// `Controller<T>`: the component that gives a battle object its behaviour, bound to its model and ending with it.
//
//     class WardController : public Controller<WardModel>, public virtual IDeath {
//     protected:
//         void OnModelSynchronized(WardModel& model) override { ... }    // at first, and after every further state
//         void OnInitialize() override { ... }                           // once, after the first of those
//     };
//     ENGINE_COMPONENT(WardController);
//
// Whoever makes one calls `Initialize`, then registers it.
#pragma once

#include <memory>
#include <utility>

#include "engine/scene/Component.h"
#include "game/IObject.h"
#include "game/mvc/Application.h"

namespace Game {

template <class T>
class Controller : public Engine::Component, public virtual IController {
public:
    using ModelType = T;

    T& GetModel() const { return *model; }
    int GetObjectId() const override { return model->GetObjectId(); }
    Faction GetFaction() const override { return model->GetFaction(); }
    ObjectType GetObjectType() const override { return model->GetObjectType(); }
    bool IsDestroyed() const override { return model->IsDestroyed(); }

    void Initialize(std::shared_ptr<T> newModel) {
        model = std::move(newModel);
        model->DestroyedEvent.Add(this, &Controller::Destroy);
        model->Synchronized.Add(this, &Controller::Synchronize);
        Synchronize();
        OnInitialize();
    }
    /// Takes it out of the registry and the scene. The end of its model calls this.
    void Destroy() {
        if (const auto application = Application::Current()) application->Remove(*this);
        Engine::Loop::Call("the end of a controller", [this] { OnControllerDestroyed(); });  // errors end here
        Engine::Destroy(this);
    }

protected:
    virtual void OnInitialize() {}
    virtual void OnModelSynchronized(T& synchronized) {}
    virtual void OnControllerDestroyed() {}

private:
    void Synchronize() { OnModelSynchronized(*model); }

    std::shared_ptr<T> model;
};

}  // namespace Game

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

#include "game/mvc/Bound.h"

namespace Game {

template <class T>
class Controller : public Bound<T, IController> {
public:
    void Initialize(std::shared_ptr<T> newModel) {
        this->Bind(std::move(newModel));
        T& model = this->GetModel();
        model.DestroyedEvent.Add(this, &Controller::Destroy);
        model.Synchronized.Add(this, &Controller::Synchronize);
        Synchronize();
        OnInitialize();
    }
    /// Leaves the registry and the scene. The model's end does this.
    void Destroy() {
        this->LeaveRegistry();
        OnControllerDestroyed();
        Engine::Destroy(this);
    }

protected:
    virtual void OnInitialize() {}
    virtual void OnModelSynchronized(T& model) = 0;
    virtual void OnControllerDestroyed() {}

private:
    void Synchronize() { OnModelSynchronized(this->GetModel()); }
};

}  // namespace Game

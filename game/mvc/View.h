// `View<T>`: a component that shows a battle object, bound to its model and ending with it.
//
//     class WardView : public View<WardModel> {
//     protected:
//         void OnModelSet(WardModel& model) override { model.position.Changed.Add(this, &WardView::OnMoved); }
//     };
//     ENGINE_COMPONENT(WardView);
//
// Whoever makes one calls `Initialize`, then registers it. A view that is kept for further use overrides `Destroy`, and
// is initialized again with its next model.
#pragma once

#include "game/mvc/Bound.h"

namespace Game {

template <class T>
class View : public Bound<T, IView> {
public:
    Engine::Transform& GetTransform() const override { return Engine::Component::GetTransform(); }

    virtual void Initialize(std::shared_ptr<T> newModel) {
        SetModel(std::move(newModel));
        OnInitialize();
    }
    void SetModel(std::shared_ptr<T> newModel) {
        this->Bind(std::move(newModel));
        this->GetModel().DestroyedEvent.Add(this, &View::Destroy);
        OnModelSet(this->GetModel());
    }
    /// Leaves the registry and the scene. The model's end does this.
    virtual void Destroy() {
        this->LeaveRegistry();
        OnViewDestroyed();
        Engine::Destroy(this);
    }

protected:
    virtual void OnInitialize() {}
    virtual void OnModelSet(T& model) = 0;
    virtual void OnViewDestroyed() {}
};

}  // namespace Game

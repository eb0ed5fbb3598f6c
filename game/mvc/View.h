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

#include <memory>
#include <utility>

#include "engine/scene/Component.h"
#include "game/IObject.h"
#include "game/mvc/Application.h"

namespace Game {

template <class T>
class View : public Engine::Component, public virtual IView {
public:
    T& GetModel() const { return *model; }
    Engine::Transform& GetTransform() const override { return Component::GetTransform(); }
    int GetObjectId() const override { return model->GetObjectId(); }
    Faction GetFaction() const override { return model->GetFaction(); }
    ObjectType GetObjectType() const override { return model->GetObjectType(); }
    bool IsDestroyed() const override { return model->IsDestroyed(); }

    virtual void Initialize(std::shared_ptr<T> newModel) {
        SetModel(std::move(newModel));
        OnInitialize();
    }
    void SetModel(std::shared_ptr<T> newModel) {
        model = std::move(newModel);
        model->DestroyedEvent.Add(this, &View::Destroy);
        OnModelSet(*model);
    }
    /// Leaves the registry and the scene. The model's end does this.
    virtual void Destroy() {
        if (const auto application = Application::Current()) application->Remove(*this);
        Engine::Loop::Call("the end of a view", [this] { OnViewDestroyed(); });  // others end with it
        Engine::Destroy(this);
    }

protected:
    virtual void OnInitialize() {}
    virtual void OnModelSet(T& newModel) = 0;
    virtual void OnViewDestroyed() {}

private:
    std::shared_ptr<T> model;
};

}  // namespace Game

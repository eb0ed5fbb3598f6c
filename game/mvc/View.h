// `View<T>`: a component that shows a battle object, bound to its model and ending with it.
//
//     class WardView : public View<WardModel> {
//     protected:
//         void OnModelSet(WardModel& model) override {
//             View::OnModelSet(model);
//             model.position.Changed.Add(this, &WardView::OnMoved);
//         }
//     };
//     ENGINE_COMPONENT(WardView);
//
// A hook calls its base's own: initializing throws for a class that forgot it.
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
        Call("OnInitialize", [this] { OnInitialize(); });
    }
    void SetModel(std::shared_ptr<T> newModel) {
        model = std::move(newModel);
        model->DestroyedEvent.Add(this, &View::Destroy);
        Call("OnModelSet", [this] { OnModelSet(*model); });
    }
    /// Takes it out of the registry and the scene. The end of its model calls this.
    virtual void Destroy() {
        if (const auto application = Application::Current()) application->Remove(*this);
        Engine::Loop::Call("the end of a view", [this] { OnViewDestroyed(); });  // errors end here
        Engine::Destroy(this);
    }

protected:
    virtual void OnInitialize() { hasReachedBase = true; }
    virtual void OnModelSet(T& newModel) { hasReachedBase = true; }
    virtual void OnViewDestroyed() {}

private:
    template <class Hook>
    void Call(const char* name, Hook hook) {
        hasReachedBase = false;
        hook();
        if (!hasReachedBase) {
            throw std::logic_error(
                fmt::format("{}::{} doesn't call its base's", Engine::TypeName(typeid(*this)), name));
        }
    }

    std::shared_ptr<T> model;
    bool hasReachedBase = false;
};

}  // namespace Game

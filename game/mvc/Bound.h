// `Bound<T, Role>`: what controllers and views have in common. They are who their model is, and end with it.
#pragma once

#include <memory>
#include <utility>

#include "engine/scene/Component.h"
#include "game/IObject.h"
#include "game/mvc/Application.h"

namespace Game {

template <class T, class Role>
class Bound : public Engine::Component, public virtual Role {
public:
    T& GetModel() const { return *model; }
    int GetObjectId() const override { return model->GetObjectId(); }
    Faction GetFaction() const override { return model->GetFaction(); }
    ObjectType GetObjectType() const override { return model->GetObjectType(); }
    bool IsDestroyed() const override { return model->IsDestroyed(); }

protected:
    void Bind(std::shared_ptr<T> newModel) { model = std::move(newModel); }
    void LeaveRegistry() {
        if (const auto application = Application::Current()) application->Remove(static_cast<Role&>(*this));
    }

private:
    std::shared_ptr<T> model;  // stands until the frame ends in which it is destroyed
};

}  // namespace Game

// The controllers of abilities, and the names that templates call them by.
//
//     class MantraController : public AbilityController<MantraModel>, public virtual IMantraController { ... };
//     const ControllerNames<MantraId> names([](MantraId) { return &Engine::GetClass<MantraController>(); });
//
// Templates name one class for each ability, "Game::MAN001Controller". Hardly any differs from the others.
#pragma once

#include <string>

#include "game/Capabilities.h"
#include "game/mvc/Controller.h"

namespace Game {

/// For any `AbilityModel`.
template <class Model>
class AbilityController : public Controller<Model>, public virtual IOwned {
public:
    IObject* GetOwner() const override { return Application::Current()->GetController(this->GetModel().ownerId); }
};

/// Missiles of such an ability start so far above its owner.
template <class Base, int centimetres>
class Shoots : public Base, public virtual IProjectileOwner {
public:
    float GetProjectileStartHeight() const override { return centimetres / 100.0f; }
};

template <Engine::NamedEnum Id>
struct ControllerNames {
    /// `classOf` answers none for ids that are never battle objects.
    explicit ControllerNames(const Engine::ClassInfo* (*classOf)(Id id)) {
        for (const Id id : Engine::ValuesOf<Id>()) {
            const Engine::ClassInfo* info = classOf(id);
            if (info) Engine::AddClassAlias("Game::" + std::string(NameOf(id)) + "Controller", *info);
        }
    }
};

}  // namespace Game

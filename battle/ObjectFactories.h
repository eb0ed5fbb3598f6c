// How battle objects come into being: each kind has a factory, which makes its model from what the server tells, then
// the controller and the view for that model.
//
// Most kinds are a row beside their view, which names the templates that they are made from: see
// battle/views/TemplateFactory.h. One that needs more has a factory of its own:
//
//     class ProjectileFactory : public IFactory { ... };
//     BATTLE_FACTORY(Projectile, ProjectileFactory);                  // in the .cpp
#pragma once

#include <map>
#include <memory>
#include <string>

#include "game/mvc/Model.h"

namespace Game {

class IController;
class IView;

class IFactory {
public:
    virtual ~IFactory() = default;
    // Each returns none when there is nothing to create.
    virtual std::shared_ptr<Model> CreateModel(const trivanta::game::ObjectNetworkData& data) = 0;
    virtual IController* CreateController(const std::shared_ptr<Model>& model) = 0;
    virtual IView* CreateView(const std::shared_ptr<Model>& model) = 0;
};

class ObjectFactories {
public:
    /// Twice as many as any match has.
    static constexpr std::size_t MostObjects = 1000;

    using Make = std::unique_ptr<IFactory> (*)();
    struct Registration {
        Registration(ObjectType type, Make make);
    };

    /// Creates one factory for each kind. The factories keep objects for reuse until the battle ends.
    ObjectFactories();

    /// Makes an object and registers it. Throws when its state or its templates can't be used.
    void Create(const trivanta::game::ObjectNetworkData& data);

private:
    std::map<ObjectType, std::unique_ptr<IFactory>> factories;
};

#define BATTLE_FACTORY(type, Class)                                     \
    static const ::Game::ObjectFactories::Registration factoryOf##type( \
        ::Game::ObjectType::type, []() -> std::unique_ptr<::Game::IFactory> { return std::make_unique<Class>(); })

/// The ending of asset names for the skin that a hero wears, as "_01". Empty for the default skin, and for units that
/// aren't heroes.
std::string GetSkinSuffix(const Model* hero);

}  // namespace Game

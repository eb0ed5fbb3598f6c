// `ProjectileFactory`: creates missiles. Their look depends on the unit that fired them. Views of missiles that are
// fired all the time are reused.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "battle/ObjectFactories.h"
#include "engine/core/Ref.h"
#include "engine/scene/SceneObject.h"

namespace Game {

class PooledProjectileView;
class ProjectileModel;

class ProjectileFactory final : public IFactory {
public:
    /// None when the unit that fired it isn't known.
    std::shared_ptr<Model> CreateModel(const trivanta::game::ObjectNetworkData& data) override;
    IController* CreateController(const std::shared_ptr<Model>& model) override;
    IView* CreateView(const std::shared_ptr<Model>& model) override;

private:
    /// The template of one look, with its views.
    struct Stock {
        Engine::Ref<Engine::SceneObject> source;
        std::vector<Engine::Ref<PooledProjectileView>> pool;
    };

    std::map<std::string, Stock> stocks;  // by the template's name
    Engine::Ref<Engine::SceneObject> controllerTemplate;
};

}  // namespace Game

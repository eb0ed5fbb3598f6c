// `ProjectileFactory`: makes missiles. What one looks like depends on who fired it; those that are fired all the time
// are shown by views that have shown others before.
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
    /// None when nobody has fired it.
    std::shared_ptr<Model> CreateModel(const trivanta::game::ObjectNetworkData& data) override;
    IController* CreateController(const std::shared_ptr<Model>& model) override;
    IView* CreateView(const std::shared_ptr<Model>& model) override;

private:
    /// One look.
    struct Stock {
        Engine::Ref<Engine::SceneObject> source;
        std::vector<Engine::Ref<PooledProjectileView>> pool;
    };

    std::map<std::string, Stock> stocks;  // by the template's name
    Engine::Ref<Engine::SceneObject> controllerTemplate;
};

}  // namespace Game

// `MinionPooler`: the views of one kind of minion on one side. Minions come and fall all battle long; what showed one
// that has fallen shows the next one.
#pragma once

#include <deque>
#include <memory>

#include "engine/core/Ref.h"
#include "engine/scene/SceneObject.h"

namespace Game {

class MinionModel;
class MinionView;
class ObjectInfo;

class MinionPooler : public Engine::Owner {
public:
    explicit MinionPooler(Engine::Ref<Engine::SceneObject> viewTemplate);

    /// A view that is bound to the minion: the free one that has waited longest, or a new one.
    MinionView& GetPooledMinion(const std::shared_ptr<MinionModel>& model);

private:
    void OnViewDestroyed(MinionView& view);

    Engine::Ref<Engine::SceneObject> viewTemplate;
    Engine::Ref<ObjectInfo> minionObjectInfoTemplate;
    std::deque<Engine::Ref<MinionView>> pool;
};

}  // namespace Game

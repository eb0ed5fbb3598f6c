/*
 * Keeps the views of fallen minions hidden in a queue and binds them to new minions. A view is
 * made only when the queue is empty; its DestroyedEvent later brings it back through
 * OnViewDestroyed.
 */
#include "battle/views/MinionPooler.h"

#include "battle/views/BuffView.h"
#include "battle/views/MinionView.h"
#include "battle/views/overhead/ObjectInfo.h"
#include "foundation/ResourceManager.h"

namespace Game {

using namespace Engine;

MinionPooler::MinionPooler(Ref<SceneObject> viewTemplate) : viewTemplate(std::move(viewTemplate)) {
    using namespace Foundation;
    const auto info =
        ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, "ingameui/spatialui", "MinionObjectInfo");
    minionObjectInfoTemplate = info ? info->Get<ObjectInfo>() : nullptr;
}

MinionView& MinionPooler::GetPooledMinion(const std::shared_ptr<MinionModel>& model) {
    // Views whose objects are gone leave null references behind; they must go before the front one
    // is used.
    std::erase_if(pool, [](const auto& view) { return !view; });
    if (!pool.empty()) {
        const Ref<MinionView> view = pool.front();
        pool.pop_front();
        view->GetObject().SetActive(true);
        view->Initialize(model);
        // A reused view already has its BuffView, so that is bound again rather than added.
        view->GetObject().Get<BuffView>()->Initialize(*view);
        return *view;
    }
    const Ref<MinionView> view = Instantiate(viewTemplate)->Get<MinionView>();
    // Subscribed once, when the view is made. Doing this on reuse too would queue the same view
    // twice.
    view->DestroyedEvent.Add(this, &MinionPooler::OnViewDestroyed);
    view->Initialize(model);
    view->GetObject().Add<BuffView>().Initialize(*view);
    const Ref<ObjectInfo> info = Instantiate(minionObjectInfoTemplate, &view->GetObject());
    info->GetTransform().SetLocalPosition({0, 1, 0});
    info->Initialize(*view);
    return *view;
}

void MinionPooler::OnViewDestroyed(MinionView& view) {
    view.GetObject().SetActive(false);
    pool.emplace_back(&view);
}

}  // namespace Game

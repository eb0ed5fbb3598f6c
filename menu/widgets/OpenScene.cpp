/*
 * Loads a scene from its asset bundle; a failure becomes a logged error, a popup and false.
 */
#include "menu/widgets/OpenScene.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Loop.h"
#include "foundation/ResourceManager.h"
#include "menu/widgets/ErrorPopup.h"

namespace Menu {

Engine::Task<bool> OpenScene(std::string scene) {
    try {
        co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, scene);
        co_return true;
    } catch (...) {
        Engine::Loop::LogError(scene);
    }
    // It waits out here because C++ forbids `co_await` inside a catch block.
    co_await ShowErrorPopup(Client::LocalizedData::GetLocalizedValue("common_scenedamaged"));
    co_return false;
}

}  // namespace Menu

// `OpenScene`: opens one of the program's scenes in place of all others.
//
//     Peers::OpenScene("scene/login");
#pragma once

#include "engine/core/App.h"
#include "foundation/ResourceManager.h"

namespace Peers {

inline void OpenScene(const char* path) {
    using namespace Foundation;
    Engine::App::Current().Await(ResourceManager::LoadScene(AssetSource::AssetBundle, path));
}

}  // namespace Peers

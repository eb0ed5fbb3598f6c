// `ResourceManager`: the one place through which the client gets assets and scenes.
//
//     SpriteRef icon = ResourceManager::Load<Sprite>(AssetSource::AssetBundle, "common/roleicon", "Tank");
//     Forget(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/menu"));
//
// A bundle is named by a relative path without ending. A copy downloaded into the data folder wins over the one shipped
// with the app. What is missing is an ordinary "none".
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/assets/Bundle.h"
#include "engine/scene/Scene.h"

namespace Foundation {

enum class AssetSource : std::int32_t { AssetBundle = 0, Resource = 1 };

namespace ResourceManager {

using BundleRef = std::shared_ptr<Engine::Bundle>;

/// The platform's manifest bundle, which lists what each bundle depends on.
inline constexpr const char* AssetBundleManifestFileName = "Android";

/// The file of a bundle, or empty when there is none. A name that leaves the folders is none.
std::string GetAssetBundlePath(const std::string& name);

/// Opens a bundle after those that it depends on; later calls give the same one.
BundleRef LoadAssetBundle(const std::string& name);
Engine::Task<BundleRef> LoadAssetBundleAsync(std::string name, std::function<void(float)> progress = {});
/// Every bundle that is open, by name.
const std::map<std::string, BundleRef>& GetLoadedAssetBundles();
const std::vector<std::string>& GetLoadedSceneBundles();

BundleRef BundleOf(AssetSource source, const std::string& path, std::string& name);

template <class T>
Engine::AssetRef<T> Load(AssetSource source, const std::string& path, std::string name) {
    const BundleRef bundle = BundleOf(source, path, name);
    return bundle ? bundle->Load<T>(name) : Engine::AssetRef<T>();
}
bool Exists(AssetSource source, const std::string& path, std::string name);

/// The atlas stays usable; its bundle is closed at once.
Engine::AssetRef<Engine::SpriteAtlas> LoadSpriteAtlas(AssetSource source, const std::string& path,
                                                      const std::string& name);

/// Assets outlive their bundle, whatever `unloadAssets` says. With it, the next load makes new ones.
void UnloadAssetBundle(const std::string& name, bool unloadAssets);
/// Unloads all bundles whose names begin with `prefix`.
void UnloadAllAssetBundle(const std::string& prefix, bool unloadAssets);
/// Call it after an update: all later requests read the new files.
void ForgetAssetBundles();

/// Opens the scene of a bundle in place of all others, at the end of this frame.
Engine::Task<void> LoadScene(AssetSource source, std::string name);

/// A scene that is being opened beside the others, step by step:
///
///     const SceneLoad battle = LoadSceneAdditive(AssetSource::AssetBundle, "scene/game");
///     while (!battle.scene.IsDone()) { bar->SetFillAmount(battle.GetProgress()); co_await NextFrame(); }
///     co_await battle.scene;                                     // an error when there is no such scene
struct SceneLoad {
    Engine::Task<Engine::Ref<Engine::Scene>> scene;
    std::shared_ptr<float> progress;
    /// 0 to 1: its bundles, its objects, and at last the open scene.
    float GetProgress() const { return *progress; }
};
SceneLoad LoadSceneAdditive(AssetSource source, const std::string& name);
Engine::Task<void> UnloadSceneAsync(Engine::Ref<Engine::Scene> scene);

}  // namespace ResourceManager
}  // namespace Foundation

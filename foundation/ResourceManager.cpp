#include "foundation/ResourceManager.h"

#include <malloc.h>

#include <stdexcept>

#include "engine/core/App.h"
#include "engine/core/Cancel.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/device/Folders.h"

namespace Foundation::ResourceManager {

using Engine::Bundle;
using Engine::DependencyManifest;
using Engine::Task;

namespace {

/// All that is open now. Emptied when the program ends.
struct State {
    std::map<std::string, BundleRef> bundles;
    std::vector<std::string> sceneBundles;
    /// Cancels the scenes that are still being opened when all scenes are replaced.
    Engine::CancelSource openingBeside;
    std::shared_ptr<const DependencyManifest> manifest;
    BundleRef resources;
};
State state;

/// Fields of templates name assets of other bundles.
void Connect() { Engine::findBundle = LoadAssetBundle; }
void Clear() { state = {}; }
ENGINE_PHASE(Engine::Phase::Setup, Connect);
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

/// The files of a bundle. The first one that is sound counts: a phone that goes out while it writes leaves damaged
/// ones, and the start-up has to open before it can fetch them again.
std::vector<std::string> FindCopies(const std::string& name) {
    if (!Engine::Files::SafeRelativePath(name)) return {};
    const auto& folders = Engine::GetFolders();
    std::vector<std::string> copies{folders.data + "/AssetBundle/" + name + ".bundle", folders.shipped + "/" + name};
    std::erase_if(copies, [](const std::string& path) { return !Engine::Files::Exists(path); });
    return copies;
}

const DependencyManifest& GetManifest() {
    if (state.manifest) return *state.manifest;
    for (const std::string& path : FindCopies(AssetBundleManifestFileName)) {
        const BundleRef bundle = Bundle::Open(path);
        if (bundle) state.manifest = bundle->Load<DependencyManifest>("assetbundlemanifest");
        if (state.manifest) return *state.manifest;
    }
    throw std::runtime_error("There is no asset bundle manifest");
}

BundleRef Open(const std::string& name) {
    for (const std::string& path : FindCopies(name)) {
        if (const BundleRef bundle = Bundle::Open(path)) return state.bundles[name] = bundle;
    }
    return nullptr;
}

/// The scene that a bundle was opened for.
std::shared_ptr<const Engine::SceneAsset> SceneOf(const std::string& name) {
    const auto find = [](const BundleRef& bundle) {
        const bool hasScenes = bundle && !bundle->GetScenePaths().empty();
        return hasScenes ? bundle->Load<Engine::SceneAsset>(bundle->GetScenePaths().front()) : nullptr;
    };
    auto scene = find(LoadAssetBundle(name));
    if (scene) return scene;
    const std::vector<std::string> copies = FindCopies(name);
    if (copies.size() > 1) {  // a damaged file may open all the same
        const BundleRef shipped = Bundle::Open(copies.back());
        scene = find(shipped);
        if (scene) state.bundles[name] = shipped;
    }
    if (!scene) throw std::runtime_error("There is no scene in bundle \"" + name + "\"");
    return scene;
}

}  // namespace

std::string GetAssetBundlePath(const std::string& name) {
    const std::vector<std::string> copies = FindCopies(name);
    return copies.empty() ? "" : copies.front();
}

BundleRef LoadAssetBundle(const std::string& name) {
    const auto open = state.bundles.find(name);
    if (open != state.bundles.end()) return open->second;
    for (const std::string& needed : GetManifest().GetAllDependencies(name)) {
        if (!state.bundles.contains(needed)) Open(needed);
    }
    return Open(name);
}

Task<BundleRef> LoadAssetBundleAsync(std::string name, std::function<void(float)> progress) {
    const auto report = [&progress](float value) {
        if (progress) progress(value);
    };
    const auto open = [](std::string bundle) -> Task<BundleRef> {
        for (const std::string& path : FindCopies(bundle)) {
            const BundleRef opened = co_await Bundle::OpenAsync(path);
            // Another call may have opened the bundle meanwhile: there is one of each.
            if (opened) co_return state.bundles.try_emplace(bundle, opened).first->second;
        }
        co_return nullptr;
    };
    report(0);
    if (const auto cached = state.bundles.find(name); cached != state.bundles.end()) {
        report(1);
        co_return cached->second;
    }
    const std::vector<std::string> needed = GetManifest().GetAllDependencies(name);
    for (std::size_t i = 0; i < needed.size(); ++i) {
        if (state.bundles.contains(needed[i])) continue;
        co_await open(needed[i]);
        report(static_cast<float>(i) / static_cast<float>(needed.size() + 1));
    }
    const BundleRef bundle = co_await open(name);
    report(1);
    co_return bundle;
}

const std::map<std::string, BundleRef>& GetLoadedAssetBundles() { return state.bundles; }
const std::vector<std::string>& GetLoadedSceneBundles() { return state.sceneBundles; }

BundleRef BundleOf(AssetSource source, const std::string& path, std::string& name) {
    if (source == AssetSource::AssetBundle) return LoadAssetBundle(path);
    if (source != AssetSource::Resource) return nullptr;
    // The built-in resources are one bundle, in which a folder is part of the name.
    if (!state.resources) state.resources = Bundle::Open(Engine::GetFolders().shipped + "/resources");
    name = path + "/" + name;
    return state.resources;
}

bool Exists(AssetSource source, const std::string& path, std::string name) {
    const BundleRef bundle = BundleOf(source, path, name);
    return bundle && bundle->Contains(name);
}

Engine::AssetRef<Engine::SpriteAtlas> LoadSpriteAtlas(AssetSource source, const std::string& path,
                                                      const std::string& name) {
    const auto atlas = Load<Engine::SpriteAtlas>(source, path, name);
    if (source == AssetSource::AssetBundle) UnloadAssetBundle(path, false);
    return atlas;
}

void UnloadAssetBundle(const std::string& name, bool) { state.bundles.erase(name); }

void UnloadAllAssetBundle(const std::string& prefix, bool) {
    std::erase_if(state.bundles, [&prefix](const auto& bundle) { return bundle.first.starts_with(prefix); });
}

void ForgetAssetBundles() {
    state.bundles.clear();
    state.manifest = nullptr;
}

// ---- Scenes ----

namespace {

/// A phone ends programs that hold much, and the allocator keeps what was freed.
void GiveBackFreedMemory() {
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

/// Unless the allocator is told how much to keep, each thread keeps the more, the larger the blocks that were freed. With
/// less than this, each frame that the processor draws would fetch the same 2 MB from the system anew.
void KeepLittleFreedMemory() {
#ifdef __GLIBC__
    constexpr int Most = 3 << 20;
    mallopt(M_TRIM_THRESHOLD, Most);
    mallopt(M_MMAP_THRESHOLD, Most);
#endif
}
ENGINE_PHASE(Engine::Phase::Setup, KeepLittleFreedMemory);

/// Lets go of what only a scene that has ended needed.
Task<void> DropUnused() {
    for (const auto& [name, bundle] : state.bundles) bundle->DropUnusedPictures();
    if (state.resources) state.resources->DropUnusedPictures();
    co_await Engine::EndOfFrame();  // the next frame drops their textures
    GiveBackFreedMemory();
}

}  // namespace

Task<void> LoadScene(AssetSource, std::string name) {
    const auto asset = SceneOf(name);
    state.openingBeside.Renew();
    for (const std::string& old : state.sceneBundles) UnloadAssetBundle(old, false);
    state.sceneBundles = {name};
    co_await Engine::Scenes::OpenOnly(asset);
    Forget(DropUnused());
}

namespace {

Task<Engine::Ref<Engine::Scene>> OpenInSteps(std::string name, std::shared_ptr<float> progress) {
    constexpr float BundlesPart = 0.3f, ObjectsPart = 0.6f;
    const Engine::CancelToken token = state.openingBeside.GetToken();
    const BundleRef bundle = co_await LoadAssetBundleAsync(name, [=](float part) { *progress = part * BundlesPart; });
    if (!bundle || bundle->GetScenePaths().empty()) {
        throw std::runtime_error("There is no scene in bundle \"" + name + "\"");
    }
    state.sceneBundles.push_back(name);
    const auto scene = co_await Bundle::LoadSceneInSteps(
        bundle, bundle->GetScenePaths().front(), [=](float part) { *progress = BundlesPart + part * ObjectsPart; });
    token.Check();
    const Engine::Ref<Engine::Scene> open = co_await Engine::Scenes::OpenBeside(scene);
    *progress = 1;
    co_return open;
}

}  // namespace

SceneLoad LoadSceneAdditive(AssetSource, const std::string& name) {
    const auto progress = std::make_shared<float>(0.0f);
    return {OpenInSteps(name, progress), progress};
}

Task<void> UnloadSceneAsync(Engine::Ref<Engine::Scene> scene) {
    std::string bundle;
    for (const auto& [name, open] : state.bundles) {
        if (!open->GetScenePaths().empty() && open->GetScenePaths().front() == scene->GetPath()) bundle = name;
    }
    if (!bundle.empty()) {
        UnloadAssetBundle(bundle, false);
        std::erase(state.sceneBundles, bundle);
    }
    co_await Engine::Scenes::Close(scene);
    Forget(DropUnused());
}

}  // namespace Foundation::ResourceManager

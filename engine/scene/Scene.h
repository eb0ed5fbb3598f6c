// Scenes: the trees that are open. One of them is the active one, in which objects without a parent are made.
//
//     auto battle = co_await Scenes::OpenBeside(asset);   // its objects are created, none has started
//     Scenes::SetActive(*battle);
//     Forget(Scenes::OpenOnly(asset));                    // at the end of this frame: the old ones go first
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "engine/core/Task.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// The content of a scene: root objects, which are templates and end with it.
struct SceneAsset {
    SceneAsset() = default;
    SceneAsset(const SceneAsset&) = delete;
    SceneAsset& operator=(const SceneAsset&) = delete;
    ~SceneAsset() {
        for (const auto& root : roots) Destroy(root);
    }

    std::string path;
    std::vector<Ref<SceneObject>> roots;
};

class Scene final : public Owner {
public:
    explicit Scene(std::string path) : path(std::move(path)) {}
    const std::string& GetPath() const { return path; }
    const std::vector<SceneObject*>& GetRoots() const { return roots; }

private:
    friend SceneObject;
    friend class World;
    std::string path;
    std::vector<SceneObject*> roots;
};

namespace Scenes {

/// The scenes that are open, in the order of opening.
const std::vector<Scene*>& GetOpen();
Scene& GetActive();
void SetActive(Scene& scene);
/// Raised with the previous (none at the start) and the new active scene.
extern Event<Scene*, Scene*> ActiveChanged;

/// Makes an empty scene at once.
Scene& Create(std::string path);

/// Opens a scene at the end of this frame. The task ends after its objects' created hooks and before their started
/// hooks. Opening none throws.
Task<Ref<Scene>> OpenBeside(std::shared_ptr<const SceneAsset> asset);
/// Opens a scene at the end of this frame in place of all open ones, which end first. The latest request wins.
Task<Ref<Scene>> OpenOnly(std::shared_ptr<const SceneAsset> asset);
/// Ends a scene at the end of this frame.
Task<void> Close(Ref<Scene> scene);

/// Destroys the templates to which no reference leads, at the end of this frame. The end of a scene does it, too.
void DropUnusedTemplates();

/// Keeps an object (a root) when scenes are switched, until it is destroyed.
void KeepAcrossScenes(SceneObject& object);

/// The first active object of that name in any open scene, or none.
SceneObject* Find(std::string_view name);

namespace Detail {
std::vector<SceneObject*> AllRoots();
}

/// The first component of a class or interface on an active object of any open scene, or none. A disabled one counts.
template <class T>
T* FindFirst(bool alsoInactive = false) {
    for (const SceneObject* root : Detail::AllRoots()) {
        if (T* found = root->FindBelow<T>(alsoInactive)) return found;
    }
    return nullptr;
}
template <class T>
std::vector<T*> FindAll(bool alsoInactive = false) {
    std::vector<T*> all;
    for (const SceneObject* root : Detail::AllRoots()) {
        for (T* found : root->FindAllBelow<T>(alsoInactive)) all.push_back(found);
    }
    return all;
}

}  // namespace Scenes
}  // namespace Engine

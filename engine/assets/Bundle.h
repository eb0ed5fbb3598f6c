// `Bundle`: one file of content, as the app ships or downloads it: texts, pictures, sprites, materials, templates,
// scenes.
//
//     const auto bundle = Bundle::Open(path);                 // none when the file isn't one, with one line in the log
//     SpriteRef icon = bundle->Load<Sprite>("Hero01");        // none when it has no such asset: an ordinary answer
//     Ref<Shop> shop = bundle->Load<Shop>("itemshopCanvas");  // a component of the template of that name
//
// Assets outlive their bundle, but templates go with it when nobody refers to them. The same asset of an open bundle is
// the same object. A bundle is a zip archive with a folder for each kind of asset.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"
#include "engine/scene/Scene.h"

namespace Engine {

/// A text as the bundle holds it.
struct TextAsset {
    std::string name;
    std::string text;
};

/// A picture that holds many sprites, by name.
struct SpriteAtlas {
    std::string name;
    std::map<std::string, SpriteRef, std::less<>> sprites;

    SpriteRef GetSprite(std::string_view sprite) const {
        const auto found = sprites.find(sprite);
        return found == sprites.end() ? nullptr : found->second;
    }
};

/// Which bundles each bundle needs, directly and indirectly, in the order in which they are opened.
struct DependencyManifest {
    std::map<std::string, std::vector<std::string>, std::less<>> dependencies;

    const std::vector<std::string>& GetAllDependencies(std::string_view bundle) const;
};

namespace Detail {

/// How a reference to an asset of type T is held: templates like any scene object, all else by shared ownership.
template <class T>
struct AssetHandle {
    using Type = std::conditional_t<std::is_base_of_v<Owner, T>, Ref<T>, std::shared_ptr<const T>>;
};

}  // namespace Detail

template <class T>
using AssetRef = typename Detail::AssetHandle<T>::Type;

class Bundle;

/// Where fields of templates find the bundle that they name. The client's resource manager sets it.
inline std::function<std::shared_ptr<Bundle>(const std::string& name)> findBundle;
std::shared_ptr<Bundle> FindBundle(const std::string& name);

class Bundle {
public:
    /// None when the file doesn't exist or isn't a bundle.
    static std::shared_ptr<Bundle> Open(const std::string& path);
    static Task<std::shared_ptr<Bundle>> OpenAsync(std::string path);

    ~Bundle();

    /// T: TextAsset, Picture, Sprite, SpriteAtlas, Material, DependencyManifest, SceneAsset, SceneObject (a template),
    /// or a component class or interface of a template's root.
    template <class T>
    AssetRef<T> Load(std::string_view name) {
        if constexpr (std::is_same_v<T, SceneObject>) {
            return LoadTemplate(name);
        } else if constexpr (std::is_base_of_v<Owner, T>) {
            const Ref<SceneObject> object = LoadTemplate(name);
            return object ? Ref<T>(object->template Get<T>()) : Ref<T>();
        } else {
            return std::static_pointer_cast<const T>(LoadShared(typeid(T), name));
        }
    }
    bool Contains(std::string_view name) const;
    /// Lets go of the pictures, and of what is made of them, that nobody else holds. They are read again when asked for.
    void DropUnusedPictures();
    /// A scene's objects, read a few in each frame. `progress` goes from 0 to 1. None when it isn't there.
    static Task<std::shared_ptr<const SceneAsset>> LoadSceneInSteps(std::shared_ptr<Bundle> bundle, std::string name,
                                                                    std::function<void(float)> progress);
    /// The scenes in it, in order.
    const std::vector<std::string>& GetScenePaths() const { return scenePaths; }
    const std::string& GetPath() const { return path; }

private:
    struct Archive;
    Bundle(std::string path, std::unique_ptr<Archive> archive);
    std::shared_ptr<const void> LoadShared(const std::type_info& type, std::string_view name);
    Ref<SceneObject> LoadTemplate(std::string_view name);

    std::shared_ptr<const void> ReadPicture(const std::string& name, std::string& why);
    std::shared_ptr<const void> ReadSprite(const std::string& name);
    std::shared_ptr<const void> ReadAtlas(const std::string& name);
    std::shared_ptr<const void> ReadMaterial(const std::string& name);
    std::shared_ptr<const void> ReadManifest(const std::string& name);
    std::shared_ptr<const void> ReadScene(const std::string& name);
    static void ReadRoot(SceneAsset& scene, const Json& root);
    SpriteRef MakeSprite(const std::string& name, const Json& document);
    Json ReadJson(const char* folder, const std::string& name);

    std::string path;
    std::unique_ptr<Archive> archive;
    std::vector<std::string> scenePaths;
    std::map<std::string, std::shared_ptr<const void>, std::less<>> loaded;  // "sprite/Hero01"
    std::map<std::string, Ref<SceneObject>, std::less<>> templates;
};

}  // namespace Engine

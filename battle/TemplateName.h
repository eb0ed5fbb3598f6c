// `TemplateName`: names the template of a battle object, and loads it.
//
//     TemplateName("creep:CRE001_Creep_View").Load()              // from ingame/object/creep; none when there is none
//     TemplateName("spatialui:MinionObjectInfo", "ingameui/").LoadNeeded()    // throws then, and says what lacks
//     Bind<View<CreepModel>>(name, name.LoadNeeded(), model)      // a view made from it, which shows that creep
#pragma once

#include <memory>
#include <string>

#include "engine/core/LowerCase.h"
#include "engine/scene/Transform.h"
#include "foundation/ResourceManager.h"
#include "game/mvc/Model.h"

namespace Game {

struct TemplateName {
    std::string bundle, asset;

    /// From "bundle:asset". The bundle's name is converted to lower case.
    explicit TemplateName(std::string_view text, std::string_view folder = "ingame/object/") {
        const std::size_t colon = text.find(':');
        bundle = Engine::LowerCase(std::string(folder).append(text.substr(0, colon)));
        asset = text.substr(colon + 1);
    }
    bool Exists() const {
        return Foundation::ResourceManager::Exists(Foundation::AssetSource::AssetBundle, bundle, asset);
    }
    /// None when the content has no such template.
    Engine::Ref<Engine::SceneObject> Load() const {
        using namespace Foundation;
        return ResourceManager::Load<Engine::SceneObject>(AssetSource::AssetBundle, bundle, asset);
    }
    Engine::Ref<Engine::SceneObject> LoadNeeded() const {
        const Engine::Ref<Engine::SceneObject> source = Load();
        if (!source) ThrowLack("template");
        return source;
    }
    [[noreturn]] void ThrowLack(const char* what) const {
        throw std::runtime_error(fmt::format("There is no {} in {}:{}", what, bundle, asset));
    }
};

/// Creates a controller or a view from a template, bound to its model. That of a unit is placed where the unit is.
template <class Part, class M>
Part& Bind(const TemplateName& name, const Engine::Ref<Engine::SceneObject>& source, const std::shared_ptr<M>& model) {
    Engine::Ref<Engine::SceneObject> object;
    if constexpr (std::derived_from<M, ObjectModel>) {
        object = Engine::Instantiate(source, Engine::FromGround(model->position), Engine::FromYaw(model->rotation));
    } else {
        object = Engine::Instantiate(source);
    }
    try {
        Part* part = object->Get<Part>();
        if (!part) name.ThrowLack("component for such an object");
        part->Initialize(model);
        return *part;
    } catch (...) {
        Engine::Destroy(object);
        throw;
    }
}

}  // namespace Game

// `SceneObject`: a node of a scene's tree, which holds components. `Instantiate` copies one, `Destroy` ends one.
//
//     auto row = Instantiate(rowTemplate, list);            // Ref<FriendRow>, created and ready on the next line
//     row->SetData(friends[i]);
//     Destroy(row);                                          // tests as none at once, goes at the end of the frame
//
// A template is an object of its own that stands in no scene, so that fields may hold a `Ref` to a template, or to one
// of its components, as they hold live ones. When a scene ends, the templates go to which no reference leads any more.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Cast.h"
#include "engine/core/Maths.h"
#include "engine/core/Owner.h"
#include "engine/core/Ref.h"
#include "engine/scene/ClassRegistry.h"

namespace Engine {

class Component;
class RectTransform;
class Scene;
class Transform;

namespace Detail {
/// `Known`, looked at only where a template is used: a component's class isn't complete in this header.
template <class Known, class T>
using Later = std::conditional_t<std::is_void_v<T>, void, Known>;
}  // namespace Detail

class SceneObject final : public Owner {
public:
    /// A new object at the end of `parent`'s children, or of the active scene's roots. With a rectangle when its parent
    /// has one.
    static SceneObject& Create(std::string name, SceneObject* parent = nullptr);
    /// A new object that stands in no scene: the root of a template.
    static SceneObject& CreateTemplate(std::string name, bool withRect = false);
    ~SceneObject() override;

    /// Unique among all objects that the program ever made.
    int GetId() const { return id; }
    const std::string& GetName() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }
    /// The scene it stands in; none for a template.
    Scene* GetScene() const;

    /// Is its own switch on?
    bool IsSelfActive() const { return selfActive; }
    /// Are its own switch and those of all above it on? Always false in a template.
    bool IsActive() const { return active; }
    void SetActive(bool on);

    int GetLayer() const { return layer; }
    void SetLayer(int newLayer) { layer = newLayer; }

    // ---- Tree ----
    SceneObject* GetParent() const { return parent; }
    /// The names of the object and of all above it ("Menu/Panel/Title"), for reports.
    std::string GetPath() const;
    /// Is this object the other one, or below it?
    bool IsWithin(const SceneObject& other) const;
    const std::vector<SceneObject*>& GetChildren() const { return children; }
    int GetChildCount() const { return static_cast<int>(children.size()); }
    SceneObject* GetChild(int index) const;
    /// Becomes the last child of `newParent` (of the scene's roots, when none).
    void SetParent(SceneObject* newParent, bool keepWorldPlace = true);
    /// Becomes the last root of a scene.
    void MoveToScene(Scene& newScene);
    int GetSiblingIndex() const;
    /// Moves among its siblings: later ones are drawn above earlier ones.
    void SetSiblingIndex(int index);
    void SetFirstSibling() { SetSiblingIndex(0); }
    void SetLastSibling();
    /// The first object of that path below this one ("Panel/Title"), inactive ones included, or none.
    SceneObject* Find(std::string_view path) const;

    // ---- Components, by class or interface ----
    // What has been destroyed isn't found any more, except by destroy hooks: they still use what goes with them.
    template <class T>
    T* Get() const {
        for (Component* component : components) {
            if (T* found = Cast<T>(component)) return found;
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> GetAll() const {
        std::vector<T*> all;
        Collect(all);
        return all;
    }
    /// The first component of a class on this object or below it, in the tree's order.
    template <class T>
    T* FindBelow(bool alsoInactive = false) const {
        if (!alsoInactive && !selfActive) return nullptr;
        if (T* found = Get<T>()) return found;
        for (const SceneObject* child : children) {
            if (!Sees(*child)) continue;
            if (T* found = child->FindBelow<T>(alsoInactive)) return found;
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> FindAllBelow(bool alsoInactive = false) const {
        std::vector<T*> all;
        CollectBelow(all, alsoInactive);
        return all;
    }
    /// The nearest component of a class on this object or above it.
    template <class T>
    T* FindAbove() const {
        for (const SceneObject* at = this; at; at = at->parent) {
            if (T* found = at->Get<T>()) return found;
        }
        return nullptr;
    }
    template <class T>
    T& Add() {
        return static_cast<T&>(Add(GetClass<T>()));
    }
    Component& Add(const ClassInfo& type);
    const std::vector<Component*>& GetComponents() const { return components; }

    Transform& GetTransform() const { return *transform; }
    /// The object's rectangle, when it is part of a canvas.
    RectTransform* GetRect() const { return rect; }

private:
    friend Component;
    friend class World;
    friend class Copier;

    explicit SceneObject(std::string name);
    bool Sees(const Owner& part) const { return part.IsAlive() || !IsAlive(); }
    template <class T>
    T* Cast(Component* component) const {
        auto* known = static_cast<Detail::Later<Component, T>*>(component);
        return Sees(*known) ? As<T>(known) : nullptr;
    }
    template <class T>
    void Collect(std::vector<T*>& all) const {
        for (Component* component : components) {
            if (T* found = Cast<T>(component)) all.push_back(found);
        }
    }
    template <class T>
    void CollectBelow(std::vector<T*>& all, bool alsoInactive) const {
        if (!alsoInactive && !selfActive) return;
        Collect(all);
        for (const SceneObject* child : children) {
            if (Sees(*child)) child->CollectBelow(all, alsoInactive);
        }
    }
    void TakePlace(Transform& place);
    /// Makes the layout around it run again.
    void Unsettle() const;
    void Leave();
    void Enter(SceneObject* newParent, Scene* newScene);

    int id;
    int layer = 0;
    bool selfActive = true;
    bool active = false;
    std::string name;
    SceneObject* parent = nullptr;
    Scene* scene = nullptr;  // set for roots
    std::vector<SceneObject*> children;
    std::vector<Component*> components;
    Transform* transform = nullptr;
    RectTransform* rect = nullptr;
    Transform* plainTransform = nullptr;  // its place before it got a rectangle
    SceneObject* copy = nullptr;          // while this is being copied
};

/// Copies an object (a template or a live one) with all below it, at the end of `parent`'s children or of the active
/// scene's roots. References between the copied objects point into the copy. Its created hooks have run on return.
/// Copying none throws.
Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, SceneObject* parent = nullptr);
/// Makes a copy at a place in the world.
Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, const Vec3& position, const Quat& rotation,
                             SceneObject* parent = nullptr);

/// Ends an object with all below it (for a component: its object): references test as none at once, hooks and memory go
/// at the end of the frame. None is ignored.
void Destroy(SceneObject* object);
void Destroy(Component* component);
/// Ends a single component; its object stays.
void DestroyComponent(Component* component);
/// Destroys an object after so many seconds of game time.
void Destroy(SceneObject* object, float seconds);
template <class T>
void Destroy(const Ref<T>& ref) {
    Destroy(ref.Get());
}

namespace Detail {
/// The component of a copy that was copied from `original`.
Component* SameIn(const SceneObject& copy, const Component& original);
}  // namespace Detail

/// Copies the whole object of a component and gives the same component of the copy.
template <class T>
    requires(!std::is_same_v<T, SceneObject>)
Ref<T> Instantiate(const Ref<T>& source, SceneObject* parent = nullptr) {
    auto* component = As<Detail::Later<Component, T>>(source.Get());
    const Ref<SceneObject> object = component ? &component->GetObject() : nullptr;
    return As<T>(Detail::SameIn(*Instantiate(object, parent), *component));
}
template <class T>
    requires(!std::is_same_v<T, SceneObject>)
Ref<T> Instantiate(const Ref<T>& source, const Vec3& position, const Quat& rotation, SceneObject* parent = nullptr) {
    auto* component = As<Detail::Later<Component, T>>(source.Get());
    const Ref<SceneObject> object = component ? &component->GetObject() : nullptr;
    return As<T>(Detail::SameIn(*Instantiate(object, position, rotation, parent), *component));
}

}  // namespace Engine

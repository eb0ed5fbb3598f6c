/*
 * Builds and changes the tree of objects, each of which owns its children and components. An
 * object stands in one of three lists: its parent's children, a scene's roots or the world's
 * templates. `Leave` takes it out and `Enter` puts it into the next, so a move needs both, in this
 * order. Whatever changes where an object stands or whether it is on ends with
 * `World::UpdateActive`, once the tree and the place are right.
 */
#include "engine/scene/SceneObject.h"

#include <stdexcept>

#include "engine/scene/Copier.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace Engine {

SceneObject::SceneObject(std::string name) : name(std::move(name)) {
    // Ids count up from 1 over all objects, templates included.
    static int lastId = 0;
    id = ++lastId;
}

SceneObject::~SceneObject() {
    // Children are deleted without `Leave`, so this list doesn't change under the loop. The
    // replaced plain transform is no longer among the components and goes separately.
    for (SceneObject* child : children) delete child;
    for (Component* component : components) delete component;
    delete plainTransform;
}

SceneObject& SceneObject::Create(std::string name, SceneObject* parent) {
    auto* object = new SceneObject(std::move(name));
    // Below a rectangle a new object is one, too. The place is added before `Enter`, which already
    // uses `transform`.
    if (parent && parent->rect) {
        object->Add<RectTransform>();
    } else {
        object->Add<Transform>();
    }
    object->Enter(parent, parent ? nullptr : &Scenes::GetActive());
    World::UpdateActive(*object);
    return *object;
}

SceneObject& SceneObject::CreateTemplate(std::string name, bool withRect) {
    auto* object = new SceneObject(std::move(name));
    if (withRect) {
        object->Add<RectTransform>();
    } else {
        object->Add<Transform>();
    }
    // With neither parent nor scene it goes to the world's templates. `UpdateActive` isn't called
    // for it.
    object->Enter(nullptr, nullptr);
    return *object;
}

Component& SceneObject::Add(const ClassInfo& type) {
    if (!type.create) throw std::logic_error(fmt::format("{} is abstract: no object can have it", type.name));
    // An object has one place. A plain one gives way to a rectangle.
    if ((transform && &type == &GetClass<Transform>()) || (rect && &type == &GetClass<RectTransform>()))
        return *transform;
    // Has to come first, so that the new component finds a rectangle on its object. A plain
    // transform is replaced by this.
    if (type.needsRect && !rect) Add<RectTransform>();
    Component* component = type.create();
    // Must precede `TakePlace`: a rectangle asks its object for the parent when it takes over the
    // position.
    World::Get().Attach(*component, *this, type);
    components.push_back(component);
    if (auto* place = As<Transform>(component)) TakePlace(*place);
    Unsettle();
    // On an object that isn't active yet, this is left to `UpdateActive`.
    if (active) World::SetRunning(*component);
    return *component;
}

void SceneObject::TakePlace(Transform& place) {
    rect = As<RectTransform>(&place);
    // The old place is kept until the destructor instead of being deleted here, so pointers to it
    // stay valid meanwhile.
    plainTransform = std::exchange(transform, &place);
    // The first place of an object has nothing to take over.
    if (!plainTransform) return;
    place.SetLocalPosition(plainTransform->GetLocalPosition());
    place.SetLocalRotation(plainTransform->GetLocalRotation());
    place.SetLocalScale(plainTransform->GetLocalScale());
    plainTransform->SetEnabled(false);
    plainTransform->SetDying();
    // `Add` has just appended the new place; it moves into the slot of the old one. Transform,
    // Image, RectTransform becomes RectTransform, Image.
    components.pop_back();
    *std::ranges::find(components, plainTransform) = &place;
}

Scene* SceneObject::GetScene() const {
    // Only roots store their scene. The result is none for templates and everything below them.
    const SceneObject* root = this;
    while (root->parent) root = root->parent;
    return root->scene;
}

void SceneObject::SetActive(bool on) {
    if (selfActive == on) return;
    selfActive = on;
    Unsettle();
    World::UpdateActive(*this);
}

// ---- Tree ----

SceneObject* SceneObject::GetChild(int index) const {
    return index >= 0 && index < GetChildCount() ? children[static_cast<std::size_t>(index)] : nullptr;
}

void SceneObject::Unsettle() const {
    if (rect) rect->Unsettle();
}

void SceneObject::Leave() {
    // `parent` and `scene` tell which list holds the object, so they are cleared only after the
    // removal. The old parent is laid out again without it.
    if (parent) {
        parent->Unsettle();
        std::erase(parent->children, this);
    } else if (scene) {
        std::erase(scene->roots, this);
    } else {
        std::erase(World::Get().templates, this);
    }
    parent = nullptr;
    scene = nullptr;
}

void SceneObject::Enter(SceneObject* newParent, Scene* newScene) {
    parent = newParent;
    scene = newParent ? nullptr : newScene;
    if (parent) {
        parent->children.push_back(this);
    } else if (scene) {
        scene->roots.push_back(this);
    } else {
        World::Get().templates.push_back(this);
    }
    if (transform->IsFollowed()) transform->Follow();
    // The last place was measured in the former parent, so the next layout has to apply its own
    // even if the numbers are equal.
    if (rect) rect->resting.isNew[0] = rect->resting.isNew[1] = true;
    Unsettle();
}

void SceneObject::SetParent(SceneObject* newParent, bool keepWorldPlace) {
    // Under the same parent it only moves to the end.
    if (newParent == parent && newParent) {
        SetLastSibling();
        return;
    }
    // An object counts as within itself, so it can't become its own parent either. The check
    // precedes any change: after the exception the tree is as before.
    if (newParent && newParent->IsWithin(*this)) {
        throw std::logic_error(fmt::format("{} can't stand below itself", name));
    }
    // Pose, scale and scene are read before `Leave`, since all of them depend on the parents
    // above.
    const Pose pose = transform->GetPose();
    const Vec3 scale = transform->GetWorldScale();
    // An object that loses its parent becomes a root in the scene of its old root; a part of a
    // template becomes a template.
    Scene* newScene = newParent ? nullptr : GetScene();
    Leave();
    Enter(newParent, newScene);
    if (keepWorldPlace) {
        transform->SetPose(pose);
        transform->SetWorldScale(scale);
    }
    World::UpdateActive(*this);
}

// The object becomes a root there, even if it had a parent. No pose is restored as in `SetParent`.
void SceneObject::MoveToScene(Scene& newScene) {
    Leave();
    Enter(nullptr, &newScene);
    World::UpdateActive(*this);
}

std::string SceneObject::GetPath() const { return (parent ? parent->GetPath() + "/" : "") + name; }

bool SceneObject::IsWithin(const SceneObject& other) const {
    const SceneObject* at = this;
    while (at && at != &other) at = at->parent;
    return at != nullptr;
}

int SceneObject::GetSiblingIndex() const {
    // Templates without a parent have no order among themselves: their index is 0, and setting it
    // does nothing.
    const auto* siblings = parent ? &parent->children : scene ? &scene->roots : nullptr;
    if (!siblings) return 0;
    return static_cast<int>(std::find(siblings->begin(), siblings->end(), this) - siblings->begin());
}

void SceneObject::SetSiblingIndex(int index) {
    auto* siblings = parent ? &parent->children : scene ? &scene->roots : nullptr;
    if (!siblings) return;
    std::erase(*siblings, this);
    const int last = static_cast<int>(siblings->size());
    // The index counts without the object itself: A moved to 1 in A, B, C gives B, A, C. Negative
    // ones mean the front, too large ones the end.
    siblings->insert(siblings->begin() + std::clamp(index, 0, last), this);
    Unsettle();
}

void SceneObject::SetLastSibling() { SetSiblingIndex(std::numeric_limits<int>::max()); }

SceneObject* SceneObject::Find(std::string_view path) const {
    const std::size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    // Names may repeat. For "row/icon", a first "row" without an "icon" doesn't end the search;
    // the next "row" is tried.
    for (SceneObject* child : children) {
        if (child->name != first || !Sees(*child)) continue;
        if (slash == std::string_view::npos) return child;
        if (SceneObject* found = child->Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

// ---- Copies and ends ----

Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, SceneObject* parent) {
    if (!source) throw std::logic_error("There is no template to make an object from");
    SceneObject& copy = Copier::Copy(*source, parent, parent ? nullptr : &Scenes::GetActive());
    World::UpdateActive(copy);
    return &copy;
}

Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, const Vec3& position, const Quat& rotation,
                             SceneObject* parent) {
    if (!source) throw std::logic_error("There is no template to make an object from");
    SceneObject& copy = Copier::Copy(*source, parent, parent ? nullptr : &Scenes::GetActive());
    // Set before `UpdateActive`, so that whatever runs on activation finds the object in its
    // place.
    copy.GetTransform().SetPose({position, rotation});
    World::UpdateActive(copy);
    return &copy;
}

// Only queues the object, so the caller can go on using it for the moment. Null is ignored.
void Destroy(SceneObject* object) {
    if (object) World::Get().QueueDestroy(*object);
}

void Destroy(Component* component) {
    // Ends the whole object with all its components; `DestroyComponent` ends just the one.
    if (component) World::Get().QueueDestroy(component->GetObject());
}

void DestroyComponent(Component* component) {
    if (component) World::Get().QueueDestroy(*component);
}

void Destroy(SceneObject* object, float seconds) {
    if (!object) return;
    // The lambda captures nothing, because it is gone after this statement while the task still
    // waits; parameters are kept in the task itself. A reference that is empty by then makes
    // `Destroy` do nothing.
    Forget([](Ref<SceneObject> object, float seconds) -> Task<void> {
        co_await GameSeconds(seconds);
        Destroy(object.Get());
    }(object, seconds));
}

}  // namespace Engine

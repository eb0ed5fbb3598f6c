/*
 * Copies an object with its components and living children in passes. `CopyTree` builds the new
 * tree and notes each counterpart in the source's `copy`, `CopyFields` fills the components with
 * the help of these notes, and `Forget` clears them. Fields are paired by position, so a component
 * must list the same ones in the same order on both sides.
 */
#include "engine/scene/Copier.h"

#include "engine/scene/World.h"

namespace Engine {

namespace {

/// Notes where a component's fields lie, in the order in which it lists them.
class FieldFinder final : public FieldList {
public:
    std::vector<Field> found;

private:
    void Visit(const Field& field) override {
        if (field.member) found.push_back(field);
    }
};

}  // namespace

/// Copies the fields of the original. A reference to an object that was copied, too, points to its copy.
class FieldCopier final : public FieldList {
public:
    explicit FieldCopier(const std::vector<Field>& source) : source(source) {}

private:
    void Visit(const Field& field) override {
        // Skips what `FieldFinder` skips, or `next` would point to another field.
        if (field.member) Copy(*field.type, field.member, source[next++].member);
    }
    static void Copy(const FieldType& type, void* to, void* from) {
        if (type.fields) {
            FieldFinder finder;
            type.fields(from, finder);
            FieldCopier copier(finder.found);
            type.fields(to, copier);
        } else if (type.element && !type.element->read) {
            // Such elements go one by one, so that references inside them are turned to the
            // copies, too.
            const std::size_t size = type.size(from);
            type.resize(to, size);
            for (std::size_t i = 0; i < size; ++i) Copy(*type.element, type.at(to, i), type.at(from, i));
        } else if (type.get) {
            type.set(to, Copier::CounterpartOf(type.get(from)));
        } else {
            type.copy(to, from);
        }
    }

    const std::vector<Field>& source;
    std::size_t next = 0;
};

SceneObject& Copier::Copy(SceneObject& source, SceneObject* parent, Scene* scene) {
    SceneObject& copy = CopyTree(source);
    // Waits for the whole tree, since a field may refer to an object that comes later in it. The
    // copy enters the scene last, with its fields filled.
    CopyFields(source);
    Forget(source);
    copy.Enter(parent, scene);
    return copy;
}

SceneObject& Copier::CopyTree(SceneObject& source) {
    auto* copy = new SceneObject(source.name);
    source.copy = copy;
    copy->selfActive = source.selfActive;
    copy->layer = source.layer;
    for (Component* component : source.components) {
        copy->Add(component->GetClassInfo()).SetEnabled(component->IsEnabled());
    }
    for (SceneObject* child : source.children) {
        // A child without a copy is skipped by `CopyFields`, too.
        if (child->IsAlive()) CopyTree(*child).Enter(copy, nullptr);
    }
    return *copy;
}

void Copier::CopyFields(SceneObject& source) {
    FieldFinder finder;
    for (std::size_t i = 0; i < source.components.size(); ++i) {
        finder.found.clear();
        source.components[i]->Fields(finder);
        FieldCopier copier(finder.found);
        source.copy->components[i]->Fields(copier);
    }
    for (SceneObject* child : source.children) {
        if (child->copy) CopyFields(*child);
    }
}

void Copier::Forget(SceneObject& source) {
    source.copy = nullptr;
    for (SceneObject* child : source.children) Forget(*child);
}

Owner* Copier::CounterpartOf(Owner* original) {
    if (!original) return nullptr;
    // An object outside the copied tree has no counterpart, so the reference stays as it is.
    if (auto* object = As<SceneObject>(original)) return object->copy ? object->copy : object;
    auto* component = As<Component>(original);
    SceneObject* copy = component ? component->GetObject().copy : nullptr;
    return copy ? Detail::SameIn(*copy, *component) : original;
}

// Goes by position, so both objects must hold their components in the same order.
Component* Detail::SameIn(const SceneObject& copy, const Component& original) {
    const std::vector<Component*>& all = original.GetObject().GetComponents();
    return copy.GetComponents()[static_cast<std::size_t>(std::ranges::find(all, &original) - all.begin())];
}

}  // namespace Engine

// Destroys the templates that nobody can copy any more: bundles are read again and again, and their templates would
// pile up.
#include <unordered_map>

#include "engine/scene/World.h"

namespace Engine {

namespace {

/// How many references to a template come from outside all templates, and to which templates its own fields lead.
struct Holders {
    // Starts as the count of all references into the tree; `LeadFinder` takes off those that it
    // finds in fields of templates.
    int outside = 0;
    std::vector<SceneObject*> leadsTo;
};
using Templates = std::unordered_map<SceneObject*, Holders>;

// Walks the fields of one template's components and moves each reference to a template from
// `outside` to `leadsTo`.
class LeadFinder final : public FieldList {
public:
    LeadFinder(Templates& all, Holders& from) : all(all), from(from) {}

private:
    void Visit(const Field& field) override {
        if (field.member) Follow(*field.type, field.member);
    }
    void Follow(const FieldType& type, void* member) {
        if (type.fields) {
            type.fields(member, *this);
        } else if (type.element && !type.element->read) {
            // Lists may hold references at any depth, so every element is followed like a field of
            // its own.
            for (std::size_t i = 0; i < type.size(member); ++i) Follow(*type.element, type.at(member, i));
        } else if (Owner* target = type.get ? type.get(member) : nullptr) {
            const auto* component = As<Component>(target);
            // A reference may lead to a component or to an object deep in a template, but
            // templates live and go whole, so it counts for the root.
            SceneObject* root = component ? &component->GetObject() : As<SceneObject>(target);
            while (root && root->GetParent()) root = root->GetParent();
            const auto found = all.find(root);
            // The target belongs to no template, for example a live object in a scene.
            if (found == all.end()) return;
            // With 3 references, 2 of them from fields of templates, 1 stays outside. References
            // within the same template are taken off too, so a template can't keep itself.
            --found->second.outside;
            from.leadsTo.push_back(root);
        }
    }

    Templates& all;
    Holders& from;
};

int CountReferences(const SceneObject& object) {
    int count = object.CountReferences();
    for (const Component* component : object.GetComponents()) count += component->CountReferences();
    for (const SceneObject* child : object.GetChildren()) count += CountReferences(*child);
    return count;
}

void FollowFields(const SceneObject& object, LeadFinder& finder) {
    for (Component* component : object.GetComponents()) component->Fields(finder);
    for (const SceneObject* child : object.GetChildren()) FollowFields(*child, finder);
}

}  // namespace

void World::DropUnusedTemplates() {
    Templates all;
    // All templates must be in the map before any fields are followed, or references to the absent
    // ones would be missed.
    for (SceneObject* root : templates) all[root].outside = CountReferences(*root);
    for (auto& [root, holders] : all) {
        LeadFinder finder(all, holders);
        FollowFields(*root, finder);
    }
    std::vector<SceneObject*> used;
    for (const auto& [root, holders] : all) {
        // Only these are held from outside; what they lead to is kept as well, step by step.
        if (holders.outside > 0) used.push_back(root);
    }
    while (!used.empty()) {
        const auto found = all.find(used.back());
        used.pop_back();
        // Dealt with already. Erasing each one when it is reached also ends cycles.
        if (found == all.end()) continue;
        const std::vector<SceneObject*> next = std::move(found->second.leadsTo);
        all.erase(found);
        used.insert(used.end(), next.begin(), next.end());
    }
    // What is left can't be reached from outside, including templates that only refer to each
    // other.
    for (const auto& [root, holders] : all) QueueDestroy(*root);
    RunDestroyed();
}

}  // namespace Engine

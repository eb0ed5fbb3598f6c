/*
 * Fills the empty fields that components list with newly made objects, and completes those in the
 * same way until nothing is left to add. `CompletePlainly` works through a tree from its leaves
 * up, runs the hooks, points the links and has the result arranged, in that order: hooks may add
 * components, and a link can only find what is already there. `PlainBuilder` and `Linker` are two
 * visitors of the same field lists.
 */
#include "engine/scene/PlainTemplate.h"

#include <map>
#include <typeindex>

#include "engine/scene/Component.h"
#include "engine/scene/RectTransform.h"

namespace Engine {

namespace {

// A static inside a function, because `ENGINE_PLAIN` objects of other source files register while
// statics are still being set up and must find the map built.
std::map<std::type_index, const ClassInfo*>& PlainClasses() {
    static std::map<std::type_index, const ClassInfo*> classes;
    return classes;
}

const ClassInfo* ClassFor(const FieldType& type) {
    const auto plain = PlainClasses().find(*type.target);
    if (plain != PlainClasses().end()) return plain->second;
    return type.targetClass && type.targetClass->create ? type.targetClass : nullptr;
}

/// Fills the empty fields of one component with new children.
class PlainBuilder final : public FieldList {
public:
    PlainBuilder(SceneObject& object, std::vector<const ClassInfo*>& above) : object(object), above(above) {}

private:
    void Visit(const Field& field) override {
        // A record's fields go through this same builder, so its widgets become children of the
        // same object.
        if (field.type->fields) {
            if (field.need == Need::Required) field.type->fields(field.member, *this);
        } else if (field.need == Need::Child || field.need == Need::Beside) {
            FillUnseen(field);
        } else if (field.need == Need::Required || field.need == Need::Template) {
            // Only an empty reference or list is filled, so a partly finished template keeps what
            // it has. Plain values pass both tests untouched.
            if (field.type->get && !field.type->get(field.member)) Fill(*field.type, field.member, field, field.name);
            if (field.type->element && field.type->size(field.member) == 0) FillList(field);
        }
    }

    void FillUnseen(const Field& field) {
        const ClassInfo* type = ClassFor(*field.type);
        if (!type) return;
        if (field.need == Need::Child) {
            if (!object.Find(field.name)) Make(*type, field.name, &object);
            return;
        }
        // Compares exact classes: a component of a derived class doesn't count as the wanted one.
        for (const Component* component : object.GetComponents()) {
            if (&component->GetClassInfo() == type) return;
        }
        // It lands at the end of the component list, where the loop in `Complete` still reaches it
        // and fills its fields.
        object.Add(*type);
    }

    // With the name "icons" and a count of 5, the children are "icons0" to "icons4". A list of
    // plain values stays empty.
    void FillList(const Field& field) {
        const FieldType& element = *field.type->element;
        if (!element.get && !element.fields) return;
        field.type->resize(field.member, static_cast<std::size_t>(field.count));
        for (int i = 0; i < field.count; ++i) {
            void* member = field.type->at(field.member, static_cast<std::size_t>(i));
            if (element.fields) {
                // Each record gets an object of its own to hold its widgets, so equal field names
                // in two records don't meet below one parent.
                PlainBuilder record(MakeObject(field.name + std::to_string(i), &object), above);
                element.fields(member, record);
            } else {
                Fill(element, member, field, field.name + std::to_string(i));
            }
        }
    }

    void Fill(const FieldType& type, void* member, const Field& field, const std::string& name) {
        SceneObject* parent = field.need == Need::Template ? nullptr : &object;
        if (*type.target == typeid(SceneObject)) {
            type.set(member, &MakeObject(name, parent));
            return;
        }
        const ClassInfo* wanted = ClassFor(type);
        // A class that is already being built further up isn't built again, or a page that lists
        // its own class would never end. The field stays empty.
        if (!wanted || std::find(above.begin(), above.end(), wanted) != above.end()) return;
        SceneObject& made = Make(*wanted, name, parent);
        // A row template stands outside the tree, where the `RunHooks` of `CompletePlainly`
        // doesn't get to it.
        if (!parent) RunHooks(made);
        // The wanted type may be an interface, so each component is tried until one fits.
        for (Component* component : made.GetComponents()) {
            if (type.set(member, component)) return;
        }
    }

    SceneObject& MakeObject(const std::string& name, SceneObject* parent) {
        if (parent) return SceneObject::Create(name, parent);
        return SceneObject::CreateTemplate(name, object.GetRect() != nullptr);
    }

    SceneObject& Make(const ClassInfo& type, const std::string& name, SceneObject* parent) {
        SceneObject& made = MakeObject(name, parent);
        // `MakeObject` has already given the object its place, so these two classes need no
        // component added.
        if (type.type != &typeid(Transform) && type.type != &typeid(RectTransform)) made.Add(type);
        Complete(made, above);
        return made;
    }

public:
    static void RunHooks(SceneObject& object) {
        for (IPlainTemplate* component : object.FindAllBelow<IPlainTemplate>(true)) component->CompletePlainly();
        if (soundPlainly) soundPlainly(object);
    }
    static void Complete(SceneObject& object, std::vector<const ClassInfo*>& above) {
        // By index: a component may ask for others beside it.
        for (std::size_t i = 0; i < object.GetComponents().size(); ++i) {
            Component& component = *object.GetComponents()[i];
            // The class counts as being built just while its own fields are filled; siblings may
            // use it again.
            above.push_back(&component.GetClassInfo());
            PlainBuilder builder(object, above);
            component.Fields(builder);
            above.pop_back();
        }
    }

private:
    SceneObject& object;
    std::vector<const ClassInfo*>& above;  // the classes that are being built: one that lists itself ends here
};

/// Points the links of a finished template to the first fitting component anywhere in it.
class Linker final : public FieldList {
public:
    explicit Linker(const std::vector<Component*>& all) : all(all) {}

private:
    void Visit(const Field& field) override {
        // Links that are already set stay.
        if (field.need != Need::Link || !field.type->get || field.type->get(field.member)) return;
        for (Component* component : all) {
            if (field.type->set(field.member, component)) return;
        }
    }
    const std::vector<Component*>& all;
};

}  // namespace

// A later registration for the same type replaces the earlier one.
Detail::PlainClass::PlainClass(const std::type_info& abstract, const ClassInfo& type) {
    PlainClasses()[abstract] = &type;
}

void CompletePlainly(SceneObject& object) {
    const bool inWorld = !object.GetRect();
    // Children come first. `Make` completes what it creates, and a second visit with an empty
    // `above` would fill the fields that were left empty to end a recursion, and so on without
    // end.
    const auto complete = [](auto& self, SceneObject& at) -> void {
        for (SceneObject* child : at.GetChildren()) self(self, *child);
        std::vector<const ClassInfo*> above;
        PlainBuilder::Complete(at, above);
    };
    complete(complete, object);
    PlainBuilder::RunHooks(object);
    // Collected after the hooks, so that links can also point to components that these added.
    const std::vector<Component*> all = object.FindAllBelow<Component>(true);
    for (Component* component : all) {
        Linker linker(all);
        component->Fields(linker);
    }
    if (arrangePlainly) arrangePlainly(object, inWorld);
}

SceneObject& BuildPlainTemplate(std::string name, const ClassInfo& type, bool onCanvas) {
    SceneObject& object = SceneObject::CreateTemplate(std::move(name), onCanvas);
    object.Add(type);
    CompletePlainly(object);
    return object;
}

}  // namespace Engine

/*
 * Builds a tree of scene objects from a JSON document, then fills the components' fields.
 * ReadTemplate makes the root, Reader::Fill adds objects and components depth first and notes
 * which part of the document belongs to which component, and a FieldReader for each noted pair
 * then goes through the fields that the component lists. Mistakes in single components or fields
 * are logged and passed over, so a flawed document can still give an object. The document must
 * live until ReadTemplate ends, as the notes point into it.
 */
#include "engine/assets/TemplateDocument.h"

#include "engine/assets/Bundle.h"
#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/RectTransform.h"

namespace Engine {

namespace {

// The name as written goes first, so a class "Shop" is preferred to "Engine::Shop".
const ClassInfo* ClassNamed(const std::string& name) {
    const ClassInfo* type = FindClass(name);
    return type ? type : FindClass("Engine::" + name);
}

/// Fills one component, or a record inside it, from the document's fields.
class FieldReader final : public FieldList {
public:
    FieldReader(const std::string& owner, SceneObject& root, const Json& fields, bool isPlain)
        : owner(owner), root(root), fields(fields), isPlain(isPlain) {}

    // Has to come after the fields were visited, since Visit collects the known names.
    void ReportUnknown() const {
        for (const auto& [name, value] : fields.Members()) {
            if (!known.contains(name)) Log::Error("Template {} has no field {}", owner, name);
        }
    }

private:
    void Visit(const Field& field) override {
        // Noted even when there is no member to fill, so that ReportUnknown doesn't complain of
        // the name.
        known.insert(field.name);
        if (!field.member) return;
        const Json& value = fields[field.name];
        if (value.Exists()) {
            Read(*field.type, field.member, value, field.name);
        } else if (field.need == Need::Required && !isPlain && (field.type->get || field.type->element)) {
            // Only missing references and lists are logged; other required fields are passed over
            // without a word.
            Log::Error("Template {} lacks {}", owner, field.name);
        }
    }

    void Read(const FieldType& type, void* member, const Json& value, const std::string& name) {
        if (type.fields) {
            FieldReader record(owner + "." + name, root, value, isPlain);
            type.fields(member, record);
            record.ReportUnknown();
        } else if (type.element) {
            // Resized before the loop, since `at` gives the address of an element that must exist.
            // Errors name elements by index, such as icons0.
            type.resize(member, value.Items().size());
            for (std::size_t i = 0; i < value.Items().size(); ++i) {
                Read(*type.element, type.at(member, i), value[i], name + std::to_string(i));
            }
        } else if (type.get) {
            // A null in the document leaves the reference as it is; an empty text means the
            // template's root.
            if (!value.IsNone() && !Point(type, member, value.ToText())) {
                Log::Error("Template {}: {} finds no such widget: {}", owner, name, value.ToText());
            }
        } else if (!type.read(member, value)) {
            Log::Error("Template {}: {} can't be {}", owner, name, value.Write());
        }
    }

    bool Point(const FieldType& type, void* member, const std::string& path) const {
        SceneObject* object = nullptr;
        if (const std::size_t colon = path.find(':'); colon != std::string::npos) {
            const auto bundle = FindBundle(path.substr(0, colon));
            if (bundle) object = bundle->Load<SceneObject>(path.substr(colon + 1)).Get();
        } else {
            object = path.empty() ? &root : root.Find(path);
        }
        if (!object) return false;
        // The object itself is tried first, then its components in order; the first that fits the
        // field's type is taken.
        if (type.set(member, object)) return true;
        for (Component* component : object->GetComponents()) {
            if (type.set(member, component)) return true;
        }
        return false;
    }

    std::string owner;
    SceneObject& root;
    const Json& fields;
    bool isPlain;
    std::set<std::string, std::less<>> known;
};

/// Makes all objects first, then reads their fields: a field may point to any object.
struct Reader {
    std::string name;
    SceneObject* root = nullptr;
    bool isPlain = false;
    std::vector<std::pair<Component*, const Json*>> components;

    void AddComponent(SceneObject& object, const Json& document) {
        const std::string className = document["class"].ToText();
        const ClassInfo* type = ClassNamed(className);
        // A class that is unknown or can't be created costs only this component; the object and
        // its children are still made.
        if (!type || !type->create) {
            Log::Error("Template {} names an unknown component: {}", name, className);
            return;
        }
        Component& component = object.Add(*type);
        if (document["enabled"].Exists()) component.SetEnabled(document["enabled"].ToBool());
        components.emplace_back(&component, &document["fields"]);
    }

    void Fill(SceneObject& object, const Json& document) {
        if (document["active"].Exists()) object.SetActive(document["active"].ToBool());
        if (document["layer"].Exists()) object.SetLayer(LayerOf(document["layer"].ToText()));
        if (document["class"].Exists()) AddComponent(object, document);
        for (const Json& component : document["components"].Items()) AddComponent(object, component);
        // By now the components have given the object its rectangle, if it has one.
        if (document["rect"].Exists()) components.emplace_back(&object.GetTransform(), &document["rect"]);
        if (document["place"].Exists()) components.emplace_back(&object.GetTransform(), &document["place"]);
        for (const Json& child : document["children"].Items()) {
            Fill(SceneObject::Create(child["name"].ToText(), &object), child);
        }
    }
};

}  // namespace

Ref<SceneObject> ReadTemplate(const std::string& name, const Json& document) {
    Ref<SceneObject> made;
    ReadTemplate(name, document, made);
    return made;
}

void ReadTemplate(const std::string& name, const Json& document, Ref<SceneObject>& to) {
    if (!document.IsObject()) {
        Log::Error("Template {} isn't one", name);
        return;
    }
    const std::string given = document["name"].ToText();
    const bool onCanvas = !document["place"].Exists() && !document["world"].ToBool();
    SceneObject& root = SceneObject::CreateTemplate(given.empty() ? name : given, onCanvas);
    // Set before any field is read: a field that names this very template by bundle then finds it
    // in the bundle's map instead of reading it again without end. A document that isn't an object
    // leaves `to` untouched, by which LoadTemplate knows the damage.
    to = &root;
    Reader reader{name, &root, document["plain"].ToBool(), {}};
    reader.Fill(root, document);
    for (const auto& [component, fields] : reader.components) {
        FieldReader filler(name + ", " + std::string(component->GetClassInfo().name), root, *fields, reader.isPlain);
        component->Fields(filler);
        filler.ReportUnknown();
    }
    // Comes last, when the fields are read, since a plain template may lack references that Visit
    // let pass.
    if (reader.isPlain) Loop::Call(name, [&root] { CompletePlainly(root); });
}

}  // namespace Engine

// `FieldList`: a component's fields by name, listed once, from which templates are filled, copied, checked and built.
//
//     void Fields(FieldList& f) override {
//         Tile::Fields(f);                                  // the base's first
//         f("title", title)("icons", icons, 5);             // one widget; a list of five
//         f.Optional("badge", badge);                       // may stay empty
//         f.Link("camera", camera);                         // stands elsewhere in the template: never built for this
//         f.Template("row", row);                           // what rows are copied from: no part of the screen itself
//         f.Child<OverviewPage>("overview");                // code finds it by looking below itself
//         f.Beside<Canvas>();                               // code finds it on its own object
//         f("offset", offset)("color", color);              // plain values: the template's override the code's
//     }
//
// A field is a `Ref` to a scene object, component or interface, a plain value (number, text, colour, vector,
// enumeration), an asset, a record with a `Fields` of its own, or a `std::vector` of one of these.
#pragma once

#include <concepts>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/core/Cast.h"
#include "engine/core/Ref.h"
#include "engine/scene/ClassRegistry.h"

namespace Engine {

class FieldList;
class Json;
class Owner;

/// Reads a plain value of a template; false when the text doesn't say one. More types join by an overload beside them.
bool ReadField(bool& to, const Json& from);
bool ReadField(int& to, const Json& from);
bool ReadField(float& to, const Json& from);
bool ReadField(std::string& to, const Json& from);

/// The operations on a member, for code that doesn't know its type.
struct FieldType {
    void (*copy)(void* to, const void* from);
    /// Reads a plain value; none for references, lists and records.
    bool (*read)(void* to, const Json& from) = nullptr;

    // References
    const std::type_info* target = nullptr;
    const ClassInfo* targetClass = nullptr;  // none for scene objects, and for interfaces
    Owner* (*get)(const void* ref) = nullptr;
    /// Lets the reference point to the object; false when it isn't of the wanted kind.
    bool (*set)(void* ref, Owner* object) = nullptr;

    // Lists
    const FieldType* element = nullptr;
    std::size_t (*size)(const void* list) = nullptr;
    void (*resize)(void* list, std::size_t size) = nullptr;
    void* (*at)(void* list, std::size_t index) = nullptr;

    // Records
    void (*fields)(void* record, FieldList& list) = nullptr;
};

enum class Need : std::uint8_t { Required, Optional, Link, Template, Child, Beside };

struct Field {
    const char* name;
    void* member;  // none for a child that code finds itself
    const FieldType* type;
    Need need;
    int count;  // of a list's elements in a plain template
};

namespace Detail {

template <class T>
struct IsRef : std::false_type {};
template <class T>
struct IsRef<Ref<T>> : std::true_type {
    using Target = T;
};
template <class T>
struct IsList : std::false_type {};
template <class T>
struct IsList<std::vector<T>> : std::true_type {
    using Element = T;
};
template <class T>
concept Record = requires(T& record, FieldList& list) { record.Fields(list); };

template <class T>
constexpr FieldType MakeFieldType();
template <class T>
inline constexpr FieldType fieldType = MakeFieldType<T>();

}  // namespace Detail

class FieldList {
public:
    virtual ~FieldList() = default;

    template <class T>
    FieldList& operator()(const char* name, T& member, int count = 1) {
        return Add(name, member, Need::Required, count);
    }
    template <class T>
    FieldList& Optional(const char* name, T& member) {
        return Add(name, member, Need::Optional, 0);
    }
    template <class T>
    FieldList& Link(const char* name, T& member) {
        return Add(name, member, Need::Link, 0);
    }
    template <class T>
    FieldList& Template(const char* name, T& member) {
        return Add(name, member, Need::Template, 1);
    }
    template <class T>
    FieldList& Beside() {
        Visit({"", nullptr, &Detail::fieldType<Ref<T>>, Need::Beside, 1});
        return *this;
    }
    template <class T>
    FieldList& Child(const char* name) {
        Visit({name, nullptr, &Detail::fieldType<Ref<T>>, Need::Child, 1});
        return *this;
    }

protected:
    virtual void Visit(const Field& field) = 0;

private:
    template <class T>
    FieldList& Add(const char* name, T& member, Need need, int count) {
        Visit({name, &member, &Detail::fieldType<T>, need, count});
        return *this;
    }
};

template <class T>
constexpr FieldType Detail::MakeFieldType() {
    FieldType type{};
    type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    if constexpr (IsRef<T>::value) {
        using Target = typename IsRef<T>::Target;
        type.target = &typeid(Target);
        if constexpr (std::is_base_of_v<Component, Target>) type.targetClass = &classInfo<Target>;
        type.get = [](const void* ref) -> Owner* { return As<Owner>(static_cast<const T*>(ref)->Get()); };
        type.set = [](void* ref, Owner* object) {
            *static_cast<T*>(ref) = As<Target>(object);
            return !object || static_cast<bool>(*static_cast<T*>(ref));
        };
    } else if constexpr (IsList<T>::value) {
        type.element = &fieldType<typename IsList<T>::Element>;
        type.size = [](const void* list) { return static_cast<const T*>(list)->size(); };
        type.resize = [](void* list, std::size_t size) { static_cast<T*>(list)->resize(size); };
        type.at = [](void* list, std::size_t index) -> void* { return &(*static_cast<T*>(list))[index]; };
    } else if constexpr (Record<T>) {
        type.fields = [](void* record, FieldList& list) { static_cast<T*>(record)->Fields(list); };
    } else {
        type.read = [](void* to, const Json& from) { return ReadField(*static_cast<T*>(to), from); };
    }
    return type;
}

}  // namespace Engine

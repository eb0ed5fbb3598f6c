// `Ref<T>`: the way to hold somebody else's object. It tests as none once the object's end has been decided.
//
//     Ref<Text> title;                     // a field: empty until set
//     if (title) title->SetText("...");    // false when never set, or when the object was destroyed
//
// Until the memory goes (for scene objects: at the end of the frame), `->` still works, so that destroy hooks can use
// their own widgets; afterwards it throws. A raw pointer or reference never outlives the statement it stands in, let
// alone a `co_await`. T may be a class or an interface.
#pragma once

#include <stdexcept>
#include <string>

#include "engine/core/Cast.h"
#include "engine/core/Owner.h"

namespace Engine {

/// Thrown when a reference is used that is empty, or whose object is gone.
class EmptyRef : public std::logic_error {
public:
    explicit EmptyRef(const std::type_info& type);
};

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object(object) {  // NOLINT: a pointer becomes a reference wherever one is wanted
        if (object) life = As<const Owner>(object)->GetLife();
    }
    template <class U>
        requires std::is_convertible_v<U*, T*>
    Ref(const Ref<U>& other) : object(other.IsGone() ? nullptr : other.Peek()), life(other.GetLife()) {}

    explicit operator bool() const { return life.IsAlive(); }
    T* operator->() const { return Checked(); }
    T& operator*() const { return *Checked(); }
    /// The object, or nullptr when this tests as none.
    T* Get() const { return life.IsAlive() ? object : nullptr; }

    /// Two references are equal when they mean the same object, or when both test as none.
    template <class U>
    bool operator==(const Ref<U>& other) const {
        return Get() == other.Get();
    }
    bool operator==(std::nullptr_t) const { return !*this; }
    template <class U>
        requires std::is_convertible_v<U*, const void*>
    bool operator==(U* other) const {
        return Get() == other;
    }

    T* Peek() const { return object; }
    bool IsGone() const { return life.IsGone(); }
    const LifeRef& GetLife() const { return life; }

private:
    T* Checked() const {
        if (life.IsGone()) throw EmptyRef(typeid(T));
        return object;
    }

    T* object = nullptr;
    LifeRef life;
};

}  // namespace Engine

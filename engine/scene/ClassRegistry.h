// The component classes by name, so that templates can name them: "Menu::Match::ConfirmMatchSlot".
//
// Every component class stands in a .cpp of its area, once:
//
//     ENGINE_COMPONENT(ConfirmMatchSlot);
//
// inside its namespace. Two classes of one full name stop the program at start: they would merge without a word.
//
// What differs in nothing but its name needs no class of its own, only another name for one that there is:
//
//     AddClassAlias("Game::MAN101Controller", GetClass<MantraController>());
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/TypeName.h"

namespace Engine {

class Component;

/// The hooks that a class overrides: only those are called, and only such components are in the lists of a frame.
enum class Hook : std::uint32_t {
    Started = 1 << 0,
    Frame = 1 << 1,
    LateFrame = 1 << 2,
    Step = 1 << 3,
    Paused = 1 << 4,
    PointerDown = 1 << 5,
    PointerUp = 1 << 6,
    PointerEntered = 1 << 7,
    PointerExited = 1 << 8,
    DragBegan = 1 << 9,
    Dragged = 1 << 10,
    DragEnded = 1 << 11,
};

struct ClassInfo {
    std::string_view name;
    const std::type_info* type;
    Component* (*create)();  // none for an abstract class
    std::uint32_t hooks;
    /// Whether the class's object gets a rectangle with it: a member `static constexpr bool NeedsRect = true` says so.
    bool needsRect;

    bool Has(Hook hook) const { return hooks & static_cast<std::uint32_t>(hook); }
};

namespace Detail {

/// Sees which hooks T or one of its bases overrides, protected ones included.
template <class T>
struct HookProbe : T {
    using T::OnDragBegan;
    using T::OnDragEnded;
    using T::OnDragged;
    using T::OnFrame;
    using T::OnLateFrame;
    using T::OnPaused;
    using T::OnPointerDown;
    using T::OnPointerEntered;
    using T::OnPointerExited;
    using T::OnPointerUp;
    using T::OnStarted;
    using T::OnStep;
};

/// The class that a method was found in is part of its type.
template <class R, class C, class... P>
constexpr bool IsOverridden(R (C::*)(P...)) {
    return !std::is_same_v<C, Component>;
}

template <class T>
constexpr std::uint32_t HooksOf() {
    using Probe = HookProbe<T>;
    std::uint32_t hooks = 0;
    const auto add = [&hooks](Hook hook, bool overridden) {
        if (overridden) hooks |= static_cast<std::uint32_t>(hook);
    };
    add(Hook::Started, IsOverridden(&Probe::OnStarted));
    add(Hook::Frame, IsOverridden(&Probe::OnFrame));
    add(Hook::LateFrame, IsOverridden(&Probe::OnLateFrame));
    add(Hook::Step, IsOverridden(&Probe::OnStep));
    add(Hook::Paused, IsOverridden(&Probe::OnPaused));
    add(Hook::PointerDown, IsOverridden(&Probe::OnPointerDown));
    add(Hook::PointerUp, IsOverridden(&Probe::OnPointerUp));
    add(Hook::PointerEntered, IsOverridden(&Probe::OnPointerEntered));
    add(Hook::PointerExited, IsOverridden(&Probe::OnPointerExited));
    add(Hook::DragBegan, IsOverridden(&Probe::OnDragBegan));
    add(Hook::Dragged, IsOverridden(&Probe::OnDragged));
    add(Hook::DragEnded, IsOverridden(&Probe::OnDragEnded));
    return hooks;
}

template <class T>
constexpr ClassInfo MakeClassInfo() {
    constexpr bool NeedsRect = requires { T::NeedsRect; };
    ClassInfo info{TypeName<T>(), &typeid(T), nullptr, HooksOf<T>(), NeedsRect};
    if constexpr (!std::is_abstract_v<T>) info.create = [] { return static_cast<Component*>(new T); };
    return info;
}

template <class T>
inline const ClassInfo classInfo = MakeClassInfo<T>();

struct ClassRegistration {
    ClassRegistration(const ClassInfo& info, const char* file, int line);
};

}  // namespace Detail

template <class T>
const ClassInfo& GetClass() {
    return Detail::classInfo<T>;
}

void AddClassAlias(std::string name, const ClassInfo& info);

/// The class of that full name, or none.
const ClassInfo* FindClass(std::string_view name);

#define ENGINE_COMPONENT(Class)                                                                                       \
    static const ::Engine::Detail::ClassRegistration classRegistration_##Class(::Engine::GetClass<Class>(), __FILE__, \
                                                                               __LINE__)

}  // namespace Engine

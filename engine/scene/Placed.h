// `Placed`: a scene object, or the one that a component belongs to, however the caller holds it. For functions that
// only want to know where something is.
#pragma once

#include "engine/scene/Transform.h"

namespace Engine {

class Placed {
public:
    template <class T>
    Placed(const Ref<T>& at) : Placed(at.Get()) {}  // NOLINT
    template <class T>
        requires std::is_base_of_v<Owner, T>
    Placed(T& at) : Placed(&at) {}  // NOLINT
    template <class T>
    Placed(T* at) {  // NOLINT
        if (!at) return;
        if constexpr (std::is_same_v<T, SceneObject>) {
            transform = &at->GetTransform();
        } else {
            transform = &As<Component>(at)->GetTransform();
        }
    }

    /// None when the caller held nothing.
    Ref<Transform> transform;
};

}  // namespace Engine

// Builds a plain template for a component class from its field list, so that a screen can be opened, drawn, touched and
// tested the moment it compiles. An artist's template replaces it later, without code.
#pragma once

#include <string_view>

#include "engine/scene/ClassRegistry.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// A template whose root has the component, and a default widget for everything that it lists.
SceneObject& BuildPlainTemplate(std::string name, const ClassInfo& type, bool onCanvas = true);
template <class T>
Ref<T> BuildPlainTemplate(bool onCanvas = true) {
    return BuildPlainTemplate(std::string(TypeName<T>()), GetClass<T>(), onCanvas).template Get<T>();
}

/// A component that adds to its plain template what its field list can't say.
class IPlainTemplate {
public:
    virtual ~IPlainTemplate() = default;
    /// Called when all listed widgets are there.
    virtual void CompletePlainly() = 0;
};

/// Adds the widgets that the components of an object list and don't have yet.
void CompletePlainly(SceneObject& object);

/// Which class stands for an interface or an abstract class in plain templates:
///
///     ENGINE_PLAIN(IButtonView, ButtonView);
#define ENGINE_PLAIN(Abstract, Class) \
    static const ::Engine::Detail::PlainClass plainClass_##Class(typeid(Abstract), ::Engine::GetClass<Class>())

/// Gives the widgets of a plain template places where they can be seen and touched. Set by the layout system.
inline void (*arrangePlainly)(SceneObject& root, bool inWorld) = nullptr;
/// Gives the buttons of a plain template their sounds. Set by whoever knows them.
inline void (*soundPlainly)(SceneObject& root) = nullptr;

namespace Detail {
struct PlainClass {
    PlainClass(const std::type_info& abstract, const ClassInfo& type);
};
}  // namespace Detail

}  // namespace Engine

// Copies object trees for `Instantiate` and for scenes.
#pragma once

#include "engine/scene/SceneObject.h"

namespace Engine {

class Copier {
public:
    /// A copy below `parent`, or as a root of `scene`. It isn't active yet: no hook has run.
    static SceneObject& Copy(SceneObject& source, SceneObject* parent, Scene* scene);

private:
    static SceneObject& CopyTree(SceneObject& source);
    static void CopyFields(SceneObject& source);
    static void Forget(SceneObject& source);
    static Owner* CounterpartOf(Owner* object);
    friend class FieldCopier;
};

}  // namespace Engine

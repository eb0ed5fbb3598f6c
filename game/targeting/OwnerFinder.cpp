#include "game/targeting/OwnerFinder.h"

#include "game/Capabilities.h"
#include "game/mvc/Application.h"

namespace Game {

// Ownership is read from the controller registered under the object's id, not from the object
// passed in.
IObject* OwnerFinder::Find(IObject* object) {
    if (!object) return nullptr;
    const auto* owned = Engine::As<IOwned>(Application::Current()->GetController(object->GetObjectId()));
    return owned ? owned->GetOwner() : object;
}

}  // namespace Game

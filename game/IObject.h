// `IObject`: who a battle object is. It exists as one model, at most one controller and any number of views, and all of
// them answer this.
#pragma once

#include "game/Faction.h"
#include "game/ObjectType.h"

namespace Engine {
class Transform;
}

namespace Game {

class IObject {
public:
    virtual ~IObject() = default;
    virtual int GetObjectId() const = 0;
    virtual Faction GetFaction() const = 0;
    virtual ObjectType GetObjectType() const = 0;
    virtual bool IsDestroyed() const = 0;
};

/// The behaviour of a battle object.
class IController : public virtual IObject {};

/// A component that shows a battle object.
class IView : public virtual IObject {
public:
    virtual Engine::Transform& GetTransform() const = 0;
};

}  // namespace Game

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

/// What gives a battle object its behaviour.
class IController : public virtual IObject {};

/// What shows it.
class IView : public virtual IObject {
public:
    virtual Engine::Transform& GetTransform() const = 0;
};

}  // namespace Game

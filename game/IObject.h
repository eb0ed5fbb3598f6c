// `IObject`: who a battle object is. Its controller and its views all answer this.
#pragma once

#include "game/Faction.h"
#include "game/ObjectType.h"

namespace Game {

class IObject {
public:
    virtual ~IObject() = default;
    virtual int GetObjectId() const = 0;
    virtual Faction GetFaction() const = 0;
    virtual ObjectType GetObjectType() const = 0;
    virtual bool IsDestroyed() const = 0;
};

}  // namespace Game

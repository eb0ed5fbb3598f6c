// What floats above the blessing's cannon and can be caught.
#pragma once

#include "engine/core/Enum.h"
#include "engine/scene/SceneObject.h"

namespace Menu::Guilds::Blessing {

ENGINE_ENUM(PrizeType, std::int32_t, SmallORI = 1, MediumORI = 2, LargeORI = 3, Lotus = 4, Rune = 5, SmallRock = 6,
            MediumRock = 7, LargeRock = 8);
/// The larger, the slower it is pulled in.
ENGINE_ENUM(ObjectSize, std::int32_t, Small = 0, Medium = 1, Large = 2);

/// The movement of a thing before it is caught.
class IObjectEffect {
public:
    virtual ~IObjectEffect() = default;
    virtual void ActivateEffect() = 0;
    virtual void DeactivateEffect() = 0;
};

class IHookable {
public:
    virtual ~IHookable() = default;
    virtual ObjectSize GetSize() const = 0;
    virtual Engine::SceneObject& GetSceneObject() const = 0;
    /// None for things that don't move.
    virtual IObjectEffect* GetObjectEffect() const = 0;
};

class IPrize {
public:
    virtual ~IPrize() = default;
    virtual PrizeType GetPrizeType() const = 0;
};

}  // namespace Menu::Guilds::Blessing

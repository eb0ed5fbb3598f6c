// Temples: neutral places that heroes capture for what they hold.
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "game/IObject.h"
#include "game/abilities/AbilityEntity.h"
#include "game/ids/UnitIds.h"
#include "game/mvc/Model.h"

namespace trivanta::game {
class TempleEntityChanged;
class TempleEntityState;
}  // namespace trivanta::game

namespace Game {

/// An entity that a temple's artifact has put into the world.
struct TempleEntity : AbilityEntity {
    /// The unit that used the artifact, or none.
    Engine::Ref<IObject> owner;

    explicit TempleEntity(const trivanta::game::TempleEntityState& state);
    explicit operator trivanta::game::TempleEntityState() const;
};

class TempleModel : public ObjectModel {
public:
    ObservableValue<TempleId> templeId;
    /// In milliseconds of server time.
    ObservableValue<int> cooldownFinishedTimestamp;
    /// Counted from 1. 0 while there is nothing to take, -1 before the server has said.
    ObservableValue<int> activeContentIndex = -1;
    std::vector<TempleEntity> templeEntities;

    ObjectType GetObjectType() const override { return ObjectType::Temple; }
    void UpdateTempleEntity(const trivanta::game::TempleEntityChanged& change);

protected:
    void Fields(StateFields& f) override;
    const char* FindFault(const trivanta::game::ObjectNetworkData& data) const override;
};

}  // namespace Game

/*
 * Carries a temple's state and its entities between the server's messages and the model. Whole
 * states are checked by `FindFault` and bound by `Fields`, while single entities change through
 * `UpdateTempleEntity`. The controllers add the way in for whole states.
 */
#include "game/units/Temple.h"

#include "game/mvc/StateFields.h"
#include "game/protocol/Event.pb.h"
#include "game/units/UnitController.h"

namespace Game {

using trivanta::game::TempleEntityState;

// Looks the owner up once, here; without a current application it stays none.
TempleEntity::TempleEntity(const TempleEntityState& state) : AbilityEntity(state) {
    // Servers have no registry.
    if (const auto battle = Application::Current()) owner = battle->GetController(state.owner_id());
}

TempleEntity::operator TempleEntityState() const {
    // The cast to the base picks its conversion, which fills in the shared fields; cast from
    // `*this` alone, this operator would call itself without end.
    auto state = static_cast<TempleEntityState>(static_cast<const AbilityEntity&>(*this));
    if (owner) state.set_owner_id(owner->GetObjectId());
    return state;
}

void TempleModel::Fields(StateFields& f) {
    ObjectModel::Fields(f);
    f(GAME_FIELD(temple_id), templeId);
    f(GAME_FIELD(cooldown_timestamp), cooldownFinishedTimestamp);
    f(GAME_FIELD(combo_index), activeContentIndex);
    f(GAME_FIELD(temple_entities), templeEntities);
}

const char* TempleModel::FindFault(const trivanta::game::ObjectNetworkData& data) const {
    if (const char* fault = ObjectModel::FindFault(data)) return fault;
    const bool isSound = std::ranges::all_of(data.temple_entities(), [](const auto& each) { return IsSound(each); });
    return isSound ? nullptr : "a temple's entities are somewhere";
}

void TempleModel::UpdateTempleEntity(const trivanta::game::TempleEntityChanged& change) {
    // Protobuf answers an unset entity with a default one, so its absence is passed on as null.
    UpdateEntity(templeEntities, change.has_temple_entity() ? &change.temple_entity() : nullptr, GetObjectId());
}

class TempleController : public Unit<TempleModel, Stands>, public virtual ITempleController {
public:
    void UpdateTempleModel(const trivanta::game::ObjectNetworkData& data) override {
        GetModel().SetObjectNetworkData(data);
    }
};

// Templates name a class for each kind of temple.
class BuffTempleController : public TempleController {};
ENGINE_COMPONENT(BuffTempleController);
class ArtifactTempleController : public TempleController {};
ENGINE_COMPONENT(ArtifactTempleController);

}  // namespace Game

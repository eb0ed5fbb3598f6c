/*
 * Fills a minion's id and lane from the network message, takes its base figures from the minion
 * table, and gives it a controller that sets the height for missiles and records the time of
 * death.
 */
#include "game/units/Minion.h"

#include "game/mvc/StateFields.h"
#include "game/tables/UnitData.h"
#include "game/units/UnitController.h"

namespace Game {

void MinionModel::OwnFields(StateFields& f) {
    // The server counts the tutorials' minions from 1001 on: six for either side, then team B's once more.
    f.Read([this](const auto& data) {
        int id = data.minion_id();
        if (id >= 1001 && id <= 1012) {
            const bool isTeamAs = id <= 1006 && data.faction() == int(Faction::TeamA);
            // Id 1003 of team A becomes TUT_MNI001A + 2 and 1009 becomes TUT_MNI001B + 2, so the
            // six enum values of each kind must be consecutive.
            id = int(isTeamAs ? MinionId::TUT_MNI001A : MinionId::TUT_MNI001B) + (id - 1001) % 6;
        }
        minionId = MinionId(id);
    });
    f.Write([this](auto& data) { data.set_minion_id(int(minionId)); });
    f(GAME_FIELD(lanetype), laneType);
}

float MinionModel::ReadTable(Status key, int level) const { return MinionData::GetFloat(minionId, key, level); }

class MinionController
    : public Unit<MinionModel, Walks, IsPushed, TakesBuffs, Dies, IsHurt, Attacks, ShowsState, IsSeen, UsesBushes> {
public:
    float GetProjectileStartHeight() const override { return 0.5f; }
    Engine::Vec3 GetTargetPosition() const override { return Above(0.5f); }
    // The time is stored first, so whatever Unit::Die runs already finds it in the model.
    void Die(int timeStamp, IObject* source) override {
        GetModel().deathTime = timeStamp;
        Unit::Die(timeStamp, source);
    }
};
ENGINE_COMPONENT(MinionController);

}  // namespace Game

// Shows the camp of the yaksa.
#include "battle/views/TemplateFactory.h"
#include "battle/views/jungle/CampView.h"
#include "game/tables/UnitData.h"
#include "game/units/Boss.h"
#include "game/units/Camp.h"

namespace Game {

// Ties a camp to its boss by id: the spawn call stores the id in the camp's model before it starts
// the spawn display, and the home test compares against that stored id, while range and spawn
// times come from game tables.
class YaksaCampView : public BossCampView<YaksaCampModel, YaksaModel, IYaksaCampView> {
public:
    void YaksaSpawned(int yaksaId) override {
        GetModel().yaksaId = yaksaId;
        OnSpawned(yaksaId, "Play_Yaksha_Respawn");
    }

protected:
    int GetCampRange() const override { return YaksaCampData::GetInt(GetModel().yaksaCampId, Status::AttackRange); }
    // Zero is ruled out first; otherwise an id of 0 would match a camp that holds 0.
    bool IsHome(int yaksaId) const override { return yaksaId != 0 && yaksaId == GetModel().yaksaId; }
    SpawnTimes GetSpawnTimes(GameModeId mode) const override {
        return {GameModeData::GetYaksaSpawnStart(mode), GameModeData::GetYaksaSpawnInterval(mode)};
    }
};
ENGINE_COMPONENT(YaksaCampView);

BATTLE_OBJECT(YaksaCamp, YaksaCampModel, .controller = "specialcreep:Base_YaksaCamp_Controller",
              .view = "specialcreep:YaksaCamp_View");

}  // namespace Game

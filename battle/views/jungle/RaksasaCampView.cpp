// Shows the camp of the raksasa.
#include "battle/views/TemplateFactory.h"
#include "battle/views/jungle/CampView.h"
#include "game/tables/UnitData.h"
#include "game/units/Boss.h"
#include "game/units/Camp.h"

namespace Game {

class RaksasaCampView : public BossCampView<RaksasaCampModel, RaksasaModel, IRaksasaCampView> {
public:
    void RaksasaSpawned(int raksasaId) override {
        // Set before OnSpawned, whose Follow passes over a monster that isn't at home here. The
        // camp knows one raksasa at a time, so a new one replaces the last.
        GetModel().raksasaId = raksasaId;
        OnSpawned(raksasaId, "Play_Raksasha_Respawn");
    }

protected:
    int GetCampRange() const override { return RaksasaCampData::GetInt(GetModel().raksasaCampId, Status::AttackRange); }
    // 0 stands for no raksasa, so it must not match a camp that has none yet.
    bool IsHome(int raksasaId) const override { return raksasaId != 0 && raksasaId == GetModel().raksasaId; }
    // In seconds; BossCampView turns them into milliseconds.
    SpawnTimes GetSpawnTimes(GameModeId mode) const override {
        return {GameModeData::GetRakhsasaSpawnStart(mode), GameModeData::GetRakhsasaSpawnInterval(mode)};
    }
};
ENGINE_COMPONENT(RaksasaCampView);

BATTLE_OBJECT(RaksasaCamp, RaksasaCampModel, .controller = "specialcreep:Base_RaksasaCamp_Controller",
              .view = "specialcreep:RaksasaCamp_View");

}  // namespace Game

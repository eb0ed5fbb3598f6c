// Shows the camp of the raksasa.
#include "battle/views/CampView.h"
#include "battle/views/TemplateFactory.h"
#include "game/units/Camp.h"

namespace Game {

class RaksasaCampView : public CampView<RaksasaCampModel, IRaksasaCampView> {
public:
    void RaksasaSpawned(int raksasaId) override {
        GetModel().raksasaId = raksasaId;
        PlayRespawn(raksasaId, "Play_Raksasha_Respawn");
    }
};
ENGINE_COMPONENT(RaksasaCampView);

// `lack` stays at `Fault`, so a missing view template makes `CreateView` fail loudly instead of
// leaving the camp unseen. Neither name has a placeholder, so all these camps share both
// templates.
BATTLE_OBJECT(RaksasaCamp, RaksasaCampModel, .controller = "specialcreep:Base_RaksasaCamp_Controller",
              .view = "specialcreep:RaksasaCamp_View");

}  // namespace Game

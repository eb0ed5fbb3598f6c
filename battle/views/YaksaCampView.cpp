// Shows the camp of the yaksa.
#include "battle/views/CampView.h"
#include "battle/views/TemplateFactory.h"
#include "game/units/Camp.h"

namespace Game {

class YaksaCampView : public CampView<YaksaCampModel, IYaksaCampView> {
public:
    // The model takes the id before the respawn plays, so code that reads the model from then on
    // finds the new yaksa and not the one before.
    void YaksaSpawned(int yaksaId) override {
        GetModel().yaksaId = yaksaId;
        PlayRespawn(yaksaId, "Play_Yaksha_Respawn");
    }
};
ENGINE_COMPONENT(YaksaCampView);

BATTLE_OBJECT(YaksaCamp, YaksaCampModel, .controller = "specialcreep:Base_YaksaCamp_Controller",
              .view = "specialcreep:YaksaCamp_View");

}  // namespace Game

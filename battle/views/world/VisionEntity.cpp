// What only gives sight: nothing of it is seen.
#include "game/units/VisionEntity.h"
#include "battle/views/TemplateFactory.h"

namespace Game {

BATTLE_OBJECT(VisionEntity, VisionEntityModel, .controller = "visionentity:VisionEntity_Controller");

}  // namespace Game

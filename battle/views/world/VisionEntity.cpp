// Registers the objects that only give sight, and aren't seen themselves.
#include "game/units/VisionEntity.h"
#include "battle/views/TemplateFactory.h"

namespace Game {

BATTLE_OBJECT(VisionEntity, VisionEntityModel, .controller = "visionentity:VisionEntity_Controller");

}  // namespace Game

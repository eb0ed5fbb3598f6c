#include "battle/hud/GeneralSettingsController.h"

namespace Game {

ENGINE_COMPONENT(GeneralSettingsController);

}  // namespace Game

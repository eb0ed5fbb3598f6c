/*
 * Makes the settings controller known to the engine, with its sheet.
 */
#include "battle/hud/GeneralSettingsController.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(GeneralSettingsController);
ENGINE_SHEET(GeneralSettingsController, "@none");

}  // namespace Game

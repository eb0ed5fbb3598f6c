/*
 * Registers the chooser button as a component, with the sheet "@none".
 */
#include "battle/input/RaksatriyaChooserButton.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(RaksatriyaChooserButton);
ENGINE_SHEET(RaksatriyaChooserButton, "@none");

}  // namespace Game

/*
 * Registers the component for scenes; its handlers are in the header.
 */
#include "battle/input/buttons/CancelButton.h"

namespace Game {

ENGINE_COMPONENT(CancelButton);

}  // namespace Game

#include "battle/input/RaksatriyaChooserButton.h"

namespace Game {

ENGINE_COMPONENT(RaksatriyaChooserButton);

}  // namespace Game

// The controls of the battle as templates name them. What they tell is in their headers.
#include "battle/input/ArtifactInput.h"
#include "battle/input/AttackInput.h"
#include "battle/input/MantraInput.h"
#include "battle/input/MinimapPingControl.h"
#include "battle/input/MovementJoystick.h"
#include "battle/input/RaksatriyaChooserButton.h"
#include "battle/input/SkillInput.h"

namespace Game {

ENGINE_COMPONENT(ArtifactInput);
ENGINE_COMPONENT(AttackInput);
ENGINE_COMPONENT(MantraInput);
ENGINE_COMPONENT(MinimapPingControl);
ENGINE_COMPONENT(MovementJoystick);
ENGINE_COMPONENT(RaksatriyaChooserButton);
ENGINE_COMPONENT(SkillInput);

}  // namespace Game

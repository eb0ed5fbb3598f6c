#include "battle/hud/QuickChatInGamePanel.h"

namespace Game {

ENGINE_COMPONENT(QuickChatInGamePanel);

}  // namespace Game

/*
 * Makes the chat panel known to the engine, with its sheet.
 */
#include "battle/hud/QuickChatInGamePanel.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(QuickChatInGamePanel);
ENGINE_SHEET(QuickChatInGamePanel, "@none");

}  // namespace Game

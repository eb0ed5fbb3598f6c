// The panels of the battle as templates name them. What they tell is in their headers.
#include "battle/hud/DeadUIManager.h"
#include "battle/hud/GeneralSettingsController.h"
#include "battle/hud/QuickChatInGamePanel.h"
#include "battle/hud/ShopManager.h"

namespace Game {

ENGINE_COMPONENT(DeadUIManager);
ENGINE_COMPONENT(GeneralSettingsController);
ENGINE_COMPONENT(QuickChatInGamePanel);
ENGINE_COMPONENT(ShopManager);

}  // namespace Game

/*
 * Takes the player's gold and the shop button off the screen as soon as the game reports its end.
 */
#include "battle/hud/shop/GoldPanel.h"

#include "battle/ClientGameManager.h"
#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(GoldPanel);
ENGINE_SHEET(GoldPanel, "@shop shopButton'' #goldText");

void GoldPanel::OnCreated() {
    ClientGameManager::Current()->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

}  // namespace Game

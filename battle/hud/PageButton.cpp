/*
 * Calls Open when the button is let go, and hides it when the game finishes.
 */
#include "battle/hud/PageButton.h"

#include "battle/ClientGameManager.h"

namespace Game {

void PageButton::OnCreated() {
    button->ButtonUp.Add(this, [this] { Open(); });
    ClientGameManager::Current()->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

}  // namespace Game

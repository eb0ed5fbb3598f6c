/*
 * Shows the shared stone for each id, and puts a sign on it unless the id is NONE, which only
 * switches the sign's image off and leaves its old sprite in place.
 */
#include "menu/widgets/items/WhiteRuneIcon.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(WhiteRuneIcon);
ENGINE_SHEET(WhiteRuneIcon, "(runeImage+runeIcon):1");

void WhiteRuneIcon::SetData(Game::WhiteRuneId id) {
    whiteRuneId = id;
    const bool isRune = id != Game::WhiteRuneId::NONE;
    runeImage->SetSprite(Client::ClientResourceManager::LoadSprite("common/runeicon", "RUN9000"));
    if (isRune) runeIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/runeicon", NameOf(id)));
    runeIcon->SetEnabled(isRune);
}

}  // namespace Menu

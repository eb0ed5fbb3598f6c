#include "menu/widgets/items/RuneIcon.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(RuneIcon);
ENGINE_SHEET(RuneIcon, "(runeStone+runeIcon):1");

void RuneIcon::SetData(Game::RuneId newId) {
    if (!IsDeclared(newId)) {
        runeStone->SetSprite(nullptr);
        runeIcon->SetSprite(nullptr);
        return;
    }
    runeId = newId;
    const bool isRune = runeId != Game::RuneId::NONE;
    if (isRune) {
        // For "RUN1203": the stone's picture is the same for all kinds, and the sign's the same for all levels.
        std::string stone(NameOf(runeId)), sign = stone;
        stone[4] = '0';
        sign.replace(5, 2, "00");
        runeStone->SetSprite(Client::ClientResourceManager::LoadSprite("common/runeicon", stone));
        runeIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/runeicon", sign));
    }
    runeStone->SetEnabled(isRune);
    runeIcon->SetEnabled(isRune);
}

}  // namespace Menu

/*
 * Shows a role as a picture above its word. For FaveRole::None the picture is switched off and the
 * text is a dash, so one instance can be refilled with either.
 */
#include "menu/community/watch/KsatriyaRoleIcon.h"

#include "client/ClientResourceManager.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

ENGINE_COMPONENT(KsatriyaRoleIcon);
ENGINE_SHEET(KsatriyaRoleIcon, "(_ roleIcon:64 _) / (_ roleText _)");

void KsatriyaRoleIcon::SetData(Game::FaveRole faveRole) {
    const bool hasRole = faveRole != Game::FaveRole::None;
    roleIcon->SetEnabled(hasRole);
    roleText->SetText(hasRole ? Client::WordOf(faveRole) : "-");
    // With None the former sprite stays set, hidden by the SetEnabled(false) above.
    if (hasRole) roleIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/roleicon", TextOf(faveRole)));
}

}  // namespace Menu::Community

/*
 * Shows the portrait that belongs to a hero's id and keeps the id for whoever asks later. NONE
 * gets the template's own picture if there is one; otherwise it is looked up like any other id.
 */
#include "menu/widgets/heroes/KsatriyaIcon.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(KsatriyaIcon);
ENGINE_SHEET(KsatriyaIcon, "ksatriyaIcon:1");

void KsatriyaIcon::Fields(Engine::FieldList& f) {
    f("ksatriyaIcon", ksatriyaIcon).Optional("noKsatriyaSprite", noKsatriyaSprite);
}

void KsatriyaIcon::SetData(Game::KsatriyaId ksaId) {
    ksatriyaId = ksaId;
    const bool isEmpty = ksaId == Game::KsatriyaId::NONE;
    ksatriyaIcon->SetSprite(isEmpty && noKsatriyaSprite ? noKsatriyaSprite
                                                        : Client::ClientResourceManager::LoadKsatriyaSprite(ksaId));
}

}  // namespace Menu

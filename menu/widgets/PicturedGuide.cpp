/*
 * Swaps the guide's picture whenever its page changes.
 */
#include "menu/widgets/PicturedGuide.h"

#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"

namespace Menu {

void PicturedGuide::Fields(Engine::FieldList& f) {
    PagedGuide::Fields(f);
    f("picture", picture);
}

void PicturedGuide::OnPageChanged(int page) {
    // Pages count from 0, pictures from 1: page 0 of "eventtype4guide" loads "eventtype4guide_1".
    picture->SetSprite(
        Client::ClientResourceManager::LoadSprite("menu/guide", Engine::Format("{0}_{1}", GetPath(), page + 1)));
}

}  // namespace Menu

/*
 * Fills the page with the title and description of the hero to whom the skin belongs, and scrolls
 * back to the start.
 */
#include "menu/heroes/StoryController.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/ids/SkinNumbers.h"
#include "menu/widgets/ScrolledColumn.h"

namespace Menu::Heroes {

using namespace Engine;

ENGINE_COMPONENT(StoryController);
ENGINE_SHEET(StoryController, "[#loreTitle / scrollRect:1]:1");

void StoryController::Fields(FieldList& f) {
    KsatriyaSubPanel::Fields(f);
    f("loreTitle", loreTitle)("scrollRect", scrollRect)("lore", lore);
}

// The sheet places only the title and the scroll area; the text itself is put into that area here.
void StoryController::CompletePlainly() { PutIntoColumn(*scrollRect, {&lore->GetObject()}); }

void StoryController::Show(Game::KsatriyaSkinId skin) {
    using namespace Client;
    KsatriyaSubPanel::Show(skin);
    const auto hero = HeroOf(skin);
    loreTitle->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Title));
    lore->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Description));
    // 1 is the top. Without this, the next hero's text would open wherever the last one was left.
    scrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Heroes

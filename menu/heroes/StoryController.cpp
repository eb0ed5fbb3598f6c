#include "menu/heroes/StoryController.h"

#include "client/LocalizedData.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes {

using namespace Engine;

ENGINE_COMPONENT(StoryController);
ENGINE_SHEET(StoryController, "[#loreTitle / scrollRect:1]:1");

void StoryController::Fields(FieldList& f) {
    KsatriyaSubPanel::Fields(f);
    f("loreTitle", loreTitle)("scrollRect", scrollRect)("lore", lore);
}

void StoryController::CompletePlainly() {
    SceneObject& list = scrollRect->GetContent()->GetObject();
    auto& column = list.Add<VerticalLayout>();
    column.SetFitsChildren(false, true);
    column.SetFillsRoom(true, false);
    lore->GetObject().SetParent(&list, false);
    lore->SetFontSize(32);
    lore->SetColor(Palette::Text);
}

void StoryController::Show(Game::KsatriyaSkinId skin) {
    using namespace Client;
    KsatriyaSubPanel::Show(skin);
    const auto hero = Game::KsatriyaId(int(skin) / 100);
    loreTitle->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Title));
    lore->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Description));
    scrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Heroes

/*
 * Lets the player compose an emblem in a popup and returns it to whoever awaits CustomizeEmblem.
 * Nothing is saved here: what becomes of the emblem is up to the caller.
 */
#include "menu/guild/CustomizeGuildEmblemPopupController.h"

#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

FOUNDATION_POPUP("customizeguildemblem", CustomizeGuildEmblemPopupController);
FOUNDATION_EXAMPLE(CustomizeGuildEmblemPopupController, DefaultEmblem);
ENGINE_SHEET(CustomizeGuildEmblemPopupController,
             "1560x0 (#'@guild_emblem' _ closeButton) / editor:1 / saveButton'@guild_saveemblem'!");

Engine::Task<EmblemLayers> CustomizeEmblem(EmblemLayers emblem) {
    return Foundation::MenuManager::ShowPopup<EmblemLayers>("customizeguildemblem", {emblem});
}

void CustomizeGuildEmblemPopupController::OnShow(const Foundation::ScreenData& data) {
    // Set before any button can finish the popup, since closing calls Finish without a value and
    // so gives back the emblem as it came.
    answer = data.Get<EmblemLayers>(0);
    editor->SetEmblem(answer);
    closeButton->ButtonUp.Add(this, [this] { Finish(); });
    // The editor is read at the press, so the result has all changes made up to then.
    saveButton->ButtonUp.Add(this, [this] { Finish(editor->GetEmblem()); });
}

void CustomizeGuildEmblemPopupController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("editor", editor)("closeButton", closeButton)("saveButton", saveButton);
}

}  // namespace Menu::Guilds

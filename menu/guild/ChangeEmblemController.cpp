#include "menu/guild/ChangeEmblemController.h"

#include "client/session/Guild.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuManager.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

FOUNDATION_MENU("changeguildemblem", ChangeEmblemController);
FOUNDATION_EXAMPLE(ChangeEmblemController, EmblemLayers{{{103, 16}, {202, 5}, {303, 2}}});
ENGINE_SHEET(ChangeEmblemController,
             "1560x0 (#'@guild_emblem' _ closeButton) / editor:1 / saveButton'@guild_saveemblem'!");

void ChangeEmblemController::OnAwake() {
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Pop(GetPath(), true); });
    Foundation::ActionSlot::Bind(*this, saveButton, &ChangeEmblemController::Save);
}

void ChangeEmblemController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    editor->SetEmblem(data.GetOr<EmblemLayers>(0, DefaultEmblem));
}

Engine::Task<void> ChangeEmblemController::Save() {
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    co_await Client::SessionData::ChangeGuildEmblem(editor->GetEmblem());
    if (!showing.IsCanceled()) Foundation::MenuManager::Pop(GetPath(), true);
}

void ChangeEmblemController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("editor", editor)("closeButton", closeButton)("saveButton", saveButton)("loading", loading);
}

}  // namespace Menu::Guilds

// `ChangeEmblemController`: a window in which a guild's master changes its emblem.
#include "client/session/Guild.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/guild/EmblemEditor.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

// Lets the player compose an emblem in the editor and sends it off when he saves. The window
// closes after the request whether or not the emblem was accepted. A refused one stays in the
// controller and takes precedence over the caller's emblem at the next opening, so the two methods
// OnShow and Save work together through that one field.
class ChangeEmblemController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // The menu beneath stays in view behind the window.
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> Save();

    Engine::Ref<EmblemEditor> editor;
    Engine::Ref<Foundation::Button> closeButton, saveButton;
    Engine::Ref<Foundation::Busy> loading;
    /// What couldn't be saved. The window opens with it next time, so that nobody composes it again.
    std::optional<EmblemLayers> refused;
};

FOUNDATION_MENU("changeguildemblem", ChangeEmblemController);
FOUNDATION_EXAMPLE(ChangeEmblemController, EmblemLayers{{{103, 16}, {202, 5}, {303, 2}}});
ENGINE_SHEET(ChangeEmblemController,
             "1560x0 (#'@guild_emblem' _ closeButton) / editor:1 / saveButton'@guild_saveemblem'!");

void ChangeEmblemController::OnAwake() {
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    Foundation::ActionSlot::Bind(*this, saveButton, &ChangeEmblemController::Save);
}

void ChangeEmblemController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The exchange empties the field, so a refused emblem comes back just once. After it comes the
    // emblem that the caller passed, and DefaultEmblem if he passed none.
    editor->SetEmblem(std::exchange(refused, {}).value_or(data.GetOr<EmblemLayers>(0, DefaultEmblem)));
}

Engine::Task<void> ChangeEmblemController::Save() {
    // Taken before the await, so that the code after it can tell whether this showing has ended in
    // the meantime.
    const auto showing = GetShowing();
    // Held until the coroutine ends, so it covers the whole request.
    const auto busy = loading->Begin();
    // A copy: what the player changes in the editor during the request must not get into what is
    // kept as refused.
    const EmblemLayers emblem = editor->GetEmblem();
    // Stored before the check below, so it is also kept when the window was closed while the
    // request ran.
    if (!co_await Client::SessionData::ChangeGuildEmblem(emblem)) refused = emblem;
    if (!showing.IsCanceled()) Foundation::MenuManager::Close(GetPath());
}

void ChangeEmblemController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("editor", editor)("closeButton", closeButton)("saveButton", saveButton)("loading", loading);
}

}  // namespace Menu::Guilds

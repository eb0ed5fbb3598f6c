// `StatusAttributeController`: a hero's statistics in a window of their own. Nothing opens this yet.
#include "client/SceneSounds.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/heroes/StatusTable.h"

namespace Menu::Heroes {

using Game::KsatriyaId;

// OnAwake wires the close button and OnShow fills in the hero, who must be the first entry of the
// screen's data. The hero isn't kept in a field: the name and the table simply hold what was last
// written to them.
class StatusAttributeController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // The menu from which this one is opened stays visible around the window.
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> nameText;
    Engine::Ref<StatusTable> statusTable;
    Engine::Ref<Foundation::Button> closeButton;
};

FOUNDATION_MENU("statusattribute", StatusAttributeController);
FOUNDATION_EXAMPLE(StatusAttributeController, KsatriyaId::KSA003);
ENGINE_SHEET(StatusAttributeController, "(#nameText _ closeButton) / statusTable");

void StatusAttributeController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("nameText", nameText)("statusTable", statusTable)("closeButton", closeButton);
}

void StatusAttributeController::OnAwake() {
    // The handler below posts its own sound, so the button's usual one is silenced; otherwise a
    // press would play both.
    Client::ButtonSFX::Silence(*closeButton);
    closeButton->ButtonUp.Add(this, [this] {
        Engine::Sound::Post("Play_Back", GetObject());
        Foundation::MenuManager::Close(GetPath());
    });
}

void StatusAttributeController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The type is tested before Get reads the entry. With anything but a hero there, the name and
    // the table keep their former contents.
    if (!data.Is<KsatriyaId>(0)) return;
    const auto hero = data.Get<KsatriyaId>(0);
    nameText->SetText(Client::LocalizedData::GetKsatriyaString(hero, Client::LocalizedParameter::Name));
    statusTable->Show(hero);
}

}  // namespace Menu::Heroes

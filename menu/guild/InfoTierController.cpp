// `InfoTierController`: tells how members of a guild reach its tiers.
#include "client/texts/LocalizedData.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;

// Holds no state between showings: the texts are fetched and written anew each time it is shown.
class InfoTierController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // The menu from which this window was opened stays visible behind it.
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> title, description;
    Engine::Ref<Foundation::Button> closeButton;
};

FOUNDATION_MENU("infotier", InfoTierController);
ENGINE_SHEET(InfoTierController, "1000x0 (#title _ closeButton) / description");

void InfoTierController::OnAwake() {
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
}

// Turns bars into colour tags, so "a|b|c" becomes "a<color=#FADF9F>b</color>c". The bars
// themselves are dropped.
void InfoTierController::OnShow(const std::string&, const Foundation::ScreenData&) {
    title->SetText(GetLocalizedValue("guild_infotiertitle"));
    // What stands between two bars is coloured.
    std::string text;
    bool isInside = false;
    // Going byte by byte is fine for UTF-8 text, because the byte of a bar doesn't occur inside a
    // longer character.
    for (const char letter : GetLocalizedValue("guild_infotier")) {
        if (letter != '|') {
            text += letter;
        } else {
            isInside = !isInside;
            text += isInside ? "<color=#FADF9F>" : "</color>";
        }
    }
    // With an odd number of bars the last colour is still open, so it is closed here to keep the
    // tags paired.
    description->SetText(isInside ? text + "</color>" : text);
}

void InfoTierController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("title", title)("description", description)("closeButton", closeButton);
}

}  // namespace Menu::Guilds

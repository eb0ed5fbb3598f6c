/*
 * Fills the tiles for repeating a tutorial. A tile's picture is chosen once, from the type that
 * its subclass returns, while its words come later through `SetData`. A press of the button raises
 * `ReplayTutorialEvent` and leaves the start of the tutorial to the listener.
 */
#include "menu/shell/settings/ReplayTutorialItem.h"

#include "client/ClientResourceManager.h"
#include "client/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shell {

using namespace Client;

ENGINE_COMPONENT(ReplayTutorialBasicItem);
ENGINE_SHEET(ReplayTutorialBasicItem, "560x440 picture:210 / type / goButton'@settings_replay'");
ENGINE_COMPONENT(ReplayTutorialYantraItem);
ENGINE_SHEET(ReplayTutorialYantraItem, "560x440 picture:210 / type / goButton'@settings_replay'");

void ReplayTutorialItem::OnCreated() {
    // The text is read at the press, so listeners get what `SetData` wrote last.
    goButton->ButtonUp.Add(this, [this] { ReplayTutorialEvent.Raise(GetTutorialType(), type->GetText()); });
    const char* const name = GetTutorialType() == ReplayTutorialType::Basic ? "basic.teams" : "rune.what";
    picture->SetSprite(ClientResourceManager::LoadSprite("asset/ui/tutorial", name));
}

void ReplayTutorialItem::SetData(const std::string& typeValue) {
    type->SetText(typeValue + " " + LocalizedData::GetLocalizedValue("settings_t_tutorial"));
}

}  // namespace Menu::Shell

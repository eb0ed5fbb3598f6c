// `InfoTierController`: tells how members of a guild reach its tiers.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Guilds {

// A window on top of another menu. Its close button closes it by its own path, and its texts are
// written on each showing.
class InfoTierController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // False keeps the menu below in view.
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> title, description;
    Engine::Ref<Foundation::Button> closeButton;
};

}  // namespace Menu::Guilds

// `StatusAttributeController`: a hero's statistics in a window of their own.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/heroes/StatusTable.h"

namespace Menu::Heroes {

// The plain layout treats it as a window. Both the name and the table are filled from one hero,
// given as the first entry of the screen's data.
class StatusAttributeController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // False, so that the menu underneath stays in view.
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

}  // namespace Menu::Heroes

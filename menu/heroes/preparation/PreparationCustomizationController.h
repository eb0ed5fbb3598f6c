// `PreparationCustomizationController`: the page of the battle preparation for the mount and the map's skin.
#pragma once

#include "foundation/MenuController.h"
#include "menu/heroes/preparation/CustomizationCards.h"

namespace Menu::Heroes::Preparation {

class PreparationCustomizationController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string&, const Foundation::ScreenData&) override { UpdateData(); }
    void OnUnhidden(const std::string&) override { UpdateData(); }

private:
    void UpdateData();
};

}  // namespace Menu::Heroes::Preparation

// `PreparationController`: what the player takes into battles: items to buy, mantras, lines for the quick chat, and how
// it all looks.
//
//     MenuManager::Show("preparation", {hero});            // with the builds of a hero
#pragma once

#include "foundation/MenuController.h"

namespace Menu::Heroes::Preparation {

class PreparationController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "equipment"; }
};

}  // namespace Menu::Heroes::Preparation

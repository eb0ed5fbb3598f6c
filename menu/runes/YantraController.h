// `YantraController`: the rune screen. Each of its tabs is a page of its own.
//
//     MenuManager::Show("yantra");                              // the player's rune pages
//     MenuManager::Show("yantra/recommendation");
#pragma once

#include "foundation/MenuController.h"

namespace Menu::Runes {

class YantraController : public Foundation::TabbedMenuController, public Foundation::IBackOverride {
public:
    /// A page that handles Back itself goes first.
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "overview"; }
};

}  // namespace Menu::Runes

// `LeaderboardController`: where the players of the game stand, by rank and by victories.
#pragma once

#include "foundation/MenuController.h"

namespace Menu::Community {

class LeaderboardController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "rank"; }
    void OnClosed(const std::string& path) override;
};

}  // namespace Menu::Community

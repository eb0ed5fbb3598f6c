// `ProfileHistoryController`: the player's own matches.
#pragma once

#include "menu/profile/BattleHistory.h"

namespace Menu::Profile {

class ProfileHistoryController : public BattleHistory {
protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
};

}  // namespace Menu::Profile

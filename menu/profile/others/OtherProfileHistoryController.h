// `OtherProfileHistoryController`: the matches of another player.
#pragma once

#include "menu/profile/BattleHistory.h"

namespace Menu::Profile {

class OtherProfileHistoryController : public BattleHistory {
protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Load(data.Get<int>(0)); }
};

}  // namespace Menu::Profile

// `OtherProfileKarmaController`: the karma of another player.
#pragma once

#include "menu/profile/karma/KarmaPage.h"

namespace Menu::Profile {

class OtherProfileKarmaController : public KarmaPage {
protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Engine::Task<Account> LoadAccount() override;

private:
    int userId = 0;
};

}  // namespace Menu::Profile

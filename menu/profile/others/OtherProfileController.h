// `OtherProfileController`: the profile of another player. It goes on showing the same one, on all its pages, until it
// is told another.
//
//     MenuManager::Show("otherprofile/overview", {userId});
#pragma once

#include "menu/profile/ProfileTabs.h"

namespace Menu::Profile {

class OtherProfileController : public ProfileTabs {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    int otherPlayerId = 0;
};

}  // namespace Menu::Profile

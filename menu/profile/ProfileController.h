// `ProfileController`: the player's own profile.
//
//     MenuManager::Show("profile/overview");
#pragma once

#include "menu/profile/ProfileTabs.h"

namespace Menu::Profile {

class ProfileController : public ProfileTabs {
public:
    void Fields(Engine::FieldList& f) override;
};

}  // namespace Menu::Profile

// `ProfileKarmaController`: the player's own karma, with what it is and how it changed.
#pragma once

#include "foundation/Button.h"
#include "menu/profile/karma/KarmaPage.h"

namespace Menu::Profile {

class ProfileKarmaController : public KarmaPage {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    Engine::Task<Account> LoadAccount() override;

private:
    Engine::Ref<Foundation::Button> guideButton, karmaHistoryButton;
};

}  // namespace Menu::Profile

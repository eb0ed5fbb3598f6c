// `ProfileOverviewController`: the first page of the player's own profile, where he can change it.
#pragma once

#include "foundation/ActionSlot.h"
#include "menu/profile/ProfileCard.h"

namespace Menu::Profile {

class ProfileOverviewController : public ProfileCard {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

    // These four answer what ProfileCard asks for while it fills the card, here for the player
    // himself.
    Engine::Task<Account> LoadAccount() override;
    Engine::Task<std::optional<Rank>> LoadRank() override;
    Engine::Task<HighestRank> LoadHighestRank() override;
    Engine::SpriteRef LoadGenderIcon(Services::Gender gender) const override;

private:
    Engine::Task<void> ChangeGender();
    Engine::Task<void> ChangeRegion();
    // The slot is 0 or 1, the place on the card. The other role is found as 1 - slot, so no other
    // number will do.
    Engine::Task<void> ChangeRole(std::size_t slot);
    // Part 0 is the day and 1 the time.
    Engine::Task<void> ChangePlayingTime(std::size_t part);
    // The slot counts the boxes from 0.
    Engine::Task<void> ChangeBadge(std::size_t slot);
    Engine::Task<void> CopyPlayerId();
    Engine::Task<void> CopyUsername();

    Engine::Ref<Foundation::Button> changeAvatarButton, changeGenderButton, changeUsernameButton, copyUsernameButton,
        copyPlayerIdButton, changeFaveRole01Button, changeFaveRole02Button, changePlayingDayButton,
        changePlayingTimeButton, changeRegionButton, rankPanelButton;
    // The buttons that edit or copy run their coroutines through this one slot.
    Foundation::ActionSlot editing;
};

}  // namespace Menu::Profile

// `OtherProfileOverviewController`: the first page of another player's profile, with buttons to follow, report or visit
// him.
#pragma once

#include "foundation/ActionSlot.h"
#include "menu/profile/ProfileCard.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Menu::Profile {

class OtherProfileOverviewController : public ProfileCard {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

    Engine::Task<Account> LoadAccount() override;
    Engine::Task<std::optional<Rank>> LoadRank() override;
    Engine::Task<HighestRank> LoadHighestRank() override;
    Engine::SpriteRef LoadGenderIcon(Services::Gender gender) const override;
    Engine::Task<void> Load() override;

private:
    using Update = Client::SessionData::Found<trivanta::services::social::model::SocialUpdateResult>;

    /// Asks again until it is known how the two stand to each other.
    Engine::Task<void> UpdateStatusButton(Engine::Task<int> asking);
    Engine::Task<void> Follow();
    Engine::Task<void> Unblacklist();
    /// Updates buttons and followers after an action, and shows its message.
    Engine::Task<void> Tell(int player, std::string name, Update result, std::string key);
    Engine::Task<void> UpdateFollowers();
    Engine::Task<void> Report();
    Engine::Task<void> CopyUsername();

    Engine::Ref<Foundation::Button> copyUsernameButton, myRoomOtherButton, reportPlayerButton, followButton,
        unblacklistButton;
    int userId = 0;
    /// Whether the buttons say how the two stand to each other.
    bool isStatusShown = false;
    Engine::RequestNumber statuses;
    /// How many players the local player may still report.
    int remainingQuota = 10;
    Foundation::ActionSlot acting;
};

}  // namespace Menu::Profile

// `SocialFriendlistController`: the player's friends. The list is read again and again, to show what they are doing.
// Each friend can be sent some coins a day.
#pragma once

#include "menu/community/friends/SocialBaseController.h"

namespace Menu::Community {

class SocialFriendlistController : public SocialBaseController {
public:
    SocialFriendlistController() : SocialBaseController({"social_youhave", "social_friend", "social_nofriend"}) {}

protected:
    Engine::Task<Page> LoadData(int page, bool isRefresh) override;
    void BindRow(FriendListItem& row) override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;

private:
    Engine::Task<> GiftFriend(int playerId, std::string name);

    Foundation::ActionSlots<int> gifting;
};

}  // namespace Menu::Community

// The pages of the friend panel: friends, guild mates, and players nearby.
#pragma once

#include "menu/community/panel/PanelBaseListController.h"

namespace Menu::Community {

// Passes MayInvite() on to its rows unchanged, with no exception for a single player.
class PanelFriendListController : public PanelBaseListController {
public:
    std::string GetPath() const override { return "friend"; }

protected:
    Engine::Task<Page> LoadData(int page) override;
};

// LoadData also chooses the empty text, because no rows can mean either no guild or a guild with
// nobody to show.
class PanelGuildListController : public PanelBaseListController {
public:
    std::string GetPath() const override { return "guild"; }

protected:
    Engine::Task<Page> LoadData(int page) override;
};

// Its rows get no word on invitations: SetNearbyData takes the info alone.
class PanelNearbyListController : public PanelBaseListController {
public:
    std::string GetPath() const override { return "nearby"; }

protected:
    Engine::Task<Page> LoadData(int page) override;
};

}  // namespace Menu::Community

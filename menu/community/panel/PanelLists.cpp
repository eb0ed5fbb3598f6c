/*
 * Fetches one numbered page of players for each of three lists and pairs it with a function that
 * fills a row. Each LoadData awaits the session's data and hands it to Page::Of, with a callback
 * that picks the row's setter for friends, guild mates or players nearby. An empty Page and one
 * with isKnown set are different answers: the guild list returns the first when the account data
 * can't be had, and the second when there is no guild.
 */
#include "menu/community/panel/PanelLists.h"

#include "client/session/Account.h"
#include "client/session/Guild.h"
#include "client/session/Invitations.h"
#include "engine/ui/Sheet.h"
#include "services/clients/Credential.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Engine::Task;

ENGINE_COMPONENT(PanelFriendListController);
ENGINE_SHEET(PanelFriendListController, "scrollRect:1+noPanelFriendIndicator+(lessArrow:36 / _ / moreArrow:36)");
ENGINE_COMPONENT(PanelGuildListController);
ENGINE_SHEET(PanelGuildListController, "scrollRect:1+noPanelFriendIndicator+(lessArrow:36 / _ / moreArrow:36)");
ENGINE_COMPONENT(PanelNearbyListController);
ENGINE_SHEET(PanelNearbyListController, "scrollRect:1+noPanelFriendIndicator+(lessArrow:36 / _ / moreArrow:36)");

Task<PanelBaseListController::Page> PanelFriendListController::LoadData(int page) {
    const auto friends = co_await GetFriendStatus(page);
    // MayInvite() is asked inside the callback, so the answer is that of the moment when the row
    // is filled, and this controller must still exist then.
    co_return Page::Of(friends, 0,
                       [this](PanelFriendListItem& row, const auto& info) { row.SetFriendData(info, MayInvite()); });
}

Task<PanelBaseListController::Page> PanelGuildListController::LoadData(int page) {
    if (!co_await GetAccountInfo()) co_return {};  // it isn't known whether he is in a guild
    const int guild = co_await GetGuildId();
    // Set before the members are asked for, so that a page without rows already has the right
    // words.
    SetEmptyText(guild == 0 ? "friendlist_donthaveguild" : "friendlist_noguildmember");
    if (guild == 0) co_return {.isKnown = true};
    const auto members = co_await GetGuildStatus(guild, page);
    co_return Page::Of(members, 0, [this](PanelFriendListItem& row, const auto& info) {
        // The player's own row gets false even while MayInvite() holds, so that he can't invite
        // himself.
        row.SetGuildData(info, MayInvite() && info.user_id() != Services::Credential::Current().UserId());
    });
}

Task<PanelBaseListController::Page> PanelNearbyListController::LoadData(int page) {
    const auto found = co_await GetNearbyStatus(page);
    // Must be caught here, since the next line dereferences it.
    if (!found) co_return {.isKnown = true};
    co_return Page::Of(Found(found, found->social_list()), 0,
                       [](PanelFriendListItem& row, const auto& info) { row.SetNearbyData(info); });
}

}  // namespace Menu::Community

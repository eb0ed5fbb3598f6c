/*
 * Shows one player in a row that serves several pages. Each SetData fills the texts, then
 * SetButtons picks the buttons by page, and only after that do the gift state or the relation to
 * the player correct single buttons; in another order SetButtons would undo these corrections.
 * Presses leave the row as events with the player's id, and the row changes nothing on its own
 * until GiftSuccess or a new SetData.
 */
#include "menu/community/friends/FriendListItem.h"

#include "client/ClientResourceManager.h"
#include "client/ids/RankId.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/players/Presence.h"
#include "menu/widgets/players/RankSigns.h"
#include "services/clients/ids/PlayerStatus.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using namespace Engine;
using Client::RankId;
using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(FriendListItem);
// Buttons joined by + share one place, so a page may show only one of each group. SetButtons keeps
// to this: friendlist has gift and delete, follower has follow and block.
ENGINE_SHEET(FriendListItem,
             "(avatar+frame):88 genderIcon:40 (playerName / region):2 statusIcon:28 (status / winRatio):2 rankIcon:64 "
             "rankText:220 "
             "(giftButton'@social_gift'+lockGiftButton'@social_giftsent'+followButton'@social_followbutton'"
             "+unblacklistButton'@social_unblock'):230 "
             "(deleteButton'@social_unfollow'+blackListButton'@social_block'):230 profileButton''");

void FriendListItem::OnCreated() {
    const auto bind = [this](const Ref<Foundation::Button>& button, Pressed& pressed) {
        // The reference captured here is to the event, a member of the row, so it stays valid
        // after bind has returned.
        button->ButtonUp.Add(this, [this, &pressed] { pressed.Raise(GetUserId(), GetUserName()); });
    };
    bind(giftButton, OnGiftFriendEvent);
    bind(deleteButton, OnDeleteFriendEvent);
    bind(blackListButton, OnBlackListFriendEvent);
    bind(unblacklistButton, OnUnblackListFriendEvent);
    bind(followButton, OnFollowFriendEvent);
    profileButton->ButtonUp.Add(this, [this] { OnProfileSelected.Raise(GetUserId()); });
}

void FriendListItem::SetData(const SocialModel::FriendSingleSocialInfo& info, const std::string& path) {
    ShowPlayer(info);
    rankText->SetText("");
    ShowPresence(info.status(), "social_", *statusIcon, *status);
    // The rate is a fraction: 0.5 is shown as 50%.
    winRatio->SetText(Format("<color=#D297ED>{0}</color> <color=#FFD267>{1}%</color>",
                             GetLocalizedValue("social_winratio"), info.win_rate() * 100));
    SetButtons(path);
    // Must follow SetButtons, which would bring back the gift button of a friend who has had his
    // gift.
    SetGiftSent(info.send_coin());
}

void FriendListItem::SetData(const SocialModel::SingleSocialInfo& info, const std::string& path) {
    ShowPlayer(info);
    ShowRankName(*rankText, {info.rank(), info.tier()});
    // Rank 0 shows no name, so the text that ShowRankName has just set is cleared again.
    if (info.rank() == 0) rankText->SetText("");
    statusIcon->GetObject().SetActive(false);
    status->SetText("");
    winRatio->SetText("");
    SetButtons(path);
    // SetButtons doesn't deal with this object, so it is switched off here.
    lockGiftButton->SetActive(false);
    const auto relation = Services::FriendStatus(info.friend_status());
    // On the follower page SetButtons has just shown the button; it goes again for someone whom
    // the player follows already.
    if (relation == Services::FriendStatus::Following || relation == Services::FriendStatus::Friend)
        followButton->Hide();
}

void FriendListItem::SetButtons(const std::string& path) {
    // Drops all up to the first slash: "social/friendlist" gives "friendlist". Without a slash
    // find returns npos, npos + 1 wraps to 0, and the whole path is the page.
    const std::string page = path.substr(path.find('/') + 1);
    const auto show = [&](const Ref<Foundation::Button>& button, std::initializer_list<std::string_view> pages) {
        // Sets each button on or off, so nothing is left from an earlier page. A page that no list
        // names hides all five.
        button->GetObject().SetActive(std::ranges::count(pages, page) > 0);
    };
    show(giftButton, {"friendlist"});
    show(deleteButton, {"friendlist", "following"});
    show(followButton, {"follower"});
    show(blackListButton, {"follower"});
    show(unblacklistButton, {"blacklist"});
}

void FriendListItem::SetGiftSent(bool isSent) {
    giftButton->GetObject().SetActive(!isSent);
    lockGiftButton->SetActive(isSent);
}

void FriendListItem::Fields(FieldList& f) {
    f("avatar", avatar)("frame", frame)("rankIcon", rankIcon)("playerName", playerName);
    f("genderIcon", genderIcon)("region", region);
    f("rankText", rankText)("statusIcon", statusIcon)("status", status)("winRatio", winRatio);
    f("giftButton", giftButton)("deleteButton", deleteButton)("blackListButton", blackListButton);
    f("followButton", followButton)("unblacklistButton", unblacklistButton)("profileButton", profileButton);
    f("lockGiftButton", lockGiftButton);
}

}  // namespace Menu::Community

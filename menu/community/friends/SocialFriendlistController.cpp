/*
 * Fills the base's list with friends and keeps it fresh at a fixed pause. Showing the page,
 * returning to it and sending a gift each start KeepFresh with that same pause. Gifts run in slots
 * of their own, apart from those that the base uses for deeds.
 */
#include "menu/community/friends/SocialFriendlistController.h"

#include "client/session/People.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;

FOUNDATION_PAGE("social/friendlist", SocialFriendlistController);
ENGINE_SHEET(SocialFriendlistController, "scrollRect:1+dontHaveAny");

namespace {
constexpr double RefreshPause = 2;
}

void SocialFriendlistController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // The base goes first: it takes over the shared widgets and resets the list that is then kept
    // fresh.
    SocialBaseController::OnShow(path, data);
    people.KeepFresh(RefreshPause);
}

// Does not call the base, whose Read is replaced by the repeated reading.
void SocialFriendlistController::OnUnhidden(const std::string&) { people.KeepFresh(RefreshPause); }

Task<SocialBaseController::Page> SocialFriendlistController::LoadData(int page, bool isRefresh) {
    const auto [friends, total] = co_await GetFriendlist(GetKeyword(), page, GetSorting(), isRefresh);
    // The path is captured by value, so the function that fills a row does not depend on this
    // coroutine's frame.
    co_return Page::Of(friends, total,
                       [path = GetPath()](FriendListItem& row, const auto& info) { row.SetData(info, path); });
}

void SocialFriendlistController::BindRow(FriendListItem& row) {
    row.OnGiftFriendEvent.Add(this, [this](int playerId, const std::string& name) {
        gifting.Run(playerId, [&] { return GiftFriend(playerId, name); });
    });
    Do(row.OnDeleteFriendEvent, Deed::Unfollow);
}

Task<> SocialFriendlistController::GiftFriend(int playerId, std::string name) {
    const auto [sent, amount] = co_await SendGift(playerId, name);
    if (!sent) co_return;
    // Looked up only after the wait, as the row may be gone by then. In that case just the mark is
    // skipped.
    if (const auto row = people.Find(playerId)) row->GiftSuccess();
    people.Drop();
    // Only the repeated reading depends on the page still being shown; the sound and the notice
    // follow every gift that was sent.
    if (!GetShowing().IsCanceled()) people.KeepFresh(RefreshPause);
    Engine::Sound::Post("Play_Sending_Gift", GetObject());
    ShowNotification(Engine::Format("{0} {1} {2} {3}", GetLocalizedValue("social_send"), amount,
                                    GetLocalizedValue("social_coinsto"), Engine::Text::Plain(name)));
}

}  // namespace Menu::Community

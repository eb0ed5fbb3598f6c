/*
 * Answers what avatars and frames there are and which of them the player owns. Both kinds of list
 * come from cells, and the ownership checks search the kept inventories, so they can be asked
 * often. Badges have no cell: each call asks the back end.
 */
#include "client/session/Avatars.h"

#include "client/session/SessionData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<FoundList<AccountModel::ReleasedAvatarItem>> releasedAvatar(30);
Cell<FoundList<AccountModel::ReleasedFrameItem>> releasedFrame(30);
// `holds` lets `CellBase::Invalidate(ItemType)` empty just the inventory that a new possession
// belongs to.
Cell<FoundList<int>> avatarInventory(10, {.holds = ItemType::Avatar}), frameInventory(10, {.holds = ItemType::Frame});

}  // namespace

Task<FoundList<AccountModel::ReleasedAvatarItem>> GetReleasedAvatar() {
    return releasedAvatar.Get(&AccountService::ReleasedAvatar, &AccountModel::ReleasedAvatarResult::released_avatar);
}
Task<FoundList<AccountModel::ReleasedFrameItem>> GetReleasedFrame() {
    return releasedFrame.Get(&AccountService::ReleasedFrame, &AccountModel::ReleasedFrameResult::released_frame);
}

Task<FoundList<int>> GetAvatarInventory() {
    // With `UserId()` as the key nothing is asked while nobody is signed in: the task yields the
    // cell's `failure` at once.
    return avatarInventory.Get(UserId(), &AccountService::AvatarInventory,
                               &AccountModel::AvatarInventoryResult::avatar_id);
}
Task<FoundList<int>> GetFrameInventory() {
    return frameInventory.Get(UserId(), &AccountService::FrameInventory, &AccountModel::FrameInventoryResult::frame_id);
}
// After a failed read the last good inventory still decides. Without one the answer is `Unknown`,
// which isn't the same as `No`.
Task<Answer> IsAvatarOwned(AvatarId avatarId) { return Any(GetAvatarInventory(), Is(avatarId)); }
Task<Answer> IsFrameOwned(FrameId frameId) { return Any(GetFrameInventory(), Is(frameId)); }
Task<FoundList<int>> GetAchievementBadge() {
    return PartOf(Ask(AccountService::Instance().GetAchievementBadge()),
                  &AccountModel::AchievementBadgeResult::achievement);
}

}  // namespace Client::SessionData

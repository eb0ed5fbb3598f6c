// What players decorate their profiles with: avatars, frames around them, and badges of achievements. What they show
// now stands in the profile: see Account.h.
#pragma once

#include "client/ids/AvatarId.h"
#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

Task<FoundList<AccountModel::ReleasedAvatarItem>> GetReleasedAvatar();
Task<FoundList<AccountModel::ReleasedFrameItem>> GetReleasedFrame();

// ---- What the player owns, as ids ----
Task<FoundList<int>> GetAvatarInventory();
Task<FoundList<int>> GetFrameInventory();
Task<Answer> IsAvatarOwned(AvatarId avatarId);
Task<Answer> IsFrameOwned(FrameId frameId);
/// The achievements that give a badge.
Task<FoundList<int>> GetAchievementBadge();

}  // namespace Client::SessionData

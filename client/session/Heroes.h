// Heroes, their skins and the parts of those: what is released or in testing, what the player owns, what is free to
// play.
//
// A skin's number is its hero's × 100 and more; a part's is its skin's × 1000 + (slot + 1) × 100 and more, and ends in
// 0 when it is the slot's first one, which everybody has.
#pragma once

#include <vector>

#include "client/session/Found.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;
using Game::KsatriyaId, Game::KsatriyaSkinId;

// ---- Heroes ----

Task<FoundList<AccountModel::ReleasedKsatriyaItem>> GetReleasedKsatriya();
Task<FoundList<int>> GetTestingKsatriya();
/// The heroes that are free for all to play these days.
Task<FoundList<int>> GetFreeRotationKsatriya();
Task<FoundList<AccountModel::KsatriyaInfo>> GetOwnedKsatriya();
/// The player's matches with the hero.
Task<Found<AccountModel::KsatriyaStatisticResult>> GetKsatriyaStatistic(KsatriyaId ksatriyaId);

Task<Answer> IsKsatriyaFree(KsatriyaId ksatriyaId);
Task<Answer> IsKsatriyaTrial(KsatriyaId ksatriyaId);
/// Whether the player owns the hero for good. He may have him on trial as well.
Task<Answer> IsKsatriyaOwned(KsatriyaId ksatriyaId);
Task<Answer> IsKsatriyaReleased(KsatriyaId ksatriyaId);
Task<Answer> IsKsatriyaTested(KsatriyaId ksatriyaId);

// ---- Skins ----

Task<FoundList<AccountModel::ReleasedKsatriyaSkinItem>> GetReleasedKsatriyaSkin();
Task<std::vector<KsatriyaSkinId>> GetReleasedKsatriyaSkin(KsatriyaId id);
Task<FoundList<int>> GetTestingKsatriyaSkin();
Task<std::vector<KsatriyaSkinId>> GetTestingKsatriyaSkins(KsatriyaId id);
Task<FoundList<AccountModel::KsatriyaSkinInfo>> GetOwnedKsatriyaSkin();
/// The player's own data of a skin, which he has on trial or for good.
Task<Found<AccountModel::KsatriyaSkinInfo>> GetKsatriyaSkinData(KsatriyaSkinId id);

enum class SkinOwnage : std::uint8_t { None, Permanent, Trial, Rental };
/// Whether one of the player's skins is his for good, on trial or rented.
SkinOwnage GetOwnage(const AccountModel::KsatriyaSkinInfo& skin);
/// `None` for a skin that `GetKsatriyaSkinData` didn't find.
SkinOwnage GetOwnage(const Found<AccountModel::KsatriyaSkinInfo>& skin);

Task<Answer> IsKsatriyaSkinOwned(KsatriyaSkinId ksatriyaSkinId);
Task<Answer> IsKsatriyaSkinTrial(KsatriyaSkinId ksatriyaSkinId);
Task<Answer> IsKsatriyaSkinReleased(KsatriyaSkinId ksatriyaSkinId);
Task<Answer> IsKsatriyaSkinTested(KsatriyaSkinId ksatriyaSkinId);

// ---- Parts of skins ----

Task<FoundList<AccountModel::ReleasedKsatriyaSkinPartItem>> GetReleasedSkinPart();
Task<Found<std::vector<int>>> GetReleasedSkinParts(KsatriyaSkinId id, int index);
Task<FoundList<int>> GetTestingSkinPart();
Task<std::vector<int>> GetTestingSkinParts(KsatriyaSkinId skin, int slotIndex);
Task<FoundList<int>> GetOwnedSkinPart();
Task<Found<std::vector<int>>> GetOwnedSkinPart(KsatriyaSkinId skin, int slotIndex);

Task<Answer> IsSkinPartOwned(int skinPartId);
Task<Answer> IsSkinPartReleased(int skinPartId);
Task<Answer> IsSkinPartTested(int skinPartId);

/// Answers true as well when the skin has that part on already.
Task<bool> SetSkinPart(KsatriyaSkinId skinId, int skinPart);

extern Cell<FoundList<AccountModel::KsatriyaInfo>> ownedKsatriya;
extern Cell<FoundList<AccountModel::KsatriyaSkinInfo>> ownedKsatriyaSkin;

}  // namespace Client::SessionData

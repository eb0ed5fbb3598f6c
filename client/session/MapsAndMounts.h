// The looks of the map and of the mounts: what the player owns, what is released or in testing, and trial cards.
#pragma once

#include <vector>

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

// ---- Maps: the same for everybody, and the back end isn't asked ----

Task<Found<std::vector<AccountModel::MapSkinInventoryItem>>> GetOwnedMap();
Task<Found<std::vector<AccountModel::ReleasedMapSkinItem>>> GetReleasedMap();
Task<Found<std::vector<int>>> GetTestingMap();

Task<bool> IsMapOwned(int mapId);
Task<bool> IsMapTrial(int mapId);
/// On trial or for good.
Task<bool> IsMapEvent(int mapId);
Task<bool> IsMapReleased(int mapId);
Task<bool> IsMapTested(int mapId);
Task<bool> HaveTrialCardMap(int mapId);

// ---- Mounts ----

Task<FoundList<AccountModel::VahanaSkinInventoryItem>> GetOwnedVahana();
Task<FoundList<AccountModel::ReleasedVahanaSkinItem>> GetReleasedVahana();
Task<FoundList<AccountModel::VahanaSkinTestItem>> GetTestingVahana();

Task<bool> IsVahanaOwned(int vahanaId);
Task<bool> IsVahanaTrial(int vahanaId);
Task<bool> IsVahanaReleased(int vahanaId);
Task<bool> IsVahanaTested(int vahanaId);
Task<bool> HaveTrialCardVahana(int vahanaId);

}  // namespace Client::SessionData

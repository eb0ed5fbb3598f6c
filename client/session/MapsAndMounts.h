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

Task<Answer> IsMapOwned(int mapId);
Task<Answer> IsMapTrial(int mapId);
/// Whether the player has the map, on trial or for good.
Task<Answer> IsMapEvent(int mapId);
Task<Answer> IsMapReleased(int mapId);
Task<Answer> IsMapTested(int mapId);
Task<Answer> HaveTrialCardMap(int mapId);

// ---- Mounts ----

Task<FoundList<AccountModel::VahanaSkinInventoryItem>> GetOwnedVahana();
Task<FoundList<AccountModel::ReleasedVahanaSkinItem>> GetReleasedVahana();
Task<FoundList<AccountModel::VahanaSkinTestItem>> GetTestingVahana();

Task<Answer> IsVahanaOwned(int vahanaId);
Task<Answer> IsVahanaTrial(int vahanaId);
/// Whether he has it for good or on trial.
Task<Answer> CanRide(int vahanaId);
Task<Answer> IsVahanaReleased(int vahanaId);
Task<Answer> IsVahanaTested(int vahanaId);
Task<Answer> HaveTrialCardVahana(int vahanaId);

}  // namespace Client::SessionData

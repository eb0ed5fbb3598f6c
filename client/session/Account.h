// The player's own profile.
#pragma once

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

/// None before sign-in.
Task<Found<AccountModel::AccountInfo>> GetAccountInfo();

/// Emptied by whatever changes the profile, the guild or the tutorial.
extern Cell<Found<AccountModel::AccountInfo>> accountInfo;

}  // namespace Client::SessionData

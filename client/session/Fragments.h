// Fragments: pieces of a hero or of a skin. A full set makes one; single ones can be sold. Their ids are those of what
// they make.
#pragma once

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

/// How many make a hero or a skin.
inline constexpr int FragmentsForExchange = 100;

// ---- How many make one, and what they sell for ----
Task<FoundList<AccountModel::FragmentItem>> GetKsatriyaFragmentData();
Task<Found<AccountModel::FragmentItem>> GetKsatriyaFragmentData(int ksatriyaId);
Task<FoundList<AccountModel::FragmentItem>> GetKsatriyaSkinFragment();
Task<Found<AccountModel::FragmentItem>> GetKsatriyaSkinFragmentData(int ksatriyaSkinId);

// ---- What the player has ----
Task<FoundList<AccountModel::FragmentInfo>> GetKsatriyaFragmentInventory();
Task<Found<AccountModel::FragmentInfo>> GetKsatriyaFragmentInventory(int ksatriyaId);
Task<FoundList<AccountModel::FragmentInfo>> GetKsatriyaSkinFragmentInventory();
Task<Found<AccountModel::FragmentInfo>> GetKsatriyaSkinFragmentInventory(int ksatriyaSkinId);

// ---- Making one, and selling ----
Task<Found<AccountModel::UpdateInventoryFragmentResult>> ExchangeKsatriyaFragment(int ksatriyaId);
Task<Found<AccountModel::UpdateInventoryFragmentResult>> ExchangeKsatriyaSkinFragment(int ksatriyaSkinId);
/// Selling doesn't ask anew for the balances.
Task<Found<AccountModel::UpdateInventoryFragmentResult>> SellKsatriyaFragment(int ksatriyaId, int amount);
Task<Found<AccountModel::UpdateInventoryFragmentResult>> SellKsatriyaSkinFragment(int ksatriyaSkinId, int amount);

}  // namespace Client::SessionData

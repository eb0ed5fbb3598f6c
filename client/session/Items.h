// The consumable things and the boxes that the player owns: what there is of each, using and opening them, their names.
#pragma once

#include <string>
#include <vector>

#include "client/ids/ItemId.h"
#include "client/ids/Parameters.h"
#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

Task<FoundList<AccountModel::ItemSingle>> GetInventoryItemData(bool forceUpdate);
Task<FoundList<AccountModel::BoxInfo>> GetInventoryBoxData();
/// Whether he has less of some item than the client knows of. Asks without a word: he reads of a lost connection once.
Task<bool> HasSpentItem();
Task<Answer> IsItemAvailable(ItemId id);

Task<Found<AccountModel::UpdateInventoryItemResult>> UseItem(int id);
Task<Found<AccountModel::OpenBoxResult>> OpenBox(int id);
/// All that came out of the boxes, each thing once. There always is a list: when one box is refused, others may still
/// open.
Task<Found<std::vector<AccountModel::Item>>> OpenBox(int id, int amount);

/// The back end has the names that the content doesn't know. Vouchers name the thing for which they are.
Task<std::string> GetItemString(ItemId id, LocalizedParameter parameter);
Task<std::string> GetBoxString(BoxItemId id, LocalizedParameter parameter);
/// With its level, which white runes don't have.
std::string GetRuneName(int id);

extern Cell<FoundList<AccountModel::ItemSingle>> inventoryItem;

}  // namespace Client::SessionData

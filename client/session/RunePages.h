// The pages on which the player's runes sit, and making new runes of two. Pages count from 0 here, slots as the back
// end has them.
#pragma once

#include <string>

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

/// All pages, in the order of the back end: page 0 comes second.
Task<FoundList<AccountModel::YantraPageInfo2>> GetYantraPages();
Task<Found<AccountModel::YantraPageInfo2>> GetYantraPage(int page);

Task<bool> SetRune(int page, int slot, int runeItemId);
Task<bool> UnsocketAll(int page);
Task<bool> ChangeYantraName(int page, std::string name);
/// Fills a page as it is recommended, and names it so. True also when only the name was refused: the player has read
/// why then.
Task<bool> ApplyRecommendationYantra(int recommendationIndex, int page, std::string name);

/// Fetches the pages that are recommended into `NonPersistentLocalData`, once while the client runs. What can't be had
/// is asked for again the next time; the player isn't told.
Task<> LoadRecommendedYantra();

/// The price of one more page.
Task<Found<AccountModel::YantraPagePriceResult>> GetYantraPagePrice();
Task<Found<AccountModel::UpdateYantra>> PurchaseYantraPage();

Task<Found<AccountModel::RuneForgeMergeResult>> Forge(int runeItemId1, int runeItemId2);
Task<Found<AccountModel::RuneForgeMergeResult>> Merge(int runeItemId1, int runeItemId2);

}  // namespace Client::SessionData

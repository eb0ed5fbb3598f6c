// The two games of chance, gacha and lotto: what can be won, and playing them for tokens.
#pragma once

#include <vector>

#include "client/session/Found.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Client::SessionData {

namespace ShopModel = trivanta::services::shop::model;

// ---- Gacha ----

Task<Found<ShopModel::GachaLootTable>> GetGachaLootTable();
Task<Found<ShopModel::GachaFeatureResult>> GetGachaFeaturedPrize();
Task<Found<ShopModel::GachaResult>> PlayGacha();
/// Goes on after a refusal, of which only the first is shown. There is no list when all were refused.
Task<Found<std::vector<ShopModel::GachaResult>>> PlayMultipleGacha(int count);

// ---- Lotto: what was won is gone until the table is reset ----

Task<Found<ShopModel::LottoLootTable>> GetLottoLootTable();
Task<Found<ShopModel::LottoLootTableChance>> GetLottoTableChance();
Task<Found<ShopModel::LottoFeatureResult>> GetLottoFeaturedPrize();
Task<Found<ShopModel::LottoHistoryResult>> GetLottoHistory();
Task<Found<ShopModel::ResetLottoResult>> ResetLottoTable();
Task<Found<ShopModel::LottoResult>> PlayLotto();
/// The first refusal ends it. There is no list when nothing was drawn before.
Task<Found<std::vector<ShopModel::LottoResult>>> PlayLottoMultiple(int count);

}  // namespace Client::SessionData

#include "client/session/Draws.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Heroes.h"
#include "client/session/Items.h"
#include "client/session/SessionData.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<Found<ShopModel::LottoLootTable>> lottoLootTable(10);

void RefreshGacha(int count, const std::vector<ShopModel::GachaResult>& won) {
    inventoryItem.Invalidate();
    ownedKsatriyaSkin.Invalidate();
    std::vector<ShopModel::Item> items;
    for (const auto& each : won) Merge(items, each.items());
    RefreshGranted(items, DataCollection::GachaShop);
    DataCollection::UseToken(ItemId::CONS101_01, count, DataCollection::GachaShop);
}
void RefreshLotto(const std::vector<ShopModel::LottoResult>& drawn) {
    std::vector<ShopModel::Item> items;
    for (const auto& each : drawn) items.push_back(each.item());
    RefreshBought(items, DataCollection::LottoShop);
    inventoryItem.Invalidate();
    ownedKsatriya.Invalidate();
    ownedKsatriyaSkin.Invalidate();
    DataCollection::UseToken(ItemId::CONS901_01, static_cast<int>(drawn.size()), DataCollection::LottoShop);
}

}  // namespace

Task<Found<ShopModel::GachaLootTable>> GetGachaLootTable() { return Ask(ShopService::Instance().GachaTable()); }
Task<Found<ShopModel::GachaFeatureResult>> GetGachaFeaturedPrize() {
    return Ask(ShopService::Instance().GachaFeature());
}
Task<Found<ShopModel::GachaResult>> PlayGacha() {
    return Ask(ShopService::Instance().PlayGacha(), {}, [](const auto& reply) { RefreshGacha(1, {reply}); });
}
Task<Found<std::vector<ShopModel::GachaResult>>> PlayMultipleGacha(int count) {
    std::vector<ShopModel::GachaResult> won;
    bool hasFailed = false;
    const auto player = UserId();
    for (int i = 0; i < count && UserId() == player; ++i) {
        auto reply = co_await ShopService::Instance().PlayGacha();
        const bool isGood = Judge(Hear(reply), {}) == Verdict::Good;
        if (isGood) {
            won.push_back(std::move(reply.message));
        } else if (!std::exchange(hasFailed, true)) {
            co_await Succeeded(reply);
        }
        if (reply.status == noAnswer) count = i + 1;  // the next draw wouldn't be answered either
    }
    RefreshGacha(count, won);
    if (won.empty()) co_return {};
    co_return won;
}

Task<Found<ShopModel::LottoLootTable>> GetLottoLootTable() {
    return lottoLootTable.Get(UserId(), &ShopService::LottoTable);
}
Task<Found<ShopModel::LottoLootTableChance>> GetLottoTableChance() {
    return Ask(ShopService::Instance().LottoChance());
}
Task<Found<ShopModel::LottoFeatureResult>> GetLottoFeaturedPrize() {
    return Ask(ShopService::Instance().LottoFeature());
}
Task<Found<ShopModel::LottoHistoryResult>> GetLottoHistory() { return Ask(ShopService::Instance().LottoHistory()); }
Task<Found<ShopModel::ResetLottoResult>> ResetLottoTable() { return Ask(ShopService::Instance().ResetLotto()); }
Task<Found<ShopModel::LottoResult>> PlayLotto() {
    return Ask(ShopService::Instance().DrawLotto(), {}, [](const auto& reply) { RefreshLotto({reply}); });
}
Task<Found<std::vector<ShopModel::LottoResult>>> PlayLottoMultiple(int count) {
    std::vector<ShopModel::LottoResult> drawn;
    const auto player = UserId();
    for (int i = 0; i < count && UserId() == player; ++i) {
        auto reply = co_await ShopService::Instance().DrawLotto();
        if (!co_await Succeeded(reply)) {
            if (drawn.empty()) co_return {};
            break;
        }
        drawn.push_back(std::move(reply.message));
    }
    RefreshLotto(drawn);
    co_return drawn;
}

}  // namespace Client::SessionData

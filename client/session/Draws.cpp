/*
 * Asks the shop service for loot tables and draws, and after a draw has the client's copies of the
 * player's belongings read anew. A single draw goes through AskForPrize, which takes its rule from
 * RuleFor and hands the refresh on to Ask. A series draws one at a time, each waiting for the
 * answer to the one before, gathers the prizes, and does the full refresh and the token count once
 * at its end.
 */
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

// Merge gathers the items of several draws in one list, so a series needs a single RefreshGranted.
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
    // One token for each entry: a list of three draws counts as three tokens.
    DataCollection::UseToken(ItemId::CONS901_01, static_cast<int>(drawn.size()), DataCollection::LottoShop);
}

bool HasPrize(const ShopModel::GachaResult& result) { return !result.items().empty(); }
// A lotto draw carries a single item that may be absent, where a gacha draw carries a list that
// may be empty.
bool HasPrize(const ShopModel::LottoResult& result) { return result.has_item(); }

/// What brings a prize is a good answer, whatever its code. Without one the code tells why.
template <class Result>
Rule RuleFor(const Services::Reply<Result>& reply) {
    // isDraw matters when no answer came or the status is 500 or more: RefuseChange then asks
    // HasSpentItem, and tells of an unheard draw if something was spent.
    return {.codes = HasPrize(reply.message) ? Codes() : UpTo(1), .isDraw = true};
}

template <class Result, class... Steps>
Task<Found<Result>> AskForPrize(Task<Services::Reply<Result>> drawing, Steps... steps) {
    // Awaited here and not in Ask, because the rule depends on what the reply holds. It has to be
    // made before the reply is moved away.
    auto reply = co_await drawing;
    const Rule rule = RuleFor(reply);
    co_return co_await Ask(std::move(reply), rule, std::move(steps)...);
}

}  // namespace

Task<Found<ShopModel::GachaLootTable>> GetGachaLootTable() { return Ask(ShopService::Instance().GachaTable()); }
Task<Found<ShopModel::GachaFeatureResult>> GetGachaFeaturedPrize() {
    return Ask(ShopService::Instance().GachaFeature());
}
Task<Found<ShopModel::GachaResult>> PlayGacha() {
    return AskForPrize(ShopService::Instance().PlayGacha(), [](const auto& won) { RefreshGacha(1, {won}); });
}
Task<Found<std::vector<ShopModel::GachaResult>>> PlayMultipleGacha(int count) {
    std::vector<ShopModel::GachaResult> won;
    bool hasFailed = false;
    // Another player may log in while a draw is awaited; the loop compares before each draw, so
    // none is made on his account.
    const auto player = UserId();
    for (int i = 0; i < count && UserId() == player; ++i) {
        auto reply = co_await ShopService::Instance().PlayGacha();
        const Rule rule = RuleFor(reply);
        // Judge only gives the verdict. Telling the player is left to Succeeded below, which is
        // reached for the first failure alone.
        const bool isGood = Judge(Hear(reply), rule) == Verdict::Good;
        if (isGood) {
            won.push_back(std::move(reply.message));
            inventoryItem.Invalidate();
        } else if (!std::exchange(hasFailed, true)) {
            co_await Succeeded(reply, rule);
        }
        // Lowering count ends the loop and corrects the number that RefreshGacha gets: of 10 draws
        // with no answer to the fourth, i is 3 and count becomes 4.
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
    return AskForPrize(ShopService::Instance().DrawLotto(), [](const auto& drawn) { RefreshLotto({drawn}); });
}
Task<Found<std::vector<ShopModel::LottoResult>>> PlayLottoMultiple(int count) {
    std::vector<ShopModel::LottoResult> drawn;
    for (int i = 0; i < count; ++i) {
        const auto reply =
            co_await AskForPrize(ShopService::Instance().DrawLotto(), [] { inventoryItem.Invalidate(); });
        // Refused at once, there is nothing to refresh. Later the prizes so far are kept: if the
        // third of five is refused, two are refreshed and returned.
        if (!reply && i == 0) co_return {};
        if (!reply) break;
        drawn.push_back(*reply);
    }
    RefreshLotto(drawn);
    co_return drawn;
}

}  // namespace Client::SessionData

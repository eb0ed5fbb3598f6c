/*
 * Stocks the shop's two games of chance and answers the requests about them. Fill writes both
 * lists of prizes from fixed tables in which heroes and skins have no id yet, and Renew then puts
 * in ones that the player lacks. Asking for a list calls Renew first, while a play takes a ticket,
 * draws from the list as it stands and hands the prize to Purse. The lotto counts what is gone in
 * `won`, which the chances, the history and the next draw go by; the gacha keeps no such count and
 * doesn't run out.
 */
#include "peers/world/Draws.h"

#include "engine/core/Clock.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Luck.h"
#include "peers/world/Missions.h"
#include "peers/world/Released.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Peers {

namespace ShopModel = trivanta::services::shop::model;
using Request = BackEnd::Request;

/// The first prizes; the second ones follow them.
constexpr int BestGacha = 8, BestLotto = 17;

Draws::Draws(BackEnd& backEnd) : purse(backEnd.Know<Purse>()) { Fill(); }

// Both lists are written whole, so every `won` goes back to 0. The gacha's chances add up to 100,
// and so do the lotto's amounts. An item id written as 0 is a gap that Renew closes, which is why
// Renew has to come last.
void Draws::Fill() {
    constexpr int Ori = int(CurrencyType::ORI), Lotus = int(CurrencyType::Lotus);
    gacha = {{1, {ItemType::KsaFragment, 0, 3}, 20},
             {2, {ItemType::Currency, Ori, 200}, 20},
             {3, {ItemType::Item, 101, 1}, 20},
             {4, {ItemType::Yantra, 1204, 1}, 10},
             {5, {ItemType::Currency, Lotus, 10}, 10},
             {6, {ItemType::Item, 102, 2}, 10},
             {7, {ItemType::Box, 302, 1}, 7},
             {BestGacha, {ItemType::Skin, 0, 1}, 1},
             {BestGacha + 1, {ItemType::Ksatriya, 0, 1}, 2}};
    lotto = {{BestLotto, {ItemType::Skin, 0, 1}, 0, 5, 1}, {BestLotto + 1, {ItemType::Ksatriya, 0, 1}, 0, 4, 1},
             {3, {ItemType::Box, 302, 2}, 0, 3, 6},        {4, {ItemType::Currency, Lotus, 25}, 0, 3, 8},
             {5, {ItemType::Item, 10101, 2}, 0, 2, 14},    {6, {ItemType::Currency, Ori, 600}, 0, 2, 20},
             {7, {ItemType::Currency, Ori, 150}, 0, 1, 50}};
    Renew();
}

void Draws::Renew() {
    std::vector<int> skins = GetReleasedSkins();
    std::erase_if(skins, [](int skin) { return skin % 100 == 0; });
    std::vector<int> heroes = GetReleasedHeroes();
    std::erase_if(heroes, [](int hero) { return hero <= 7; });  // everybody has these early
    // Two numbers for each period: the gacha asks with the first and the lotto with the second.
    // Period 10 gives 20 and 21, period 11 gives 22 and 23, so no two of them share a turn.
    std::int64_t turn = Period::Now(Days).number * 2;
    for (auto* prizes : {&gacha, &lotto}) {
        const auto choose = [&](ItemType type, const std::vector<int>& ids) {
            const int id = purse.FindNew(type, ids, turn);
            // When the player lacks none of them, the first one stands in. The lists of ids
            // mustn't be empty here.
            return id == 0 ? ids.front() : id;
        };
        const int skin = choose(ItemType::Skin, skins), hero = choose(ItemType::Ksatriya, heroes);
        for (auto& [id, thing, chance, color, amount, won] : *prizes) {
            // A prize that has been won keeps its id, so the list goes on showing what the player
            // got. The gacha's `won` stays 0, so its best prizes can change at every call.
            if (won > 0) continue;
            if (thing.itemType == ItemType::Skin) thing.itemId = skin;
            if (thing.itemType == ItemType::Ksatriya || thing.itemType == ItemType::KsaFragment) thing.itemId = hero;
        }
        ++turn;
    }
}

namespace {

constexpr int NoTicket = 951;

/// The best two, and their ranks.
template <class Message>
Message DescribeFeatured(int best) {
    Message featured;
    for (const int rank : {1, 2}) {
        auto& entry = *featured.add_feature_item();
        entry.set_key(best + rank - 1);
        entry.set_value(rank);
    }
    return featured;
}

void ServeGacha(BackEnd& backEnd) {
    auto& draws = backEnd.Know<Draws>();
    auto& prizes = draws.gacha;
    auto& purse = backEnd.Know<Purse>();
    auto& luck = backEnd.Know<Luck>();
    backEnd.Answer("GET api/gacha", [&](const Request&) {
        draws.Renew();
        ShopModel::GachaLootTable table;
        table.set_end_date(Period::Now(Draws::Days).end);
        for (const Draws::Prize& prize : prizes) {
            ShopModel::GachaItem& item = *table.add_loot_table();
            item.set_gacha_item_id(prize.id);
            item.set_chance(prize.chance);
            Describe(purse.Promise(prize.thing), item);
        }
        return table;
    });
    backEnd.Answer("GET api/gacha/Feature",
                   [](const Request&) { return DescribeFeatured<ShopModel::GachaFeatureResult>(BestGacha); });
    // In both games only a text tells of a refusal.
    backEnd.Answer("POST api/gacha", [&](const Request&) {
        ShopModel::GachaResult result;
        result.set_response_code(Done);
        // The ticket goes first: without one, nothing is drawn, given or counted.
        if (!purse.Take({ItemType::Item, int(Client::ItemId::CONS101_01), 1})) {
            result.set_response_code(NoTicket);
            result.set_message("You have no fortune ticket");
            return result;
        }
        // Renew isn't called here, so the prize comes from the list as it was last renewed and not
        // from one that the play itself has changed.
        const Draws::Prize& prize = luck.Draw(prizes, &Draws::Prize::chance);
        Describe(purse.Give(prize.thing), *result.add_items());
        backEnd.Know<Missions>().Count(Feat::Draw);
        result.set_gacha_item_id_reward(prize.id);
        return result;
    });
}
PEERS_SERVE(ServeGacha);

void ServeLotto(BackEnd& backEnd) {
    auto& draws = backEnd.Know<Draws>();
    // A new period refills the gacha too, since Fill writes both lists.
    backEnd.Know<Calendar>().DayBegan.Add(&backEnd, [&draws](const NewDay& day) {
        if (day.Begins(Draws::Days)) draws.Fill();
    });
    auto& prizes = draws.lotto;
    auto& purse = backEnd.Know<Purse>();
    auto& luck = backEnd.Know<Luck>();
    // Colour 0 stands for the whole machine. A full one holds 100 prizes, of which colour 3 has 6
    // + 8 = 14.
    const auto countLeft = [&prizes](int color) {
        int left = 0;
        for (const Draws::Prize& prize : prizes) left += color == 0 || prize.color == color ? prize.GetLeft() : 0;
        return left;
    };
    backEnd.Answer("GET api/lotto", [&](const Request&) {
        draws.Renew();
        ShopModel::LottoLootTable table;
        table.set_end_date(Period::Now(Draws::Days).end);
        for (const Draws::Prize& prize : prizes) {
            auto& entry = *table.add_lotto_loot_table();
            entry.set_key(prize.id);
            Describe(prize.won > 0 ? prize.thing : purse.Promise(prize.thing), *entry.mutable_value()->mutable_item());
            entry.mutable_value()->set_color_id(prize.color);
            entry.mutable_value()->set_max_amount(prize.amount);
        }
        return table;
    });
    backEnd.Answer("GET api/lotto/Feature",
                   [](const Request&) { return DescribeFeatured<ShopModel::LottoFeatureResult>(BestLotto); });
    backEnd.Answer("GET api/lotto/Chance", [=](const Request&) {
        ShopModel::LottoLootTableChance chances;
        for (int color = 1; color <= 5; ++color) {
            auto& entry = *chances.add_loot_table_chance();
            entry.set_key(color);
            // The lower bound of 1 keeps an empty machine from dividing by zero; every chance is
            // then 0. In a full one, colour 3 gets 14 / 100 = 0.14.
            entry.set_value(float(countLeft(color)) / float(std::max(countLeft(0), 1)));
        }
        return chances;
    });
    backEnd.Answer("GET api/lotto/History", [&](const Request&) {
        ShopModel::LottoHistoryResult history;
        for (const Draws::Prize& prize : prizes) {
            if (prize.won == 0) continue;
            ShopModel::LottoHistoryItem& item = *history.add_lotto_history();
            item.set_lotto_item_id(prize.id);
            item.set_count(prize.won);
        }
        return history;
    });
    // countLeft is a local of this function, so the answer holds a copy; that copy still counts
    // the live prizes, through its own reference.
    backEnd.Answer("POST api/lotto", [=, &backEnd, &prizes, &purse, &luck](const Request&) {
        ShopModel::LottoResult result;
        const bool isEmpty = countLeft(0) == 0;
        // Emptiness is tested first, so an empty machine costs no ticket.
        if (isEmpty || !purse.Take({ItemType::Item, int(Client::ItemId::CONS901_01), 1})) {
            result.set_response_code(NoTicket);
            result.set_message(isEmpty ? "There are no prizes left" : "You have no lotto ticket");
            return result;
        }
        // The number left is the weight, so each draw shifts the chances of the next.
        Draws::Prize& prize = luck.Draw(prizes, &Draws::Prize::GetLeft);
        ++prize.won;
        backEnd.Know<Missions>().Count(Feat::Draw);
        result.set_response_code(Done);
        result.set_lotto_item_id(prize.id);
        Describe(purse.Give(prize.thing), *result.mutable_item());
        return result;
    });
    backEnd.Answer("POST api/lotto/Reset", [&](const Request&) {
        // Just the counts go back. The ids stay until the next Renew, which may change the best
        // two again now that their `won` is 0.
        for (Draws::Prize& prize : prizes) prize.won = 0;
        return Code<ShopModel::ResetLottoResult>(Done);
    });
}
PEERS_SERVE(ServeLotto);
// Draws::Keep names the lotto alone, and of each prize the id, the thing and `won`. Chances,
// colours and amounts come from Fill.
PEERS_KEEP("draws", Draws);

}  // namespace
}  // namespace Peers

/*
 * Runs the page of the claw game, whose prizes are limited in number. `LoadTable` combines four
 * answers into the table and keeps the chance of each tier in `chances`, from which
 * `DescribeTiers` builds the prize list. In a draw, the claw game and the request run at the same
 * time; `PlayGame` waits for both, then lets the machine open a capsule for the best tier won.
 * `Draw` presents the winnings and finally resets the machine.
 */
#include "menu/shop/draws/LottoShopController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using namespace Client::SessionData;
using Client::ItemType, Client::QuantitativeItem;
using Client::LocalizedData::GetLocalizedValue;
namespace DataCollection = Client::DataCollection;

FOUNDATION_PAGE("generalshop/lotto", LottoShopController);
ENGINE_SHEET(
    LottoShopController,
    "lottoMachine:1 ([#'@generalshop_bestprizes' / (topFeaturedPrize+_:222) / (viewPrizeListButton'@generalshop_prizes' "
    "guideButton'')] / _ / (prizeResetText _ availableTicketsText):66 / "
    "('@generalshop_skipanimation' _ skipAnimationToggle) / "
    "playMultipleButton'@generalshop_drawfive' / playButton'@generalshop_drawone'!):440");

LottoShopController::LottoShopController()
    : ChancePage({Client::ItemId::CONS901_01, "Lotto Ticket", "generalshop_lotto", "lottoguide", "lottoprizelist",
                  DataCollection::LottoShop}) {}

void LottoShopController::Fields(FieldList& f) {
    ChancePage::Fields(f);
    f("lottoMachine", lottoMachine);
}

void LottoShopController::OnAwake() {
    ChancePage::OnAwake();
    skipAnimationToggle->ValueChanged.Add(this, [this](bool isSkipping) {
        // Also ends a game that is already under way. Switching the toggle off again doesn't bring
        // it back.
        if (isSkipping) lottoMachine->StopGame();
    });
}

/// Here the animation is most of the fun, so it is only skipped when the player asks for it each time.
void LottoShopController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    skipAnimationToggle->SetValue(false);
    ChancePage::OnShow(path, data);
}

// ---- The prizes ----

Task<std::optional<ChancePage::Table>> LottoShopController::LoadTable() {
    const auto [loot, history, odds, featured] =
        co_await WhenAll(GetLottoLootTable(), GetLottoHistory(), GetLottoTableChance(), GetLottoFeaturedPrize());
    // All four answers are needed. Leaving before `chances` is cleared keeps the old chances when
    // a load fails.
    if (!loot || !history || !odds || !featured) co_return std::nullopt;

    chances.clear();
    for (const auto& tier : odds->loot_table_chance()) chances[tier.key()] = tier.value();
    Table table{{}, loot->end_date()};
    for (const auto& entry : loot->lotto_loot_table()) {
        const auto& item = entry.value().item();
        Prize prize{.id = entry.key(), .item = {ItemType(item.item_type()), item.item_id(), item.amount()}};
        prize.tier = entry.value().color_id();
        prize.most = entry.value().max_amount();
        for (const auto& won : history->lotto_history()) {
            if (won.lotto_item_id() == prize.id) prize.won = won.count();
        }
        for (const auto& best : featured->feature_item()) {
            // Place 1 becomes rank 1 and every other place rank 2. A prize that isn't featured
            // keeps the default.
            if (best.key() == prize.id) prize.rank = best.value() == 1 ? 1 : 2;
        }
        table.prizes.push_back(prize);
    }
    co_return table;
}

std::vector<PrizeGroup> DescribeTiers(const std::vector<Prize>& prizes, const std::map<int, float>& chances) {
    constexpr const char* Numerals[] = {"I", "II", "III", "IV", "V"};
    struct Tier {
        std::vector<Prize> prizes;
        std::int64_t most = 0, won = 0;
        float chance = 0;
    };
    // Sorted by descending number, so tier 5 comes first.
    std::map<int, Tier, std::greater<>> tiers;
    for (const Prize& prize : prizes) {
        // Other numbers would reach outside `Numerals`. Such prizes appear in no group.
        if (prize.tier < 1 || prize.tier > 5) continue;
        Tier& tier = tiers[prize.tier];
        tier.prizes.push_back(prize);
        tier.most += prize.most;
        // Capped for each prize, so that 7 won of 5 counts as 5. Otherwise the surplus of one
        // prize could hide what is left of another, and `won == most` wouldn't mean that the tier
        // is used up.
        tier.won += std::min(prize.won, prize.most);
        const auto chance = chances.find(prize.tier);
        tier.chance = chance == chances.end() ? 0 : chance->second;
    }
    float left = 0;
    // The sum of the chances of tiers that still have prizes. It must be complete before the first
    // note is written.
    for (const auto& [number, tier] : tiers) left += tier.won < tier.most ? tier.chance : 0;

    std::vector<PrizeGroup> groups;
    for (const auto& [number, tier] : tiers) {
        PrizeGroup& group = groups.emplace_back();
        group.title = Format("{0} {1} <color=#bbbbbb>({2}/{3})</color>", GetLocalizedValue("generalshop_lottotier"),
                             Numerals[number - 1], tier.won, tier.most);
        group.prizes = tier.prizes;
        if (tier.won == tier.most) {
            group.note = "<color=#A9F86C>" + GetLocalizedValue("generalshop_lottoallobtained") + "</color>";
            continue;
        }
        // Scales the chance up to the tiers that are left. If a tier of 0.05 has run out and the
        // others add up to 0.95, a tier of 0.15 goes from 15% to 15 / 0.95 = 15.79%, a gain of
        // 0.79. If all remaining chances are 0, nothing is divided.
        const float own = tier.chance * 100, gained = left > 0 ? own / left - own : 0;
        const std::string bonus = Format("{0:0.00}", gained);
        // Compares the rounded text, so a gain of 0.004, or a mere rounding error in the sum,
        // isn't shown as +0.00%.
        const bool hasGained = gained > 0 && bonus != "0.00";
        group.note =
            Format("{0:0.00}% {1}{2}", own, hasGained ? "<color=#7AC6D4>(+" + bonus + "%)</color> " : std::string(),
                   GetLocalizedValue("generalshop_lottochance"));
    }
    return groups;
}

// ---- A draw ----

Task<> LottoShopController::Draw(int count) {
    Winnings won = co_await PlayGame(count);
    if (!won.items.empty()) co_await PresentPrizes(std::move(won));
    // Needed even without winnings, because the game has raised the machine and taken out a
    // capsule.
    co_await lottoMachine->PostShowPrize();
}

/// Without a prize the player needn't go on steering.
Task<Found<std::vector<ShopModel::LottoResult>>> LottoShopController::AskForPrizes(int count) {
    const auto results = co_await PlayLottoMultiple(count);
    if (!results) lottoMachine->StopGame();
    co_return results;
}

/// The back end draws while the player steers.
Task<ChancePage::Winnings> LottoShopController::PlayGame(int count) {
    // Lives until this coroutine ends, so it covers the opening of the capsule but not
    // `PresentPrizes` in `Draw`.
    const HeldBalances untilTheCapsuleIsOpen;
    const Task<> game = lottoMachine->PlayGame(GetShowing());
    // Must follow `PlayGame`, which would replace the canceled token with a fresh one. The same
    // holds for `AskForPrizes`, which may stop the game as well.
    if (IsSkipping()) lottoMachine->StopGame();
    const auto drawing = AskForPrizes(count);
    co_await game;
    Found<std::vector<ShopModel::LottoResult>> results;
    {
        // The indicator only appears once the game is over, and so never covers the steering.
        const auto busy = loadingIndicator->Begin();
        results = co_await drawing;
    }
    // `Draw` gets empty winnings, presents nothing and still resets the machine.
    if (!results) co_return {};

    DataCollection::PlayLottoCount(count);
    Winnings winnings;
    int tier = 0;
    SpriteRef picture;  // of the best
    for (const auto& result : *results) {
        const Prize* prize = FindPrize(result.lotto_item_id());
        const auto& given = result.item();
        const QuantitativeItem real{ItemType(given.item_type()), given.item_id(), given.amount()};
        // A hero or skin that the player already has is converted to something else.
        const bool isAsTold = prize && (!IsHeroOrSkin(prize->item.itemType) || prize->item.itemType == real.itemType);
        winnings.Add(prize, isAsTold ? prize->item : real);
        if (!prize) continue;
        if (prize->rank > 0) DataCollection::GetLottoFeaturedPrize(prize->rank);
        // Only a higher tier replaces the picture. With tiers 2, 4, 4 and 1 it is that of the
        // first 4.
        if (prize->tier <= tier) continue;
        tier = prize->tier;
        picture =
            Client::ClientResourceManager::LoadItemSprite(winnings.items.back().itemId, winnings.items.back().itemType);
    }
    co_await lottoMachine->ShowPrize(tier, picture, IsSkipping());
    co_return winnings;
}

}  // namespace Menu::Shop

/*
 * Runs the page of the prize wheel. `LoadTable` joins the loot table with the list of featured
 * prizes, `ShowTable` puts the result on the wheel and in the small boxes, and `GetPrizeGroups`
 * splits the same table for the prize list. `Draw` first asks for the results and only then
 * animates, so the wheel merely plays out what is already decided. All parts refer to a prize by
 * its id, which `FindPrize` looks up in the loaded table.
 */
#include "menu/shop/draws/GachaShopController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Draws.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using namespace Client::SessionData;
namespace DataCollection = Client::DataCollection;

ENGINE_COMPONENT(FeaturedPrizeBox);
ENGINE_SHEET(FeaturedPrizeBox, "118x130 itemIcon:1 / chanceText");
FOUNDATION_PAGE("generalshop/gacha", GachaShopController);
ENGINE_SHEET(
    GachaShopController,
    "spinWheel:1 ([#'@generalshop_bestprizes' / (topFeaturedPrize+_:226) / (bottomFeaturedPrize+_:130) / (viewPrizeListButton'@generalshop_prizes' "
    "guideButton'')] / _ / (prizeResetText _ availableTicketsText):66 / "
    "('@generalshop_skipanimation' _ skipAnimationToggle) / "
    "playMultipleButton'@generalshop_drawfive' / playButton'@generalshop_drawone'!):440");

GachaShopController::GachaShopController()
    : ChancePage({Client::ItemId::CONS101_01, "Fortune Ticket", "generalshop_fotn", "gachaguide", "gachaprizelist",
                  DataCollection::GachaShop}) {}

void GachaShopController::Fields(FieldList& f) {
    ChancePage::Fields(f);
    // Three boxes, one for each id in `Featured` in `ShowTable`.
    f("spinWheel", spinWheel)("startRollEffect", startRollEffect)("bottomFeaturedPrize", bottomFeaturedPrize, 3);
}

void GachaShopController::CompletePlainly() {
    ChancePage::CompletePlainly();
    startRollEffect->SetSprite(FindIcon("star"));
    startRollEffect->SetColor(Palette::Accent);
    // The spark starts right on the pressed button, so it mustn't catch touches itself.
    startRollEffect->SetTakesTouches(false);
    startRollEffect->GetObject().GetRect()->SetSizeDelta({140, 140});
}

void GachaShopController::OnAwake() {
    ChancePage::OnAwake();
    // Stays hidden except while `Ignite` lets it fly.
    startRollEffect->GetObject().SetActive(false);
    // There is nothing to put in the boxes until `ShowTable` has a table.
    for (const auto& box : bottomFeaturedPrize) box->Hide();
    // The wheel pauses through this page's own `Wait`, as `Ignite` does. The lambda holds `this`,
    // so the wheel mustn't call it after the page is gone.
    spinWheel->wait = [this](double seconds) { return Wait(seconds); };
}

// ---- The prizes ----

Task<std::optional<ChancePage::Table>> GachaShopController::LoadTable() {
    // Both requests run side by side. If either fails there is no table at all, since prizes
    // without their ranks would be grouped wrongly.
    const auto [loot, featured] = co_await WhenAll(GetGachaLootTable(), GetGachaFeaturedPrize());
    if (!loot || !featured) co_return std::nullopt;
    Table table{{}, loot->end_date()};
    for (const auto& item : loot->loot_table()) {
        const auto& best = featured->feature_item();
        // The featured list maps a prize id to its place. An entry with key 6 and value 1 gives
        // prize 6 rank 1, any other value gives rank 2, and a prize without an entry gets 0.
        const auto rank =
            std::ranges::find(best, item.gacha_item_id(), &ShopModel::GachaFeatureResult::FeatureItemEntry::key);
        table.prizes.push_back({.id = item.gacha_item_id(),
                                .item = {Client::ItemType(item.item_type()), item.item_id(), item.amount()},
                                .chance = item.chance(),
                                .rank = rank == best.end()   ? 0
                                        : rank->value() == 1 ? 1
                                                             : 2});
    }
    co_return table;
}

void GachaShopController::ShowTable() {
    // These are prize ids, not positions in the table.
    constexpr std::array Featured{1, 6, 7};
    spinWheel->SetPrizes(GetTable().prizes);
    for (std::size_t i = 0; i < std::min(Featured.size(), bottomFeaturedPrize.size()); ++i) {
        const Prize* const prize = FindPrize(Featured[i]);
        // A box whose id isn't in the table is hidden, and comes back when a later table has it.
        bottomFeaturedPrize[i]->GetObject().SetActive(prize);
        if (prize) bottomFeaturedPrize[i]->SetPrize(*prize);
    }
}

std::vector<PrizeGroup> GachaShopController::GetPrizeGroups() const {
    using Client::LocalizedData::GetLocalizedValue;
    std::vector<PrizeGroup> groups{{GetLocalizedValue("generalshop_bestprizes"), "", {}},
                                   {GetLocalizedValue("generalshop_moreprizes"), "", {}}};
    // Ranks 1 and 2 go to the first group, rank 0 to the second, which keeps the order of the
    // table.
    for (const Prize& prize : GetTable().prizes) groups[prize.rank > 0 ? 0 : 1].prizes.push_back(prize);
    // Puts rank 1 before rank 2. The sort isn't stable, so the order among prizes of equal rank
    // isn't guaranteed.
    std::ranges::sort(groups[0].prizes, {}, &Prize::rank);
    return groups;
}

// ---- A draw ----

Task<> GachaShopController::Draw(int count) {
    std::vector<ShopModel::GachaResult> results;
    {
        // Lives only in this block, so the indicator is gone before the animation starts.
        const auto busy = loadingIndicator->Begin();
        if (count == 1) {
            if (const auto won = co_await PlayGacha()) results.push_back(*won);
        } else if (const auto won = co_await PlayMultipleGacha(count)) {
            results = *won;
        }
    }
    // A failed request ends here too, before anything is counted or animated.
    if (results.empty()) co_return;

    DataCollection::PlayGachaCount(count);
    Winnings winnings;
    bool isSpecial = false;
    for (const auto& result : results) {
        const Prize* prize = FindPrize(result.gacha_item_id_reward());
        // One result can hold several items, and each is added with the same prize. An id that the
        // table doesn't know still yields its items, but has no rank to count.
        for (const auto& given : ToItems(result.items())) winnings.Add(prize, given);
        if (!prize || prize->rank == 0) continue;
        DataCollection::GetGachaFeaturedPrize(prize->rank);
        // A single prize of rank 1 among the results is enough to make the whole opening special.
        isSpecial |= prize->rank == 1;
    }

    {
        // Released at the end of this block, after the wheel has opened and before the prizes are
        // presented.
        const HeldBalances untilTheChestIsOpen;
        co_await Ignite(count == 1 ? playButton : playMultipleButton);
        co_await spinWheel->Begin();
        for (const auto& result : results) {
            const int prize = result.gacha_item_id_reward();
            // One draw turns the wheel, several hop from prize to prize in the order of the
            // results, each move waiting for the one before.
            co_await (count == 1 ? spinWheel->Turn(prize) : spinWheel->Hop(prize));
        }
        co_await spinWheel->Open(isSpecial);
    }
    co_await PresentPrizes(std::move(winnings));
    co_await spinWheel->Close(isSpecial);
}

Task<> GachaShopController::Ignite(Ref<Foundation::Button> button) {
    if (IsSkipping()) co_return;
    Sound::Post("Play_Intro_Gacha", GetObject());
    startRollEffect->GetTransform().SetPosition(button->GetTransform().GetPosition());
    startRollEffect->GetObject().SetActive(true);
    // If the wait yields false, the flight is left out, but the spark is still hidden below.
    if (co_await Wait(0.2)) {
        const Placed& spark = startRollEffect->GetObject();
        const Vec3 wheel = spinWheel->GetTransform().GetPosition();
        // An earlier flight would go on moving the same spark, so it is ended first.
        sequence.Kill();
        sequence = Sequence();
        // Y takes 0.8 s. X starts at 0.5 and takes 0.3, so both end together at 0.8: the spark
        // first goes straight, then bends towards the wheel. The wait of 0.9 leaves it there for
        // another 0.1 s.
        sequence.Append(TweenPosition(spark, Axis::Y, wheel.y, 0.8f).SetEase(Ease::InOutSine));
        sequence.Insert(0.5, TweenPosition(spark, Axis::X, wheel.x, 0.3f).SetEase(Ease::OutSine));
        co_await Wait(0.9);
    }
    startRollEffect->GetObject().SetActive(false);
}

}  // namespace Menu::Shop

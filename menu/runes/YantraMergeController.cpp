/*
 * Supplies what is special about merging to the shared ForgeMergeController: its sound and
 * picture, the runes on offer, a preview and the merging itself. The preview works with rune ids,
 * Make with the ids of owned items, and both give nullopt when the request brings no result.
 */
#include "menu/runes/YantraMergeController.h"

#include "client/AudioEvent.h"
#include "client/analytics/DataCollection.h"
#include "client/session/RunePages.h"
#include "client/texts/PropertyText.h"
#include "client/texts/Translation.h"
#include "game/tables/YantraData.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client::SessionData;
using Game::YantraData;

FOUNDATION_PAGE("yantra/merge", YantraMergeController);
FORGE_MERGE_SHEET(YantraMergeController, "@yantra_merge");

YantraMergeController::YantraMergeController()
    : ForgeMergeController({.introSound = "",
                            .workSound = Client::AudioEvent::Menu::Yantra::Merge,
                            .outroSound = "",
                            .picture = "merge_base",
                            .actionSource = Client::DataCollection::MergeYantra}) {}

// Both slots offer the same runes, so the slot's number isn't used. Once one is filled, the other
// is limited to runes of its level.
RuneSource YantraMergeController::GetRunes(int, RuneItem other) const {
    if (other.first == RuneId::NONE) return [] { return GetMergableRunes(); };
    return [=] { return GetMergableRunes(YantraData::GetRuneLevel(int(other.first)), other.second); };
}

Engine::Task<std::optional<ForgePreview>> YantraMergeController::LoadPreview(RuneId left, RuneId right) {
    constexpr int Critical = 3100;  // has several parameters, so it is named here
    const auto result = co_await CheckMergeResult(left, right);
    if (!result) co_return std::nullopt;
    // The answer names a kind, an id without a level. Adding 1 gives its rune of level 1, whose
    // first parameter provides the name; without parameters the name stays empty.
    const int kind = result->merged_rune_id();
    const auto parameters = YantraData::GetParameters(RuneId(kind + 1));
    const std::string name = kind == Critical     ? Client::GetPropertyName("Critical")
                             : parameters.empty() ? ""
                                                  : Client::GetPropertyName(DescriptionOf(parameters.front()));
    // GetRunes lets only runes of one level meet, so the left one's level also serves for the
    // result: kind 3100 and level 4 give 3104.
    co_return ForgePreview{.rune = RuneId(kind + YantraData::GetRuneLevel(int(left))),
                           .text = Client::Say("{0} Rune", name),
                           .price = result->ori_price()};
}

Engine::Task<std::optional<RuneId>> YantraMergeController::Make(int leftItem, int rightItem) {
    const auto result = co_await Merge(leftItem, rightItem);
    co_return result ? std::optional(RuneId(result->result_rune_id().item_id())) : std::nullopt;
}

}  // namespace Menu::Runes

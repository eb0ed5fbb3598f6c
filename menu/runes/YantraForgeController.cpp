/*
 * Supplies what is special about forging to the shared ForgeMergeController: sounds and picture,
 * the runes on offer, a preview and the forging itself. The preview asks with rune ids, while Make
 * takes the ids of two owned items. Both give nullopt when the request brings no result.
 */
#include "menu/runes/YantraForgeController.h"

#include "client/AudioEvent.h"
#include "client/analytics/DataCollection.h"
#include "client/session/RunePages.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "game/tables/YantraData.h"
#include "menu/runes/RuneTexts.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client::SessionData;
using Game::YantraData;
namespace Sounds = Client::AudioEvent::Menu::Yantra;

FOUNDATION_PAGE("yantra/forge", YantraForgeController);
FORGE_MERGE_SHEET(YantraForgeController, "@yantra_forge");

YantraForgeController::YantraForgeController()
    : ForgeMergeController({.introSound = Sounds::IntroForge,
                            .workSound = Sounds::Forge,
                            .outroSound = Sounds::OutroForge,
                            .picture = "forge_base",
                            .actionSource = Client::DataCollection::ForgeYantra}) {}

RuneSource YantraForgeController::GetRunes(int slot, RuneItem other) const {
    if (other.first == RuneId::NONE) return [=] { return GetForgeableRunes(slot); };
    // Once the other slot is filled, the choice narrows to its status and level. Both are read
    // here and captured by value, so the source can run after this call has returned.
    const int status = YantraData::GetRuneStatus(int(other.first)), level = YantraData::GetRuneLevel(int(other.first));
    return [=] { return GetForgableRunes(status, level, other.second, slot); };
}

Engine::Task<std::optional<ForgePreview>> YantraForgeController::LoadPreview(RuneId left, RuneId right) {
    const auto result = co_await CheckForgeResult(left, right);
    if (!result || result->forged_level().empty()) co_return std::nullopt;
    // Relies on the levels being in ascending order. For 4 to 6 the text has "Level 4", then " - 6
    // ", then the colour.
    const int lowest = result->forged_level(0), highest = *result->forged_level().rbegin();
    const std::string rest = lowest == highest ? " " : Engine::Format(" - {0} ", highest);
    // The last two digits of an id are the level: 1203 becomes 1200, and with a lowest level of 4
    // the preview shows 1204.
    co_return ForgePreview{.rune = RuneId(int(left) / 100 * 100 + lowest),
                           .text = Client::Say("Level {0}", lowest) + rest + ColorLabel(left),
                           .price = result->ori_price()};
}

Engine::Task<std::optional<RuneId>> YantraForgeController::Make(int leftItem, int rightItem) {
    const auto result = co_await Forge(leftItem, rightItem);
    co_return result ? std::optional(RuneId(result->result_rune_id().item_id())) : std::nullopt;
}

}  // namespace Menu::Runes

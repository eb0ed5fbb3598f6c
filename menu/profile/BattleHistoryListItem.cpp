/*
 * Fills one row of a match history: first the time, length and mode of the match, then the result,
 * hero, score and equipment of the first player listed in it. SetData also keeps the room id and
 * start date, which the row's owner reads when the row is tapped.
 */
#include "menu/profile/BattleHistoryListItem.h"

#include "client/ClientResourceManager.h"
#include "client/texts/TimeConverter.h"
#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite, Game::KsatriyaId;

ENGINE_COMPONENT(BattleHistoryListItem);
ENGINE_SHEET(BattleHistoryListItem,
             "ksatriyaIcon:110 result:88 (kda / battleDuration) battleDateTime equipmentList0:72 equipmentList1:72 "
             "equipmentList2:72 equipmentList3:72 equipmentList4:72 equipmentList5:72 battleMode:72");

namespace {

/// None for a mode that players don't choose.
const char* FindModeIcon(int mode, int matchId) {
    switch (mode) {
        case 1:
            // Mode 1 covers two cases, told apart by the match id: 0 gives the custom icon, any
            // other id the classic one.
            return matchId != 0 ? "battlemode.classic_icon" : "battlemode.custom_icon";
        case 2:
        case 3:
            return "battlemode.ranked_icon";
        case 4:
        case 100:
        case 101:
            return "battlemode.custom_icon";
        default:
            return nullptr;
    }
}

}  // namespace

void BattleHistoryListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("ksatriyaIcon", ksatriyaIcon)("result", result)("battleDateTime", battleDateTime);
    f("battleDuration", battleDuration)("kda", kda)("battleMode", battleMode)("equipmentList", equipmentList, 6);
}

void BattleHistoryListItem::SetData(const trivanta::services::account::model::MatchInfo& match) {
    constexpr int Victory = 1, Defeat = 2;
    roomId = match.room_id();
    startDate = match.start_date();
    // The end is computed from the start and the length in seconds. A start at 23:50 with a
    // duration of 1200 shows "23 : 50 - 00 : 10", under the date of the start.
    const DateTime start = DateTime(startDate).ToLocal(), end = start + TimeSpan::FromSeconds(match.game_duration());
    battleDateTime->SetText(fmt::format("{}\n<color=white>{} - {}</color>", Client::SayDate(start, "yyyy, MMM d"),
                                        start.ToText("HH : mm"), end.ToText("HH : mm")));
    battleDuration->SetText(Client::TimeConverter::WriteLength(match.game_duration()));
    if (const char* icon = FindModeIcon(match.game_mode(), match.match_id())) {
        battleMode->SetSprite(LoadSprite("common/battlemodeicon", icon));
    }
    // playerinfo(0) below needs at least one entry. Without one, the row shows only what concerns
    // the match itself.
    if (match.playerinfo().empty()) return;
    const auto& player = match.playerinfo(0);
    if (player.win() == Victory || player.win() == Defeat) {
        result->SetSprite(LoadSprite("asset/ui/profile", player.win() == Victory ? "victory" : "defeat"));
    }
    const auto hero = KsatriyaId(player.ksatriya_id());
    // NONE and id 2 have no picture to load here: the icon is painted opaque black instead. A
    // known hero sets the default color again, which undoes the black if the row is refilled.
    const bool isKnown = hero != KsatriyaId::NONE && hero != KsatriyaId(2);
    ksatriyaIcon->SetColor(isKnown ? Color{} : Color{0, 0, 0, 1});
    if (isKnown) ksatriyaIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(hero));
    kda->SetText(fmt::format("{} / {} / {}", player.kill(), player.death(), player.assist()));
    // Each slot is set, even without an item: with four ids, the last two of six slots get id 0
    // rather than keep what an earlier call put there.
    for (int i = 0; i < static_cast<int>(equipmentList.size()); ++i) {
        const int id = i < player.equipment_id_size() ? player.equipment_id(i) : 0;
        equipmentList[static_cast<std::size_t>(i)]->SetData(Game::EquipmentId(id));
    }
}

}  // namespace Menu::Profile

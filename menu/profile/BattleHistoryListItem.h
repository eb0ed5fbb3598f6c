// `BattleHistoryListItem`: an earlier match, with one player's result.
#pragma once

#include <vector>

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/EquipmentIcon.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Profile {

// One SetData call fills the row and the two values behind the getters, so they belong to the same
// match.
class BattleHistoryListItem : public Foundation::Tappable {
public:
    void SetData(const trivanta::services::account::model::MatchInfo& match);
    int GetRoomId() const { return roomId; }
    std::int64_t GetStartDate() const { return startDate; }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon, result, battleMode;
    Engine::Ref<Engine::Text> battleDateTime, battleDuration, kda;
    // Fields binds six, named equipmentList0 to equipmentList5 in the sheet.
    std::vector<Engine::Ref<EquipmentIcon>> equipmentList;
    // This and startDate stay 0 until the first SetData.
    int roomId = 0;
    std::int64_t startDate = 0;
};

}  // namespace Menu::Profile

// `BattleHistoryController`: a match of the past, seen from the side of one of its players.
//
//     MenuManager::Show("battlehistory", {roomId, startTicks, userId});      // an int, a std::int64_t, an int
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "menu/match/result/MatchSummary.h"

namespace Menu::Match {

/// Nobody is liked or reported any more.
class PlayerHistoryItem : public BattleResultSlot {
protected:
    std::string_view GetPlainBadge() const override { return "silver"; }
};

class BattleHistoryController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> LoadData(int roomId, Engine::DateTime start, int ownerId);
    Engine::Task<> FollowPlayer(Engine::Ref<BattleResultSlot> row);

    MatchSummary summary;
    std::vector<Engine::Ref<PlayerHistoryItem>> playerHistoryItemsList;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::RequestNumber loads;
    Foundation::ActionSlot following;
};

}  // namespace Menu::Match

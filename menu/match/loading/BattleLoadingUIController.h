// `BattleLoadingUIController`: the two teams on their way into a battle. It asks for the others' progress once a
// second.
#pragma once

#include <vector>

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/PollLoop.h"
#include "menu/match/loading/BattleLoadingSlot.h"

namespace trivanta::services::room::model {
class LobbyRefresh;
}

namespace Menu::Match {

class BattleLoadingUIController : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// One icon for each of the status's slots, in their order. `playerIndex` is the place whose team is shown as the
    /// own one.
    void SetData(int newRoomId, const trivanta::services::room::model::LobbyRefresh& draftingStatus,
                 const std::vector<Engine::Task<BattleLoadingSlot::PlayerIcon>>& playerIcons, int playerIndex);
    /// The player's own, in percent.
    void UpdateProgress(int playerIndex, int progress);
    /// Who only watches sees one for all.
    void UpdateFakeProgress(int progress);

    /// Places without a player stay off.
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> UpdateLoading(int playerIndex);
    /// None for a place that no match has.
    BattleLoadingSlot* FindSlot(int place) const;

    std::vector<Engine::Ref<BattleLoadingSlot>> TeamA, TeamB;
    Engine::Ref<Engine::Text> roomIdText, matchIdText;
    Foundation::PollLoop updates;
    int roomId = 0;
};

}  // namespace Menu::Match

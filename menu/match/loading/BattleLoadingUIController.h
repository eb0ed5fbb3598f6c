// `BattleLoadingUIController`: shows the two teams while a battle loads. It reads the other players' progress once a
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
    /// `playerIcons` has one for each of the status's slots, in the same order. `playerIndex` is the place whose team
    /// is shown as the own one.
    void SetData(int newRoomId, const trivanta::services::room::model::LobbyRefresh& draftingStatus,
                 const std::vector<Engine::Task<BattleLoadingSlot::PlayerIcon>>& playerIcons, int playerIndex);
    /// The progress of the local player, in percent.
    void UpdateProgress(int playerIndex, int progress);
    /// For spectators: shows the same progress for all players.
    void UpdateFakeProgress(int progress);

    /// Places without a player stay off.
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> UpdateLoading(int playerIndex);
    /// None for an invalid place.
    BattleLoadingSlot* FindSlot(int place) const;

    std::vector<Engine::Ref<BattleLoadingSlot>> TeamA, TeamB;
    Engine::Ref<Engine::Text> roomIdText, matchIdText;
    Foundation::PollLoop updates;
    int roomId = 0;
};

}  // namespace Menu::Match

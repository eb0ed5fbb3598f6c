// `ConfirmMatchController`: a match was found. Each of the ten players says that he is there, in time.
#pragma once

#include <vector>

#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/PollLoop.h"
#include "menu/match/lobby/ConfirmMatchSlot.h"

namespace Menu::Match {

// Shows who has accepted so far and how much time is left. The accept list comes through a poll
// loop and is drawn by UpdateDisplay, while OnFrame does what has to happen between two answers.
class ConfirmMatchController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    void StartPolling();
    Engine::Task<void> UpdateMatchData();
    Engine::Task<void> AcceptMatch();
    // A task of its own, so that the rest of the screen doesn't have to wait for the karma.
    Engine::Task<void> ShowKarma();
    void UpdateDisplay(const trivanta::services::lobby::model::MatchAcceptResult& result);
    /// Everybody has accepted, whatever the list says.
    void SetAllReady();
    void Leave();

    Engine::Ref<Engine::Text> countdown, playerReadyTotal, karmaPoint;
    Engine::Ref<Foundation::Button> readyButton;
    // One slot for each player, kept by team.
    std::vector<Engine::Ref<ConfirmMatchSlot>> blueTeamPlayer, redTeamPlayer;
    Engine::Ref<Foundation::Busy> loading;

    Foundation::PollLoop updateMatchData;
    int currentLobbyId = 0, totalAccept = 0;
    float countdownTime = 0;
    // The earliest moment for the next vibration. At 0 the first one needn't wait.
    double nextVibrate = 0;
    // hasList tells an empty start from a list that was received, and hasTimeLeft whether that
    // list still had time on it.
    bool isAccept = false, isConfirming = false, hasList = false, hasTimeLeft = false;
};

}  // namespace Menu::Match

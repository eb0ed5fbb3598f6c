// `GuildBlessingMiniGameController`: runs the blessing's game, which takes a minute, from the countdown until all
// prizes are claimed. The blessing's page creates one for each game.
//
//     game->FinishPlaying.Add(this, &GuildBlessingController::OnFinishPlaying);
//     game->StartMiniGame(data);                                // the back end has begun it already
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "menu/guild/blessing/GuildBlessingMiniGameMachine.h"

namespace Menu::Guilds::Blessing {

/// Asks in the game whether to try again for what couldn't be claimed.
class MiniGameRetryPopup : public Engine::Component {
public:
    /// 1 for another try, -1 to leave.
    Engine::Task<int> Show();
    void Close();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::Button> okButton, exitButton;
    Engine::TaskSource<int> reply{-1};
    int result = -1;
};

class GuildBlessingMiniGameController : public Engine::Component {
public:
    Engine::Event<> FinishPlaying;

    void StartMiniGame(const GuildBlessingGame* gameData);
    /// Asks the player whether to try again what the back end didn't answer.
    Engine::Task<bool> AskForAnotherTry();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void OnDestroyed() override;
    void Fields(Engine::FieldList& f) override;

private:
    void StartGame();
    Engine::Task<void> PlayCountdownSound();
    void UpdateCountdown();
    /// Shows a sign that grows.
    void PopUp(const Engine::Ref<Engine::Graphic>& sign);

    Engine::Task<void> OnObjectObtained(int prizeId);
    Engine::Task<void> DonePlaying();
    Engine::Task<void> AwaitClaims();
    Engine::Task<void> RetryClaim();

    Engine::Ref<GuildBlessingMiniGameMachine> machine;
    Engine::Ref<MiniGameRetryPopup> retryPopup;
    /// Images or texts; those of the countdown by the seconds that are left.
    Engine::Ref<Engine::Graphic> timesUpImage;
    std::vector<Engine::Ref<Engine::Graphic>> timerImage;
    Engine::Ref<Engine::Graphic> currentActiveTimer;
    Engine::Sequence sequence;

    float timer = 0;
    int intTimer = 0;
    bool startCountdown = false;
    int gameId = 0;
    int requestCalled = 0, requestSuccess = 0;
    std::vector<int> failedClaimPrize;
};

}  // namespace Menu::Guilds::Blessing

// `GuildBlessingMiniGameController`: runs the blessing's game, which takes a minute, from the countdown until all
// prizes are paid. The blessing's page creates one for each game.
//
//     game->FinishPlaying.Add(this, &GuildBlessingController::OnFinishPlaying);
//     game->StartMiniGame(data);                                // the back end has begun it already
//     const auto reward = co_await game->ClaimReward();         // when it has finished
//
// When the game ends early, because a match begins perhaps, what was caught is paid all the same.
#pragma once

#include "client/session/GuildBlessing.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "menu/guild/blessing/GuildBlessingMiniGameMachine.h"

namespace Menu::Guilds::Blessing {

/// Asks in the game whether to try again for what hasn't come.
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
    using Reward = Client::SessionData::Found<Client::SessionData::GuildModel::GuildBlessingGameReward>;
    Engine::Event<> FinishPlaying;

    void StartMiniGame(const GuildBlessingGame* gameData);
    /// What was caught; nothing when the player has given it up.
    Engine::Task<Reward> ClaimReward();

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
    Engine::Task<void> Claim(int prizeId, int tries);
    Engine::Task<void> AwaitClaims();
    /// Asks the player whether to try again what the back end didn't answer.
    Engine::Task<bool> AskForAnotherTry();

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
    /// What was caught and isn't claimed yet: on its way, or failed.
    std::vector<int> claiming, failedClaimPrize;
    /// Something was caught, and the player hasn't got it.
    bool isOwed = false;
};

}  // namespace Menu::Guilds::Blessing

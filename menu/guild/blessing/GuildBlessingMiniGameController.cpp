#include "menu/guild/blessing/GuildBlessingMiniGameController.h"

#include "client/AudioEvent.h"
#include "client/session/GuildBlessing.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"
#include "foundation/MenuManager.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds::Blessing {

using namespace Engine;

ENGINE_COMPONENT(MiniGameRetryPopup);
ENGINE_COMPONENT(GuildBlessingMiniGameController);

// ---- Another try? ----

void MiniGameRetryPopup::Fields(FieldList& f) { f.Beside<Canvas>()("okButton", okButton)("exitButton", exitButton); }

void MiniGameRetryPopup::OnCreated() {
    const auto bind = [this](Foundation::Button& button, int answer) {
        button.ButtonUp.Add(this, [this, answer] {
            result = answer;
            Close();
        });
    };
    bind(*okButton, 1);
    bind(*exitButton, -1);
}

Task<int> MiniGameRetryPopup::Show() {
    GetObject().SetActive(true);
    Get<Canvas>()->SetEnabled(true);
    result = -1;
    reply = TaskSource<int>(-1);
    return reply.GetTask();
}

void MiniGameRetryPopup::Close() {
    Get<Canvas>()->SetEnabled(false);
    GetObject().SetActive(false);
    reply.TrySet(result);
}

// ---- Before the game ----

void GuildBlessingMiniGameController::Fields(FieldList& f) {
    f.Beside<Canvas>()("machine", machine)("retryPopup", retryPopup);
    f("timesUpImage", timesUpImage)("timerImage", timerImage);
}

void GuildBlessingMiniGameController::OnCreated() {
    machine->ObjectObtained.Add(this, [this](int prize) { Forget(OnObjectObtained(prize)); });
    machine->DonePlaying.Add(this, [this] { Forget(DonePlaying()); });
}

void GuildBlessingMiniGameController::OnDestroyed() {
    if (machine) machine->DeactivateMachine();
    FinishPlaying.Clear();
}

void GuildBlessingMiniGameController::StartMiniGame(const GuildBlessingGame* gameData) {
    if (auto* menus = Foundation::MenuManager::GetInstance()) Get<Canvas>()->SetCamera(menus->GetUICamera());
    requestCalled = requestSuccess = 0;
    if (!gameData) {
        FinishPlaying.Raise();
        return;
    }
    gameId = gameData->game_id();
    machine->InitializeMachine(*gameData);
    StartGame();
}

void GuildBlessingMiniGameController::StartGame() {
    constexpr float StartTime = 4;
    startCountdown = true;
    timer = StartTime;
    intTimer = 5;
    Forget(PlayCountdownSound());
}

Task<void> GuildBlessingMiniGameController::PlayCountdownSound() {
    co_await GameSeconds(1);
    Sound::Post(Client::AudioEvent::Menu::GuildBlessing::Countdown, GetObject());
}

void GuildBlessingMiniGameController::OnFrame(float dt) {
    if (!startCountdown) return;
    timer -= dt;
    const int whole = int(std::floor(timer));
    if (whole >= intTimer) return;
    UpdateCountdown();
    intTimer = whole;
}

void GuildBlessingMiniGameController::UpdateCountdown() {
    if (intTimer >= int(timerImage.size())) return;
    if (currentActiveTimer) currentActiveTimer->GetObject().SetActive(false);
    if (intTimer < 0) {
        startCountdown = false;
        machine->StartPlaying();
        return;
    }
    currentActiveTimer = timerImage[std::size_t(intTimer)];
    PopUp(currentActiveTimer);
}

void GuildBlessingMiniGameController::PopUp(const Ref<Graphic>& sign) {
    constexpr float From = 0.6f, To = 1.2f, Length = 1;
    sequence.Kill();
    sign->GetObject().SetActive(true);
    sign->GetTransform().SetLocalScale(From);
    sign->SetAlpha(0);
    sequence = Sequence();
    sequence.Append(TweenScale(sign->GetObject(), To, Length)).Join(TweenAlpha(sign, 1, Length));
}

// ---- Prizes ----

Task<void> GuildBlessingMiniGameController::OnObjectObtained(int prizeId) {
    constexpr int MaxRetry = 10;
    ++requestCalled;
    for (int i = 0; i < MaxRetry; ++i) {
        if (co_await Client::SessionData::ClaimMiniGamePrize(gameId, prizeId)) {
            ++requestSuccess;
            co_return;
        }
    }
    failedClaimPrize.push_back(prizeId);
}

Task<void> GuildBlessingMiniGameController::DonePlaying() {
    constexpr double Shown = 1.5;
    PopUp(timesUpImage);
    co_await GameSeconds(Shown);
    co_await AwaitClaims();
    sequence.Kill();
    timesUpImage->GetObject().SetActive(false);
    while (requestCalled != requestSuccess) {
        if (!co_await AskForAnotherTry()) break;
        co_await RetryClaim();
    }
    FinishPlaying.Raise();
}

Task<bool> GuildBlessingMiniGameController::AskForAnotherTry() { co_return co_await retryPopup->Show() == 1; }

/// Waits for the claims that are on their way; but nobody waits for ever.
Task<void> GuildBlessingMiniGameController::AwaitClaims() {
    constexpr double Patience = 5;
    const double end = Clock::Real() + Patience;
    while (requestSuccess + int(failedClaimPrize.size()) < requestCalled && Clock::Real() < end) co_await NextFrame();
}

Task<void> GuildBlessingMiniGameController::RetryClaim() {
    for (const int prize : std::vector(failedClaimPrize)) {
        if (!co_await Client::SessionData::ClaimMiniGamePrize(gameId, prize)) continue;
        ++requestSuccess;
        std::erase(failedClaimPrize, prize);
    }
    co_await AwaitClaims();
}

}  // namespace Menu::Guilds::Blessing

/*
 * Runs the game's board from countdown to payment. OnFrame counts down and starts the machine,
 * whose catches go through OnObjectObtained to Claim while play goes on. DonePlaying waits for
 * open claims, offers another try for failed ones and raises FinishPlaying, after which the page
 * calls ClaimReward. A board that is destroyed earlier, while isOwed is set, hands its unclaimed
 * prizes to SettleMiniGame.
 */
#include "menu/guild/blessing/GuildBlessingMiniGameController.h"

#include "client/AudioEvent.h"
#include "client/analytics/DataCollection.h"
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
    // A fresh source for this question, since a source takes one answer.
    reply = TaskSource<int>(-1);
    return reply.GetTask();
}

void MiniGameRetryPopup::Close() {
    Get<Canvas>()->SetEnabled(false);
    GetObject().SetActive(false);
    // Comes last: whoever waits may ask again at once, and hiding afterwards would close the new
    // question.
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
    // Set from the first catch until ClaimReward has its result.
    if (!isOwed) return;
    // Claims that are still without an answer are handed over like failed ones, as their outcome
    // isn't known.
    failedClaimPrize.insert(failedClaimPrize.end(), claiming.begin(), claiming.end());
    Forget(Client::SessionData::SettleMiniGame(gameId, failedClaimPrize, Client::DataCollection::PlayGuildMinigame));
}

void GuildBlessingMiniGameController::StartMiniGame(const GuildBlessingGame* gameData) {
    if (auto* menus = Foundation::MenuManager::GetInstance()) Get<Canvas>()->SetCamera(menus->GetUICamera());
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
    // With four images, the first frame has whole 3, below 5, and shows nothing, as there is no
    // image 5. Then images 3, 2, 1 and 0 come after about 1, 2, 3 and 4 seconds, and the machine
    // starts after 5.
    intTimer = 5;
    Forget(PlayCountdownSound());
}

Task<void> GuildBlessingMiniGameController::PlayCountdownSound() {
    // The same second passes before the first image, so sound and image begin together.
    co_await GameSeconds(1);
    Sound::Post(Client::AudioEvent::Menu::GuildBlessing::Countdown, GetObject());
}

void GuildBlessingMiniGameController::OnFrame(float dt) {
    if (!startCountdown) return;
    timer -= dt;
    const int whole = int(std::floor(timer));
    if (whole >= intTimer) return;
    UpdateCountdown();
    // Changed after the call, which still needs the old number to choose its image.
    intTimer = whole;
}

void GuildBlessingMiniGameController::UpdateCountdown() {
    // The cast keeps the comparison signed: against an unsigned size, -1 would count as too large
    // and the machine wouldn't start.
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
    // Set before the claim is sent, so that leaving during it still settles the prize.
    isOwed = true;
    return Claim(prizeId, MaxRetry);
}

Task<void> GuildBlessingMiniGameController::Claim(int prizeId, int tries) {
    claiming.push_back(prizeId);
    bool isClaimed = false;
    for (int i = 0; i < tries && !isClaimed; ++i) {
        isClaimed = bool(co_await Client::SessionData::ClaimMiniGamePrize(gameId, prizeId));
    }
    // Removes one entry by value, so a second claim for the same id stays listed.
    claiming.erase(std::ranges::find(claiming, prizeId));
    if (!isClaimed) failedClaimPrize.push_back(prizeId);
}

Task<void> GuildBlessingMiniGameController::DonePlaying() {
    constexpr double Shown = 1.5;
    PopUp(timesUpImage);
    co_await GameSeconds(Shown);
    co_await AwaitClaims();
    sequence.Kill();
    timesUpImage->GetObject().SetActive(false);
    // Claims that outlast the wait keep the loop going as well; a refusal ends it.
    while (!claiming.empty() || !failedClaimPrize.empty()) {
        if (!co_await AskForAnotherTry()) break;
        // The list is emptied first, because Claim puts what fails again back into it.
        for (const int prize : std::exchange(failedClaimPrize, {})) co_await Claim(prize, 1);
        co_await AwaitClaims();
    }
    FinishPlaying.Raise();
}

/// Waits for the claims that are on their way; but nobody waits for ever.
Task<void> GuildBlessingMiniGameController::AwaitClaims() {
    constexpr double Patience = 5;
    const double end = Clock::Real() + Patience;
    while (!claiming.empty() && Clock::Real() < end) co_await NextFrame();
}

Task<GuildBlessingMiniGameController::Reward> GuildBlessingMiniGameController::ClaimReward() {
    Reward reward = co_await Client::SessionData::GetObtainedPrizeList();
    while (!reward && co_await AskForAnotherTry()) reward = co_await Client::SessionData::GetObtainedPrizeList();
    // Reached after a refusal too, so OnDestroyed then settles nothing.
    isOwed = false;
    co_return reward;
}

Task<bool> GuildBlessingMiniGameController::AskForAnotherTry() { co_return co_await retryPopup->Show() == 1; }

}  // namespace Menu::Guilds::Blessing

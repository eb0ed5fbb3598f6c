/*
 * Turns its canvas on when the hero's state becomes dead and off when it becomes anything else,
 * and rewrites the countdown and the button on each frame in between. Subscriptions come in two
 * groups: `hero` is renewed with each change of hero, while `battle` lasts until the game
 * finishes. Pressing the button just raises `BuybackEvent`; the canvas goes off later, through the
 * change of state.
 */
#include "battle/hud/status/DeadUIManager.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(DeadUIManager);
ENGINE_SHEET(DeadUIManager,
             "@status [(('@ingame_respawn' #respawnTimeText) / remainingBuyBackText) "
             "buybackButton'@ingame_buyback'+buyBackTimerText]");

namespace {

// Drops the part of a second that is left and takes a negative wait as 0: 4999 gives "4", -20
// gives "0".
std::string ToSeconds(int milliseconds) { return std::to_string(std::max(milliseconds, 0) / 1000); }

}  // namespace

void DeadUIManager::Fields(FieldList& f) {
    f.Beside<Canvas>()("respawnTimeText", respawnTimeText)("remainingBuyBackText", remainingBuyBackText);
    f("buybackButton", buybackButton)("buyBackTimerText", buyBackTimerText);
    f.Optional("canBuyBackGOBJ", canBuyBackGOBJ).Optional("cannotBuyBackGOBJ", cannotBuyBackGOBJ);
}

void DeadUIManager::OnCreated() {
    Get<Canvas>()->SetEnabled(false);
    // The id is read at the press, so this one handler serves whichever hero is current.
    buybackButton->ButtonUp.Add(this, [this] {
        if (ksatriyaView) BuybackEvent.Raise(ksatriyaView->GetObjectId());
    });
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(&battle, [this](KsatriyaView* view) { OnPlayerKsatriyaChanged(view); });
    // With both groups dropped, no later change of hero or state can turn the canvas on again.
    manager->GameFinished.Add(&battle, [this] {
        Get<Canvas>()->SetEnabled(false);
        hero.Clear();
        battle.Clear();
    });
}

void DeadUIManager::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    hero.Clear();
    ksatriyaView = view;
    buybackButton->GetObject().SetActive(ClientGameManager::Current()->GetUserRole() == UserRole::Player);
    if (view) view->GetModel().state.Changed.Add(&hero, [this](ObjectState state) { OnStateChanged(state); });
    // The new hero may be dead already, so his present state is applied at once. Having no hero
    // counts as idle, which hides the canvas.
    OnStateChanged(view ? view->GetModel().state.GetValue() : ObjectState::Idle);
}

void DeadUIManager::OnStateChanged(ObjectState state) {
    const bool isDead = state == ObjectState::Dead;
    Get<Canvas>()->SetEnabled(isDead);
    const Player* player = ClientGameManager::CurrentPlayer();
    if (!isDead || !player) return;
    remainingBuyBackText->SetText(Client::LocalizedData::GetLocalizedValue("ingame_remainingrevive") +
                                  player->buybackCount.ToString());
    UpdateDeathTimer();
    UpdateBuyBackButton();
}

void DeadUIManager::OnFrame(float) {
    // `GetWait` reads through `ksatriyaView`, so a missing hero must stop here.
    if (!ksatriyaView || !Get<Canvas>()->IsEnabled()) return;
    UpdateDeathTimer();
    UpdateBuyBackButton();
}

int DeadUIManager::GetWait() const {
    return GameApplication::Current()->GetTimeUntil(ksatriyaView->GetModel().respawnTime);
}

void DeadUIManager::UpdateDeathTimer() { respawnTimeText->SetText(ToSeconds(GetWait())); }

void DeadUIManager::UpdateBuyBackButton() {
    const Player* player = ClientGameManager::CurrentPlayer();
    const bool isLeft = player && player->buybackCount > 0;
    const int wait = isLeft ? GameApplication::Current()->GetTimeUntil(player->GetBuyBackTimer()) : 0;
    // In his last second the hero comes back by himself sooner than the server can answer.
    const bool isReady = isLeft && wait <= 0 && GetWait() > 1000;
    // With one use left, no wait for it and 8000 ms until the hero's return, the button takes
    // input. At 1000 ms it no longer does.
    buybackButton->SetTakesInput(isReady);
    // Switches the button off but not on again. That is left to `OnPlayerKsatriyaChanged`, which
    // keeps it hidden for users who aren't players.
    if (!isLeft) buybackButton->GetObject().SetActive(false);
    buyBackTimerText->SetText(wait > 0 ? ToSeconds(wait) : "");
    if (canBuyBackGOBJ) canBuyBackGOBJ->SetActive(isReady);
    if (cannotBuyBackGOBJ) cannotBuyBackGOBJ->SetActive(!isReady);
}

}  // namespace Game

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

void DeadUIManager::Fields(FieldList& f) {
    f.Beside<Canvas>()("respawnTimeText", respawnTimeText)("remainingBuyBackText", remainingBuyBackText);
    f("buybackButton", buybackButton)("buyBackTimerText", buyBackTimerText);
    f.Optional("canBuyBackGOBJ", canBuyBackGOBJ).Optional("cannotBuyBackGOBJ", cannotBuyBackGOBJ);
}

void DeadUIManager::OnCreated() {
    Get<Canvas>()->SetEnabled(false);
    buybackButton->ButtonUp.Add(this, [this] {
        if (ksatriyaView) BuybackEvent.Raise(ksatriyaView->GetObjectId());
    });
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(&battle, [this](KsatriyaView* view) { OnPlayerKsatriyaChanged(view); });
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
    if (!ksatriyaView || !Get<Canvas>()->IsEnabled()) return;
    UpdateDeathTimer();
    UpdateBuyBackButton();
}

void DeadUIManager::UpdateDeathTimer() {
    respawnTimeText->SetText(std::to_string(std::max(ksatriyaView->GetRemainingRespawnTime(), 0)));
}

void DeadUIManager::UpdateBuyBackButton() {
    const Player* player = ClientGameManager::CurrentPlayer();
    const bool isLeft = player && player->buybackCount > 0;
    const int wait = isLeft ? GameApplication::Current()->GetTimeUntil(player->GetBuyBackTimer()) : 0;
    const bool isReady = isLeft && wait <= 0;
    buybackButton->SetTakesInput(isReady);
    if (!isLeft) buybackButton->GetObject().SetActive(false);
    buyBackTimerText->SetText(wait > 0 ? std::to_string(wait / 1000) : "");
    if (canBuyBackGOBJ) canBuyBackGOBJ->SetActive(isReady);
    if (cannotBuyBackGOBJ) cannotBuyBackGOBJ->SetActive(!isReady);
}

}  // namespace Game

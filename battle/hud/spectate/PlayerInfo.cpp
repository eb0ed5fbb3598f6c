/*
 * Turns one player into a button that picks whom to watch. Set binds the player and subscribes to
 * changes of vision and of the watched hero, which recolour and resize the button. A press only
 * asks ClientGameManager for the change; the size follows from its event.
 */
#include "battle/hud/spectate/PlayerInfo.h"

#include "battle/ClientGameManager.h"
#include "battle/views/UnitLook.h"
#include "battle/views/world/VisionSystem.h"
#include "client/ClientResourceManager.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "game/units/KsatriyaController.h"

namespace Game::Spectate {

ENGINE_COMPONENT(PlayerInfo);
ENGINE_SHEET(PlayerInfo, "button''");

/// The portrait lies on the colour of its side.
void PlayerInfo::CompletePlainly() {
    constexpr float Edge = 5;
    button->Get<Engine::Image>()->SetSprite(Engine::FindLook("bar"));
    Engine::RectTransform& rect = *ksatriyaIcon->GetObject().GetRect();
    rect.Stretch();
    // Leaves 5 units of the button's image free on each side, where ShowSide's colour is seen as a
    // frame.
    rect.SetOffsets({Edge, Edge}, {-Edge, -Edge});
    ksatriyaIcon->SetTakesTouches(false);
}

void PlayerInfo::OnCreated() {
    button->ButtonDown.Add(this, [this] {
        if (player) ClientGameManager::Current()->SetCurrentPlayer(*player);
    });
    // Checked because Set may already have run; a button without a player stays hidden until it
    // does.
    if (!player) GetObject().SetActive(false);
}

// Adds subscriptions at each call, so call it once for a button, as PlayerSelector does.
void PlayerInfo::Set(Player& newPlayer) {
    player = &newPlayer;
    if (const auto* hero = newPlayer.GetKsatriya()) {
        ksatriyaIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(hero->GetKsatriyaOriginalId()));
    }
    if (const auto vision = VisionSystem::Current()) vision->VisionChanged.Add(this, &PlayerInfo::ShowSide);
    ShowSide();
    const auto battle = ClientGameManager::Current();
    // The hero passed along isn't needed: ShowChoice compares players.
    battle->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView*) { ShowChoice(); });
    ShowChoice();
    GetObject().SetActive(true);
}

void PlayerInfo::ShowChoice() {
    constexpr float Usual = 1, Watched = 1.2f;
    button->GetTransform().SetLocalScale(player == ClientGameManager::CurrentPlayer() ? Watched : Usual);
}

void PlayerInfo::ShowSide() {
    if (player) button->Get<Engine::Image>()->SetColor(GetTeamColor(player->GetFaction()));
}

}  // namespace Game::Spectate

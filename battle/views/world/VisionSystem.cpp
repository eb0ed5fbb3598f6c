/*
 * Passes one side on to all views that deal with sight. A change of the player's hero sets the
 * side for the existing views, and views registered later receive it as they arrive.
 */
#include "battle/views/world/VisionSystem.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

void VisionSystem::Initialize(ClientGameManager& gameManager) {
    gameManager.ViewRegistered.Add(this, &VisionSystem::InitializeVision);
    gameManager.PlayerKsatriyaChanged.Add(this, &VisionSystem::OnPlayerKsatriyaChanged);
    current = this;
}

void VisionSystem::SetVision(Faction faction) {
    const auto gameManager = ClientGameManager::Current();
    // Referees keep the neutral side whatever the caller asks for.
    currentVision = gameManager->GetUserRole() == UserRole::Referee ? Faction::Neutral : faction;
    for (IVisionView* view : gameManager->FindViews<IVisionView>()) view->SetVision(currentVision);
    VisionChanged.Raise();
}

void VisionSystem::InitializeVision(IView& view) {
    if (auto* visionView = Engine::As<IVisionView>(&view)) visionView->SetVision(currentVision);
}

void VisionSystem::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // When the hero's view goes away, the last side stays in force.
    if (view) SetVision(view->GetFaction());
}

}  // namespace Game

/*
 * Sets the icon when the artifact changes, and its colour in each frame, as that depends on the
 * hero's present state.
 */
#include "battle/input/buttons/ArtifactButtonUI.h"

#include "battle/ClientGameManager.h"
#include "battle/input/SkillState.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"

namespace Game {

ENGINE_COMPONENT(ArtifactButtonUI);

void ArtifactButtonUI::SetArtifact(ArtifactId artifactId) {
    artifactIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/artifacticon", TextOf(artifactId)));
}

void ArtifactButtonUI::OnFrame(float) {
    // The hero may be null here; GetIconColor gets a plain pointer.
    artifactIcon->SetColor(GetIconColor(ClientGameManager::Current()->GetPlayerKsatriya().Get()));
}

}  // namespace Game

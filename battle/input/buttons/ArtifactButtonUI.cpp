#include "battle/input/buttons/ArtifactButtonUI.h"

#include "client/ClientResourceManager.h"

namespace Game {

ENGINE_COMPONENT(ArtifactButtonUI);

void ArtifactButtonUI::SetArtifact(ArtifactId artifactId) {
    artifactIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/artifacticon", TextOf(artifactId)));
}

}  // namespace Game

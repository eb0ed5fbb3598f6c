// `ArtifactInput`: the player uses the artifact that the own hero took from a temple. Its button is seen while there is
// one.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Canvas.h"
#include "game/ids/UnitIds.h"

namespace Game {

class ArtifactButton;
class ArtifactButtonUI;
class KsatriyaView;

class ArtifactInput : public Engine::Component {
public:
    /// The artifact is used on the unit with that object id.
    Engine::Event<int> SelectedTarget;
    Engine::Event<> Selected;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnArtifactIdChanged(ArtifactId id);

    Engine::Ref<ArtifactButton> artifactButton;
    Engine::Ref<ArtifactButtonUI> artifactButtonUI;
    Engine::Subscriptions hero;
};

}  // namespace Game

// `ArtifactButtonUI`: the face of the artifact button.
#pragma once

#include "engine/ui/Image.h"
#include "game/ids/UnitIds.h"

namespace Game {

class ArtifactButtonUI : public Engine::Component {
public:
    void SetArtifact(ArtifactId artifactId);

    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("artifactIcon", artifactIcon); }

private:
    Engine::Ref<Engine::Image> artifactIcon;
};

}  // namespace Game

// `ArtifactButton`: uses the artifact that the own hero carries: at once, or on whom the player chooses on the minimap.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/TargetingShape.h"

namespace Game {

class ArtifactButton : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    Engine::Event<> Selected;
    /// With the object id of the unit to travel to.
    Engine::Event<int> TeleportSelected;

    void SetTargetingShape(ArtifactTargetingShape shape) { artifactTargetingShape = shape; }

    void OnPointerDown(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }

private:
    bool MinimapSelected(Engine::Vec2 position);

    ArtifactTargetingShape artifactTargetingShape = ArtifactTargetingShape::None;
};

}  // namespace Game

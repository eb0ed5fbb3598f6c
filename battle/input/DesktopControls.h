// `DesktopControls`: mouse and keyboard in place of the touch controls. They act through the same inputs, which have to
// stand in the scene; what lacks there isn't offered.
//
// On the controls the mouse is a finger, elsewhere the hero follows it. Skills and mantras go where the mouse points
// when their key is let go, at the enemy hero next to it if there is one.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"

namespace Game {

class KsatriyaView;

class DesktopControls : public Engine::Component {
public:
    void OnStarted() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("hint", hint); }

private:
    struct KeyRow;
    static const KeyRow keys[];

    /// From the hero to the mouse, on the map.
    Engine::Vec2 FindAim(const KsatriyaView& hero) const;
    void Steer(const KsatriyaView& hero);

    Engine::Ref<Engine::Text> hint;
    float hintTime = 20;  // seconds that it is still seen
    Engine::Vec2 direction{0, 0};
    bool isDown = false;      // the mouse
    bool isOnGround = false;  // not on one of the controls
};

}  // namespace Game

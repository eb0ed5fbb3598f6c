// `RaksatriyaChooserButton`: lets the holder of the transformation stone choose the hero who turns into the raksatriya,
// which may be himself. A ring shows how much time he has left to choose.
#pragma once

#include "battle/input/AimStick.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"

namespace Game {

class HeroFan;
class KsatriyaView;
class RaksatriyaManager;

class RaksatriyaChooserButton : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    /// The object ids of the holder and of the hero chosen.
    Engine::Event<int, int> RaksatriyaChooseEvent;

    void OnCreated() override;
    void OnFrame(float dt) override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnInitialized();
    void Show();

    AimStick stick;
    Engine::Ref<HeroFan> raksatriyaAllyFan;
    Engine::Ref<Engine::Image> remainingTimeUI;
    Engine::Ref<Engine::Text> label;
    bool isPressed = false;
};

}  // namespace Game

// `ResultEquipmentBox`: one of the items that a player carries, as the scoreboard shows it. It reports when it is
// pressed and released.
#pragma once

#include "battle/hud/shop/EquipmentBox.h"
#include "engine/core/Event.h"

namespace Game {

class ResultEquipmentBox : public EquipmentPlace {
public:
    Engine::Event<int> ButtonDown;  // with its slot
    Engine::Event<> ButtonUp;

    void Initialize(int index) { slotIndex = index; }
    void SetData(EquipmentId item) override;

    void OnPointerDown(const Engine::PointerEvent&) override { ButtonDown.Raise(slotIndex); }
    void OnPointerUp(const Engine::PointerEvent&) override { ButtonUp.Raise(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::SpriteRef equipNone;
    Engine::Ref<Engine::Image> equipBorder;
    int slotIndex = 0;
};

}  // namespace Game

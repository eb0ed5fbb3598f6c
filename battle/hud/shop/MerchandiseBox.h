// `MerchandiseBox`: a tile for an item that can be bought, with the price that is left for the player.
// `SimpleMerchandiseBox` has the item's name, too.
#pragma once

#include "battle/hud/shop/EquipmentBox.h"
#include "engine/core/Event.h"
#include "engine/ui/Text.h"

namespace Game {

class MerchandiseBox : public EquipmentBox {
public:
    Engine::Event<EquipmentId> ButtonDown;

    using EquipmentBox::SetData;
    virtual void SetData(EquipmentId item, int remainingPrice);
    void SetSelected(bool isSelected);

    void OnFrame(float dt) override;
    void OnPointerDown(const Engine::PointerEvent&) override { ButtonDown.Raise(GetEquipmentId()); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> price;
    Engine::Ref<Engine::SceneObject> selectedFrame;
    int remainingPrice = 0;
};

class SimpleMerchandiseBox : public MerchandiseBox {
public:
    using MerchandiseBox::SetData;
    void SetData(EquipmentId item, int remainingPrice) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> name, type;
};

}  // namespace Game

// `OwnedEquipmentPanel`: the items that the hero carries. One that is pressed can be sold.
#pragma once

#include <vector>

#include "battle/hud/shop/EquipmentBox.h"
#include "engine/core/Event.h"

namespace Game {

class ClientShopAssistant;

class OwnedEquipmentBox : public EquipmentPlace {
public:
    Engine::Event<int> ButtonDown;  // with its slot

    void Initialize(int index);
    void SetSelected(bool isSelected);

    void OnPointerDown(const Engine::PointerEvent&) override { ButtonDown.Raise(slotIndex); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::SceneObject> selectedFrame;
    int slotIndex = 0;
};

class OwnedEquipmentPanel : public Engine::Component {
public:
    Engine::Event<int> OwnedEquipmentPressed;  // with its slot

    void Initialize(ClientShopAssistant& assistant);
    /// -1 for none.
    void SetSelected(int slot);

    void Fields(Engine::FieldList& f) override;

private:
    void UpdateOwnedBoxes();
    void OnOwnedEquipmentPressed(int slot);

    std::vector<Engine::Ref<OwnedEquipmentBox>> equipmentBoxes;
    Engine::Ref<ClientShopAssistant> shopAssistant;
};

}  // namespace Game

// `EquipmentButton`: an item in a build, which reports when a finger is held on it and released. The screen then shows
// the item's card:
//
//     for (const auto& button : equipments) equipmentDetail->Follow(*button);
//     equipments[i]->SetData(build[i], i);
#pragma once

#include "engine/ui/Pointer.h"
#include "menu/widgets/items/EquipmentIcon.h"

namespace Menu {

class EquipmentButton : public EquipmentIcon {
public:
    /// The item and its place in the build. Raised with no item when the finger is released.
    Engine::Event<Game::EquipmentId, int> ItemSelected;
    Engine::Event<> ItemDeselected;

    using EquipmentIcon::SetData;
    void SetData(Game::EquipmentId id, int index);

    void OnPointerDown(const Engine::PointerEvent&) override { ItemSelected.Raise(GetEquipmentId(), slotIndex); }
    void OnPointerUp(const Engine::PointerEvent&) override { ItemDeselected.Raise(); }
    void OnPointerExited(const Engine::PointerEvent&) override { ItemDeselected.Raise(); }
    void OnDisabled() override { ItemDeselected.Raise(); }
    void Fields(Engine::FieldList& f) override;

private:
    int slotIndex = 0;
};

}  // namespace Menu

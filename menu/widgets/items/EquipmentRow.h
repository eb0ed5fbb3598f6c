// `EquipmentRow`: a player's items in a row. They are too small to be touched one by one, so a finger anywhere on the
// row selects the nearest one, and can slide from one to the next. `EquipmentDetail` describes the selected item:
//
//     equipmentDetail->Follow(*row);
//     row->SetData(items);                                      // other places stay empty
#pragma once

#include <span>
#include <vector>

#include "engine/core/Event.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Pointer.h"
#include "menu/widgets/items/EquipmentIcon.h"

namespace Menu {

class EquipmentRow : public Engine::Component, public Engine::IPlainParts {
public:
    /// The selected item and its picture. Raised with no item when the finger is released.
    Engine::Event<Game::EquipmentId, const Engine::SceneObject&> ItemSelected;
    Engine::Event<> ItemDeselected;

    void SetData(std::span<const int> items);

    void OnPointerDown(const Engine::PointerEvent& event) override { Select(event); }
    void OnDragged(const Engine::PointerEvent& event) override { Select(event); }
    void OnPointerUp(const Engine::PointerEvent&) override { ItemDeselected.Raise(); }
    void OnDisabled() override { ItemDeselected.Raise(); }
    void PlaceParts() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Select(const Engine::PointerEvent& event);

    std::vector<Engine::Ref<EquipmentIcon>> equipmentBoxList;
};

}  // namespace Menu

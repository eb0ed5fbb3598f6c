// `EquipmentRow`: the items of a player, too small for a finger each. So it may rest anywhere on their row, gets the
// nearest, and slides from one to the next. `EquipmentDetail` tells of that one meanwhile:
//
//     equipmentDetail->Follow(*row);
//     row->SetData(items);                                      // none where there are fewer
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
    /// The item, or none, and its picture.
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

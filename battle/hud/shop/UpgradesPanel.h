// `UpgradesPanel`: what an item can be built into.
//
//     upgrades->SetupBoxes(item);
//     upgrades->BoxPressed.Add(this, &DetailPanel::SetBuyingPanel);
#pragma once

#include <vector>

#include "battle/hud/shop/EquipmentBox.h"
#include "engine/core/Event.h"
#include "engine/ui/Pointer.h"

namespace Game {

// A place for an item that reports the item's id when the pointer is released on it.
class UpgradesBox : public EquipmentPlace {
public:
    Engine::Event<EquipmentId> ButtonUp;

    void OnPointerDown(const Engine::PointerEvent&) override {}  // needed to get the release
    void OnPointerUp(const Engine::PointerEvent& event) override;
};

class UpgradesPanel : public Engine::Component {
public:
    // Raised with the id of the upgrade that was pressed, not for empty places.
    Engine::Event<EquipmentId> BoxPressed;

    // Has to run before `SetupBoxes`, which may need the prefab for more boxes.
    void Initialize();
    void SetupBoxes(EquipmentId item);

    void Fields(Engine::FieldList& f) override;

private:
    // `count` is the total wanted, not the number to add.
    void AddBoxes(std::size_t count);
    void OnBoxPressed(EquipmentId item);

    Engine::Ref<Engine::RectTransform> scrollContent;
    Engine::Ref<Engine::SceneObject> boxHolder;
    Engine::Ref<UpgradesBox> upgradesBoxPrefab;
    // Doesn't shrink: boxes made for a longer list are kept for later items.
    std::vector<Engine::Ref<UpgradesBox>> upgradesBoxes;
};

}  // namespace Game

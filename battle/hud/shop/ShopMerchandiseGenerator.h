// `ShopMerchandiseGenerator`: a column of merchandise. Its tiles are made when they are needed, and used again.
//
//     column->Initialize();
//     column->SetEquipment({{EquipmentId::EQU0101, 950}, {EquipmentId::EQU0102, 1000}});  // with what is left to pay
//     column->Enable();
#pragma once

#include <utility>
#include <vector>

#include "battle/hud/shop/MerchandiseBox.h"

namespace Game {

class ShopMerchandiseGenerator : public Engine::Component {
public:
    /// The distance between two tiles.
    static constexpr float Pitch = 180;

    Engine::Event<EquipmentId> MerchandisePressed;
    /// Whether the tiles have the items' names. To be set before `Initialize`.
    bool useSimpleBox = false;

    void Initialize();
    void SetEquipment(const std::vector<std::pair<EquipmentId, int>>& details);
    void Enable() { GetObject().SetActive(true); }
    void Disable();
    void SetSelected(EquipmentId item);

    void Fields(Engine::FieldList& f) override { f.Optional("useSimpleBox", useSimpleBox); }

private:
    void AddBox();

    Engine::Ref<MerchandiseBox> merchandiseBoxPrefab;
    std::vector<Engine::Ref<MerchandiseBox>> merchandiseBoxes;
};

}  // namespace Game

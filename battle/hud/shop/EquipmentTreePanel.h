// `EquipmentTreePanel`: shows how an item is made: its parts below it, and their parts below them, each with its
// present price. Pressing a node selects it and raises an event.
#pragma once

#include <vector>

#include "battle/hud/shop/MerchandiseBox.h"

namespace Game {

class ClientShopAssistant;

class EquipmentTreeIcon : public MerchandiseBox {};

class EquipmentTreePanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<EquipmentId> EquipmentSelected;

    void Initialize(ClientShopAssistant& assistant);
    void UpdateData(EquipmentId item);
    void ClearTree();
    void SetSelected(EquipmentId item);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnEquipmentSelected(EquipmentId item);
    Engine::Image& GetLine(std::size_t index);

    Engine::Ref<Engine::Image> linePrefab;
    Engine::Ref<EquipmentTreeIcon> nodePrefab;
    Engine::Ref<Engine::RectTransform> nodeParent, lineParent;

    Engine::Ref<ClientShopAssistant> shopAssistant;
    std::vector<Engine::Ref<EquipmentTreeIcon>> nodes;
    std::vector<Engine::Ref<Engine::Image>> treeLines;
};

}  // namespace Game

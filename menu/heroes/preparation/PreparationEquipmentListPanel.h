// `PreparationEquipmentListPanel`: all items of a type, in a row for each tier.
//
//     listPanel->EquipmentSelected.Add(this, &Page::Show);
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "menu/heroes/preparation/EquipmentButton.h"

namespace Menu::Heroes::Preparation {

/// The row of a tier.
class EquipmentTierList : public Engine::Component {
public:
    Engine::Event<Game::EquipmentId> EquipmentSelected;

    void SetUp(const Engine::Ref<EquipmentListItem>& itemTemplate);
    void Show(const std::vector<Game::EquipmentId>& items);
    void SetSelected(Game::EquipmentId item);

    void OnDestroyed() override { EquipmentSelected.Clear(); }
    void Fields(Engine::FieldList& f) override { f("equipmentParent", equipmentParent); }

private:
    Engine::Ref<Engine::SceneObject> equipmentParent;
    Foundation::KeyedRows<int, EquipmentListItem> items;  // by their place, so that another type reuses them
};

class PreparationEquipmentListPanel : public Engine::Component {
public:
    Engine::Event<Game::EquipmentId> EquipmentSelected;

    /// `type`: its name, as "Attack".
    void LoadEquipmentList(const std::string& type);
    void ResetSelection() { Select(Game::EquipmentId::NONE); }

    void OnCreated() override;
    void OnDestroyed() override { EquipmentSelected.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Select(Game::EquipmentId item);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<EquipmentTierList> tierPrefab;
    Engine::Ref<EquipmentListItem> equipObjectPrefab;
    std::vector<Engine::Ref<EquipmentTierList>> tierLists;
};

}  // namespace Menu::Heroes::Preparation

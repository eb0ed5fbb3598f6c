// `EquipmentTreeController`: shows what an item is made from, and what can be made from it. It opens above the present
// page.
//
//     MenuManager::Show("equipmenttree", {item});
#pragma once

#include "client/tables/RecipeTree.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/heroes/preparation/EquipmentButton.h"
#include "menu/heroes/preparation/EquipmentDetailPanel.h"
#include "menu/widgets/ScrollArrows.h"

namespace Menu::Heroes::Preparation {

class EquipmentTreeButton : public EquipmentButton {};

/// The item, below it its parts, and below those their parts.
class EquipmentTreePanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::EquipmentId> EquipmentSelected;

    void UpdateData(Game::EquipmentId item);

    void OnDestroyed() override { EquipmentSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    virtual Client::RecipeTree MakeTree(Game::EquipmentId item) const;

    Engine::Ref<Engine::Image> line;
    Engine::Ref<EquipmentTreeButton> nodePrefab;
    Engine::Ref<Engine::RectTransform> lineParent, nodeParent;

private:
    EquipmentTreeButton& GetNode(std::size_t index);
    Engine::Image& GetLine(std::size_t index);
    /// Marks only the item that was tapped, even if it is there twice.
    void MoveSelectedBorder(std::size_t index);

    std::vector<Engine::Ref<EquipmentTreeButton>> nodes;
    std::vector<Engine::Ref<Engine::Image>> treeLines;
};

/// The items that are made from this one, and those that are made from them.
class AdvanceTierEquipmentPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::EquipmentId> EquipmentSelected;

    void UpdateData(Game::EquipmentId item);

    void OnCreated() override;
    void OnDestroyed() override { EquipmentSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<EquipmentButton> objectPrefab;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    ScrollArrows arrows;
    Engine::Ref<Engine::SceneObject> fusibleStatus;
    Foundation::KeyedRows<int, EquipmentButton> equipmentObjects;
};

class EquipmentTreeController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    void UpdateTree(Game::EquipmentId item);
    void UpdateDetail(Game::EquipmentId item);

    Engine::Ref<EquipmentTreePanel> equipmentTreePanel;
    Engine::Ref<AdvanceTierEquipmentPanel> advanceEquipmentPanel;
    Engine::Ref<EquipmentDetailPanel> equipmentDetailPanel;
    Engine::Ref<Foundation::Button> closeButton;
};

}  // namespace Menu::Heroes::Preparation

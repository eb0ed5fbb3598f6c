// `EquipmentDetailPanel`: describes an item: the statistics that it adds to a hero, and its passive effects.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/Parameters.h"
#include "game/ids/EquipmentId.h"

namespace Menu::Heroes::Preparation {

/// A line with one statistic: "Armor +20".
class EquipmentStatus : public Engine::Component {
public:
    void UpdateStatusData(Game::EquipmentParameter parameter, float value);
    void Fields(Engine::FieldList& f) override { f("statusName", statusName)("statusValue", statusValue); }

private:
    Engine::Ref<Engine::Text> statusName, statusValue;
};

class EquipmentDetailPanel : public Engine::Component {
public:
    void UpdateEquipmentData(Game::EquipmentId item);
    Game::EquipmentId GetEquipmentId() const { return currentEquipmentId; }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> equipmentImage, goldIcon;
    Engine::Ref<Engine::Text> equipmentNameText, equipmentPriceText, equipmentUniquePassiveText;
    std::vector<Engine::Ref<EquipmentStatus>> statuses;
    Game::EquipmentId currentEquipmentId = Game::EquipmentId::NONE;
};

/// Also has a button that shows what the item is made from.
class PreparationEquipmentDetailPanel : public EquipmentDetailPanel {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::Button> itemTreeButton;
};

}  // namespace Menu::Heroes::Preparation

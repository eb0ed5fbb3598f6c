// `EquipmentBox`: a box that shows an item by its picture. It is the base of all boxes of the shop and the scoreboard.
//
//     box->SetData(EquipmentId::EQU0101);       // NONE for an empty one
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "game/ids/EquipmentId.h"

namespace Game {

class EquipmentBox : public Engine::Component {
public:
    EquipmentId GetEquipmentId() const { return equipmentId; }
    virtual void SetData(EquipmentId item);
    virtual void ResetData() { SetData(EquipmentId::NONE); }
    virtual void Show() { GetObject().SetActive(true); }
    virtual void Hide() { GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override { f("equipmentIcon", equipmentIcon); }

protected:
    Engine::Ref<Engine::Image> equipmentIcon;

private:
    EquipmentId equipmentId = EquipmentId::NONE;
};

/// One of several places for items, which may be empty. The picture fills it.
class EquipmentPlace : public EquipmentBox, public Engine::IPlainTemplate {
public:
    void SetData(EquipmentId item) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> frame, emptyIcon;
};

/// The sheet of such a place.
#define SHOP_PLACE(Class, size) \
    ENGINE_COMPONENT(Class);    \
    ENGINE_SHEET(Class, size " _")

}  // namespace Game

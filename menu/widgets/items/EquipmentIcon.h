// `EquipmentIcon`: a piece of equipment, or an empty place for one.
#pragma once

#include "engine/ui/Image.h"
#include "game/ids/EquipmentId.h"

namespace Menu {

class EquipmentIcon : public Engine::Component {
public:
    virtual void SetData(Game::EquipmentId id);
    Game::EquipmentId GetEquipmentId() const { return equipmentId; }

    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<Engine::Image> icon, overlay;

private:
    Engine::SpriteRef noEquipmentBorder, equipmentBorder;
    Game::EquipmentId equipmentId = Game::EquipmentId::NONE;
};

}  // namespace Menu

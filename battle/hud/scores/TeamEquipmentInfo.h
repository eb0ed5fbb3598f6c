// `TeamEquipmentInfo`: tells what an item of the scoreboard does, for as long as a finger holds it.
#pragma once

#include "engine/ui/Text.h"
#include "game/ids/EquipmentId.h"

namespace Game {

class TeamEquipmentInfo : public Engine::Component {
public:
    void Show(EquipmentId equipment);
    void Hide();

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> equipmentName, equipmentStats;
};

}  // namespace Game

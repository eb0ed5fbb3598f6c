// `YantraStatusSlot`: one thing that the runes of a page add to a hero, and how much.
#pragma once

#include "engine/ui/Text.h"
#include "game/Parameters.h"

namespace Menu {

class YantraStatusSlot : public Engine::Component {
public:
    void SetData(Game::RuneParameter status, float value);
    void Fields(Engine::FieldList& f) override { f("statusName", statusName)("statusValue", statusValue); }

private:
    Engine::Ref<Engine::Text> statusName, statusValue;
};

}  // namespace Menu

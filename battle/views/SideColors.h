// Colours that tell friend from foe: blue for the side that the battle is drawn from, red for the other, ochre for
// those who belong to none.
#pragma once

#include <vector>

#include "engine/render/Shape.h"
#include "game/Faction.h"

namespace Game {

/// Without a side of its own, an onlooker sees team A in blue.
Engine::Color GetSideColor(Faction faction);

/// Paints parts of a view in the colour of its unit's side.
class SideColors : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override { f("parts", parts); }

private:
    void Paint();

    std::vector<Engine::Ref<Engine::Shape>> parts;
};

}  // namespace Game

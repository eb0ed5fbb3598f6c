// `BattlePanel`: a stand-in for the shop: the player's gold.
#pragma once

#include "engine/ui/Text.h"

namespace Game {

class BattlePanel : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("hero", hero); }

private:
    Engine::Ref<Engine::Text> hero;
};

}  // namespace Game

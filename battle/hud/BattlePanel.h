// `BattlePanel`: a stand-in for the shop and the result: the player's gold, and who has won.
#pragma once

#include "engine/ui/Text.h"

namespace Game {

class BattlePanel : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("hero", hero)("notice", notice); }

private:
    Engine::Ref<Engine::Text> hero, notice;
};

}  // namespace Game

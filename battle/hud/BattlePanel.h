// `BattlePanel`: the little that a player has to know besides what he sees: time, score, gold and level.
#pragma once

#include "engine/ui/Text.h"

namespace Game {

class BattlePanel : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("score", score)("hero", hero)("notice", notice); }

private:
    Engine::Ref<Engine::Text> score, hero, notice;
};

}  // namespace Game

// `BattlePanel`: a stand-in for the result: who has won.
#pragma once

#include "engine/ui/Text.h"

namespace Game {

class BattlePanel : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("notice", notice); }

private:
    Engine::Ref<Engine::Text> notice;
};

}  // namespace Game

// `BattlePanel`: a stand-in for the shop, the mantras' buttons and the result: the player's gold, when each mantra can be
// cast again, and who has won.
#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Game {

class KsatriyaView;

class BattlePanel : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override {
        f("hero", hero)("notice", notice)("cooldowns", cooldowns)("labels", labels);
    }

private:
    void ShowHero(KsatriyaView& view);

    Engine::Ref<Engine::Text> hero, notice;
    // Of three mantras.
    std::vector<Engine::Ref<Engine::Image>> cooldowns;
    std::vector<Engine::Ref<Engine::Text>> labels;
};

}  // namespace Game

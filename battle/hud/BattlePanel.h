// `BattlePanel`: the little that a player has to know besides what he sees: time, score, gold, level, and when each
// mantra can be cast again.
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
        f("score", score)("hero", hero)("notice", notice)("cooldowns", cooldowns)("labels", labels);
    }

private:
    void ShowHero(KsatriyaView& view);

    Engine::Ref<Engine::Text> score, hero, notice;
    // Of three mantras.
    std::vector<Engine::Ref<Engine::Image>> cooldowns;
    std::vector<Engine::Ref<Engine::Text>> labels;
};

}  // namespace Game

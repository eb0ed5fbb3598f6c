// `RankEmblem`: a player's rank on the screen that tells how it changes: its sign, its name, and the stars of the tier.
#pragma once

#include <vector>

#include "engine/animation/Tween.h"
#include "engine/core/Wait.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "menu/widgets/players/RankLadder.h"

namespace Menu {

class RankEmblem : public Engine::Component {
public:
    /// Players without a rank are shown the first one.
    void SetRank(RankPlace place);
    /// Fades to another rank or tier, with as many stars as `place` has.
    Engine::Task<> ChangeRank(RankPlace place, Engine::CancelToken token);
    /// Lights or puts out one star after the other.
    Engine::Task<> ChangeStars(RankPlace place, Engine::CancelToken token);

    void OnDestroyed() override { sequence.Kill(); }
    void Fields(Engine::FieldList& f) override;

private:
    void SetName(RankPlace place);
    void SetStar(RankPlace place);
    void LightStar(std::size_t number, bool on);
    Engine::Task<> Fade(std::vector<Engine::Ref<Engine::Graphic>> parts, float alpha, Engine::CancelToken token);

    Engine::Ref<Engine::Image> rankBanner, rankIcon;
    Engine::Ref<Engine::Text> rankName, multipleRankStar;
    std::vector<Engine::Ref<Engine::Image>> listRankStar;
    Engine::SpriteRef starEmpty, starFull;

    RankPlace displayed;
    int litStars = 0;
    Engine::Sequence sequence;
};

}  // namespace Menu

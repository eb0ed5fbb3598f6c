// `RankStateBadge`: a sign that tells whether the player's rank went up or down. It stays until the next one comes.
#pragma once

#include "engine/core/Wait.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "menu/widgets/players/RankLadder.h"

namespace Menu::Match {

class RankStateBadge : public Engine::Component {
public:
    void Clear() { Get<Engine::CanvasGroup>()->SetAlpha(0); }
    /// Plays the sign's entrance, and ends with it. On the way up the sign grows; on the way down it falls in.
    Engine::Task<> Show(RankStep step, bool isUp, Engine::CancelToken token);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> rankState;
    Engine::Ref<Engine::Text> rankStateText;
};

}  // namespace Menu::Match

// `RankStateBadge`: announces what a match has done to the player's rank. It stays until the next one comes.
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
    /// Ends when it stands. Good news grows, bad news falls in.
    Engine::Task<> Show(RankStep step, bool isUp, Engine::CancelToken token);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> rankState;
    Engine::Ref<Engine::Text> rankStateText;
};

}  // namespace Menu::Match

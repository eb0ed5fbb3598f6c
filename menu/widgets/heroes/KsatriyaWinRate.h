// `KsatriyaWinRate`: how many matches the player had with a hero, and what part of them was won.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Text.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"

namespace Menu {

class KsatriyaWinRate : public KsatriyaSubDetail {
public:
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override { f("winRateText", winRateText)("battleText", battleText); }

private:
    Engine::Task<void> ShowStatistic();

    Engine::Ref<Engine::Text> winRateText, battleText;
    Game::KsatriyaId hero = Game::KsatriyaId::NONE;
    Engine::RequestNumber requests;
};

}  // namespace Menu

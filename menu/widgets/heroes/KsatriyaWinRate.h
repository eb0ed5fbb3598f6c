// `KsatriyaWinRate`: the number of the player's matches with a hero, and the percentage that he won.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Text.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"

namespace Menu {

class KsatriyaWinRate : public KsatriyaSubDetail {
public:
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override { f("winRateText", winRateText)("battleText", battleText); }

private:
    Engine::Task<bool> ShowStatistic();

    Engine::Ref<Engine::Text> winRateText, battleText;
    Game::KsatriyaId hero = Game::KsatriyaId::NONE;
    Engine::RequestNumber requests;
    Reading reading;
};

}  // namespace Menu

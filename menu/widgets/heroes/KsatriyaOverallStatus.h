// `KsatriyaOverallStatus`: how strong a hero is in attack, effects and defence, and how hard to play, as four bars.
#pragma once

#include "engine/ui/Image.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"

namespace Menu {

class KsatriyaOverallStatus : public KsatriyaSubDetail {
public:
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override { f("statusBars", statuses, 4); }

private:
    std::vector<Engine::Ref<Engine::Image>> statuses;
};

}  // namespace Menu

// `KsatriyaListController`: the heroes while all choose at once, by role.
#pragma once

#include <array>

#include "menu/match/Places.h"
#include "menu/match/drafting/DraftingKsatriyaList.h"
#include "menu/match/drafting/RoleTabs.h"

namespace Menu::Match {

class KsatriyaListController : public DraftingKsatriyaList {
public:
    Engine::Task<void> Initialize(int gameMode);
    void Show() override;
    /// `slotIndex` is a place in the own team, 0 to 4.
    void UpdateUsedKsatriya(int slotIndex, int userId, Game::KsatriyaId ksatriya);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void LoadKsatriya(const std::string& role);

    Engine::Ref<RoleTabs> tabbing;
    std::string currentRole;
    /// As reported last, for each place of the own team.
    std::array<Game::KsatriyaId, TeamSize> usedKsatriya{};
};

}  // namespace Menu::Match

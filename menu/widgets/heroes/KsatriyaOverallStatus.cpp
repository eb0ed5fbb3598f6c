/*
 * Turns a hero's four ratings into the fill of four bars, through a table of amounts that end at
 * the gaps in the picture.
 */
#include "menu/widgets/heroes/KsatriyaOverallStatus.h"

#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"

namespace Menu {

using namespace Game;

ENGINE_COMPONENT(KsatriyaOverallStatus);
ENGINE_SHEET(KsatriyaOverallStatus,
             "('@ksatriya_offense':170 statusBars0) / ('@ksatriya_effects':170 statusBars1) / "
             "('@ksatriya_durability':170 statusBars2) / ('@ksatriya_difficulty':170 statusBars3)");

void KsatriyaOverallStatus::Show(KsatriyaSkinId skin) {
    /// For 0 to 10. The bars are cut into ten pieces with gaps between them.
    constexpr std::array FillAmounts{0.0f, 0.135f, 0.22f, 0.32f, 0.41f, 0.505f, 0.59f, 0.695f, 0.78f, 0.875f, 1.0f};
    const KsatriyaId hero = HeroOf(skin);
    // Without a hero, all four ratings are 0 and the bars are empty.
    const auto values = hero == KsatriyaId::NONE ? std::array<int, 4>{} : KsatriyaData::GetFlavorStatuses(hero);
    for (std::size_t i = 0; i < std::min(values.size(), statuses.size()); ++i) {
        // Keeps the index inside the table: 3 fills 0.32 of the bar, 12 counts as 10 and fills it.
        const int value = std::clamp(values[i], 0, int(FillAmounts.size()) - 1);
        statuses[i]->SetFillAmount(FillAmounts[std::size_t(value)]);
    }
}

}  // namespace Menu

/*
 * Spins the loading icon for as long as the row exists.
 */
#include "menu/community/friends/LoadingRow.h"

#include "engine/core/Clock.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

ENGINE_COMPONENT(LoadingRow);
ENGINE_SHEET(LoadingRow, "_ loadingIcon:64 _");

void LoadingRow::OnFrame(float) {
    const double turns = Engine::Clock::Real();
    // The angle comes from the clock alone, so uneven frames don't add up to an error: 12.25 gives
    // 360 * (12 - 12.25) = -90 degrees.
    loadingIcon->GetTransform().SetLocalEuler({0, 0, static_cast<float>(360 * (std::floor(turns) - turns))});
}

}  // namespace Menu::Community

/*
 * Sets the bar in each frame to current mana divided by total maximum mana.
 */
#include "battle/views/overhead/MPInfo.h"

namespace Game {

ENGINE_COMPONENT(MPInfo);

void MPInfo::OnFrame(float) {
    KsatriyaModel& hero = view->GetModel();
    mpBar->SetFillAmount(hero.currentMana / hero.Get(Statistic::TotalMaxMana));
}

}  // namespace Game

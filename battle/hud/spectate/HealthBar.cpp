/*
 * Shows health and shield on one scale. The shield bar reaches to health plus shield, and the
 * health bar covers its first part, so only what the shield adds is seen.
 */
#include "battle/hud/spectate/HealthBar.h"

#include "battle/hud/spectate/StateLayers.h"
#include "engine/core/Round.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game::Spectate {

using namespace Engine;

ENGINE_COMPONENT(HealthBar);
ENGINE_SHEET(HealthBar, "shieldBar+hpBar");

void HealthBar::Fields(FieldList& f) { f("shieldBar", shieldBar)("hpBar", hpBar)("healthSlices", healthSlices, 1); }

void HealthBar::CompletePlainly() {
    DressBar(*shieldBar, Palette::Text, Palette::Well);
    DressBar(*hpBar, Palette::Good);
    for (const auto& slice : healthSlices) DressDivider(*slice);
}

/// A shield may make the bar longer than the hero's most health.
void HealthBar::Show(float hp, float mostHp, float shield) {
    constexpr float HealthPerSlice = 1000;
    // With 2500 of 3000 health and a shield of 1000, total is 3500: hpBar is at 0.71, shieldBar at
    // 1, and three dividers stand 2/7 of the width apart.
    const float total = std::max(mostHp, hp + std::max(shield, 0.0f));
    // Keeps the divisions below from a zero total; the bars stay as they were.
    if (total <= 0) return;
    hpBar->SetFillAmount(hp / total);
    shieldBar->SetFillAmount(shield > 0 ? (hp + shield) / total : 0);
    ShowDividers(healthSlices, Truncate(total / HealthPerSlice),
                 hpBar->GetObject().GetRect()->GetWidth() * HealthPerSlice / total);
}

}  // namespace Game::Spectate

/*
 * Shows the claimed share as a percentage and as a bar that grows to it.
 */
#include "menu/rewards/MilestoneProgress.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/rewards/FillTo.h"

namespace Menu::Rewards {

ENGINE_COMPONENT(MilestoneProgress);
ENGINE_SHEET(MilestoneProgress, "[#progressText / progressImage]");

void MilestoneProgress::Show(int claimed, int count) {
    // Without milestones the panel is hidden, and the return below keeps the division from meeting
    // a 0.
    GetObject().SetActive(count > 0);
    if (count <= 0) return;
    // Whole numbers round down: 2 of 3 gives 66%, so 100% appears only when none is left. The bar
    // gets the exact share.
    progressText->SetText(Engine::Format("{0}% {1}", claimed * 100 / count,
                                         Client::LocalizedData::GetLocalizedValue("mission_complete")));
    FillTo(progressImage, static_cast<float>(claimed) / static_cast<float>(count));
}

void MilestoneProgress::Hide() {
    progressImage->SetFillAmount(0);  // it grows when it is shown
    GetObject().SetActive(false);
}

}  // namespace Menu::Rewards

// `KarmaGuideController`: what karma is, over the page that shows it.
#include "engine/ui/Sheet.h"
#include "foundation/PagedGuide.h"

namespace Menu::Profile {

class KarmaGuideController : public Foundation::PagedGuide {};
FOUNDATION_MENU("karmaguide", KarmaGuideController);
ENGINE_SHEET(
    KarmaGuideController,
    "960x460 #'@profile_karmaguide' / guidePages0'@profile_karmaguide1'+guidePages1'@profile_karmaguide2' / _ / "
    "prevButton _ nextButton exitButton'@profile_understood'");

}  // namespace Menu::Profile

/*
 * Shows a mount and a hero as two separate models that share one stage. `Show` replaces the mount
 * and `UpdateKsatriyaPreview` the hero, in either order, since both end in `UpdateVahanaSize`,
 * which scales the mount by the hero's own figure. `Close` forgets both ids with the models, so
 * that the next opening builds them anew.
 */
#include "menu/widgets/heroes/VahanaDisplay.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Sheet.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/tables/KsatriyaData.h"
#include "menu/widgets/heroes/KsatriyaModel.h"

namespace Menu {

using namespace Engine;
using namespace Game;

ENGINE_COMPONENT(VahanaDisplay);
ENGINE_SHEET(VahanaDisplay, "_ / _ _");

void VahanaDisplay::Show(VahanaSkinId vahanaSkinId) {
    // The same mount isn't built twice, except VHN000, which is also the value after `Close` and
    // so can't prove that a model exists.
    if (vahanaSkinId != VahanaSkinId::VHN000 && vahanaSkinId == currVahanaSkin) return;
    currVahanaSkin = vahanaSkinId;
    GetObject().SetActive(true);
    Destroy(currentObject);
    currentObject = MakeModel("vahana", TextOf(currVahanaSkin));
    if (currentObject) currentObject->SetFirstSibling();  // behind the hero
    UpdateVahanaSize();
}

void VahanaDisplay::UpdateVahanaSize() {
    if (!currentObject) return;
    const bool hasHero = currKsatriya != KsatriyaId::NONE;
    currentObject->GetTransform().SetLocalScale(hasHero ? KsatriyaData::GetFloat(currKsatriya, Status::VahanaScale)
                                                        : 1);
}

void VahanaDisplay::UpdateKsatriyaPreview(KsatriyaId ksatriyaId) {
    if (ksatriyaId != currKsatriya) {
        currKsatriya = ksatriyaId;
        Destroy(currentKsatriyaObject);
        // A hero's id times 100 gives the skin to show: id 5 asks for skin 500.
        currentKsatriyaObject = MakeModel("ksatriya", TextOf(KsatriyaSkinId(static_cast<int>(ksatriyaId) * 100)));
        if (!currentKsatriyaObject) return;
        currentKsatriyaObject->GetTransform().SetLocalPosition({0, 0, 0});
        if (auto* effects = currentKsatriyaObject->Get<KsatriyaVFXDisplay>()) effects->DisableVFX();
        UpdateVahanaSize();
    }
    auto* animator = currentKsatriyaObject ? currentKsatriyaObject->FindBelow<Animator>(true) : nullptr;
    if (!animator) return;
    animator->Play("DisplayIdle");
    animator->SetKeepsState(true);
}

void VahanaDisplay::Close() {
    currVahanaSkin = VahanaSkinId::VHN000;
    currKsatriya = KsatriyaId::NONE;
    GetObject().SetActive(false);
    // Undoes the player's turning, as the stage outlives the models.
    GetStage().GetTransform().SetLocalEuler({0, 0, 0});
    Destroy(currentObject);
    Destroy(currentKsatriyaObject);
}

}  // namespace Menu

/*
 * Hands a skin on to the parts that each describe one aspect of the hero. The parts are gathered
 * once at creation, and Show then passes the skin to them in turn.
 */
#include "menu/widgets/heroes/KsatriyaDetails.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/heroes/KsatriyaCombo.h"
#include "menu/widgets/heroes/KsatriyaNameRole.h"
#include "menu/widgets/heroes/KsatriyaOverallStatus.h"
#include "menu/widgets/heroes/KsatriyaSkills.h"
#include "menu/widgets/heroes/KsatriyaWinRate.h"

namespace Menu {

ENGINE_COMPONENT(KsatriyaDetails);
ENGINE_SHEET(KsatriyaDetails, "nameRole / _:8 / overallStatus / _:8 / skills / combo / _:8 / winRate+_:88");

void KsatriyaDetails::Fields(Engine::FieldList& f) {
    f.Child<KsatriyaNameRoleTitle>("nameRole").Child<KsatriyaOverallStatus>("overallStatus");
    f.Child<KsatriyaSkills>("skills").Child<KsatriyaCombo>("combo").Child<KsatriyaWinRate>("winRate");
}

void KsatriyaDetails::OnCreated() {
    // Searches by the base type, so a subclass with other children needs no change here. Parts
    // that are added later are not found.
    for (auto* each : FindAllBelow<KsatriyaSubDetail>()) subDetails.emplace_back(each);
}

void KsatriyaDetails::Show(Game::KsatriyaSkinId skin) {
    for (const auto& each : subDetails) {
        if (each) each->Show(skin);
    }
}

}  // namespace Menu

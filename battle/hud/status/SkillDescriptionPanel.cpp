/*
 * Writes the skills of the player's hero and their levels into four panels, when the hero changes
 * and when a caller asks for it through `UpdateSkillPanel`.
 */
#include "battle/hud/status/SkillDescriptionPanel.h"

#include "battle/ClientGameManager.h"
#include "battle/Slot.h"
#include "battle/views/KsatriyaView.h"
#include "game/abilities/Skill.h"

namespace Game {

ENGINE_COMPONENT(SkillDescriptionPanel);

namespace {

/// A panel for each slot, and one for the hero's passive skill.
constexpr int PanelCount = 4, LastSlot = 2;

}  // namespace

void SkillDescriptionPanel::Fields(Engine::FieldList& f) { f("skillPanels", skillPanels, PanelCount); }

void SkillDescriptionPanel::OnCreated() {
    ClientGameManager::Current()->PlayerKsatriyaChanged.Add(this, &SkillDescriptionPanel::UpdateSkillPanel);
}

void SkillDescriptionPanel::Show(bool on) {
    for (const auto& panel : skillPanels) panel->GetObject().SetActive(on);
}

void SkillDescriptionPanel::UpdateSkillPanel(KsatriyaView* view) {
    if (!view) return;
    const KsatriyaModel& hero = view->GetModel();
    for (int i = 0; const auto& panel : skillPanels) {
        const bool isLast = i == PanelCount - 1;
        // Panels 0 to 2 look in `skillSlot` under their own index. Panel 3 looks under 3 in
        // `skillList` and borrows its level from slot 2, or has level 0 while nothing is found
        // there. A panel whose skill isn't found keeps its former content.
        const SkillModel* skill = FindInSlot<SkillModel>(isLast ? hero.skillList : hero.skillSlot, i);
        const SkillModel* leveled = isLast ? FindInSlot<SkillModel>(hero.skillSlot, LastSlot) : skill;
        if (skill) panel->SetPlayerData(skill->skillId, leveled ? leveled->level.GetValue() : 0, *view);
        ++i;
    }
}

}  // namespace Game

/*
 * Fills a panel with a skill's texts, icon and trait pictures for a given hero and level.
 * SetPlayerData does it all in one call and can be repeated for other skills, since ShowTraits
 * keeps its icons and uses them again.
 */
#include "battle/input/buttons/SkillPanel.h"

#include "battle/input/buttons/SkillText.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "game/tables/SkillData.h"

namespace Game {

ENGINE_COMPONENT(SkillPanel);
ENGINE_SHEET(SkillPanel,
             "iconImage:120 (#nameLabel / descriptionLabel):1 ('@status_wait' / cooldownLabel):130 ('@status_cost' / "
             "resourceCostLabel):130");

void SkillPanel::Fields(Engine::FieldList& f) {
    f("iconImage", iconImage)("skillTraitParent", skillTraitParent)("nameLabel", nameLabel)("scrollList", scrollList);
    f("descriptionLabel", descriptionLabel)("cooldownLabel", cooldownLabel)("resourceCostLabel", resourceCostLabel);
    f.Optional("skillTraitTemplate", skillTraitTemplate);
}

void SkillPanel::SetPlayerData(SkillId skillId, int level, const KsatriyaView& view) {
    ShowTraits(skillId);
    iconImage->SetSprite(LoadSkillIcon(skillId, view.GetKsatriyaSkinId()));
    scrollList->SetEnabled(true);
    std::string name = Client::LocalizedData::GetSkillString(skillId, Client::LocalizedParameter::Name);
    const bool isPassive = SkillData::GetBool(skillId, SkillParameter::Passive);
    // A passive skill shows its bare name, without a level, and a dash for its cost further down.
    nameLabel->SetText(isPassive ? name : fmt::format("{} ({})", name, Client::Say("Lvl.{0}", level)));
    descriptionLabel->SetText(DescribeSkill(skillId, level, &view));
    const std::string cooldown = WriteCooldown(skillId, level);
    // WriteCooldown gives an empty text for a cooldown of 0, which becomes a dash here.
    cooldownLabel->SetText(cooldown.empty() ? "–" : cooldown);
    resourceCostLabel->SetText(isPassive ? "–" : WriteManaCost(skillId, level));
}

void SkillPanel::ShowTraits(SkillId skillId) {
    constexpr float Step = -90;
    std::size_t count = 0;
    for (const int trait : SkillData::GetIntArray(skillId, SkillParameter::Traits)) {
        // Zero entries take no place, so the icons stay side by side without gaps.
        if (trait == 0) continue;
        // The template is loaded at the first trait that needs it, if the scene gave none. Should
        // that fail, no icon has been made yet and there is nothing to hide.
        if (!skillTraitTemplate) {
            using namespace Foundation;
            skillTraitTemplate = ResourceManager::Load<Engine::Image>(AssetSource::AssetBundle, "ingameui/statuspanel",
                                                                      "SkillTraitObject");
            if (!skillTraitTemplate) return;
        }
        // count never exceeds the number of icons, so one new icon is always enough. Its place
        // depends on its index alone, -180 for index 2, and needs no change when it is used again.
        if (count == skillTraits.size()) {
            const auto icon = Engine::Instantiate(skillTraitTemplate, skillTraitParent.Get());
            icon->GetObject().GetRect()->SetAnchoredPosition({static_cast<float>(count) * Step, 0});
            skillTraits.push_back(icon);
        }
        const auto& icon = skillTraits[count++];
        icon->GetObject().SetActive(true);
        icon->SetSprite(Client::ClientResourceManager::LoadSprite("common/skilltraitsicon", TextOf(SkillTrait(trait))));
    }
    // Icons left over from a skill with more traits are hidden: after three, a skill with one
    // hides indices 1 and 2.
    for (std::size_t i = count; i < skillTraits.size(); ++i) skillTraits[i]->GetObject().SetActive(false);
}

}  // namespace Game

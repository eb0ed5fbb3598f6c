/*
 * Fills a small panel with a skill's texts and fits its height to the description. SetPlayerData
 * has to come before Show, which measures the text that is set by then.
 */
#include "battle/input/buttons/SkillInfo.h"

#include "battle/input/buttons/SkillText.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"

namespace Game {

ENGINE_COMPONENT(SkillInfo);

void SkillInfo::Fields(Engine::FieldList& f) {
    f("nameLabel", nameLabel)("levelLabel", levelLabel)("cooldownLabel", cooldownLabel);
    f("resourceCostLabel", resourceCostLabel)("descriptionLabel", descriptionLabel);
}

void SkillInfo::SetPlayerData(SkillId skillId, int level, const KsatriyaView* view) {
    nameLabel->SetText(Client::LocalizedData::GetSkillString(skillId, Client::LocalizedParameter::Name));
    levelLabel->SetText(Client::Say("Level {0}", level));
    cooldownLabel->SetText(WriteCooldown(skillId, level));
    resourceCostLabel->SetText(WriteManaCost(skillId, level));
    descriptionLabel->SetText(DescribeSkill(skillId, level, view));
}

void SkillInfo::Show(float higher) {
    constexpr float Rest = 160;  // the room for margins and for what is above the description
    GetObject().SetActive(true);
    Engine::RectTransform& rect = *GetObject().GetRect();
    // The place is noted at the first call only, and each offset counts from it. Two calls with 50
    // therefore both end 50 above it, not 100.
    if (!usualPlace) usualPlace = rect.GetAnchoredPosition();
    rect.SetAnchoredPosition(*usualPlace + Engine::Vec2{0, higher});
    // A description 240 high gives a panel of 400.
    rect.SetHeight(descriptionLabel->GetPreferredHeight() + Rest);
}

}  // namespace Game

/*
 * Shows up to three tiers of an achievement as cards in a row, with arrows between them and an
 * overlay for progress. ShowAchievementDetails passes the tiers and the level to the menu manager,
 * and OnShow takes them out again by position, so the order and the types must agree in both
 * places. A table then decides by level which tier stands on which card, and each card fills
 * itself from the tier it is given. The ok button ends the popup with -1.
 */
#include "menu/rewards/achievements/AchievementDetailsPopup.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using enum AchievementId;
using Tiers = std::vector<AchievementTier>;

ENGINE_COMPONENT(AchievementDetailsObject);
ENGINE_SHEET(AchievementDetailsObject,
             "440x560 starProgressList / iconImage:150 / nameText / descriptionText:68 / _ / itemRewards");
FOUNDATION_POPUP("achievementdetails", AchievementDetailsPopup);
FOUNDATION_EXAMPLE(AchievementDetailsPopup,
                   Tiers{{ACV0101, {{ItemType::Currency, 1, 250}}},
                         {ACV0102, {{ItemType::Currency, 1, 500}, {ItemType::Box, 2, 1}}},
                         {ACV0103, {{ItemType::Currency, 2, 20}}}},
                   3);
ENGINE_SHEET(AchievementDetailsPopup,
             "#'@achievement_details' / achievementDetails0 rightArrows0:48 achievementDetails1 rightArrows1:48 "
             "achievementDetails2 / progressAchievedOverlay'@achievement_progressachieved' / okButton'@common_ok'");

Task<int> ShowAchievementDetails(Tiers tiers, int level) {
    return Foundation::MenuManager::ShowPopup<int>("achievementdetails", {std::move(tiers), level});
}

// ---- One of the tiers ----

void AchievementDetailsObject::Fields(FieldList& f) {
    // Each card has two reward boxes; a third reward of a tier would not be shown.
    constexpr int Rewards = 2;
    f("iconImage", iconImage)("starProgressList", starProgressList)("nameText", nameText);
    f("descriptionText", descriptionText)("itemRewards", itemRewards, Rewards);
    f.Optional("bannerImage", bannerImage).Optional("bannerSpriteList", bannerSpriteList);
}

void AchievementDetailsObject::UpdateAchievementData(const AchievementTier& tier) {
    // The tier comes from the last two digits of the id: 102 gives 2, and so two stars and the
    // banner at index 1.
    const int number = TierOf(tier.id);
    starProgressList->Show(number);
    // Both the banner image and its sprites are optional. If either is missing, the card's own
    // image, if it has one, is styled for the tier instead.
    if (const SpriteRef* banner = AtOrNone(bannerSpriteList, number - 1); banner && bannerImage) {
        bannerImage->SetSprite(*banner);
        bannerImage->SetNativeSize();
    } else if (auto* ground = Get<Image>()) {
        ShowTier(*ground, number);
    }
    nameText->SetText(LocalizedData::GetAchievementString(tier.id, LocalizedParameter::Name));
    descriptionText->SetText(LocalizedData::GetAchievementString(tier.id, LocalizedParameter::Description));
    iconImage->SetSprite(ClientResourceManager::LoadAchievementIconSprite(tier.id));
    for (std::size_t i = 0; i < itemRewards.size(); ++i) {
        const auto* reward = AtOrNone(tier.rewards, i);
        // Boxes without a reward are switched off, so that nothing from an earlier tier remains in
        // them.
        itemRewards[i]->GetObject().SetActive(reward != nullptr);
        if (reward) itemRewards[i]->SetData(*reward);
    }
}

// ---- All of them ----

void AchievementDetailsPopup::Fields(FieldList& f) {
    // Must fit the array sizes in the Levels table, because at() throws for a card or an arrow
    // beyond them.
    constexpr int Cards = 3;
    Popup::Fields(f);
    f("achievementDetails", achievementDetails, Cards)("rightArrows", rightArrows, Cards - 1);
    f("progressAchievedOverlay", progressAchievedOverlay)("okButton", okButton);
}

void AchievementDetailsPopup::OnShow(const Foundation::ScreenData& data) {
    okButton->ButtonUp.Add(this, [this] { Finish(-1); });
    for (const auto& arrow : rightArrows) {
        // An arrow that already has a sprite from its layout keeps it.
        if (!arrow->GetSprite()) arrow->SetSprite(FindIcon("next"));
    }
    UpdateAchievementDetails(data.Get<Tiers>(0), data.Get<int>(1));
}

void AchievementDetailsPopup::UpdateAchievementDetails(const Tiers& tiers, int level) {
    constexpr int None = -1;
    // One row for each level from 0 to 4. Level 4 puts the second and third tier on the first two
    // cards and leaves the last card empty. An arrow is on just where the cards on both its sides
    // are filled, so change the two arrays together.
    constexpr struct {
        std::array<int, 3> shown;  // which tier stands on each card
        std::array<bool, 2> arrows;
        bool overlay;
    } Levels[] = {{{None, None, None}, {false, false}, true},
                  {{None, 0, 1}, {false, true}, true},
                  {{None, 0, 1}, {false, true}, false},
                  {{0, 1, 2}, {true, true}, false},
                  {{1, 2, None}, {true, false}, false}};
    // A level outside the table, such as 5, falls back to row 0: no cards, no arrows, just the
    // overlay.
    const auto* known = AtOrNone(Levels, level);
    const auto& [shown, arrows, overlay] = known ? *known : Levels[0];
    for (std::size_t i = 0; i < achievementDetails.size(); ++i) {
        // A card is hidden if the table says None, and also if fewer tiers were passed than the
        // table asks for.
        const AchievementTier* tier = AtOrNone(tiers, shown.at(i));
        achievementDetails[i]->GetObject().SetActive(tier != nullptr);
        if (tier) achievementDetails[i]->UpdateAchievementData(*tier);
    }
    for (std::size_t i = 0; i < rightArrows.size(); ++i) rightArrows[i]->GetObject().SetActive(arrows.at(i));
    progressAchievedOverlay->SetActive(overlay);
}

}  // namespace Menu::Rewards

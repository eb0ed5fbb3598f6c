/*
 * Fills one row of the achievement list from a service item and its rewards. UpdateAchievementData
 * keeps the tier in currAchievement, derives a level from 1 to 4 for the stars and the background,
 * and shows either the claim button or a progress text. A touch on the button raises
 * ShowRewardPopup with the kept tier, so whoever listens gets what the row showed last. Reward
 * boxes and check marks are matched by index.
 */
#include "menu/rewards/achievements/AchievementListItem.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "services/schemas/AchievementServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using LocalizedData::GetAchievementString, LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(AchievementListItem);
ENGINE_SHEET(AchievementListItem,
             "912x232 achievementIcon:130 (achievementName / achievementDescription / progressStars / "
             "progressText+claimButton'@mission_claim'):1 rewardItemsList");

namespace {
constexpr int Complete = 4;  // the level beyond the last tier
}

void AchievementListItem::Fields(FieldList& f) {
    // Two boxes in each row; further rewards stay in currAchievement but aren't shown.
    constexpr int Rewards = 2;
    f("achievementIcon", achievementIcon)("achievementName", achievementName);
    f("achievementDescription", achievementDescription)("progressText", progressText)("progressStars", progressStars);
    f("rewardItemsList", rewardItemsList, Rewards)("claimButton", claimButton);
    f.Optional("backgroundImage", backgroundImage).Optional("backgroundList", backgroundList);
    f.Optional("claimIndicator", claimIndicator);
}

/// A check on each reward that the player has.
void AchievementListItem::CompletePlainly() {
    constexpr Vec2 Side{48, 48}, Place{-30, -30};
    for (const auto& reward : rewardItemsList) {
        SceneObject& mark = SceneObject::Create("claimed", &reward->GetObject());
        // Both anchors sit at the same corner of the box, so the mark keeps its size, and the
        // negative place moves it inwards.
        mark.GetRect()->SetAnchors({1, 1}, {1, 1});
        mark.GetRect()->SetSizeDelta(Side);
        mark.GetRect()->SetAnchoredPosition(Place);
        auto& check = mark.Add<Image>();
        check.SetSprite(FindIcon("check"));
        check.SetColor(Palette::Good);
        // Otherwise the mark would catch touches meant for the reward box under it.
        check.SetTakesTouches(false);
        // Added in the order of the boxes, because UpdateAchievementData switches mark i along
        // with box i.
        claimIndicator.emplace_back(&mark);
        GenericItemDetail::AddTo(*reward);
    }
}

void AchievementListItem::OnCreated() {
    claimButton->ButtonUp.Add(this, [this] { ShowRewardPopup.Raise(currAchievement); });
}

void AchievementListItem::UpdateAchievementData(const trivanta::services::achievement::model::AchievementItem& item,
                                                std::vector<QuantitativeItem> rewards) {
    const auto id = AchievementId(item.achievement_id());
    // The rewards are moved away here, so everything below has to read them from currAchievement.
    currAchievement = {id, std::move(rewards)};
    // A third tier gives level 3 while unclaimed and 4 once claimed. Lower tiers keep their own
    // number even if claimed.
    const int tier = TierOf(id), level = tier >= Complete - 1 && item.claim() ? Complete : tier;
    ShowLevel(level);
    achievementIcon->SetSprite(ClientResourceManager::LoadAchievementIconSprite(id));
    achievementName->SetText(GetAchievementString(id, LocalizedParameter::Name));
    achievementDescription->SetText(GetAchievementString(id, LocalizedParameter::Description));
    for (std::size_t i = 0; i < rewardItemsList.size(); ++i) {
        const auto* reward = AtOrNone(currAchievement.rewards, i);
        rewardItemsList[i]->GetObject().SetActive(reward != nullptr);
        if (reward) rewardItemsList[i]->SetData(*reward);
        // The marks are optional in the layout, so there may be fewer of them than boxes. They
        // show only when the last tier is claimed.
        if (i < claimIndicator.size()) claimIndicator[i]->SetActive(level == Complete);
    }

    // The flag alone isn't enough: an item marked done with 9 of 10 still shows its progress.
    const bool isDone = item.done() && item.progress() >= item.target();
    const bool isClaimable = isDone && !item.claim();
    // The button and the text take turns in the same place, so exactly one of them is active.
    claimButton->GetObject().SetActive(isClaimable);
    progressText->GetObject().SetActive(!isClaimable);
    if (isClaimable) {
        ShowClaimState(*claimButton, ClaimState::Claimable);
    } else if (isDone) {
        progressText->SetText("<color=#70EDFF>" + GetLocalizedValue("achievement_completed") + "</color>");
    } else {
        progressText->SetText(Format("( <color=#E96363>{0}</color> / {1} )", item.progress(), item.target()));
    }
}

/// Shows a star for each tier that the player has completed.
void AchievementListItem::ShowLevel(int level) {
    // An id without a tier gives level 0. The stars then stay as they were, and the background
    // falls back to its first sprite.
    const bool isKnown = level >= 1 && level <= Complete;
    // The tier shown is the one being worked on, so level 3 gives two stars, and level 4 gives all
    // three.
    if (isKnown) progressStars->Show(level - 1);
    if (backgroundImage && !backgroundList.empty()) {
        if (const SpriteRef* sprite = AtOrNone(backgroundList, isKnown ? level - 1 : 0)) {
            backgroundImage->SetSprite(*sprite);
            backgroundImage->SetNativeSize();
        }
    } else if (auto* ground = Get<Image>(); ground && isKnown) {
        ShowTier(*ground, level);
    }
}

}  // namespace Menu::Rewards

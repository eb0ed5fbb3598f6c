// `AchievementListItem`: an achievement with its next goal and the reward for it.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/rewards/TierStars.h"
#include "menu/rewards/achievements/AchievementTier.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/AchievementServiceModel.fwd.h"

namespace Menu::Rewards {

class AchievementListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<const AchievementTier&> ShowRewardPopup;

    void UpdateAchievementData(const trivanta::services::achievement::model::AchievementItem& item,
                               std::vector<Client::QuantitativeItem> rewards);
    /// Until the list is back, nobody knows whether there is anything left to claim.
    void HideClaim() { claimButton->Hide(); }

    void OnCreated() override;
    void OnDestroyed() override { ShowRewardPopup.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowLevel(int level);

    Engine::Ref<Engine::Image> backgroundImage, achievementIcon;
    std::vector<Engine::SpriteRef> backgroundList;  // one for each tier, and one for completed achievements
    Engine::Ref<Engine::Text> achievementName, achievementDescription, progressText;
    std::vector<Engine::Ref<GenericItemBox>> rewardItemsList;
    std::vector<Engine::Ref<Engine::SceneObject>> claimIndicator;
    Engine::Ref<TierStars> progressStars;
    Engine::Ref<Foundation::Button> claimButton;
    AchievementTier currAchievement{};
};

}  // namespace Menu::Rewards

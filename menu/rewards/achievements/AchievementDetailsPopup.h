// `AchievementDetailsPopup`: the tiers of an achievement side by side, with the player's progress. Nothing opens this
// yet.
#pragma once

#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/rewards/TierStars.h"
#include "menu/rewards/achievements/AchievementTier.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Rewards {

/// One tier.
class AchievementDetailsObject : public Engine::Component {
public:
    void UpdateAchievementData(const AchievementTier& tier);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> bannerImage, iconImage;
    std::vector<Engine::SpriteRef> bannerSpriteList;
    Engine::Ref<TierStars> starProgressList;
    Engine::Ref<Engine::Text> nameText, descriptionText;
    std::vector<Engine::Ref<GenericItemBox>> itemRewards;
};

class AchievementDetailsPopup : public Foundation::Popup<int> {
public:
    AchievementDetailsPopup() : Popup(-1, 30) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void UpdateAchievementDetails(const std::vector<AchievementTier>& tiers, int level);

    std::vector<Engine::Ref<AchievementDetailsObject>> achievementDetails;
    std::vector<Engine::Ref<Engine::Image>> rightArrows;
    Engine::Ref<Engine::SceneObject> progressAchievedOverlay;
    Engine::Ref<Foundation::Button> okButton;
};

/// `level`: the next tier, or 4 when all are claimed. Always returns -1.
Engine::Task<int> ShowAchievementDetails(std::vector<AchievementTier> tiers, int level);

}  // namespace Menu::Rewards

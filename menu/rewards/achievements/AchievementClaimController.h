// `AchievementClaimController`: celebrates an achievement: a medal comes up in turning light, and a touch shows what it
// gives. The player can't leave before.
//
//     MenuManager::Show("achievementclaim", {AchievementTier{id, rewards}});
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/animation/Tween.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/rewards/TierStars.h"
#include "menu/rewards/achievements/AchievementTier.h"

namespace Menu::Rewards {

/// The banner of a tier with its stars, its badge and its name.
class AchievementMedal : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(Client::AchievementId id);
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> bannerImage, badgeIcon;
    std::vector<Engine::SpriteRef> bannerSpriteList;
    Engine::Ref<TierStars> starsList;
    Engine::Ref<Engine::Text> nameText;
};

class AchievementClaimController : public Foundation::MenuController,
                                   public Foundation::IBackOverride,
                                   public Engine::IPlainTemplate,
                                   public Engine::IPlainScreen {
public:
    void Back(const std::string&) override {}
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> PlayOpening();
    /// What it gives, and then the way out.
    Engine::Task<void> ShowRewardPopup();
    Engine::Task<void> PlayClosing();
    void ShineForEver();
    void EnableLightObjects(bool on);

    Engine::Ref<AchievementMedal> achievementMedal;
    Engine::Ref<Engine::SkeletonGraphic> skeletonGraphic;
    Engine::Ref<Engine::Image> starObject, glowObject;
    std::vector<Engine::Ref<Engine::Image>> lightObjects;
    Engine::Ref<Engine::SceneObject> rays;
    Engine::Ref<Engine::Text> tapAnywhereText;
    Engine::Ref<Foundation::Button> showRewardButton;
    std::vector<Client::QuantitativeItem> currRewardItems;
    Engine::Sequence sequence, sequenceLoopRestart, sequenceLoopYoyo;
    Engine::Tween tweener;
    bool isAnimating = false, waitsForTouch = false;
};

}  // namespace Menu::Rewards

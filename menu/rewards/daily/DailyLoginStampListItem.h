// `DailyLoginStampListItem`: a day of the daily rewards. Its reward is hidden until it is claimed.
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/animation/Tween.h"
#include "engine/core/Enum.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "menu/widgets/items/GenericItemIcon.h"
#include "services/schemas/DailyServiceModel.fwd.h"

namespace Menu::Rewards {

ENGINE_ENUM(DailyLoginIndicator, std::int32_t, None = 0, Picked = 1, Missed = 2);

class DailyLoginStampListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    void SetRewardData(const trivanta::services::daily::model::DailyLoginReward& reward, int date, bool isToday,
                       DailyLoginIndicator indicator);
    /// Shows the hidden reward.
    Engine::Task<void> ShowReward();
    /// Puts the stamp on it.
    Engine::Task<void> ConfirmClaim();
    void OnClosed() { mysteryIconSkeleton->SetEnabled(false); }

    void OnCreated() override;
    void OnDestroyed() override { sequence.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// An empty name stops the animation.
    void SetSkeletonAnimation(const std::string& animationName, bool isLoop);

    Engine::Ref<Engine::Text> dateText;
    Engine::Ref<Engine::Image> lightIcon, stampIconMissed, stampIconPicked;
    Engine::Ref<GenericItemIcon> itemIcon;
    Engine::Ref<Engine::SkeletonGraphic> mysteryIconSkeleton;
    Engine::Ref<Engine::SceneObject> todayIndicator, unstampedTodayParent, stampedTodayParent;
    Engine::Ref<Engine::SceneObject> todayFrame;
    float showRewardDuration = 0.3f;
    Engine::Sequence sequence;
};

}  // namespace Menu::Rewards

// `DailyMissionListItem`: the card of a daily mission, with its progress and its reward.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/rewards/TierStars.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Menu::Rewards {

// Shows one mission and remembers what it shows. UpdateMissionData may be called again with
// another mission, and replaces the stored id and rewards each time. Claiming is left to the
// listeners of OnMissionClaim, which receive those stored values.
class DailyMissionListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The mission's id, and its reward.
    Engine::Event<int, const std::vector<Client::QuantitativeItem>&> OnMissionClaim;

    void UpdateMissionData(const trivanta::services::mission::model::MissionItem& mission,
                           std::vector<Client::QuantitativeItem> rewards);

    void OnCreated() override;
    // The listeners go with the card, so they needn't remove themselves.
    void OnDestroyed() override { OnMissionClaim.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    // Works from the mission alone and doesn't touch the stored id or rewards.
    void ShowProgress(const trivanta::services::mission::model::MissionItem& mission);

    Engine::Ref<Engine::Text> nameText, descriptionText, progressText;
    Engine::Ref<Engine::Image> progressBar;
    Engine::Ref<TierStars> tierIconList;
    std::vector<Engine::Ref<GenericItemBox>> missionRewards;
    Engine::Ref<Foundation::Button> claimButton;
    Engine::Ref<Engine::SceneObject> claimedOverlay;
    // Kept from the last update for the claim button, which is pressed long after that call has
    // ended.
    int currMissionId = 0;
    std::vector<Client::QuantitativeItem> currRewardItems;
};

}  // namespace Menu::Rewards

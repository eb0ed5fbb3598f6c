// `BeginnerMilestoneListItem`: a step of a new player, how far it is, and the feature of the game that it opens.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Menu::Rewards {

class BeginnerMilestoneListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<int> ClaimButtonPressed;

    void UpdateBeginnerMilestoneData(const trivanta::services::mission::model::MissionItem& mission);

    void OnCreated() override;
    void OnDestroyed() override { ClaimButtonPressed.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> missionObjectImage;
    std::vector<Engine::SpriteRef> missionObjectSprites;  // before and after the claim
    Engine::Ref<Engine::Text> titleText, descriptionText, featureUnlocksText, progressText;
    Engine::Ref<Foundation::Button> claimButton;
    int missionId = 0;
};

}  // namespace Menu::Rewards

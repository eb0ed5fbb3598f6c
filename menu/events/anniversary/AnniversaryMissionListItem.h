// `AnniversaryMissionListItem`: a mission of the anniversary, with its rewards.
#pragma once

#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class AnniversaryMissionListItem : public Engine::Component {
public:
    Engine::Event<int> ClaimClicked;

    /// Without rewards the tile is hidden.
    void SetData(const trivanta::services::event::model::EventMissionItem& missionItem,
                 const std::vector<Client::QuantitativeItem>& rewards);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> itemBox;
    Engine::Ref<Engine::Text> missionText, claimedText, onProgressText;
    Engine::Ref<Foundation::Button> claimButton;
    int missionId = 0;
};

}  // namespace Menu::Events

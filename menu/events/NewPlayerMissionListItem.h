// `NewPlayerMissionListItem`: a mission of a new player's day, with a button that leads to where it can be done.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Menu::Events {

class NewPlayerMissionListItem : public Engine::Component {
public:
    Engine::Event<int> GoClicked;

    /// Missions of a locked day are shown without progress.
    void SetData(const trivanta::services::mission::model::NewPlayerMissionItem& mission, int day, bool isLocked);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> missionIcon, missionProgressIndicator;
    Engine::Ref<Engine::Text> missionProgressText, missionNameText, missionDescriptionText;
    Engine::Ref<Foundation::Button> goButton;
    Engine::Ref<Engine::SceneObject> completedIndicator;
    int missionId = 0;
};

}  // namespace Menu::Events

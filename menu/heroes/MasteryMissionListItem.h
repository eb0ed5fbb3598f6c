// `MasteryMissionListItem`: a mission for mastering a hero, with its progress and the state of its reward.
#pragma once

#include "client/ids/MissionIds.h"
#include "client/ids/MissionStatus.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Menu::Heroes {

// What a row needs to show a mission. With counts of 9 and 10 it reads "9/10"; `status` is given
// separately and isn't derived from them.
struct MasteryMission {
    Client::KsatriyaMasteryMissionId id;
    int level, currentClearedCount, maxClearedCount;
    Client::MissionStatus status;
};

class MasteryMissionListItem : public Engine::Component {
public:
    Engine::Event<Client::KsatriyaMasteryMissionId> ClaimPressed;

    void SetData(const MasteryMission& mission);

    void OnCreated() override;
    // Drops the listeners together with the row.
    void OnDestroyed() override { ClaimPressed.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> missionLevel, missionContent, missionProgress, onProgress, claimed;
    Engine::Ref<Foundation::Button> claimButton;
    Engine::Ref<Engine::Image> lockImage;
    // The mission that `ClaimPressed` names; it has no meaning before the first `SetData`.
    Client::KsatriyaMasteryMissionId missionId{};
};

}  // namespace Menu::Heroes

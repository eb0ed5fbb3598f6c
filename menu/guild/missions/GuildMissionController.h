// `GuildMissionController`: the page of the missions that the members of a guild share, until new ones come. What is
// finished is claimed one by one or at once, and a bonus when all are done.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Countdown.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/guild/missions/MissionMilestonePanel.h"
#include "menu/widgets/Reading.h"

namespace Menu::Guilds {

class GuildMissionController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> LoadData();
    void Clear();
    void ShowResetTime(std::int64_t endDate);

    Engine::Task<void> Claim(int missionId, Rewards rewards);
    Engine::Task<void> OnClaimAllPressed();
    Engine::Task<void> ClaimMilestoneReward(Rewards bonus);
    /// Shows the rewards, and reads the missions again.
    Engine::Task<void> ShowGain(Rewards rewards);

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<GuildMissionListItem> missionListItemPrefab;
    Engine::Ref<MissionMilestonePanel> milestonePanel;
    Engine::Ref<Engine::Text> missionTimerText;
    Engine::Ref<Engine::SceneObject> comingSoon;
    Engine::Ref<Foundation::Button> claimAllButton, guideButton;
    Engine::Ref<Foundation::Busy> loadingIcon;

    Foundation::KeyedRows<int, GuildMissionListItem> missionItemsList;
    /// What can be claimed, in the list's order.
    std::vector<std::pair<int, Rewards>> missionIdDone;
    Foundation::Countdown countdown;
    Foundation::ActionSlot claiming;
    Engine::RequestNumber loads;
    Reading reading;
};

}  // namespace Menu::Guilds

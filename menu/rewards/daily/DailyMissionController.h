// `DailyMissionController`: what the player can do today, and the chests that open for whoever is active.
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/daily/ActivityPanel.h"
#include "menu/rewards/daily/DailyMissionListItem.h"

namespace Menu::Rewards {

/// Of the day and of the week.
class ActivityPanels : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override { f("dailyPanel", dailyPanel)("weeklyPanel", weeklyPanel); }

    Engine::Ref<DailyActivityPanel> dailyPanel;
    Engine::Ref<WeeklyActivityPanel> weeklyPanel;
};

class DailyMissionController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    /// A way to claim something, and what else belongs to it.
    struct Claim;
    static const Claim OfMission, OfDailyActivity, OfWeeklyActivity;

    Engine::Task<void> LoadDailyMission();
    /// Claimable missions first, then those in progress, then the claimed ones.
    std::vector<int> SortMissions(const trivanta::services::mission::model::MissionInfo& info) const;
    /// The player is shown what the card or chest promised.
    Engine::Task<void> Run(Claim claim, int id, std::vector<Client::QuantitativeItem> rewards);
    void ShowArrow(Engine::Vec2 position);

    Engine::Ref<Engine::Image> leftArrow, rightArrow;
    Engine::Ref<DailyMissionListItem> dailyMissionPrefab;
    Engine::Ref<Engine::ScrollRect> missionScrollrect;
    Engine::Ref<ActivityPanels> activityPanel;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, DailyMissionListItem> dailyMissionList;
    Foundation::ActionSlot claiming;
    Engine::RequestNumber loads;
};

}  // namespace Menu::Rewards

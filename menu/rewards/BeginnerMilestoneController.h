// `BeginnerMilestoneController`: the first steps of a new player. Each opens a feature of the game when it is claimed.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/BeginnerMilestoneListItem.h"
#include "menu/rewards/MilestoneProgress.h"

namespace Menu::Rewards {

// Keeps what a list of milestones needs between its calls: the rows, the slot in which claims run
// and the number of the current load. OnAwake, OnShow and OnClosed frame the work of the two tasks
// below.
class BeginnerMilestoneController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> UpdateBeginnerMilestone();
    // Takes the id that a row raises with ClaimButtonPressed.
    Engine::Task<void> ClaimReward(int missionId);

    Engine::Ref<MilestoneProgress> headerPanel;
    Engine::Ref<BeginnerMilestoneListItem> beginnerMilestonePrefab;
    Engine::Ref<Foundation::ExtendedScrollRect> beginnerMilestoneScrollRect;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    // Rows are found by an int key, the same type as the mission id.
    Foundation::KeyedRows<int, BeginnerMilestoneListItem> beginnerMilestoneList;
    Foundation::ActionSlot claiming;
    // Tells the latest load from one that ends late.
    Engine::RequestNumber loads;
};

}  // namespace Menu::Rewards

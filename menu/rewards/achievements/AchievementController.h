// `AchievementController`: all achievements, each with the goal that comes next. What is claimed is celebrated on a
// screen of its own.
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/achievements/AchievementListItem.h"

namespace Menu::Rewards {

class AchievementController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string&) override { Forget(LoadAchievements()); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> LoadAchievements();
    Engine::Task<void> ShowClaimPanel(AchievementTier achievement);

    Engine::Ref<AchievementListItem> achievementPrefab;
    Engine::Ref<Engine::ScrollRect> achievementScrollRect;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, AchievementListItem> achievementList;
    Foundation::ActionSlot claiming;
    Engine::RequestNumber loads;
};

}  // namespace Menu::Rewards

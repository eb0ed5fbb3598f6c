// `DailyLoginController`: the rewards for coming each day. Today's can be claimed; who comes often gets more.
#pragma once

#include "client/session/Found.h"
#include "engine/core/DateTime.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/rewards/daily/DailyLoginStampListItem.h"

namespace Menu::Rewards {

// The screen's state lies in a few members that its steps hand on to each other. A load counts the
// claimed days and finds today's stamp, and a claim starts from what the last load left there.
class DailyLoginController : public Foundation::MenuController,
                             public Foundation::IBackOverride,
                             public Engine::IPlainTemplate,
                             public Engine::IPlainScreen {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosing(const std::string& path) override;

private:
    Engine::Task<void> UpdateDailyLogin();
    // Takes `today` from the caller, so that all stamps are judged by one and the same moment. It
    // also sets currDayStampObjectIndex.
    void ShowWeek(const trivanta::services::daily::model::WeeklyTableResult& rewards, Engine::DateTime today,
                  int loginStreak);
    // Reads monthlyClaimedCount, which has to be up to date before the call.
    void UpdateCumulativeRewards(const trivanta::services::daily::model::DailyLoginBonus& loginBonus);
    Engine::Task<void> ClaimPressed();
    // The result may hold nothing, so it has to be tested before its contents are read.
    Engine::Task<Client::SessionData::Found<trivanta::services::daily::model::DailyLoginInfoV2>> AskForReward();

    std::vector<Engine::Ref<DailyLoginStampListItem>> stampObjectList;  // from Monday on
    Engine::Ref<Engine::Text> nextRewards, periodText, notesText;
    Engine::Ref<Engine::Image> progressImage;
    Engine::Ref<Foundation::Button> backButton, claimButton;
    Engine::Ref<Engine::SceneObject> delayRaycast;  // keeps touches away
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::RequestNumber loads;
    std::size_t currDayStampObjectIndex = 0;
    // At most 31, as it counts one bit for each day of the current month.
    int monthlyClaimedCount = 0;
    bool isAnimating = false;
};

}  // namespace Menu::Rewards

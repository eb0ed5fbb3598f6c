// `EventNewPlayerMissionController`: seven days of missions for new players, with a reward for each day.
#pragma once

#include "client/session/Missions.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/EventTimer.h"
#include "menu/events/NewPlayerMissionListItem.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Events {

class EventNewPlayerMissionController : public Foundation::MenuController,
                                        public Foundation::IBackOverride,
                                        public Engine::IPlainScreen,
                                        public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(LoadData(true)); }
    void OnUnhidden(const std::string& path) override { Forget(LoadData(false)); }
    void OnClosed(const std::string& path) override;

private:
    using Day = trivanta::services::mission::model::NewPlayerMission;
    using Reward = trivanta::services::mission::model::MissionRewardItem;

    Engine::Task<> LoadData(bool selectsDay);
    /// The last of the first days that can be played and weren't claimed.
    int FindStartingDay() const;
    void SelectDay(int day);
    void ApplySelectedDay();
    const Day* FindDay() const;
    /// The first thing that the day gives; none where it gives nothing.
    const Reward* FindReward() const;

    Engine::Task<> ClaimReward();
    /// 0 when the player wants none of those that are offered.
    Engine::Task<int> ChooseHero();
    Engine::Task<> ShowGain(Client::QuantitativeItem gain);
    void OnGoClicked(int missionId);
    Engine::Task<> OpenParty();
    Engine::Task<> UnlockAllMissions();

    Engine::Ref<Engine::Text> eventTimer, dateText, rewardBoxName;
    Engine::Ref<Foundation::Button> backButton, guideButton, dateBeforeButton, dateAfterButton, rewardClaimButton,
        unlockAllMissionsButton;
    Engine::Ref<GenericItemBox> rewardBox;
    Engine::Ref<Engine::SceneObject> noRewardIndicator, rewardClaimedText, eventEndIndicator, missionLockedIndicator;
    Engine::Ref<Engine::SceneObject> missionListItemParent;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Image> bgVfxImage;
    Engine::Ref<NewPlayerMissionListItem> missionListItemPrefab;

    Client::SessionData::Found<Client::SessionData::MissionModel::NewPlayerMissionResult> missions;
    Client::SessionData::Found<Client::SessionData::MissionModel::NewPlayerMissionRewardResult> rewards;
    Foundation::KeyedRows<int, NewPlayerMissionListItem> missionListItemList;
    EventTimer timer;
    Foundation::ActionSlot acting;
    Engine::RequestNumber loads;
    int selectedDate = 1;
    bool isEventEnded = false;
    /// Testers see the missions of locked days.
    bool isShowAllMissions = false;
};

}  // namespace Menu::Events

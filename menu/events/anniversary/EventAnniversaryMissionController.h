// `EventAnniversaryMissionController`: the feast of the game's birthday. Its missions give tokens for the feast's shop,
// which stays open three days longer.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/animation/Tween.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"
#include "menu/events/anniversary/AnniversaryMissionListItem.h"

namespace Menu::Events {

// Declares a mission screen that fills keyed rows, a token amount and a countdown from a load that
// runs on its own. OnUnhidden() starts LoadData() again whenever the player comes back, and
// OpenEvent() answers with a bool whether there is something to see. Claims and loads are tasks,
// so `claiming` and `loads` hold the state that has to outlive a single call.
class EventAnniversaryMissionController : public Foundation::MenuController,
                                          public Foundation::IBackOverride,
                                          public Engine::IPlainScreen,
                                          public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Nobody awaits this load, so it can still be under way when the screen is covered or closed
    // again.
    void OnUnhidden(const std::string&) override { Forget(LoadData()); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> LoadData();
    /// Whether there is anything to see: until three days after its end, and for testers always.
    Engine::Task<bool> OpenEvent(Found<EventResult> events);
    void ShowEnd(bool isOver);
    // The id is passed by value, so it stays valid while the claim is suspended.
    Engine::Task<void> OnClaimClicked(int missionId);
    Engine::Task<void> OnManualLoginPressed();
    void MoveDecorations();

    Engine::Ref<Foundation::Button> backButton, shopButton, guideButton, manualLoginButton;
    Engine::Ref<Engine::Text> eventTimer, resourceAmount, eventEndText;
    Engine::Ref<Foundation::ExtendedScrollRect> missionScrollRect;
    Engine::Ref<AnniversaryMissionListItem> missionPrefab;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    std::vector<Engine::Ref<Engine::Image>> diamondVFX;

    Foundation::KeyedRows<int, AnniversaryMissionListItem> missionListItemList;
    // A key holds a whole list, because one mission can give several items, each with its amount.
    std::map<int, std::vector<Client::QuantitativeItem>> missionRewardsList;
    EventTimer timer;
    Foundation::ActionSlot claiming;
    Engine::RequestNumber loads;
    std::vector<Engine::Tween> decorations;
};

}  // namespace Menu::Events

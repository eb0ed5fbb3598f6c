// `EventMissionController`: the event of one hero. Matches give its energy, and energy opens one reward after another.
#pragma once

#include "client/session/EventMissions.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/EventMissionListItem.h"
#include "menu/events/EventTimer.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Events {

// Its tasks go on after the callbacks that start them, so what they find is kept in fields: first
// the event, then the hero taken from it, then the rows. Callbacks of the buttons read these
// fields when pressed, not when they are added.
class EventMissionController : public Foundation::MenuController,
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
    // Event, rows and timer stay, as OnUnhidden may bring the same screen back.
    void OnHiding(const std::string& path) override { SetEffects(false); }
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> LoadData();
    /// False when there is no such event now.
    bool ShowEvent();
    // The rewards are taken by value because the task needs them after waiting for the claim, when
    // the row's own list may have changed.
    Engine::Task<> OnClaimPressed(int rewardId, std::vector<Client::QuantitativeItem> rewards);
    // A replay skips the question whether the comic was seen; otherwise it plays once for each
    // hero.
    Engine::Task<> PlayComic(bool isReplay);
    void SetEffects(bool isOn);

    Engine::Ref<Foundation::Button> backButton, guideButton, replayButton;
    Engine::Ref<EventMissionListItem> eventMissionPrefab;
    Engine::Ref<Engine::ScrollRect> missionScrollrect;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Text> eventTimer, totalEnergy, energyName, eventStoryText;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    // May be empty, in which case SetEffects does nothing.
    std::vector<Engine::Ref<Engine::SceneObject>> vfx;
    Engine::Ref<EventComic> comic;
    bool isComicAvailable = true;

    Found<EventDetail> eventDetail;
    // NONE until an event with a hero is found, and until then no comic can play.
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    EventTimer timer;
    Foundation::KeyedRows<int, EventMissionListItem> eventMissionItems;
    Foundation::ActionSlot claiming;
};

}  // namespace Menu::Events

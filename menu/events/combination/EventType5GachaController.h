// `EventType5GachaController`: the event in which a hero is put together. Tickets draw parts, missions give tickets,
// and a log tells what came of it.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/combination/Charms.h"
#include "menu/events/combination/EventType5KsaPartItem.h"
#include "menu/events/combination/EventType5LogListItem.h"
#include "menu/events/combination/EventType5MissionListItem.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Events {

// Holds what the event screen works with while it is up: the event that was found, the shops'
// numbers, two countdowns and the rows of the mission and log lists. Showing the screen starts
// `LoadData`, which goes on by itself while the screen is already there. Hiding takes the hero
// away, and closing stops the comic. The number of the hero and the event's details are kept as
// shared state, so the drawing methods don't need them as arguments.
class EventType5GachaController : public Foundation::MenuController,
                                  public Foundation::IBackOverride,
                                  public Engine::IPlainScreen {
public:
    void Back(const std::string& path) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // `OnShow` can't wait for a task, so `Forget` lets the load run on alone. Neither the path nor
    // the data is read: the event has to be found without help from the caller.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(LoadData(false)); }
    void OnUnhidden(const std::string& path) override;
    // Being hidden doesn't stop the comic here; that is left to `OnClosing`.
    void OnHidden(const std::string& path) override { ksatriyaDisplay->Hide(); }
    void OnClosing(const std::string& path) override { comic->Stop(); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> LoadData(bool forceMissions);
    /// False when there is no such event now.
    Engine::Task<bool> FindEvent();
    Engine::Task<> PlayComic(bool isReplay);

    // ---- Drawing ----
    Engine::Task<> UpdateEventItemData();
    void ShowTickets(int count);
    Engine::Task<> OnGachaClicked();

    // ---- Missions ----
    Engine::Task<> UpdateEventMission(bool forceUpdate);
    Engine::Task<> OnClaim(int missionId);
    Engine::Task<> OnResetClicked();

    Engine::Ref<Foundation::Button> backButton, guideButton, combineButton, gachaButton, resetButton, replayButton;
    Engine::Ref<Engine::Text> eventTimer, gachaTimer, ticketText, noMissionText, noLogText;
    Engine::Ref<Engine::Image> ticketIcon;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    std::vector<Engine::Ref<EventType5KsaPartItem>> partItems;
    Engine::Ref<Engine::ScrollRect> missionScrollRect, logScrollRect;
    Engine::Ref<EventType5MissionListItem> missionItem;
    Engine::Ref<EventType5LogListItem> logItem;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<EventComic> comic;
    bool isComicAvailable = true;

    // This is empty, the hero is NONE and the shop numbers are 0 until something is loaded, so
    // code that needs them has to come after the load.
    Found<EventDetail> eventDetail;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    int reqCombiShopId = 0, gachaShopId = 0;
    Engine::DateTime gachaEndDate;
    Foundation::Countdown eventCountdown, gachaCountdown;
    Foundation::KeyedRows<int, EventType5MissionListItem> missionItemsList;
    Foundation::KeyedRows<int, EventType5LogListItem> logItemsList;
    // Kept apart from the rows because a row's `UpdateData` draws no reward; `ShowReward` has to
    // be given the type and the number.
    std::map<int, Client::QuantitativeItem> missionRewardsList;
    /// A draw, a claim or a reset, one at a time.
    Foundation::ActionSlot acting;
};

}  // namespace Menu::Events

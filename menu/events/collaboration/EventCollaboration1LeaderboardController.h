// `EventCollaboration1LeaderboardController`: the panel of the event's best players, of the day or of the week.
#pragma once

#include "client/ids/EventIds.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Countdown.h"
#include "foundation/KeyedRows.h"
#include "menu/events/collaboration/EventCollaboration1LeaderboardListItem.h"
#include "menu/events/collaboration/EventCollaboration1Panel.h"
#include "menu/widgets/Reading.h"

namespace Menu::Events {

// The event id isn't a member here but comes from the base panel; only the choice between day and
// week is kept in this class.
class EventCollaboration1LeaderboardController : public EventCollaboration1Panel {
public:
    PanelType GetPanelType() const override { return PanelType::Leaderboard; }
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnHide() override;

private:
    Engine::Task<> LoadData();

    Engine::Ref<Engine::Text> titleBanner, timerText;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    // Both have the same type but different uses: the first is the template for the scrolled rows,
    // the second a single row outside the scroll area.
    Engine::Ref<EventCollaboration1LeaderboardListItem> listItemPrefab, ownData;
    Engine::Ref<Foundation::Button> prizeListButton;

    // Keyed by position in the list, not by player.
    Foundation::KeyedRows<int, EventCollaboration1LeaderboardListItem> listItems;
    Foundation::Countdown countdown;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Reading reading;
    // Numbers the loads, so that only the newest may write to the rows.
    Engine::RequestNumber loads;
    Client::LeaderboardType currentType = Client::LeaderboardType::Daily;
};

}  // namespace Menu::Events

// `EventType4AlbumController`: the book of the map event, a page for each chapter with its milestones.
//
//     MenuManager::Show("eventtype4album", {eventId});
#pragma once

#include "client/session/EventShops.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/events/map/EventType4AlbumListItem.h"

namespace Menu::Events {

// Declares a book that loads an event's map once shown and draws it page by page; the loaded data
// and the page number are the state that its methods share.
class EventType4AlbumController : public Foundation::MenuController,
                                  public Engine::IPlainScreen,
                                  public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // Ends by drawing the current page, so callers don't have to.
    Engine::Task<> LoadData();
    void ChangePage(int page);
    // Asked about the next page, to decide whether the reader may turn to it.
    bool IsOpen(int page) const;
    void OnShowDetail(int milestoneId);

    std::vector<Engine::Ref<EventType4AlbumListItem>> listItems;
    Engine::Ref<Engine::Text> pageTitleText;
    Engine::Ref<Foundation::Button> exitButton, prevButton, nextButton;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // Has to be checked before use, as it holds nothing until a load succeeds.
    Client::SessionData::Found<Client::SessionData::EventModel::EventMapResult> currentData;
    // The page counts from 0, so it can serve as an index into the map list.
    int currentEventId = 0, currentPage = 0;
};

}  // namespace Menu::Events

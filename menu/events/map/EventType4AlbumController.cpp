// `EventType4AlbumController`: the book of the map event, a page for each chapter with its milestones.
//
//     MenuManager::Show("eventtype4album", {eventId});
#include "client/ids/EventIds.h"
#include "client/session/EventShops.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/Paper.h"
#include "menu/events/map/EventType4AlbumListItem.h"
#include "menu/events/map/MilestonePlace.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;
using SessionData::EventModel::EventMapItem, SessionData::EventModel::EventMapMilestone;

// Shows the chapters of a map event one page at a time and opens a milestone's details. `OnShow`
// draws page 0 from whatever data is held and then starts `LoadData`, which draws the current page
// again when the answer comes. All drawing goes through `ChangePage`, which also decides which way
// the reader can turn. A press on a row comes back as a milestone's number and is looked up in the
// chapter on the current page.
class EventType4AlbumController : public Foundation::MenuController,
                                  public Engine::IPlainScreen,
                                  public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Coming back to the book reads the data again, since a claim made meanwhile can open a page.
    // `OnShow` uses this too.
    void OnUnhidden(const std::string&) override {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }

private:
    Engine::Task<> LoadData();
    void ChangePage(int page);
    bool IsOpen(int page) const;
    void OnShowDetail(int milestoneId);

    std::vector<Engine::Ref<EventType4AlbumListItem>> listItems;
    Engine::Ref<Engine::Text> pageTitleText;
    Engine::Ref<Foundation::Button> exitButton, prevButton, nextButton;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // Empty until the first answer. A later read that finds nothing leaves it as it was.
    Client::SessionData::Found<Client::SessionData::EventModel::EventMapResult> currentData;
    int currentEventId = 0, currentPage = 0;
    Reading reading;
};

FOUNDATION_MENU("eventtype4album", EventType4AlbumController);
FOUNDATION_EXAMPLE(EventType4AlbumController, 31);
ENGINE_SHEET(
    EventType4AlbumController,
    "(exitButton #'@header_eventtype4album' _) / (prevButton _:40 (_:24 / #pageTitleText / _ / listItems0 / _ / "
    "listItems1 / _ / listItems2 / _ / listItems3 / _):1 _:40 nextButton):1");

void EventType4AlbumController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    // The sheet places the rows `listItems0` to `listItems3` by name, so this count and the sheet
    // have to change together.
    f("listItems", listItems, MilestonesOfChapter)("pageTitleText", pageTitleText);
    f("exitButton", exitButton)("prevButton", prevButton)("nextButton", nextButton);
    f("loadingIndicator", loadingIndicator);
}

void EventType4AlbumController::CompletePlainly() {
    constexpr float Side = 144, Header = 128, Below = 24;
    AddPaper(GetObject(), Side, Below, Side, Header);
    pageTitleText->SetColor(Ink);
}

void EventType4AlbumController::OnAwake() {
    for (const auto& row : listItems) row->ShowDetail.Add(this, &EventType4AlbumController::OnShowDetail);
    exitButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    prevButton->ButtonUp.Add(this, [this] { ChangePage(currentPage - 1); });
    nextButton->ButtonUp.Add(this, [this] { ChangePage(currentPage + 1); });
}

void EventType4AlbumController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // Without an argument the book stays with the event it had.
    currentEventId = data.GetOr(0, currentEventId);
    // Draws before the read starts. With no data yet this clears the title and hides the rows and
    // arrows, so nothing is left over from the layout.
    ChangePage(0);
    OnUnhidden(path);
}

Engine::Task<> EventType4AlbumController::LoadData() {
    // Taken before the wait, to notice below that the screen was closed or shown anew in the
    // meantime.
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !currentData);
    const auto found = co_await SessionData::GetEventMap(currentEventId);
    if (!found || showing.IsCanceled()) co_return;
    currentData = found;
    // Uses `currentPage` and not 0, so a reader who turned the page during the read stays there.
    ChangePage(currentPage);
    reading.End();
}

void EventType4AlbumController::ChangePage(int page) {
    // Null both without data and for a page outside the list. The check for data comes first
    // because the size is read from it.
    const auto* const chapter =
        currentData && page >= 0 && page < currentData->map_list_size() ? &currentData->map_list(page) : nullptr;
    currentPage = page;
    // Pages count from 0 but are numbered from 1: page 2 is titled with the number 3. Without a
    // chapter, the title tells an empty book from one that isn't loaded, which gets no words.
    pageTitleText->SetText(
        chapter       ? Engine::Format("{0} {1} : {2}", GetLocalizedValue("eventtype4_chapter"), page + 1,
                                       LocalizedData::GetEventType4MapString(EventType4MapId(chapter->map_id()),
                                                                             LocalizedMissionParameter::Name))
        : currentData ? GetLocalizedValue("eventtype4_empty")
                      : "");
    for (int i = 0; i < int(listItems.size()); ++i) {
        // A chapter with 3 milestones fills the first three rows and hides the fourth. Milestones
        // beyond the number of rows aren't drawn.
        const bool isThere = chapter && i < chapter->milestone_size();
        listItems[std::size_t(i)]->GetObject().SetActive(isThere);
        if (isThere) listItems[std::size_t(i)]->SetData(chapter->map_id(), chapter->milestone(i));
    }
    for (const auto& button : {prevButton, nextButton}) button->GetObject().SetActive(bool(currentData));
    // Keeps the page from falling below 0, as `ChangePage` itself doesn't limit it.
    prevButton->SetTakesInput(page > 0);
    // In a book of 3 chapters, page 2 asks for page 3, which is past the end, so the arrow stays
    // shut.
    nextButton->SetTakesInput(IsOpen(page + 1));
}

/// The first milestone of a chapter opens its page.
bool EventType4AlbumController::IsOpen(int page) const {
    if (!currentData || page >= currentData->map_list_size()) return false;
    const EventMapItem& chapter = currentData->map_list(page);
    // The chapter must have begun, in UTC, and its first milestone must be claimed. The check for
    // an empty list has to stand before `milestone(0)`. Page 0 is shown without this test, since
    // it is asked just for the page after the current one.
    return Engine::DateTime(chapter.start_date()) < Engine::DateTime::UtcNow() && !chapter.milestone().empty() &&
           chapter.milestone(0).claim();
}

void EventType4AlbumController::OnShowDetail(int milestoneId) {
    // Relies on data and a valid page, which holds because `ChangePage` shows rows just when there
    // is a chapter.
    const EventMapItem& chapter = currentData->map_list(currentPage);
    const auto milestone = std::ranges::find(chapter.milestone(), milestoneId, &EventMapMilestone::milestones_id);
    if (milestone == chapter.milestone().end()) return;
    // The details screen checks for an `int` and a whole milestone message, so the cast and the
    // message itself are needed; passing the milestone's number instead would leave that screen
    // unfilled.
    MenuManager::Show("eventtype4albumdetail", {int(chapter.map_id()), *milestone});
}

}  // namespace Menu::Events

// `RoomListController`: the list of open custom rooms. More rooms are loaded as the player scrolls. Every few seconds
// the whole list is read again, to remove rooms that don't exist any more.
#include <algorithm>
#include <set>

#include "client/session/Rooms.h"
#include "client/settings/NonPersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedLoader.h"
#include "foundation/PollLoop.h"
#include "menu/match/rooms/RankedRooms.h"
#include "menu/match/rooms/RoomListItem.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Engine::Task;
using Foundation::MenuManager, Foundation::PageResult;
using Info = RoomListItem::Info;

// Two loads work on the same rows: LoadData fills them page by page as the player scrolls, and
// AutoRefreshData goes through all pages and removes what it didn't meet. Both address a row by
// its room's id, so a room that both of them read has one row. A tap leads to JoinRoom, which asks
// for the room again before it trusts the row.
class RoomListController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    void RefreshList();
    Engine::Task<Foundation::PageResult> LoadData(Foundation::PageRequest page);
    void StartSweep();
    Engine::Task<void> AutoRefreshData();
    void ShowWhetherEmpty();
    Engine::Task<void> JoinRoom(RoomListItem::Info room);

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Foundation::Button> refreshButton, createButton;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<Foundation::Busy> loading;
    Engine::Ref<RoomListItem> roomItemPrefab;

    Foundation::KeyedRows<int, RoomListItem> items;  // by the rooms' ids
    Foundation::PagedLoader pages;
    Foundation::PollLoop refreshData;
    Foundation::ActionSlot joining;
};

FOUNDATION_MENU("roomlist", RoomListController);
ENGINE_SHEET(RoomListController,
             "_ refreshButton createButton'@room_create'!:320 / scrollRect:1+emptyText'@room_none'");

namespace {
// Used by both loads. LoadData takes a page with fewer rooms than this for the last one.
constexpr int PageSize = 10;
constexpr double RefreshRate = 5;  // seconds
}  // namespace

void RoomListController::OnAwake() {
    items.SetUp(roomItemPrefab, &scrollRect->GetContent()->GetObject(), [this](RoomListItem& item) {
        // All rows share the one slot joining instead of having one each.
        item.JoinRoom.Add(this, [this](const Info& room) { joining.Run([=, this] { return JoinRoom(room); }); });
        joining.JoinAll(item);
    });
    pages.SetUp([this](Foundation::PageRequest page) { return LoadData(page); }, scrollRect);
    scrollRect->Reload.Add(this, &RoomListController::RefreshList);
    scrollRect->LoadMore.Add(this, [this] { pages.LoadMore(); });
    // Goes through the scroll rect, like a pull by the player, instead of calling RefreshList
    // directly.
    refreshButton->ButtonUp.Add(this, [this] { scrollRect->Pull(); });
    createButton->ButtonUp.Add(this, [] { MenuManager::Show("createroom"); });
}

void RoomListController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Until the first page has been read, nobody knows whether there are rooms, so the text must
    // not say that there are none.
    emptyText->GetObject().SetActive(false);
    RefreshList();
}

// The rows stay, unlike in OnClosed, so that they are still there when the list comes back.
void RoomListController::OnHidden(const std::string&) {
    refreshData.Stop();
    pages.Cancel();
}

// No page is loaded anew. The sweep alone brings the rows up to date.
void RoomListController::OnUnhidden(const std::string&) { StartSweep(); }

void RoomListController::OnClosed(const std::string&) {
    refreshData.Stop();
    // The loader goes before the rows, so that no page still under way belongs to the emptied
    // list.
    pages.Reset();
    items.Clear();
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Public);
}

// ---- Loading ----

void RoomListController::RefreshList() {
    pages.Reload();
    StartSweep();
}

Task<PageResult> RoomListController::LoadData(Foundation::PageRequest page) {
    const auto busy = loading->Begin();
    const auto rooms = co_await GetRooms(page.number, PageSize);
    if (!rooms) co_return PageResult::Failed;
    // The list was reloaded, hidden or closed during the wait, so this page must not touch the
    // rows.
    if (!page.IsWanted()) co_return PageResult::Last;
    // Pages count from 1, so page 3 begins at place 20.
    int place = (page.number - 1) * PageSize;
    // The room is a reference into the answer, so the answer is handed over along with it.
    for (const auto& room : rooms->room_list()) items.Place(room.room_id(), place++)->SetData(Info(rooms, room));
    // With exactly 20 rooms page 2 is full and gives More. Page 3 is then empty, counts as the
    // last and trims the list to 20 rows.
    const bool isLast = rooms->room_list_size() < PageSize;
    // Rows beyond this are left over from an earlier, longer list. Only the last page knows where
    // the list ends.
    if (isLast) items.Trim(std::size_t(place));
    ShowWhetherEmpty();
    co_return isLast ? PageResult::Last : PageResult::More;
}

void RoomListController::StartSweep() {
    refreshData.Start(GetShowing(), RefreshRate, [this] { return AutoRefreshData(); });
}

// Removes rows only after all pages were read. It also adds rooms from pages that the player
// hasn't scrolled to yet.
Task<void> RoomListController::AutoRefreshData() {
    const Engine::CancelToken token = refreshData.GetToken();
    std::set<int> seen;
    for (int page = 1;; ++page) {
        const auto rooms = co_await GetRooms(page, PageSize);
        if (!rooms || token.IsCanceled()) co_return;  // rooms that weren't read may still exist
        const std::size_t before = seen.size();
        for (const auto& room : rooms->room_list()) {
            seen.insert(room.room_id());
            auto item = items.Find(room.room_id());
            // A new room goes behind the present rows, at place 12 if there are 12. LoadData gives
            // it its place in the back end's order when it reads that page.
            if (!item) item = items.Place(room.room_id(), int(items.Count()));
            item->SetData(Info(rooms, room));
        }
        // Ends on an empty page, and also on one that merely repeats known rooms. With 23 rooms,
        // pages 1 to 3 add 10, 10 and 3 ids, and page 4 adds none.
        if (seen.size() == before) break;  // there are no more rooms
    }
    // Goes over a copy, because Remove changes the keys during the loop.
    for (const int id : std::vector(items.GetKeys())) {
        if (!seen.contains(id)) items.Remove(id);
    }
    ShowWhetherEmpty();
}

void RoomListController::ShowWhetherEmpty() { emptyText->GetObject().SetActive(items.Count() == 0); }

// ---- Joining ----

Task<void> RoomListController::JoinRoom(Info room) {
    const auto busy = loading->Begin();
    const auto showing = GetShowing();
    // The row may be some seconds old, so the room is read again before anything is decided.
    const auto data = co_await GetRoomData(room->room_id());
    if (showing.IsCanceled()) co_return;
    // A room counts as gone, too, if its master sits in none of its slots. That includes a room
    // without any slots.
    const auto isMaster = [&room](const auto& slot) { return slot.user_id() == room->room_master(); };
    if (!data || std::ranges::none_of(data->slot_info(), isMaster)) {
        StartSweep();  // the room doesn't exist any more
    } else if (room->password_protected()) {
        // MayEnterRoom isn't asked on this path, because the password window does so itself.
        MenuManager::Show("joinroom", {room});
    } else if (co_await MayEnterRoom(room->game_mode()) && !showing.IsCanceled()) {
        // MayEnterRoom may have waited for the account or a popup, hence the second look at
        // showing. The password is empty because the room has none.
        co_await Client::SessionData::JoinRoom(room->room_id(), "");  // LobbyAndRoomManager opens the room's screen
    }
}

void RoomListController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("scrollRect", scrollRect)("refreshButton", refreshButton)("createButton", createButton)("emptyText", emptyText);
    f("loading", loading).Template("roomItemPrefab", roomItemPrefab);
}

}  // namespace Menu::Match

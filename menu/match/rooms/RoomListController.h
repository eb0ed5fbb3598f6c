// `RoomListController`: the custom rooms that are open. Pages are loaded as the player pulls the list; besides, all of
// it is gone through every few seconds, so that nobody taps a room that is long gone.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PagedLoader.h"
#include "foundation/PollLoop.h"
#include "menu/match/rooms/RoomListItem.h"

namespace Menu::Match {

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
    Engine::Task<Foundation::PageResult> LoadData(int page);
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

}  // namespace Menu::Match

// `PeopleList`: a list of players that is loaded page by page. Each player keeps his row when the list is read again.
//
//     PeopleList<FriendListItem> people;                        // a field of the page
//     people.SetUp({scrollRect, friendItemPrefab, loadingIcon, loadingIndicator, dontHaveAny},
//                  [this](FriendListItem& row) { ... },          // once for each new row
//                  [this](int page, bool isRefresh) { return LoadData(page, isRefresh); });
//     scrollRect->Reload.Add(this, [this] { people.Reload(); });
//     people.KeepFresh(2);                                       // reads what has come again and again
//     reading.Begin(GetShowing(), [this] { return people.ReadAgain(); });   // or until it is known
//
//     Task<Page> Friends::LoadData(int page, bool isRefresh) {
//         const auto [friends, total] = co_await GetFriendlist(keyword, page, sorting);
//         co_return Page::Of(friends, total, [](FriendListItem& row, const auto& info) { row.SetData(info); });
//     }
//
// When a page can't be read, the rows stay, and the next scroll to the end tries again.
#pragma once

#include <functional>
#include <vector>

#include "client/session/Found.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/PagedLoader.h"
#include "foundation/PollLoop.h"
#include "menu/community/friends/LoadingRow.h"

namespace Menu::Community {

template <class Row>
struct PlayerPage {
    struct Person {
        int userId;
        std::function<void(Row& row)> show;
    };
    /// False when the page couldn't be read.
    bool isKnown = false;
    /// How many there are on all pages.
    int total = 0;
    std::vector<Person> people = {};
    bool isLast = false;

    /// Shows the rows of messages that have a `user_id`.
    template <class List, class Show>
    static PlayerPage Of(const Client::SessionData::Found<List>& list, int total, Show show) {
        PlayerPage page{.isKnown = bool(list), .total = total};
        if (!list) return page;
        for (const auto& info : *list) {
            page.people.push_back({info.user_id(), [list, &info, show](Row& row) { show(row, info); }});
        }
        return page;
    }
};

template <class Row>
class PeopleList final : public Engine::Owner {
public:
    using Page = PlayerPage<Row>;
    using Load = std::function<Engine::Task<Page>(int page, bool isRefresh)>;
    struct Widgets {
        Engine::Ref<Foundation::ExtendedScrollRect> list;
        Engine::Ref<Row> row;
        /// Seen while the first page comes, and while a further one does.
        Engine::Ref<Foundation::Busy> loading;
        Engine::Ref<LoadingRow> loadingMore;
        /// In place of an empty list.
        Engine::Ref<Engine::Text> nobody;
    };

    ~PeopleList() override { EndTasks(); }

    /// A page has come, or was read again.
    Engine::Event<const Page&> Loaded;

    void SetUp(Widgets newWidgets, std::function<void(Row& row)> prepareRow, Load loadPage) {
        widgets = std::move(newWidgets);
        load = std::move(loadPage);
        rows.SetUp(widgets.row, &widgets.list->GetContent()->GetObject(), std::move(prepareRow));
        pages.SetUp([this](Foundation::PageRequest page) { return LoadPage(page); }, widgets.list);
        widgets.list->LoadMore.Add(this, &PeopleList::LoadMore);
        widgets.nobody->GetObject().SetActive(false);
    }

    /// From the first page on. The rows stay until it has come.
    void Reload() {
        widgets.nobody->GetObject().SetActive(false);
        widgets.list->SetVerticalPosition(1);
        pages.Reload();
    }
    void LoadMore() { pages.LoadMore(); }
    /// Reads all pages that have come once more. False when not all could be read.
    Engine::Task<bool> ReadAgain() { return pages.ReadAgain(); }
    void KeepFresh(double pause) {
        refreshing.Start(pause, [this] { return Refresh(); });
    }
    /// What is on its way has no effect any more: it knows nothing of what the player has just done.
    void Drop() { pages.Cancel(); }
    /// Stops all requests, also those of `KeepFresh`.
    void Rest() {
        refreshing.Stop();
        pages.Cancel();
    }
    void Clear() {
        refreshing.Stop();
        pages.Reset();
        rows.Clear();
        widgets.nobody->GetObject().SetActive(false);
    }

    /// Reorders a page that replaces the whole list: whoever is there already stays in his place.
    void KeepPlaces(Page& page) const {
        const std::vector<int>& shown = rows.GetKeys();
        for (std::size_t place = 0; place < std::min(shown.size(), page.people.size()); ++place) {
            const auto same = std::ranges::find(page.people, shown[place], &Page::Person::userId);
            if (same != page.people.end()) std::swap(page.people[place], *same);
        }
    }

    /// Whether any page has been loaded.
    bool HasCome() const { return pages.GetPage() > 0; }
    Engine::Ref<Row> Find(int userId) const { return rows.Find(userId); }

private:
    static constexpr std::size_t PageSize = 10;

    Engine::Task<> Refresh() { co_await ReadAgain(); }
    Engine::Task<Foundation::PageResult> LoadPage(Foundation::PageRequest asked) {
        if (asked.isAgain) co_return co_await Take(asked);
        if (asked.number == 1) {
            const auto busy = widgets.loading->Begin();
            co_return co_await Take(asked);
        }
        const auto more = Engine::Instantiate(widgets.loadingMore, &widgets.list->GetContent()->GetObject());
        more->GetObject().SetActive(true);
        const Engine::ScopeGuard done([&more] { Engine::Destroy(more); });
        co_return co_await Take(asked);
    }
    Engine::Task<Foundation::PageResult> Take(Foundation::PageRequest asked) {
        using enum Foundation::PageResult;
        const Page page = co_await load(asked.number, asked.isAgain);
        if (!asked.IsWanted()) co_return Last;
        const bool isLast = page.isLast || page.people.size() < PageSize;
        if (page.isKnown) {
            std::size_t place = (static_cast<std::size_t>(asked.number) - 1) * PageSize;
            for (const auto& [userId, show] : page.people) show(*rows.Place(userId, int(place++)));
            if (isLast || asked.IsEnd()) rows.Trim(place);
            widgets.nobody->GetObject().SetActive(rows.Count() == 0);
        }
        Loaded.Raise(page);
        co_return !page.isKnown ? Failed : isLast ? Last : More;
    }

    Widgets widgets;
    Load load;
    Foundation::KeyedRows<int, Row> rows;
    Foundation::PagedLoader pages;
    Foundation::PollLoop refreshing;
};

}  // namespace Menu::Community

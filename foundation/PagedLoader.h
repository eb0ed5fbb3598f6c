// `PagedLoader`: a list that grows page by page. Pages are numbered from 1, one request runs at a time, and an answer
// to what the player has left is dropped.
//
//     loader.SetUp([this](PageRequest page) { return LoadPage(page); }, scroll);     // a field of the screen
//     scroll->Reload.Add(this, [this] { loader.Reload(); });
//     scroll->LoadMore.Add(this, [this] { loader.LoadMore(); });
//
//     Task<PageResult> FriendList::LoadPage(PageRequest page) {
//         const auto friends = co_await SessionData::GetFriends(page.number);
//         if (!friends) co_return PageResult::Failed;                         // already shown; the rows stay
//         if (!page.IsWanted()) co_return PageResult::Last;                   // the player went elsewhere
//         int place = (page.number - 1) * PageSize;
//         for (const auto& each : *friends) rows.Place(each.id(), place++)->SetData(each);
//         const bool isLast = friends->size() < PageSize;
//         if (isLast || page.IsEnd()) rows.Trim(place);                       // what stands behind has gone
//         co_return isLast ? PageResult::Last : PageResult::More;
//     }
//
// What the list shows may change while the player looks. `ReadAgain` reads all pages that he has seen once more, and
// the list keeps its place.
#pragma once

#include <functional>

#include "engine/core/Event.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "foundation/ExtendedScrollRect.h"

namespace Foundation {

enum class PageResult : std::uint8_t { Failed, Last, More };

/// One request for a page. A new search has requests of its own, also for the same page.
struct PageRequest {
    int number;
    Engine::RequestNumber::Request request;
    /// Whether a page that the list has is read once more. Nobody has asked for that: no loading sign, no jump.
    bool isAgain = false;
    /// The last page that the list has then.
    int lastNumber = number;

    bool IsWanted() const { return request.IsLatest(); }
    bool IsEnd() const { return number == lastNumber; }
};

class PagedLoader final : public Engine::Owner {
public:
    using Load = std::function<Engine::Task<PageResult>(PageRequest page)>;

    ~PagedLoader() override { EndTasks(); }

    /// True while a page is on its way, for the list's indicator: it is seen for 0.2 s at least. Pages that are read
    /// again need none.
    Engine::Event<bool> LoadingChanged;

    /// The list says when nothing could be loaded.
    void SetUp(Load loadPage, Engine::Ref<ExtendedScrollRect> shownIn = {}) {
        load = std::move(loadPage);
        list = std::move(shownIn);
    }
    /// Begins with page 1 again.
    void Reload();
    /// Asks for the next page, unless one is on its way or there is none.
    void LoadMore();
    /// Reads the pages that have come once more, one after the other; without any the first one. What is on its way is
    /// waited for, and is good enough when it hasn't been asked for earlier. False when not all could be read.
    Engine::Task<bool> ReadAgain();
    /// Forgets the pages; a request that runs has no effect any more.
    void Reset();
    /// Ends only the request that runs: the pages that have come stay.
    void Cancel();

    /// The last page that came, 0 before the first.
    int GetPage() const { return page; }
    bool IsLoading() const { return wanted != 0; }
    bool HasMore() const { return more; }

private:
    /// 0 when none is on its way.
    void SetWanted(int number);
    Engine::Task<bool> Run(int next);
    Engine::Task<bool> RunAgain();
    Engine::Task<PageResult> Ask(PageRequest asked);

    Load load;
    Engine::Ref<ExtendedScrollRect> list;
    Engine::RequestNumber requests;
    /// What is on its way: a page, or all of them once more.
    Engine::Task<bool> coming;
    double comingSince = 0;
    int page = 0;
    int wanted = 0;  // the page on its way
    bool isReadingAgain = false;
    bool more = true;
};

}  // namespace Foundation

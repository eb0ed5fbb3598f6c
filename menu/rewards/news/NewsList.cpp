/*
 * Pages through the news of one kind, fetching them in bulks of several pages. `Open` and the two
 * arrow buttons go through `GoToBulk`, which clears the list and has `reading` run `LoadData`; a
 * page button only shows another part of the bulk already held. `page` and `bulkPage` have to
 * agree, as `UpdateList` computes its rows from both.
 */
#include "menu/rewards/news/NewsList.h"

#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using Services::NewsType;

ENGINE_COMPONENT(NewsList);
ENGINE_SHEET(NewsList, "headerScrollRect+(_ / emptyText'@news_empty' / _) / _ prevButton {pageButtons} nextButton _");

namespace {
// Ten lines on five pages make bulks of 50.
constexpr int HeaderCountPerPage = 10, DefaultPageCount = 5, BulkSize = HeaderCountPerPage * DefaultPageCount;
}  // namespace

void NewsList::Fields(FieldList& f) {
    f("prevButton", prevButton)("nextButton", nextButton)("pageButtons", pageButtons, DefaultPageCount);
    f("headerScrollRect", headerScrollRect)("emptyText", emptyText)("loadingIndicator", loadingIndicator);
    f.Template("newsHeaderPrefab", newsHeaderPrefab);
}

void NewsList::OnCreated() {
    newsItems.SetUp(newsHeaderPrefab, &headerScrollRect->GetContent()->GetObject(), [this](NewsHeaderListItem& row) {
        row.HeaderPressed.Add(this, [this](const NewsItem& news) { HeaderPressed.Raise(news); });
    });
    prevButton->ButtonUp.Add(this, [this] { GoToBulk(bulkPage - 1); });
    nextButton->ButtonUp.Add(this, [this] { GoToBulk(bulkPage + 1); });
    for (const auto& button : pageButtons) button->ButtonUp.Add(this, &NewsList::OnPageButtonPressed);
}

void NewsList::Open(NewsType type) {
    currentType = type;
    prevButton->Hide();
    nextButton->Hide();
    for (const auto& button : pageButtons) button->GetObject().SetActive(false);
    GoToBulk(1);
}

void NewsList::Close() {
    loads.Drop();
    reading.Stop();
    newsItems.Clear();
}

void NewsList::GoToBulk(int bulk) {
    bulkPage = bulk;
    // The first page of the bulk: bulk 2 gives 1 * 5 + 1 = 6.
    page = (bulk - 1) * DefaultPageCount + 1;
    newsItems.Clear();
    currentBulkResult = {};
    emptyText->GetObject().SetActive(false);
    // Both arrows stay locked until `LoadData` has an answer, so `bulkPage` can't run ahead by
    // repeated taps.
    prevButton->DisableInput();
    nextButton->DisableInput();
    reading.Begin([this] { return LoadData(); });
}

Task<void> NewsList::LoadData() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(!currentBulkResult);
    const auto language = LanguageId(PersistentLocalData::Settings().language.GetValue());
    // The bulk behind is fetched only to learn whether the next arrow has anywhere to lead.
    const auto [bulk, behind] =
        co_await WhenAll(SessionData::GetRecentNewsV2(bulkPage, language, int(currentType), BulkSize),
                         SessionData::GetRecentNewsV2(bulkPage + 1, language, int(currentType), BulkSize));
    if (!load.IsLatest()) co_return;
    // If either answer is missing, `reading` isn't ended, though a bulk that did come is shown.
    if (bulk && behind) reading.End();
    if (bulk) {
        // Only the first result of a bulk moves the scroll position; a repeated load leaves the
        // player's place alone.
        const bool isNew = !std::exchange(currentBulkResult, bulk);
        UpdateList();
        if (isNew) headerScrollRect->SetVerticalPosition(1);
    }
    UpdatePageButtons();
    prevButton->GetObject().SetActive(bulkPage != 1);
    nextButton->GetObject().SetActive(behind && behind->news_size() > 0);
    prevButton->EnableInput();
    nextButton->EnableInput();
}

void NewsList::UpdateList() {
    const int first = (page - 1) * HeaderCountPerPage - (bulkPage - 1) * BulkSize;
    // With 13 news and `first` at 10, three lines remain. A page past the end gives 0 and shows
    // the empty text.
    const int count = std::clamp(currentBulkResult->news_size() - first, 0, HeaderCountPerPage);
    for (int i = 0; i < count; ++i) {
        // The line's banner may come later; the list doesn't wait for it.
        Forget(newsItems.Place(i, i)->SetData({currentBulkResult, currentBulkResult->news(first + i)}, currentType));
    }
    newsItems.Trim(static_cast<std::size_t>(count));
    emptyText->GetObject().SetActive(count == 0);
}

void NewsList::UpdatePageButtons() {
    const int first = (bulkPage - 1) * DefaultPageCount + 1;
    const int news = currentBulkResult ? currentBulkResult->news_size() : 0;
    // Rounds up, so 23 news need (23 + 9) / 10 = 3 pages.
    const int pages = (news + HeaderCountPerPage - 1) / HeaderCountPerPage;
    int place = 0;
    for (const auto& button : pageButtons) {
        // The number must be set before `UpdateView`, which compares it with the page shown.
        button->SetIndex(first + place);
        button->UpdateView(page);
        button->GetObject().SetActive(place++ < pages);
    }
}

void NewsList::OnPageButtonPressed(int index) {
    // Before a result has come there is nothing to page through.
    if (index == page || !currentBulkResult) return;
    for (const auto& button : pageButtons) button->UpdateView(index);
    page = index;
    UpdateList();
    headerScrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Rewards

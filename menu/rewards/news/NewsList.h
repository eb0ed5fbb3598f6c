// `NewsList`: the news of one kind, ten on a page. Five pages are loaded at once, with a button for each; two more
// buttons lead to the five pages before and after them.
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "menu/rewards/news/NewsHeaderListItem.h"
#include "menu/rewards/news/NewsPageButton.h"
#include "menu/widgets/Reading.h"

namespace Menu::Rewards {

class NewsList : public Engine::Component {
public:
    Engine::Event<const NewsItem&> HeaderPressed;

    /// Shows the first page.
    void Open(Services::NewsType type);
    void Close();

    void OnCreated() override;
    void OnDestroyed() override { HeaderPressed.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    void GoToBulk(int bulk);
    Engine::Task<void> LoadData();
    void UpdateList();
    void UpdatePageButtons();
    void OnPageButtonPressed(int index);

    Engine::Ref<Foundation::Button> prevButton, nextButton;
    std::vector<Engine::Ref<NewsPageButton>> pageButtons;
    Engine::Ref<Engine::ScrollRect> headerScrollRect;
    Engine::Ref<NewsHeaderListItem> newsHeaderPrefab;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, NewsHeaderListItem> newsItems;
    Client::SessionData::Found<Client::SessionData::EventModel::NewsResult2> currentBulkResult;
    Services::NewsType currentType{};
    int page = 1, bulkPage = 1;  // both count from 1; `page` counts through all bulks
    Engine::RequestNumber loads;
    Reading reading;
};

}  // namespace Menu::Rewards

// `NewsController`: what is new, by kinds; the most important of it as banners above the list. What is touched is read
// in place of the list.
//
//     MenuManager::Show("news/update");                    // or "news", for all of them
#pragma once

#include "foundation/MenuController.h"
#include "foundation/ScrollRectSnap.h"
#include "menu/rewards/news/NewsBodyPanel.h"
#include "menu/rewards/news/NewsFeaturedListItem.h"
#include "menu/rewards/news/NewsList.h"

namespace Menu::Rewards {

class NewsController : public Foundation::MenuController, public Engine::IPlainTemplate, public Engine::IPlainScreen {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    void Open(const std::string& tab);
    Engine::Task<void> LoadFeaturedNews();
    void ShowFeaturedNews();
    void ClearFeaturedNews();
    void Read(const NewsItem& header);
    void ShowNewsList();
    void OnExitPressed();

    Engine::Ref<Foundation::TabGroup> tabGroup;
    Engine::Ref<Foundation::Button> exitButton;
    Engine::Ref<Foundation::ScrollRectSnap> featuredScrollRect;
    Engine::Ref<NewsFeaturedListItem> newsFeaturedPrefab;
    Engine::Ref<NewsList> newsList;
    Engine::Ref<NewsBodyPanel> newsBody;
    std::vector<Engine::Ref<NewsFeaturedListItem>> featuredItems;
    Services::NewsType currentType{};
    Engine::RequestNumber featuredLoads;
};

}  // namespace Menu::Rewards

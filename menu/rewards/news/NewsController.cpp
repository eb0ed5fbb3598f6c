// `NewsController`: the news by kind, with the most important ones as banners above the list. A tap opens a piece of
// news in place of the list.
//
//     MenuManager::Show("news/update");                    // or "news", for all of them
#include "client/settings/PersistentLocalData.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/ScrollRectSnap.h"
#include "menu/rewards/news/NewsBodyPanel.h"
#include "menu/rewards/news/NewsFeaturedListItem.h"
#include "menu/rewards/news/NewsList.h"
#include "menu/widgets/CloudFiles.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using Services::NewsType;

// Joins three views: the tabs choose a kind, `newsList` shows it and `newsBody` takes its place
// while a piece is read. `currentType` and the list's own active flag together decide whether the
// banners are seen, so both must be set before `ShowFeaturedNews` is called.
class NewsController : public Foundation::MenuController, public IPlainTemplate, public IPlainScreen {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // `OnShow` ends by calling this too, so both ways in start the banners alike.
    void OnUnhidden(const std::string&) override {
        reading.Begin(GetShowing(), [this] { return LoadFeaturedNews(); });
    }
    void OnClosed(const std::string& path) override;

private:
    void Open(const std::string& tab);
    Task<void> LoadFeaturedNews();
    void ShowFeaturedNews();
    void Read(const NewsItem& header);
    void ShowNewsList();
    void OnExitPressed();

    Ref<Foundation::TabGroup> tabGroup;
    Ref<Foundation::Button> exitButton;
    Ref<Foundation::ScrollRectSnap> featuredScrollRect;
    Ref<NewsFeaturedListItem> newsFeaturedPrefab;
    Ref<NewsList> newsList;
    Ref<NewsBodyPanel> newsBody;
    Foundation::KeyedRows<int, NewsFeaturedListItem> featuredItems;
    /// Whether there are banners, as far as anybody knows: the list leaves room for them, so that it needn't move.
    bool hasFeatured = true;
    Services::NewsType currentType{};
    RequestNumber featuredLoads;
    Reading reading;
};

FOUNDATION_MENU("news", NewsController);
ENGINE_SHEET(NewsController, "tabGroup _ exitButton / newsBody+(featuredScrollRect:410 / newsList:1)");

namespace {

/// The name of the tab: "update" for `Update`.
std::string GetTab(NewsType type) {
    // The name must not be empty, as its first letter is changed in place.
    std::string tab = TextOf(type);
    tab.front() = Engine::LowerCase(tab.front());
    return tab;
}
// Undoes `GetTab` by trying each kind. The comparison is exact, and a name that fits none gives
// `All`, so a mistyped path still opens the news.
NewsType TypeOf(const std::string& tab) {
    for (const NewsType type : ValuesOf<NewsType>()) {
        if (GetTab(type) == tab) return type;
    }
    return NewsType::All;
}

}  // namespace

void NewsController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("tabGroup", tabGroup)("exitButton", exitButton)("featuredScrollRect", featuredScrollRect)("newsList", newsList);
    f("newsBody", newsBody).Template("newsFeaturedPrefab", newsFeaturedPrefab);
}

void NewsController::CompletePlainly() {
    std::vector<std::string> tabs;
    // The tabs get their names from `GetTab`, which is what lets `TypeOf` turn a selected tab back
    // into its kind.
    for (const NewsType type : ValuesOf<NewsType>()) tabs.push_back(GetTab(type));
    tabGroup->AddPlainTabs(tabs, "news_");
}

void NewsController::OnAwake() {
    tabGroup->TabSelected.Add(this, &NewsController::Open);
    exitButton->ButtonUp.Add(this, &NewsController::OnExitPressed);
    newsList->HeaderPressed.Add(this, &NewsController::Read);
    newsBody->BackPressed.Add(this, &NewsController::ShowNewsList);
    // The callback ties a banner's tap to `Read`, so `LoadFeaturedNews` need only supply data and
    // picture.
    featuredItems.SetUp(newsFeaturedPrefab, &featuredScrollRect->Get<ScrollRect>()->GetContent()->GetObject(),
                        [this](NewsFeaturedListItem& item) { item.ItemPressed.Add(this, &NewsController::Read); });
}

void NewsController::OnShow(const std::string& path, const Foundation::ScreenData&) {
    const std::size_t begin = path.find('/');
    // Takes the part between the first and second slash: "news/update/7" gives 11 - 4 - 1 = 6
    // characters, "update". Without a second slash the count is huge and `substr` stops at the
    // end.
    const std::string tab = begin == path.npos ? "all" : path.substr(begin + 1, path.find('/', begin + 1) - begin - 1);
    // Sets `currentType` before the loading of banners starts, since their visibility depends on
    // it.
    Open(tab);
    tabGroup->SetSelected(tab);
    OnUnhidden(path);
}

void NewsController::OnClosed(const std::string&) {
    // Dropped before the rows are cleared, so that a load still waiting for a picture doesn't put
    // banners back afterwards.
    featuredLoads.Drop();
    newsList->Close();
    newsBody->Hide();
    // What was learned in this showing is forgotten, and the next one leaves room for banners
    // again.
    hasFeatured = true;
    featuredItems.Clear();
}

void NewsController::OnExitPressed() {
    Foundation::MenuManager::Close(GetPath());
    // Happens on the exit button only; `OnClosed` doesn't clear these pictures.
    MenuUtility::ClearCloudSpriteDictionary(NewsFolder);
}

void NewsController::Open(const std::string& tab) {
    // Must come first, because `ShowNewsList` decides about the banners by `currentType`.
    currentType = TypeOf(tab);
    ShowNewsList();
    newsList->Open(currentType);
}

// Fetches the featured news, then their pictures one after another, placing each banner as it
// arrives. It may run several times: `reading` is ended only by a run in which no picture was
// missing.
Task<void> NewsController::LoadFeaturedNews() {
    const auto load = featuredLoads.Next();
    const auto language = LanguageId(PersistentLocalData::Settings().language.GetValue());
    const auto featured = co_await SessionData::GetFeaturedNews(language);
    // Without an answer the banners stay as they are and `reading` isn't ended.
    if (!featured || !load.IsLatest()) co_return;
    hasFeatured = std::ranges::any_of(featured->news(), [](const auto& news) { return !news.banner_url().empty(); });
    ShowFeaturedNews();
    const std::size_t before = featuredItems.Count();
    int count = 0;
    bool isWhole = true;
    for (const auto& news : featured->news()) {
        if (news.banner_url().empty()) continue;
        const SpriteRef banner =
            co_await MenuUtility::GetCloudImageV2(NewsFolder, news.banner_url(), news.banner_checksum());
        // Checked after each wait, as the screen may have closed or a newer load begun in the
        // meantime.
        if (!load.IsLatest()) co_return;
        isWhole = isWhole && banner;
        if (!banner) continue;
        // `count` is both key and place and skips what has no picture. If the second of three
        // fails, the third stands at place 1; when a later run gets all three, it moves to place
        // 2.
        featuredItems.Place(count, count)->SetData({featured, news}, banner);
        ++count;
    }
    // Removes banners left over from a longer earlier run.
    featuredItems.Trim(std::size_t(count));
    // The snapping view counts its children anew only when their number has changed.
    if (before != featuredItems.Count()) featuredScrollRect->ReCountChild();
    if (isWhole) reading.End();
}

/// Above all news, unless one of them is being read.
void NewsController::ShowFeaturedNews() {
    const bool isListed = newsList->GetObject().IsSelfActive() && currentType == NewsType::All;
    featuredScrollRect->GetObject().SetActive(isListed && hasFeatured);
}

// ---- Reading ----

void NewsController::Read(const NewsItem& header) {
    // The list goes off before `ShowFeaturedNews`, which reads its active flag and so hides the
    // banners too.
    newsList->GetObject().SetActive(false);
    ShowFeaturedNews();
    newsBody->Show(header);
}

// The way back from `Read`, also taken by `Open`, so choosing a tab closes a piece being read.
void NewsController::ShowNewsList() {
    newsBody->Hide();
    newsList->GetObject().SetActive(true);
    ShowFeaturedNews();
}

}  // namespace Menu::Rewards

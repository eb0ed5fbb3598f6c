// `BibliothecaToCKsatriyaChapterController`: a hero's book. Its chapters are laid out over as many pages as they need.
#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/core/Wait.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/bibliotheca/ChapterSelection.h"
#include "menu/bibliotheca/PageLayout.h"

namespace Menu::Bibliotheca {

using namespace Client::LocalizedData;
using Engine::Ref, Engine::SceneObject, Engine::Task;
using Foundation::Button;

/// The book's canvas, where no artist made one: a page on its cover, with its number below the text.
class OpenBook : public Engine::Component {};
ENGINE_COMPONENT(OpenBook);
// Places pageParent and pageText by name, so both have to be in the book when this component is
// added.
ENGINE_SHEET(OpenBook, "_:56 / (_:76 pageParent _:76):1 / (_ pageText _) / _:32");

// LayOut fills `pages` over several frames with the canvas turned off, then OpenChapter picks a
// page and SelectPage turns the canvas on. After Clear, `current` is 0 until a page is selected,
// and the methods that index `pages` by it test for that first.
class BibliothecaToCKsatriyaChapterController : public Foundation::MenuController,
                                                public Foundation::IBackOverride,
                                                public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
    void OnFrame(float dt) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    // A layout that still waits for its frame finds its showing canceled and returns before it
    // touches the destroyed pages.
    void OnClosed(const std::string& path) override { Clear(); }

private:
    using Layout = BibliothecaToCKsatriyaChapterLayout;
    struct Page {
        ChapterId chapter;
        Ref<Layout> layout;
    };

    /// Opens that chapter when it has done so, or the first one.
    Task<> LayOut(ChapterId open = {});
    // The token is LayOut's own, so both stop at the same cancellation.
    Task<> LayOutChapter(ChapterId chapter, Engine::CancelToken showing);
    /// `number` is that of the page within its chapter, from 0.
    Layout& AddPage(ChapterId chapter, int number, const std::vector<int>& layouts);
    void SelectPage(int page);
    Task<> SelectChapterPressed();
    void OpenChapter(ChapterId chapter);
    void Clear();

    // Indexed by layout id.
    std::vector<Ref<Layout>> pageTemplate;
    Ref<SceneObject> pageParent;
    Ref<Engine::Canvas> bookCanvas;
    Ref<Engine::Text> pageText;
    Ref<Button> previousPageButton, nextPageButton, selectChapterButton;
    Ref<Foundation::Busy> loadingIndicator;

    int hero = 0;
    // The pages of all chapters in reading order: page n is at n - 1.
    std::vector<Page> pages;
    // For chapters of 3, 1 and 2 pages these are 1, 4 and 5.
    std::vector<int> firstPages;  // of the chapters
    int current = 0;              // from 1; 0 while there are no pages yet
    Engine::Vec2 pageSize;        // for which they were laid out
    // Kept so that OnFrame and Back can ask whether it is done.
    Task<> layingOut;
};
FOUNDATION_MENU("bibliothecatocksatriyachapter", BibliothecaToCKsatriyaChapterController);
FOUNDATION_EXAMPLE(BibliothecaToCKsatriyaChapterController, 3);
ENGINE_SHEET(
    BibliothecaToCKsatriyaChapterController,
    "((selectChapterButton'@bibliotheca_chapters' / _ / previousPageButton:120 / _ / _:88):300 bookCanvas:1180 "
    "(_ (_:88 / _ / nextPageButton!:120 / _ / _:88) _):300):1");

// ---- The template ----

void BibliothecaToCKsatriyaChapterController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("bookCanvas", bookCanvas)("pageParent", pageParent)("pageText", pageText);
    f("previousPageButton", previousPageButton)("nextPageButton", nextPageButton);
    f("selectChapterButton", selectChapterButton)("loadingIndicator", loadingIndicator);
    // A template may lack these; CompletePlainly builds plain ones.
    f.Optional("pageTemplate", pageTemplate);
}

void BibliothecaToCKsatriyaChapterController::CompletePlainly() {
    pageTemplate = BuildPlainPages();
    SceneObject& book = bookCanvas->GetObject();
    constexpr float Edge = 18;
    // The cover reaches to the edges of the canvas, and the page lies on it, 18 further in on each
    // side: its offsets are {18, 18} and {-18, -18}. Both are made before the text is moved in,
    // from the back to the front.
    for (const auto& [look, inset] : {std::pair("cover", 0.0f), {"page", Edge}}) {
        SceneObject& sheet = SceneObject::Create(look, &book);
        sheet.Add<Engine::Image>().SetSprite(Engine::FindLook(look));
        sheet.GetRect()->SetAnchors({0, 0}, {1, 1});
        sheet.GetRect()->SetOffsets({inset, inset}, {-inset, -inset});
    }
    pageParent->SetParent(&book);
    pageText->GetObject().SetParent(&book);
    pageText->SetColor(Engine::Palette::Leather);
    // Comes last, because the sheet of OpenBook places pageParent and pageText, which became
    // children of the book only just above.
    book.Add<OpenBook>();
}

// ---- The screen ----

void BibliothecaToCKsatriyaChapterController::OnAwake() {
    // `current` is read when the button is pressed, so the step goes from whichever page is open
    // then.
    previousPageButton->ButtonUp.Add(this, [this] { SelectPage(current - 1); });
    nextPageButton->ButtonUp.Add(this, [this] { SelectPage(current + 1); });
    Foundation::ActionSlot::Bind(*this, selectChapterButton,
                                 &BibliothecaToCKsatriyaChapterController::SelectChapterPressed);
}

void BibliothecaToCKsatriyaChapterController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The first 0 is the place in the data, the second the hero taken when nothing is there.
    hero = data.GetOr(0, 0);
    layingOut = LayOut();
}

/// Laying out stopped while the book was covered, so it starts again.
void BibliothecaToCKsatriyaChapterController::OnUnhidden(const std::string&) {
    // Once a page has been selected the book is left as it is, and the player goes on reading at
    // the same place.
    if (current == 0) layingOut = LayOut();
}

/// On a screen of another shape the pages hold more or less.
void BibliothecaToCKsatriyaChapterController::OnFrame(float) {
    // A hero without chapters has no pages, yet SelectPage leaves `current` at 1, so both have to
    // be tested before the index below. A layout under way is left alone, or it would start afresh
    // in each frame and never end.
    if (current == 0 || pages.empty() || !layingOut.IsDone() || pageParent->GetRect()->GetSize() == pageSize) return;
    // The chapter is kept and not the page number, since a chapter that began on page 4 may now
    // begin on page 5. It is passed by value, so it outlasts the clearing of the pages.
    layingOut = LayOut(pages[std::size_t(current) - 1].chapter);
}

/// Laying out takes a frame for each page, and waits for nobody.
void BibliothecaToCKsatriyaChapterController::Back(const std::string&) {
    // A press before that is dropped, not kept for later.
    if (layingOut.IsDone()) Foundation::MenuManager::Close(GetPath());
}

void BibliothecaToCKsatriyaChapterController::Clear() {
    // The page objects belong to the scene, so emptying the list alone would leave them under
    // pageParent.
    for (const Page& page : pages) Destroy(page.layout);
    pages.clear();
    firstPages.clear();
    current = 0;
}

// ---- Laying out ----

Task<> BibliothecaToCKsatriyaChapterController::LayOut(ChapterId open) {
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin();
    Clear();
    // New pages are active and fill the same parent, so they would show on top of each other until
    // SelectPage leaves only one on.
    bookCanvas->SetEnabled(false);
    for (const ChapterId chapter : GetChaptersOf(hero)) {
        co_await LayOutChapter(chapter, showing);
        // LayOutChapter returns without a word when it is canceled, so this has to ask again
        // before it begins the next chapter.
        if (showing.IsCanceled()) co_return;
    }
    // OnFrame compares with this to see whether the pages still fit the screen.
    pageSize = pageParent->GetRect()->GetSize();
    OpenChapter(open);
}

/// How much fits on a page is known when its text has been laid out, in the next frame.
Task<> BibliothecaToCKsatriyaChapterController::LayOutChapter(ChapterId chapter, Engine::CancelToken showing) {
    const std::vector<int> layouts = GetBibliothecaKsatriyaLayouts(chapter);
    const auto first = pages.size();
    // Noted before the chapter has any page, so the count so far plus 1 is its first page: after 3
    // pages it is 4. The loop below runs at least once, so the number always gets its page.
    firstPages.push_back(int(first) + 1);
    for (bool isFinished = false; !isFinished;) {
        const int number = int(pages.size() - first);
        const Ref<Layout> page = &AddPage(chapter, number, layouts);
        // Links the page before to the new one ahead of the frame in which the text is laid out. A
        // chapter's first page is not linked, so no chapter runs on into the next.
        if (number > 0) pages[pages.size() - 2].layout->SetNext(*page);
        co_await Engine::NextFrame();
        if (showing.IsCanceled()) co_return;
        // If no text fits on a page, stops here: otherwise there would be no end of pages.
        isFinished = !page->IsDescriptionOverflowing() || page->IsEmpty();
    }
}

BibliothecaToCKsatriyaChapterLayout& BibliothecaToCKsatriyaChapterController::AddPage(ChapterId chapter, int number,
                                                                                      const std::vector<int>& layouts) {
    using enum BibliothecaToCKsatriyaLayoutId;
    // Either step may find nothing: the chapter may name no layout for this page, or the template
    // may lack the one it names. The first page then takes Reference3A and later ones Reference3C;
    // `at` throws if the template lacks that too.
    const int* const wanted = Engine::AtOrNone(layouts, number);
    const Ref<Layout>* layout = wanted ? Engine::AtOrNone(pageTemplate, *wanted) : nullptr;
    if (!layout) layout = &pageTemplate.at(std::size_t(number == 0 ? Reference3A : Reference3C));
    const Ref<Layout> page = Instantiate(*layout, pageParent.Get());
    page->GetObject().SetActive(true);
    page->FillParent();
    // From here on the page counts, which is how LayOutChapter gets the next page's number.
    pages.push_back({chapter, page});

    const std::vector<std::string> pictures = GetBibliothecaKsatriyaImageNames(chapter);
    // Pictures go by page number within the chapter, and there may be fewer of them than pages.
    const std::string* const picture = Engine::AtOrNone(pictures, number);
    // Each paragraph begins a little to the right.
    std::string text = "\t" + GetBibliothecaKsatriyaString(chapter, Client::LocalizedParameter::Description);
    // The search goes on 2 further, past the line break and the new tab: with a break at 5 the tab
    // goes to 6 and the search resumes at 7. Two breaks in a row get a tab each.
    for (std::size_t at = text.find('\n'); at != text.npos; at = text.find('\n', at + 2)) text.insert(at + 1, "\t");
    // Each page is given the whole text of its chapter, not a share of it.
    page->SetTexts(text, GetBibliothecaKsatriyaString(chapter, Client::LocalizedParameter::Title),
                   Client::ClientResourceManager::GetBibliothecaKsatriyaSprite(picture ? *picture : ""));
    return *page;
}

// ---- Reading ----

void BibliothecaToCKsatriyaChapterController::SelectPage(int page) {
    const int last = int(pages.size());
    // A number out of range opens page 1 and not the nearest page: 8 of 7 gives 1. Without any
    // pages `current` becomes 1 as well.
    current = page < 1 || page > last ? 1 : page;
    pageText->SetText(Engine::Format("{0}/{1}", current, last));
    // `i` counts from 0 and `current` from 1, so page 4 is the one at 3. All others are turned
    // off.
    for (int i = 0; i < last; ++i) pages[std::size_t(i)].layout->GetObject().SetActive(i + 1 == current);
    bookCanvas->SetEnabled(true);
    previousPageButton->GetObject().SetActive(current > 1);
    nextPageButton->GetObject().SetActive(current < last);
    // Opening any page marks its whole chapter, also when the player only leafs through. Without
    // pages there is nothing to index.
    if (last > 0) MarkRead(pages[std::size_t(current) - 1].chapter);
}

Task<> BibliothecaToCKsatriyaChapterController::SelectChapterPressed() {
    if (current == 0 || pages.empty()) co_return;  // they are being laid out, or there are none
    const auto showing = GetShowing();
    // Copied before the wait, because the pages may be others once the popup has been answered.
    const ChapterId read = pages[std::size_t(current) - 1].chapter;
    const int chosen = co_await SelectChapter(hero, read, firstPages);
    // Choosing the chapter that is already open keeps the reader on the same page and does not go
    // back to its first.
    if (showing.IsCanceled() || ChapterId(chosen) == read) co_return;
    OpenChapter(ChapterId(chosen));
}

void BibliothecaToCKsatriyaChapterController::OpenChapter(ChapterId chapter) {
    // Searches the pages as they are now, and the first match is the chapter's first page: index 3
    // becomes page 4. A chapter that has no page here opens page 1, which is also how LayOut comes
    // to begin at the front.
    const auto first = std::ranges::find(pages, chapter, &Page::chapter);
    SelectPage(first == pages.end() ? 1 : int(first - pages.begin()) + 1);
}

}  // namespace Menu::Bibliotheca

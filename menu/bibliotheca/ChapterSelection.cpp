/*
 * Lets the player pick one of a hero's chapters in a popup and hands the pick back as a number.
 * SelectChapter packs the hero, the open chapter and the first pages in the order in which OnShow
 * reads them, and the popup finishes with a row's chapter, or with -1 from the cancel button.
 * Pages and chapters are matched by place alone, so the pages have to come in the order of
 * GetChaptersOf.
 */
#include "menu/bibliotheca/ChapterSelection.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"

namespace Menu::Bibliotheca {

using namespace Client::LocalizedData;
using Engine::Ref;

class BibliothecaToCKsatriyaChapterListItem : public Foundation::Tappable {
public:
    void SetTexts(ChapterId chapter, bool isCurrent, int page) {
        chapterText->SetText(GetBibliothecaKsatriyaString(chapter, Client::LocalizedParameter::Title));
        // Pages count from 1, so anything lower means that none is known, and the row shows no
        // page.
        latestPageText->SetText(page < 1 ? ""
                                         : Engine::Fill(GetLocalizedValue("bibliotheca_page"), {{"|page|", page}}));
        latestChapterIndicator->SetActive(isCurrent);
    }
    void Fields(Engine::FieldList& f) override {
        Tappable::Fields(f);
        f("latestChapterIndicator", latestChapterIndicator)("chapterText", chapterText);
        f("latestPageText", latestPageText);
    }

private:
    Ref<Engine::Text> chapterText, latestPageText;
    Ref<Engine::SceneObject> latestChapterIndicator;
};
ENGINE_COMPONENT(BibliothecaToCKsatriyaChapterListItem);
ENGINE_SHEET(BibliothecaToCKsatriyaChapterListItem,
             "chapterText:3 latestChapterIndicator'@bibliotheca_here' latestPageText:1");

class BibliothecaToCKsatriyaChapterSelectionPopup : public Foundation::Popup<int> {
public:
    // The same value as the cancel button gives; a row gives its chapter instead.
    BibliothecaToCKsatriyaChapterSelectionPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override {
        Popup::Fields(f);
        f("chapterList", chapterList)("cancelButton", cancelButton)
            .Template("chapterItemTemplate", chapterItemTemplate);
    }

protected:
    void OnShow(const Foundation::ScreenData& data) override {
        cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
        chapters.SetUp(chapterItemTemplate, &chapterList->GetContent()->GetObject());
        const int hero = data.Get<int>(0), current = data.Get<int>(1);
        // May be left out, unlike the hero and the chapter: the rows then show no pages.
        const auto pages = data.GetOr(2, std::vector<int>());
        int place = 0;
        for (const ChapterId chapter : GetChaptersOf(hero)) {
            // Uses `place` before the next line raises it. With pages 1, 4 and 5 the second
            // chapter, at place 1, gets page 4; a chapter beyond the end of the list gets 0, and
            // so no page.
            const int* page = Engine::AtOrNone(pages, place);
            const auto row = chapters.Place(chapter, place++);
            row->SetTexts(chapter, int(chapter) == current, page ? *page : 0);
            // Captures the chapter by value, as the tap comes after the loop has ended.
            row->Tapped.Add(this, [this, chapter] { Finish(int(chapter)); });
        }
    }

private:
    Ref<Engine::ScrollRect> chapterList;
    Ref<Foundation::Button> cancelButton;
    Ref<BibliothecaToCKsatriyaChapterListItem> chapterItemTemplate;
    Foundation::KeyedRows<ChapterId, BibliothecaToCKsatriyaChapterListItem> chapters;
};
FOUNDATION_POPUP("bibliothecatocksatriyachapterselection", BibliothecaToCKsatriyaChapterSelectionPopup);
FOUNDATION_EXAMPLE(BibliothecaToCKsatriyaChapterSelectionPopup, 3, 301, std::vector{1, 4, 5});
ENGINE_SHEET(BibliothecaToCKsatriyaChapterSelectionPopup,
             "1000x0 #'@bibliotheca_chapters' / chapterList:330 / cancelButton'@common_close'");

// The chapter travels as an int both ways: OnShow compares it as one, and the caller turns the
// answer back into a ChapterId.
Engine::Task<int> SelectChapter(int hero, ChapterId current, std::vector<int> pages) {
    return Foundation::MenuManager::ShowPopup<int>("bibliothecatocksatriyachapterselection",
                                                   {hero, int(current), std::move(pages)});
}

}  // namespace Menu::Bibliotheca

// `BibliothecaToCKsatriyaController`: the shelf with the heroes' books. Books with new chapters are marked.
#include "client/ClientResourceManager.h"
#include "client/ids/BibliothecaToCKsatriyaReleasedId.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/Tappable.h"
#include "menu/bibliotheca/Chapters.h"

namespace Menu::Bibliotheca {

using namespace Client::LocalizedData;
using Client::LocalizedParameter;
using Engine::Ref;

// SetData has to come before CheckNewEntries, which goes by the hero that SetData keeps. They are
// apart so that the mark can be renewed without loading the picture and texts again.
class BookListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    void SetData(int book);
    void CheckNewEntries();

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    int hero = 0;
    Ref<Engine::Image> bookIcon;
    Ref<Engine::Text> bookName, bookGenre, bookEntries;
    Ref<Engine::SceneObject> newEntryIndicator;
};
ENGINE_COMPONENT(BookListItem);
ENGINE_SHEET(BookListItem, "292x600 _:24 / bookIcon:1 / _:20 / #bookName / bookGenre / _:20 / bookEntries / _:24");

void BookListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("bookIcon", bookIcon)("bookName", bookName)("bookGenre", bookGenre)("bookEntries", bookEntries);
    f("newEntryIndicator", newEntryIndicator);
}

void BookListItem::CompletePlainly() {
    Get<Engine::Image>()->SetSprite(Engine::FindLook("cover"));
    newEntryIndicator->Add<Engine::Image>().SetSprite(Engine::FindLook("dot"));
    bookName->SetColor(Engine::Palette::Accent);
    bookGenre->SetColor(Engine::Palette::Paper);
    bookEntries->SetColor(Engine::Palette::Paper);
    constexpr float Side = 40;
    // The sheet does not name the indicator, so it is placed by hand: 40 wide and high, anchored
    // to the corner at {1, 1} and set back by 20 on both axes.
    Engine::RectTransform& place = *newEntryIndicator->GetRect();
    place.SetAnchors({1, 1}, {1, 1});
    place.SetSizeDelta({Side, Side});
    place.SetAnchoredPosition({-Side / 2, -Side / 2});
}

void BookListItem::SetData(int book) {
    hero = book;
    const auto id = Game::KsatriyaId(hero);
    bookIcon->SetSprite(Client::ClientResourceManager::LoadHighKsatriyaSprite(id));
    bookName->SetText(GetKsatriyaString(id, LocalizedParameter::Name));
    bookGenre->SetText(GetKsatriyaString(id, LocalizedParameter::Title));
    // Only chapters with a revision above 0 count as available: revisions of 2, 0 and 1 give 2.
    const auto finished =
        std::ranges::count_if(GetChaptersOf(hero), [](ChapterId chapter) { return GetRevision(chapter) > 0; });
    bookEntries->SetText(Engine::Fill(GetLocalizedValue("bibliotheca_entriesavailable"), {{"|amount|", finished}}));
}

// One new chapter is enough for the mark. A hero without chapters gets none, since any_of is false
// for an empty range.
void BookListItem::CheckNewEntries() { newEntryIndicator->SetActive(std::ranges::any_of(GetChaptersOf(hero), IsNew)); }

// OnShow fills the shelf with a row for each released book, OnUnhidden renews only the marks, and
// closing clears the rows.
class BibliothecaToCKsatriyaController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override { books.Clear(); }

private:
    Ref<BookListItem> bookItemTemplate;
    Ref<Engine::ScrollRect> bookItemScrollView;
    Foundation::KeyedRows<int, BookListItem> books;
};
FOUNDATION_MENU("bibliothecatocksatriya", BibliothecaToCKsatriyaController);
ENGINE_SHEET(BibliothecaToCKsatriyaController, "_ / bookItemScrollView:640 / _");

void BibliothecaToCKsatriyaController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("bookItemScrollView", bookItemScrollView).Template("bookItemTemplate", bookItemTemplate);
}

void BibliothecaToCKsatriyaController::OnAwake() {
    // Gives the rows their template and their parent, which OnShow needs before it can place any.
    books.SetUp(bookItemTemplate, &bookItemScrollView->GetContent()->GetObject());
}

void BibliothecaToCKsatriyaController::OnShow(const std::string&, const Foundation::ScreenData&) {
    int place = 0;
    for (const auto book : Engine::ValuesOf<Client::BibliothecaToCKsatriyaReleasedId>()) {
        const int hero = int(book);
        // Has to be asked before Place, after which the row is there in any case.
        const bool isThere = bool(books.Find(hero));
        // `place` goes up with each book, so the rows stand in the order of the released ids.
        const auto item = books.Place(hero, place++);
        item->SetData(hero);
        item->CheckNewEntries();
        // A row that was there before has its handler already; with a second one, a single tap
        // would open the book twice.
        if (isThere) continue;
        // The hero is captured by value, since the loop is long over when the tap comes.
        item->Tapped.Add(this, [hero] { Foundation::MenuManager::Show("bibliothecatocksatriyachapter", {hero}); });
    }
}

/// The player comes back from reading.
void BibliothecaToCKsatriyaController::OnUnhidden(const std::string&) {
    // Reading marks chapters as read but changes no row's book, so only the marks are asked for
    // again. The keys come from the rows themselves, so each of them is found.
    for (const int hero : books.GetKeys()) books.Find(hero)->CheckNewEntries();
}

}  // namespace Menu::Bibliotheca

/*
 * Implements the pages of a book and builds seven plain templates for them. A page holds a
 * description and perhaps a title and a picture; SetTexts fills it, and SetNext chains its
 * description to that of another page, where the text goes on. The plain templates differ in which
 * parts they have and how a sheet arranges them.
 */
#include "menu/bibliotheca/PageLayout.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Bibliotheca {

using Page = BibliothecaToCKsatriyaChapterLayout;

ENGINE_COMPONENT(BibliothecaToCKsatriyaChapterLayout);

void Page::Fields(Engine::FieldList& f) {
    // Only the description is required. The other methods therefore test the title and the picture
    // before they use them.
    f("descriptionText", descriptionText).Optional("titleText", titleText).Optional("previewImage", previewImage);
    f.Optional("defaultPreviewSprite", defaultPreviewSprite);
}

/// Keeps the size of long texts: they continue on more pages.
void Page::OnCreated() { descriptionText->SetSmallestSize(0); }

void Page::CompletePlainly() {
    descriptionText->SetColor(Engine::Palette::Ink);
    if (titleText) titleText->SetColor(Engine::Palette::Leather);
}

void Page::FillParent() {
    Engine::RectTransform& rect = *GetObject().GetRect();
    rect.Stretch();
    rect.SetLocalScale(1);  // a template with a canvas of its own has that of the screen
}

void Page::SetTexts(const std::string& description, const std::string& title, Engine::SpriteRef picture) {
    if (titleText) titleText->SetText(title);
    descriptionText->SetText(description);
    // A chapter without a picture gets the default one, so a reused page doesn't keep the picture
    // of an earlier chapter.
    if (previewImage) previewImage->SetSprite(picture ? std::move(picture) : defaultPreviewSprite);
}

void Page::SetNext(const Page& next) { descriptionText->SetNextText(next.descriptionText); }

// ---- Plain ones ----

namespace {

template <bool HasTitle, bool HasPicture>
class PlainPage : public Page {
public:
    void Fields(Engine::FieldList& f) override {
        f.Beside<Engine::Canvas>();  // else it would look like a row of a list
        // The parts of this layout are listed as required before the base class lists them as
        // optional. A layout without a title or picture leaves that reference to the base class
        // alone.
        if (HasTitle) f("titleText", titleText);
        if (HasPicture) f("previewImage", previewImage);
        Page::Fields(f);
    }
};

// The two flags must agree with the sheet: a part that the sheet names needs its flag, as in
// Reference3B, which has a picture but no title.
#define PAGE_LAYOUT(Class, hasTitle, hasPicture, sheet)      \
    class Class : public PlainPage<hasTitle, hasPicture> {}; \
    ENGINE_COMPONENT(Class);                                 \
    ENGINE_SHEET(Class, sheet)

PAGE_LAYOUT(Reference1A, true, true, "titleText / (descriptionText:3 previewImage:2):1");
PAGE_LAYOUT(Reference1B, false, true, "(descriptionText:3 previewImage:2):1");
PAGE_LAYOUT(Reference2A, true, true, "titleText / previewImage:330 / _:20 / descriptionText:1");
PAGE_LAYOUT(Reference2B, false, true, "previewImage:330 / _:20 / descriptionText:1");
PAGE_LAYOUT(Reference3A, true, false, "titleText / descriptionText:1");
PAGE_LAYOUT(Reference3B, false, true, "descriptionText:1 / _:20 / previewImage:330");
PAGE_LAYOUT(Reference3C, false, false, "descriptionText:1");

template <class... Layouts>
std::vector<Engine::Ref<Page>> Build() {
    return {Engine::Ref<Page>(Engine::BuildPlainTemplate<Layouts>().Get())...};
}

}  // namespace

std::vector<Engine::Ref<Page>> BuildPlainPages() {
    // The order must be that of BibliothecaToCKsatriyaLayoutId: Reference2A is 2 there and stands
    // at index 2 here.
    return Build<Reference1A, Reference1B, Reference2A, Reference2B, Reference3A, Reference3B, Reference3C>();
}

}  // namespace Menu::Bibliotheca

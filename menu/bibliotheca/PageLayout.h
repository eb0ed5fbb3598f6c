// `BibliothecaToCKsatriyaChapterLayout`: a page of a book: text, with a heading and a picture or without. What doesn't
// fit on it goes on on the next page.
//
//     page->SetTexts(description, title, picture);
//     last->SetNext(*page);
#pragma once

#include "engine/core/Enum.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Bibliotheca {

/// Chapters name the pages that they want by these.
ENGINE_ENUM(BibliothecaToCKsatriyaLayoutId, std::int32_t,
            Reference1A = 0,   // heading, picture beside the text
            Reference1B = 1,   // picture beside the text
            Reference2A = 2,   // heading, picture above the text
            Reference2B = 3,   // picture above the text
            Reference3A = 4,   // heading, text
            Reference3B = 5,   // picture below the text
            Reference3C = 6);  // text

class BibliothecaToCKsatriyaChapterLayout : public Engine::Component, public Engine::IPlainTemplate {
public:
    void FillParent();
    void SetTexts(const std::string& description, const std::string& title, Engine::SpriteRef picture);
    void SetNext(const BibliothecaToCKsatriyaChapterLayout& next);
    bool IsDescriptionOverflowing() const { return descriptionText->IsOverflowing(); }
    /// Whether no text fits on the page.
    bool IsEmpty() const { return descriptionText->GetRuns().empty(); }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<Engine::Text> titleText, descriptionText;
    Engine::Ref<Engine::Image> previewImage;
    Engine::SpriteRef defaultPreviewSprite;
};

/// Templates of all of them, in the order of their ids.
std::vector<Engine::Ref<BibliothecaToCKsatriyaChapterLayout>> BuildPlainPages();

}  // namespace Menu::Bibliotheca

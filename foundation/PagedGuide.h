// `PagedGuide`: a few pages over the screen that they explain: previous and next, and on the last page the way out.
//
//     class KarmaGuideController : public PagedGuide {};        // a guide that adds nothing is these two lines
//     FOUNDATION_MENU("karmaguide", KarmaGuideController);
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Foundation {

class PagedGuide : public MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    /// `pages` are those of its plain template.
    explicit PagedGuide(int pages = 2) : plainPages(pages) {}

    void OnAwake() override;
    void OnShow(const std::string& path, const ScreenData& data) override { SetPage(0); }
    virtual void OnPageChanged(int page) {}

    void SetPage(int page);
    int GetPage() const { return current; }

    std::vector<Engine::Ref<Engine::SceneObject>> guidePages;
    Engine::Ref<Button> prevButton, nextButton, exitButton;

private:
    int plainPages;
    int current = 0;
};

}  // namespace Foundation

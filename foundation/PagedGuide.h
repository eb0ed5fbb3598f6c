// `PagedGuide`: a screen that is leafed through: pages, previous and next, and a way out. A guide is a route and a
// template; a class of its own only where it adds something.
#pragma once

#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Foundation {

class PagedGuide : public MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const ScreenData& data) override { SetPage(0); }
    virtual void OnPageChanged(int page) {}

    void SetPage(int page);
    int GetPage() const { return current; }

    std::vector<Engine::Ref<Engine::SceneObject>> pages;
    Engine::Ref<Button> previousButton, nextButton, exitButton;

private:
    int current = 0;
};

}  // namespace Foundation

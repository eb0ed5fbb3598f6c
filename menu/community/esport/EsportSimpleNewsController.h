// `EsportSimpleNewsController`: the banners of the current tournaments, four at a time. A tap opens a tournament's page
// in the browser.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/ScrollRectSnap.h"
#include "foundation/Tappable.h"
#include "menu/widgets/Reading.h"

namespace Menu::Community {

class SimpleNewsListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    /// No banner while it is still on its way, or where there is none.
    void SetBanner(const Engine::SpriteRef& banner, bool isNone);
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override { eventImage->SetCovers(true); }

private:
    Engine::Ref<Engine::Image> eventImage;
    Engine::Ref<Engine::Text> noEventText;
};

class EsportSimpleNewsController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    /// With a loading sign as long as places are empty.
    Engine::Task<void> Read();
    /// Shows each banner when it has come. Those that can't be had are asked for again.
    Engine::Task<void> Load();
    int CountPages() const;
    void ShowPage(int page);
    void OnNewsClicked(int place) const;

    std::vector<Engine::Ref<SimpleNewsListItem>> simpleNewsItemList;
    Engine::Ref<Foundation::CheckpointScrollBar> pageIndicators;
    Engine::Ref<Foundation::Button> prevButton, nextButton;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    struct Tournament {
        std::string url, imageName;
        Engine::SpriteRef banner;
        bool hasOwnBanner = false;
    };
    std::vector<Tournament> tournaments;
    int currentPage = 0;
    bool isKnown = false;
    Reading reading;
};

}  // namespace Menu::Community

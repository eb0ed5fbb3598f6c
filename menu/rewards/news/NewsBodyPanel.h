// `NewsBodyPanel`: shows one piece of news in full. The banner and the text may appear after the title; they are asked for
// until they are there.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "menu/rewards/news/NewsItem.h"
#include "menu/widgets/Reading.h"

namespace Menu::Rewards {

class NewsBodyPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<> BackPressed;

    void Show(const NewsItem& header);
    void Hide();

    void OnCreated() override;
    void OnDestroyed() override { BackPressed.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Load(NewsItem header);

    Engine::Ref<Engine::Text> titleText, bodyText;
    Engine::Ref<Engine::Image> newsImage;
    Engine::Ref<Foundation::Button> backButton;
    Engine::Ref<Engine::ScrollRect> content;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::RequestNumber loads;
    Reading reading;
};

}  // namespace Menu::Rewards

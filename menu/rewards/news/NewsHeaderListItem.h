// `NewsHeaderListItem`: a line of the news list, with its banner where there is room for it.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Tappable.h"
#include "menu/rewards/news/NewsItem.h"
#include "services/clients/ids/NewsType.h"

namespace Menu::Rewards {

class NewsHeaderListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<const NewsItem&> HeaderPressed;

    /// The list of all news has no banners.
    Engine::Task<void> SetData(NewsItem data, Services::NewsType currentTabbing);

    void OnCreated() override;
    void OnDestroyed() override { HeaderPressed.Clear(); }
    void CompletePlainly() override { GiveNewsSigns(*titleText); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Engine::Image> bannerImage;
    NewsItem currentHeader;
    Engine::RequestNumber fills;
};

}  // namespace Menu::Rewards

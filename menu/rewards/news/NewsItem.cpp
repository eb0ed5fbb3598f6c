/*
 * Writes the title line of a piece of news and supplies the icons which that line refers to by
 * number.
 */
#include "menu/rewards/news/NewsItem.h"

#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Rewards {

std::string GetTitleLine(const NewsItem& news) {
    // Icons count from 0 but kinds from 1: kind 2 gives index 1, "refresh".
    return Engine::Format("<color=#A0A7CE>{0}</color> <sprite index={1}> {2}",
                          Engine::DateTime(news->release_date()).ToText("MM/dd"), std::int64_t(news->news_type()) - 1,
                          news->news_title());
}

void GiveNewsSigns(Engine::Text& title) {
    using Engine::FindIcon;
    // The order must follow the values of `NewsType`.
    title.SetSprites({FindIcon("star"), FindIcon("refresh"), FindIcon("gift"), FindIcon("trophy")});
}

}  // namespace Menu::Rewards

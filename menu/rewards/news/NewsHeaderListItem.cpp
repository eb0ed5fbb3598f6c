/*
 * Fills a line of the news list: the title at once, the banner once it is fetched. A line can be
 * filled again while a picture is under way, so `fills` numbers the calls and only the latest may
 * set the banner.
 */
#include "menu/rewards/news/NewsHeaderListItem.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/CloudFiles.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using Services::NewsType;

ENGINE_COMPONENT(NewsHeaderListItem);
ENGINE_SHEET(NewsHeaderListItem, "(_:32 / _:32) titleText (bannerImage:130):650");

void NewsHeaderListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("titleText", titleText)("bannerImage", bannerImage);
}

void NewsHeaderListItem::OnCreated() {
    Tapped.Add(this, [this] { HeaderPressed.Raise(currentHeader); });
}

Task<void> NewsHeaderListItem::SetData(NewsItem data, NewsType currentTabbing) {
    // Taken before the early return below, so that even a filling without a banner outdates an
    // older one.
    const auto fill = fills.Next();
    const bool hasOther = !currentHeader || currentHeader->banner_url() != data->banner_url();
    currentHeader = data;
    titleText->SetText(GetTitleLine(data));
    // If the address is unchanged, the banner stays visible instead of vanishing during the fetch.
    if (hasOther) bannerImage->GetObject().SetActive(false);
    if (currentTabbing == NewsType::All || data->banner_url().empty()) co_return;
    const SpriteRef banner =
        co_await MenuUtility::GetCloudImageV2(NewsFolder, data->banner_url(), data->banner_checksum());
    if (!banner || !fill.IsLatest()) co_return;
    bannerImage->SetSprite(banner);
    bannerImage->GetObject().SetActive(true);
}

}  // namespace Menu::Rewards

/*
 * Fills a tile from a match. The age is worded when SetData runs and isn't kept up to date here,
 * so it is as old as the last filling.
 */
#include "menu/community/watch/WatchSpectateThumbnailItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/community/watch/PreviewPicture.h"

namespace Menu::Community {

ENGINE_COMPONENT(WatchSpectateThumbnailItem);
ENGINE_SHEET(WatchSpectateThumbnailItem, "270x270 previewImage:1 / title / (startTime _ watchIcon:40 views)");

void WatchSpectateThumbnailItem::SetData(const SpectateThumbnailData& data) {
    title->SetText(data.title);
    startTime->SetText(DescribeAge(data.startTime));
    // Groups the thousands: 2500 becomes 2,500.
    views->SetText(Engine::Format("{0:#,0}", data.views));
    // Depends on the title alone, so a match keeps its picture when the list is reloaded.
    previewImage->SetSprite(PickPreview(data.title));
    SetSelected(false);
}

void WatchSpectateThumbnailItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("title", title)("startTime", startTime)("views", views)("previewImage", previewImage);
    f("selectedFrameObject", selectedFrameObject)("watchIcon", watchIcon);
}

}  // namespace Menu::Community

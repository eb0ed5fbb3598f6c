/*
 * Fills four groups of tiles with sample videos whenever the page is shown. AddVideos copies a
 * template below the given parent and notes each copy in videos; RemoveVideos destroys what is
 * noted there, both on closing and before a new filling. A tile that isn't noted would therefore
 * stay behind.
 */
#include "menu/community/watch/WatchVideoController.h"

#include "engine/ui/Sheet.h"
#include "menu/community/watch/PreviewPicture.h"
#include "menu/community/watch/SpectateSamples.h"

namespace Menu::Community {

ENGINE_COMPONENT(WatchVideoThumbnailItem);
ENGINE_SHEET(WatchVideoThumbnailItem, "264x200 previewImage:1 / videoTitle / (videoSource videoDuration)");
ENGINE_COMPONENT(LargeVideoThumbnailItem);
// Names the same parts as the small tile, because the large one inherits its fields; only the size
// differs.
ENGINE_SHEET(LargeVideoThumbnailItem, "400x220 previewImage:1 / videoTitle / (videoSource videoDuration)");
FOUNDATION_PAGE("watch/video", WatchVideoController);
ENGINE_SHEET(WatchVideoController,
             "['@watch_recommended' / recommendedScrollRectContent:1]:460 "
             "('@watch_popular' / popularScrollRectContent:1 / '@watch_tournament' / tournamentScrollRectContent:1 / "
             "'@watch_new' / newTrivantaScrollRectContent:1):1");

void WatchVideoThumbnailItem::SetData(const VideoThumbnailItemData& data) {
    videoTitle->SetText(data.title);
    videoSource->SetText(data.source);
    videoDuration->SetText(data.duration);
    previewImage->SetSprite(PickPreview(data.title));
}

void WatchVideoThumbnailItem::Fields(Engine::FieldList& f) {
    f("videoTitle", videoTitle)("videoSource", videoSource)("videoDuration", videoDuration);
    f("previewImage", previewImage);
}

void WatchVideoController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Comes first, so that showing the page twice without closing it doesn't double the tiles.
    RemoveVideos();
    // The large template can be passed as its base class, since both kinds are filled by the same
    // SetData.
    AddVideos("Recommend", 3, bigThumblineItemPrfab, recommendedScrollRectContent);
    AddVideos("Popular", 5, smallThumblineItemPrfab, popularScrollRectContent);
    AddVideos("Tourney", 5, smallThumblineItemPrfab, tournamentScrollRectContent);
    AddVideos("Trivanta", 5, smallThumblineItemPrfab, newTrivantaScrollRectContent);
}

void WatchVideoController::AddVideos(const char* kind, int count, const Engine::Ref<WatchVideoThumbnailItem>& tile,
                                     const Engine::Ref<Engine::SceneObject>& parent) {
    // Indexed by i unchecked, so count may be at most 5, the length of this array.
    constexpr const char* Sources[] = {"PlayTV", "ClipHub", "PlayTV", "GameTV", "Arena TV"};
    for (int i = 0; i < count; ++i) {
        const auto video = Engine::Instantiate(tile, parent.Get());
        // Makes the copy visible even if its template is switched off.
        video->GetObject().SetActive(true);
        // The index picks both the letter and the source: the third "Popular" tile is "Popular C"
        // with the third source.
        video->SetData({NameSample(kind, i), Sources[i], "01:00:00"});
        videos.push_back(video);
    }
}

void WatchVideoController::RemoveVideos() {
    // Must come before the clearing, as videos is the only record of which tiles were made.
    for (const auto& video : videos) Engine::Destroy(video);
    videos.clear();
}

void WatchVideoController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("recommendedScrollRectContent", recommendedScrollRectContent);
    f("popularScrollRectContent", popularScrollRectContent);
    f("tournamentScrollRectContent", tournamentScrollRectContent);
    f("newTrivantaScrollRectContent", newTrivantaScrollRectContent);
    f.Template("smallThumblineItemPrfab", smallThumblineItemPrfab);
    f.Template("bigThumblineItemPrfab", bigThumblineItemPrfab);
}

}  // namespace Menu::Community

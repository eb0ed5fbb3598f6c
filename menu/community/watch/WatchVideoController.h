// `WatchVideoController`: the page of the watch screen with videos about the game. Until somebody publishes some, it
// shows samples.
#pragma once

#include <array>

#include "engine/ui/Text.h"
#include "foundation/MenuController.h"

namespace Menu::Community {

struct VideoThumbnailItemData {
    std::string title, source, duration;
};

/// A video's picture, its title, where it comes from and how long it is.
class WatchVideoThumbnailItem : public Engine::Component {
public:
    void SetData(const VideoThumbnailItemData& data);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> videoTitle, videoSource, videoDuration;
    Engine::Ref<Engine::Image> previewImage;
};
class LargeVideoThumbnailItem : public WatchVideoThumbnailItem {};

class WatchVideoController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override { RemoveVideos(); }

private:
    void AddVideos(const char* kind, int count, const Engine::Ref<WatchVideoThumbnailItem>& tile,
                   const Engine::Ref<Engine::SceneObject>& parent);
    void RemoveVideos();

    Engine::Ref<Engine::SceneObject> recommendedScrollRectContent, popularScrollRectContent,
        tournamentScrollRectContent, newTrivantaScrollRectContent;
    Engine::Ref<WatchVideoThumbnailItem> smallThumblineItemPrfab;
    Engine::Ref<LargeVideoThumbnailItem> bigThumblineItemPrfab;
    std::vector<Engine::Ref<WatchVideoThumbnailItem>> videos;
};

}  // namespace Menu::Community

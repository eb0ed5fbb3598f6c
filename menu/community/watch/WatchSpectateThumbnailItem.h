// `WatchSpectateThumbnailItem`: a match that can be watched.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/community/watch/SpectateSamples.h"

namespace Menu::Community {

class WatchSpectateThumbnailItem : public Foundation::Tappable {
public:
    void SetData(const SpectateThumbnailData& data);
    void SetSelected(bool isSelected) { selectedFrameObject->SetActive(isSelected); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> title, startTime, views;
    Engine::Ref<Engine::Image> previewImage;
    Engine::Ref<Engine::Image> watchIcon;  // an eye beside the number of viewers
    Engine::Ref<Engine::SceneObject> selectedFrameObject;
};

}  // namespace Menu::Community

// `UvScroll`: moves the picture on its object's surface all the time, so that it flows: water, banners of light. For
// templates.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class UvScroll : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    float scrollSpeed_u = 0.5f, scrollSpeed_v = 0.5f;  // in widths and heights of the picture a second
};

}  // namespace Game

// `LoadingRow`: stands at the end of a list while more of it is on its way.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Menu::Community {

class LoadingRow : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("loadingIcon", loadingIcon); }

private:
    Engine::Ref<Engine::Image> loadingIcon;
};

}  // namespace Menu::Community

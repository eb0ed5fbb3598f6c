// `WatchSpectateVideoDetail`: the match that was chosen on the watch screen, with those who play in it.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/community/watch/SpectateSamples.h"

namespace Menu::Community {

class WatchSpectateVideoDetail : public Engine::Component {
public:
    void UpdateData(const SpectateThumbnailData& data);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Says that there is nothing to be watched yet.
    void OnSpectatePressed();

    Engine::Ref<Engine::Text> title, startTime;
    std::vector<Engine::Ref<Engine::Text>> players;
    Engine::Ref<Foundation::Button> spectateButton;
    int selectedVideoID = 0;
};

}  // namespace Menu::Community

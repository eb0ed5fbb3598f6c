// `CampMapIcon`: a camp of the jungle on the minimap, while its monsters live. Of a boss it tells the last seconds
// until he comes.
#pragma once

#include "battle/hud/minimap/MinimapIcon.h"
#include "engine/ui/Text.h"

namespace Game {

class IBossCampView;

class CampMapIcon : public MinimapIcon {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnSetTarget(IView& view) override;
    void UpdateIcon() override;

private:
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Text> spawnCountdownText;
    Engine::Ref<IBossCampView> bossCamp;
};

}  // namespace Game

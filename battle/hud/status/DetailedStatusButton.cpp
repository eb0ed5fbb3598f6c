// `DetailedStatusButton`: opens the page about the player's hero, where that page has no button of its own.
#include "battle/hud/PageButton.h"
#include "battle/hud/status/DetailedStatusPanel.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"

namespace Game {

class DetailedStatusButton : public PageButton {
public:
    void Fields(Engine::FieldList& f) override { f("infoButton", button); }

protected:
    void Open() override {
        if (auto* panel = Engine::Scenes::FindFirst<DetailedStatusPanel>()) panel->Open();
    }
};
ENGINE_COMPONENT(DetailedStatusButton);
ENGINE_SHEET(DetailedStatusButton, "@corner infoButton");

}  // namespace Game

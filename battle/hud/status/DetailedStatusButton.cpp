// `DetailedStatusButton`: opens the page about the player's hero, where that page has no button of its own.
#include "battle/hud/status/DetailedStatusPanel.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"

namespace Game {

class DetailedStatusButton : public Engine::Component {
public:
    void OnCreated() override {
        infoButton->ButtonDown.Add(this, [] {
            if (auto* panel = Engine::Scenes::FindFirst<DetailedStatusPanel>()) panel->Open();
        });
    }
    void Fields(Engine::FieldList& f) override { f("infoButton", infoButton); }

private:
    Engine::Ref<Foundation::Button> infoButton;
};
ENGINE_COMPONENT(DetailedStatusButton);
ENGINE_SHEET(DetailedStatusButton, "@corner infoButton");

}  // namespace Game

// Shows how long the player has charged a skill. A fully charged skill can be held for the same time again.
#include "battle/hud/casting/CastingBar.h"
#include "engine/ui/Sheet.h"
#include "game/mvc/GameApplication.h"

namespace Game {

class ChargingUI : public CastingBar {
public:
    void OnCreated() override {
        CastingBar::OnCreated();
        auto& events = GameApplication::Current()->GetGlobalEventSystem();
        events.BeginChargingEvent.Add(this, &ChargingUI::Begin);
        events.StopChargingEvent.Add(this, &ChargingUI::Stop);
    }
    void Fields(Engine::FieldList& f) override {
        CastingBar::Fields(f);
        f("chargingBar", chargingBar)("overchargingBar", overchargingBar);
    }

protected:
    void Show(float part) override {
        chargingBar->SetFillAmount(part);
        overchargingBar->SetFillAmount(part - 1);
    }
    float GetLastPart() const override { return 2; }

private:
    Engine::Ref<Engine::Image> chargingBar, overchargingBar;
};
ENGINE_COMPONENT(ChargingUI);
ENGINE_SHEET(ChargingUI, "@cast '@ingame_charging' / chargingBar:22 / overchargingBar:10");

}  // namespace Game

// Shows how long the own hero has channelled a skill.
#include "battle/hud/casting/CastingBar.h"
#include "engine/ui/Sheet.h"
#include "game/mvc/GameApplication.h"

namespace Game {

// Leaves the timing to CastingBar and only ties its Begin and Stop to the global channelling
// events.
class ChannellingUI : public CastingBar {
public:
    void OnCreated() override {
        CastingBar::OnCreated();
        auto& events = GameApplication::Current()->GetGlobalEventSystem();
        // Begin and Stop are protected in CastingBar, so their addresses can be taken here only by
        // way of ChannellingUI.
        events.BeginChannellingEvent.Add(this, &ChannellingUI::Begin);
        events.StopChannellingEvent.Add(this, &ChannellingUI::Stop);
    }
    void Fields(Engine::FieldList& f) override {
        CastingBar::Fields(f);
        f("channellingBar", channellingBar);
    }

protected:
    // The last part can lie a little above 1, since OnFrame shows the progress before it tests for
    // the end.
    void Show(float part) override { channellingBar->SetFillAmount(part); }

private:
    Engine::Ref<Engine::Image> channellingBar;
};
ENGINE_COMPONENT(ChannellingUI);
ENGINE_SHEET(ChannellingUI, "@cast '@ingame_channelling' / channellingBar:22");

}  // namespace Game

// Shows a white rune, which heroes find between the lanes.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"
#include "game/units/WhiteRune.h"

namespace Game {

class WhiteRuneView : public UnitView<WhiteRuneModel, ActsOut> {
protected:
    void OnInitialize() override {
        UnitView::OnInitialize();
        Engine::Sound::Post("Play_Rune_Appear", GetObject());
    }
    bool TellsDeath() const override { return false; }  // a rune that is taken doesn't count as a death
    /// A rune is `Dead` when a hero has taken it.
    void OnNewState(ObjectState state) override {
        for (auto* renderer : FindAllBelow<Engine::Renderer>()) renderer->SetEnabled(state != ObjectState::Dead);
    }
};
ENGINE_COMPONENT(WhiteRuneView);

BATTLE_OBJECT(Rune, WhiteRuneModel, .controller = "whiterune:Base_WhiteRune_Controller",
              .view = "whiterune:WhiteRune_View");

}  // namespace Game

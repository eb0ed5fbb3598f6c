// The views of what heroes find between the lanes: the white rune and the temples.
#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"
#include "game/units/Temple.h"
#include "game/units/WhiteRune.h"

namespace Game {

class WhiteRuneView : public UnitView<WhiteRuneModel, ActsOut> {
protected:
    void OnInitialize() override {
        UnitView::OnInitialize();
        Engine::Sound::Post("Play_Rune_Appear", GetObject());
    }
    /// Somebody has taken it.
    void OnNewState(ObjectState state) override {
        for (auto* renderer : FindAllBelow<Engine::Renderer>()) renderer->SetEnabled(state != ObjectState::Dead);
    }
};
ENGINE_COMPONENT(WhiteRuneView);

class TempleView : public UnitView<TempleModel> {
public:
    void Fields(Engine::FieldList& f) override { f("content", content); }

protected:
    void OnInitialize() override {
        GetModel().activeContentIndex.Changed.Add(this, &TempleView::Show);
        Show(GetModel().activeContentIndex);
    }

private:
    void Show(int activeContentIndex) { content->SetActive(activeContentIndex > 0); }

    /// What can be taken there.
    Engine::Ref<Engine::SceneObject> content;
};
ENGINE_COMPONENT(TempleView);

}  // namespace Game

/*
 * Puts a small icon on a switch's knob that tells its state by shape and colour: a green tick or a
 * red cross.
 */
#include "menu/widgets/KnobSign.h"

#include "engine/ui/Look.h"

namespace Menu {

ENGINE_COMPONENT(KnobSign);

KnobSign& KnobSign::AddTo(Engine::SceneObject& knob) {
    constexpr Engine::Vec2 Size{38, 38};
    Engine::SceneObject& object = Engine::SceneObject::Create("sign", &knob);
    object.GetRect()->SetSizeDelta(Size);
    // The image must be there for `Show`, which fetches it from the same object. It takes no
    // touches, so they reach the switch.
    object.Add<Engine::Image>().SetTakesTouches(false);
    return object.Add<KnobSign>();
}

void KnobSign::Show(bool isOn) {
    constexpr auto On = Engine::Color::FromBytes(20, 130, 80), Off = Engine::Color::FromBytes(190, 50, 60);
    auto* image = Get<Engine::Image>();
    image->SetSprite(Engine::FindIcon(isOn ? "check" : "close"));
    image->SetColor(isOn ? On : Off);
}

}  // namespace Menu

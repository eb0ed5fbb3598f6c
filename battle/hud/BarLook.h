// `BarLook`: whose a unit is, on the bar above it: its colours, and on which side it begins. Enemies' bars are
// mirrored. Those of all but heroes show only while their unit is hurt. It stands on the bar's template, beside what
// fills the bar.
#pragma once

#include "battle/views/ViewCapabilities.h"
#include "client/figures/Side.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Game {

class BarLook : public Engine::Component {
public:
    void OnStarted() override;
    void OnLateFrame() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Show(Client::Side newSide);

    /// All that is mirrored.
    Engine::Ref<Engine::SceneObject> bars;
    Engine::Ref<Engine::Image> hpBar;
    /// Of heroes: what their level stands on.
    Engine::Ref<Engine::Image> levelBox;

    Engine::Ref<IView> view;
    Client::Side side = Client::Side::Nobody;
};

}  // namespace Game

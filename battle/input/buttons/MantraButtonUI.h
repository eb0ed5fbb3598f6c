// `MantraButtonUI`: the face of a mantra button.
#pragma once

#include "battle/input/Cooldown.h"

namespace Game {

class MantraView;

class MantraButtonUI : public Engine::Component {
public:
    // A null view leaves the old icon and name in place, and OnFrame then does nothing until
    // another mantra is set.
    void SetMantra(MantraView* view);

    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<Engine::Image> mantraIcon, stunLayer, silenceLayer;
    Engine::Ref<Engine::Text> mantraName;
    Cooldown cooldown;
    Engine::Ref<MantraView> mantraView;
};

}  // namespace Game

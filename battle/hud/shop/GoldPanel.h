// `GoldPanel`: what is seen of the shop while it is closed: the player's gold, and the way in.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Game {

class GoldPanel : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("shopButton", shopButton)("goldText", goldText); }

    Engine::Ref<Foundation::Button> shopButton;
    Engine::Ref<Engine::Text> goldText;
};

}  // namespace Game

// `GoldPanel`: the part of the shop that is always visible: the player's gold, and the button that opens the shop.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Game {

class GoldPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    void OnCreated() override;
    void CompletePlainly() override { goldText->SetColor(Engine::Palette::Warning); }
    void Fields(Engine::FieldList& f) override { f("shopButton", shopButton)("goldText", goldText); }

    Engine::Ref<Foundation::Button> shopButton;
    Engine::Ref<Engine::Text> goldText;
};

}  // namespace Game

// `ResourceSubHeader`: the player's balances in the header. They follow every change by themselves.
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Menu::Shell {

/// A currency's picture and how much of it there is.
class BalanceTile : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override { f("coinIcon", coinIcon)("amountText", amountText); }
    Engine::Ref<Engine::Image> coinIcon;
    Engine::Ref<Engine::Text> amountText;
};

class ResourceSubHeader : public Engine::Component {
public:
    /// False when they can't be had: they stay as they were.
    Engine::Task<bool> UpdateResources();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Foundation::Button> addCitrineButton;

private:
    /// A template has either the texts alone, or tiles with pictures.
    Engine::Ref<Engine::Text> coinText, lotusText, citrineText;
    std::vector<Engine::Ref<BalanceTile>> balances;
};

}  // namespace Menu::Shell

// `PlayerInfo`: a button with a player's hero. Pressing it watches that hero.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"

namespace Game {
class Player;
}

namespace Game::Spectate {

class PlayerInfo : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Set(Player& newPlayer);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("button", button)("ksatriyaIcon", ksatriyaIcon); }
    void CompletePlainly() override;

private:
    void ShowSide();
    /// The one who is watched is larger.
    void ShowChoice();

    Engine::Ref<Foundation::Button> button;
    Engine::Ref<Engine::Image> ksatriyaIcon;
    Engine::Ref<Player> player;
};

}  // namespace Game::Spectate

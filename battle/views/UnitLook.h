// `UnitLook`: tells the figures below a view what becomes of its unit: whose it is, that it was hit, that a building is
// damaged or has fallen.
#pragma once

#include <vector>

#include "battle/views/ViewCapabilities.h"
#include "client/figures/Side.h"
#include "engine/scene/Component.h"

namespace Client {
class Figure;
}

namespace Game {

/// Ally or enemy, as the player sees it. Spectators without a side see team A as allies.
Client::Side GetSide(Faction faction);
/// Blue for the player's side, red for the enemies.
Engine::Color GetTeamColor(Faction faction);
/// As above, with a side of its own for the player's hero.
Client::Side GetSide(const IView& view);

class UnitLook : public Engine::Component {
public:
    void OnStarted() override;
    void OnFrame(float dt) override;

private:
    void TellSide();

    Engine::Ref<IView> view;
    std::vector<Engine::Ref<Client::Figure>> figures;
    int unit = 0;  // the unit whose hit points these are; views are reused
    float hp = 0;
};

}  // namespace Game
